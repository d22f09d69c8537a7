namespace Velundra.Tests;

/// <summary>Children whom no mark may flatter: who taps until it goes, and who isn't there.</summary>
internal static partial class Children
{
    /// <summary>Longer than any game takes.</summary>
    private const int Absence = 320;

    /// <summary>Taps any of the things that look like what the hand would take, once or twice, and never on a place.</summary>
    public static Course TryingTaps(string game, int seed = 1, NextMove? next = null, int number = 1, int taps = 1) =>
        ToTheStar("a child who taps until it goes", game, seed, next, number, (play, luck, move) =>
        {
            play.Run(Choices.Late(luck));
            var thing = Choices.Any(game, luck)?.Thing ?? Any(move.Thing, luck);
            for (var tap = 0; tap < taps && thing.Exists(); tap++)
            {
                play.Tap(thing);
                play.Run(0.12f);
            }
            play.Run(0.5f);
            return true;
        });

    /// <summary>Opens a game and goes away.</summary>
    /// <returns>What it earned all the same: nothing, as it should be.</returns>
    public static string Absent(string game, int number = 1)
    {
        using var play = new Play(game, number: number);
        for (var (end, name) = (Clock.Now + Absence, Scenes.Active.Name); Clock.Now < end && Scenes.Active.Name == name;)
        {
            // Nobody looks at it.
            Game.Frame(0.05f);
            if (Store.Int(ReturnProtocol.Coins) > 0 || Store.Int(ReturnProtocol.LastPlayedResult) > 0 || Score() is not null)
            {
                return $"a star or a score after {Clock.Now - end + Absence:0} s";
            }
            if (Catalogue.Games.SelectMany(known => known.medals).FirstOrDefault(medal => Store.Has(medal)) is { } medal)
            {
                return $"a place among the {medal}s after {Clock.Now - end + Absence:0} s";
            }
        }
        return "";
    }
}

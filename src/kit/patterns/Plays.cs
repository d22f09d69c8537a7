using System.Runtime.CompilerServices;

namespace Velundra.Kit;

/// <summary>
/// Which time the child plays this game: every win counts, so that the next play brings something new. What came in with the
/// second, third and fifth play stays; from the sixth on two of the three come, and take turns.
/// <code>if (Plays.Bring(3)) { PutFrog(); }</code>
/// To see a later one: <code>./dev shot KeysGame out.png --stored KeysGame_Plays=4</code>
/// </summary>
public static class Plays
{
    private const int Most = 1_000_000;

    /// <summary>The plays from which on something new is there.</summary>
    private static readonly int[] Additions = [2, 3, 5];

    /// <summary>A play stays what it is to the end of its finale, though its win is counted by then.</summary>
    private static readonly ConditionalWeakTable<Scene, Now> Known = [];

    /// <summary>1 for the first.</summary>
    public static int Number => Here.Number;

    private static Now Here => Known.GetValue(Scenes.Active, scene => new Now(scene.Name, Won(scene.Name) + 1));

    /// <summary>Whether what came in with that play is there today.</summary>
    /// <param name="addition">2, 3 or 5.</param>
    public static bool Bring(int addition) => Here.Additions.Contains(addition);

    /// <summary>How often a game has been won. Many a game chooses by it: whatever stands in the store, it can be counted on from there.</summary>
    public static int Won(string scene) => Math.Clamp(Store.Int(Key(scene)), 0, Most);

    /// <summary>
    /// A won play pays a star, and the day and the town know of it: neither the way out nor a closed window takes it away. One that went
    /// on by itself, without a touch, earns nothing.
    /// </summary>
    /// <returns>Whether it was earned.</returns>
    internal static bool Earn()
    {
        if (!ReturnProtocol.WasPlayed)
        {
            Log.Warn($"{Scenes.Active.Name} was won by nobody");
            return false;
        }
        ReturnProtocol.GrantStar();
        ReturnProtocol.MarkWon();
        CountWin();
        return true;
    }

    /// <summary>With each star that a game pays.</summary>
    internal static void CountWin()
    {
        var scene = Here.Scene;
        Store.Set(Key(scene), Won(scene) + 1);
        if (Find.First<IKeepsScore>() is not { KeepsScore: true })
        {
            var wrong = Find.First<StageGame>()?.WrongMoves ?? 0;
            SkillRecords.AppendHelped(Catalogue.ResolveSceneName(scene), (HandTutorial.Here?.Helped ?? 0) + wrong);
        }
    }

    /// <summary>Where a game leads through several scenes, all are one play.</summary>
    internal static string Key(string scene) => $"{Catalogue.ResolveSceneName(scene)}_Plays";

    private sealed class Now(string scene, int number)
    {
        public string Scene => scene;

        public int Number => number;

        public IReadOnlyList<int> Additions { get; } = number > Plays.Additions[^1]
            ? Deck.Draw($"{scene}.additions", Plays.Additions, 2)
            : [.. Plays.Additions.Where(addition => addition <= number)];
    }
}

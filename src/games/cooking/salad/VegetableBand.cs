namespace Velundra.Games.Cooking.Salad;

/// <summary>The vegetables come with their instruments and play for the cook.</summary>
public sealed class VegetableBand : Component
{
    private const float Beat = 0.23f;

    /// <summary>Who plays on each beat, and how high: a share of its own tone; 0 rests.</summary>
    private static readonly (int Player, float Tone)[] Tune =
    [
        (0, 1), (1, 1), (0, 1.125f), (2, 1), (0, 1.25f), (1, 1), (3, 1.25f), (2, 1),
        (3, 1.5f), (1, 1), (0, 1.25f), (2, 1), (0, 1.125f), (1, 1), (3, 1), (1, 1),
    ];

    public SceneObject[] players = [];
    public SoundClip[] tones = [];

    public IEnumerator<Wait> Play()
    {
        foreach (var player in players)
        {
            player.ActiveSelf = true;
            var place = player.Position;
            player.Position -= new Vector2(0, 8);
            player.JumpTo(place, 1.4f, 0.6f);
            yield return Wait.Seconds(0.12f);
        }
        yield return Wait.Seconds(0.5f);
        foreach (var (player, tone) in Tune)
        {
            Sounds.PlayAt(tones[player], players[player].Position, 1, tone);
            players[player].JumpTo(players[player].Position, 0.35f, Beat * 0.95f);
            yield return Wait.Seconds(Beat);
        }
        foreach (var player in players)
        {
            player.Hop(0.16f);
        }
        yield return Wait.Seconds(0.4f);
    }
}

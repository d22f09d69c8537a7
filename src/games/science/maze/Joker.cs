namespace Velundra.Games.Science.Maze;

/// <summary>
/// Somebody who lives at the end of a lane. He makes room for whoever comes by; where a sight lands on his place, he climbs up on it.
/// </summary>
public sealed class Joker : Component
{
    private const float Sees = 1.3f;

    /// <summary>From the middle of the lane onto the wall behind him, for whoever wants to pass.</summary>
    private static readonly Vector2 Aside = new(0, 0.62f);

    /// <summary>How high he sits on a sight.</summary>
    public float up = 1.25f;
    public SoundClip? sound;

    private SceneObject? seat;
    private Vector2 home;
    private bool isAside;

    public void Climb(SceneObject sight)
    {
        seat = sight;
        Object.JumpTo(sight.Position + new Vector2(0.1f, up), 0.5f, 0.5f).Then(() => Object.SetParent(sight));
        Object.ScaleTo(Object.LocalScale * 0.75f, 0.5f);
    }

    protected override void OnStart() => home = Position;

    protected override void OnFrame()
    {
        var isNear = PlayerController.Instance is { } player && Vector2.Distance(player.Position, home) < Sees;
        if (seat is null && isNear != isAside)
        {
            isAside = isNear;
            Object.JumpTo(isNear ? home + Aside : home, 0.4f, 0.4f);
            GameSounds.Effects?.PlayOneShot(isNear ? sound : null, 0.7f);
        }
    }

    protected override void OnPress(Touch touch) => Greet();

    private void Greet()
    {
        Object.Hop(0.2f);
        GameSounds.Effects?.PlayOneShot(sound, 0.7f);
    }
}

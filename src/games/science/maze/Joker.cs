namespace Velundra.Games.Science.Maze;

/// <summary>
/// Somebody who lives at the end of a lane. He waves to whoever comes by; where a sight lands on his place, he climbs up on it.
/// </summary>
public sealed class Joker : Component
{
    private const float Sees = 1.3f;

    /// <summary>How high he sits on a sight.</summary>
    public float up = 1.25f;
    public SoundClip? sound;

    private SceneObject? seat;
    private bool hasGreeted;

    public void Climb(SceneObject sight)
    {
        seat = sight;
        Object.JumpTo(sight.Position + new Vector2(0.1f, up), 0.5f, 0.5f).Then(() => Object.SetParent(sight));
        Object.ScaleTo(Object.LocalScale * 0.75f, 0.5f);
    }

    protected override void OnFrame()
    {
        var isNear = PlayerController.Instance is { } player && Vector2.Distance(player.Position, Position) < Sees;
        if (isNear && !hasGreeted && seat is null)
        {
            Greet();
        }
        hasGreeted = isNear;
    }

    protected override void OnPress(Touch touch) => Greet();

    private void Greet()
    {
        Object.Hop(0.2f);
        GameSounds.Effects?.PlayOneShot(sound, 0.7f);
    }
}

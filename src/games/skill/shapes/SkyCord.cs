namespace Velundra.Games.Skill.Shapes;

/// <summary>Each pull lets another painted sky down behind the stage.</summary>
public sealed class SkyCord : Component
{
    private const float Unrolling = 0.8f;

    /// <summary>They hang from their upper edge. Before the first and after the last, one sees the day of the stage.</summary>
    public SceneObject[] skies = [];
    public SoundClip? sound;

    private int pulls;

    public event Action? Pulled;

    public bool WasPulled => pulls > 0;

    protected override void OnPress(Touch touch)
    {
        GameSounds.Effects?.PlayOneShot(sound);
        Object.PunchPlace(new Vector2(0, -0.4f), 0.6f, 2);
        var now = pulls++ % (skies.Length + 1);
        if (now > 0)
        {
            var before = skies[now - 1];
            before.ScaleTo(new Vector2(1, 0), Unrolling / 2).Ease(Ease.InQuad).Then(() => before.ActiveSelf = false);
        }
        if (now < skies.Length)
        {
            skies[now].ActiveSelf = true;
            skies[now].ScaleTo(1, Unrolling).From(new Vector2(1, 0)).Ease(Ease.OutBack);
        }
        Pulled?.Invoke();
    }
}

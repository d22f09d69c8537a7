namespace Velundra.Games.Skill.Sofa;

/// <summary>Grandmother's cat has found a place that isn't its own. Who tickles it long enough gets the place back.</summary>
public sealed class Sleeper : Component
{
    private const int Tickles = 3;

    /// <summary>Where it goes on dreaming.</summary>
    public SceneObject armrest = null!;
    public SoundClip? giggle;

    private int tickled;

    public event Action? Woken;

    public bool IsAsleep => Object.IsActive && tickled < Tickles;

    protected override void OnEnable() => Need<Animal>().Do("Sleep");

    protected override void OnPress(Touch touch)
    {
        if (!IsAsleep)
        {
            Need<Animal>().Answer();
            return;
        }
        GameSounds.Effects?.PlayOneShot(giggle);
        Object.Hop(0.08f);
        HandTutorial.Here?.Succeed();
        if (++tickled == Tickles)
        {
            Need<Animal>().Answer();
            Object.JumpTo(armrest.Position, 1.6f, 0.7f).Then(() => Need<Animal>().Do("Happy"));
            Woken?.Invoke();
        }
    }
}

namespace Velundra.Games.Skill.Sofa;

/// <summary>Grandmother's cat has found a place that isn't its own. Who tickles it long enough gets the place back.</summary>
public sealed class Sleeper : FewTouches
{
    /// <summary>Where it goes on dreaming.</summary>
    public SceneObject armrest = null!;

    public event Action? Woken;

    protected override void OnEnable()
    {
        Begin();
        Need<Animal>().Do("Sleep");
    }

    protected override void Greet() => Need<Animal>().Answer();

    protected override void Answer()
    {
        Object.Hop(0.08f);
        if (!IsAwaited)
        {
            Need<Animal>().Answer();
            Object.JumpTo(armrest.Position, 1.6f, 0.7f).Then(() => Need<Animal>().Do("Happy"));
            Woken?.Invoke();
        }
    }
}

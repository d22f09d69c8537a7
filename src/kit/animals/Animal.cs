namespace Velundra.Kit;

/// <summary>An animal that walks or hops about and answers in its own voice.</summary>
[InBundles]
public sealed class Animal : Figure
{
    /// <summary>Its voice; by itself the sound that is called after the animal.</summary>
    public SoundClip? call;

    private Animator animator = null!;
    private PuppetJoint wing = null!;
    private float flapped;

    /// <summary>Lifts its head and calls; wait for it with <c>yield return</c>.</summary>
    public Wait Answer()
    {
        Do("Answer");
        return Say(call);
    }

    public void Eat() => Do("Eat");

    protected override void OnCreate()
    {
        base.OnCreate();
        animator = Need<Animator>();
        var puppet = Need<Puppet>();
        wing = puppet.Joint("wing");
        var name = puppet.Figure;
        call ??= Content.HasSound(name) ? Content.Sound(name) : null;
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        // Birds speak with their wings, too.
        flapped = animator.State.Name is "Answer" or "Happy" ? flapped + Clock.Delta : 0;
        wing.MoreTurn = 30 * (1 - MathF.Cos(flapped * 32));
    }

    protected override bool Says(SoundClip clip) => false;
}

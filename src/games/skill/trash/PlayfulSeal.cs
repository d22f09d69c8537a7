namespace Velundra.Games.Skill.Trash;

/// <summary>Gets hold of what a bin has spat out and tosses it on its nose; after a few taps it throws it back to the beach.</summary>
public sealed class PlayfulSeal : FewTouches
{
    /// <summary>From its middle to what lies on its nose.</summary>
    private static readonly Vector2 Nose = new(0, 1.1f);

    /// <summary>It dives now and then, but not with a ball.</summary>
    public Animator bobbing = null!;
    public SceneObject body = null!;

    /// <summary>Where its ball is: who taps that means the seal, too.</summary>
    public SceneObject toss = null!;

    private TrashItem? ball;

    public void Catch(TrashItem thing)
    {
        ball = thing;
        bobbing.Enabled = false;
        toss.ActiveSelf = true;
        (body.LocalPosition, body.LocalScale, body.LocalAngle) = (Vector2.Zero, Vector2.One, 0);
        thing.Object.ScaleTo(0.7f, 0.6f);
        thing.Object.JumpTo(Position + Nose, 1.6f, 0.6f);
        Run(Await());
    }

    protected override void Answer()
    {
        if (IsAwaited)
        {
            ball!.Object.TurnBy(360, 0.45f);
            ball.Object.JumpTo(Position + Nose, 1 + 0.8f * Done, 0.45f);
            return;
        }
        ball!.ComeBack();
        toss.ActiveSelf = false;
        bobbing.Enabled = true;
    }
}

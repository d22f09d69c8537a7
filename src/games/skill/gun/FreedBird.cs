namespace Velundra.Games.Skill.Gun;

/// <summary>A sparrow in a soap bubble. Whoever pops that has a friend: from the police's board it calls when something comes up.</summary>
public sealed class FreedBird : Component
{
    public SceneObject bubble = null!;
    public ParticleSystem? drops;
    public SoundClip? burst;
    public SceneObject perch = null!;

    private Animal bird = null!;
    private GunManager game = null!;
    private SceneObject? seen;
    private double age;
    private bool isFree;

    protected override void OnStart() => (bird, game) = (Need<Animal>(), Find.First<GunManager>()!);

    protected override void OnPress(Touch touch)
    {
        if (isFree)
        {
            bird.Answer();
            return;
        }
        HandTutorial.Here?.Succeed();
        BeFree();
    }

    /// <summary>Nobody stays in a bubble, whether a finger has popped it or the game is over.</summary>
    public void BeFree()
    {
        if (isFree)
        {
            return;
        }
        isFree = true;
        bubble.ActiveSelf = false;
        drops?.Play();
        Sounds.PlayAt(burst, Position);
        bird.Answer();
        Object.JumpTo(perch.Position, 1.5f, 1.1f).Ease(Ease.InOutSine).Then(bird.Rest);
    }

    protected override void OnFrame()
    {
        if (!isFree)
        {
            age += Clock.Delta;
            Position += new Vector2((float)Math.Cos(age * 0.7f) * 0.5f, (float)Math.Sin(age * 1.1f) * 0.6f) * Clock.Delta;
            return;
        }
        var next = game.Flying.FirstOrDefault(one => one.Exists() && one.Tag == GunManager.Wanted && one.Position.Y is > -2.6f and < 0);
        if (next is not null && next != seen)
        {
            bird.Answer();
            bird.LookAt(next.Position, 2);
        }
        seen = next;
    }
}

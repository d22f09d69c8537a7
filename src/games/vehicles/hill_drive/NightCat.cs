namespace Velundra.Games.Vehicles.HillDrive;

/// <summary>A hill that has ears: when the car comes near, it stands up, says something and leaves.</summary>
public sealed class NightCat : Component
{
    public SceneObject car = null!;
    public AudioSource zumi = null!;
    public SoundClip? line;

    private Animal cat = null!;
    private bool isAwake;

    protected override void OnStart()
    {
        cat = Need<Animal>();
        cat.Do("Sleep");
    }

    protected override void OnFrame()
    {
        if (!isAwake && car.Position.X > Position.X - 16)
        {
            isAwake = true;
            Run(Leave());
        }
    }

    private IEnumerator<Wait> Leave()
    {
        cat.Rest();
        zumi.Remark(line);
        yield return Object.MoveBy(new Vector2(0, 1.5f), 0.5f).Ease(Ease.OutBack);
        cat.Answer();
        yield return Wait.Seconds(0.6f);
        // Beside the car for a while, and down between two folds.
        yield return cat.WalkTo(Position + new Vector2(26, -9), runs: true);
        Object.Destroy();
    }
}

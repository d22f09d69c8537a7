namespace Velundra.Games.Cooking.DiningTable;

/// <summary>Wipes Zumi wherever the child rubs with it.</summary>
public sealed class CleaningCloth : HandTool
{
    private const float Stroke = 1.6f;

    public Round4ManagerMizGhaza cleaningManager = null!;
    public SoundClip? rubbing;

    private float rubbed;

    /// <summary>It has done its work.</summary>
    public void FinishCleaning()
    {
        GoHome();
        Enabled = false;
    }

    protected override void OnStart()
    {
        base.OnStart();
        // Here I am!
        Object.PunchTurn(25, 0.5f, 6);
    }

    protected override SceneObject? NextWork() => cleaningManager.Nearest(Position)?.Object;

    protected override bool IsNeeded(SceneObject work) => work.Get<CleaningDirt>() is { IsCleaned: false };

    protected override void Work(Vector2 from, Vector2 to)
    {
        cleaningManager.TryClean(from, to);
        rubbed += Vector2.Distance(from, to);
        if (rubbed > Stroke)
        {
            rubbed = 0;
            GameSounds.Effects?.PlayOneShot(rubbing);
        }
    }
}

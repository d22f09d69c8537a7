namespace Velundra.Games.Vehicles.Common;

/// <summary>The hook of a tow truck: let go, its rope runs back to the crane.</summary>
public sealed class TowTruckBehaviour : Component
{
    /// <summary>The rope's end, where it hangs, and where it retracts to.</summary>
    public SceneObject lineHookPos = null!;
    public SceneObject lineHooktartPos = null!;
    public SoundClip? rattle;

    [NotInScene]
    public bool hookRetarcted { get; private set; }

    public void DropCar()
    {
        hookRetarcted = true;
        Sounds.PlayAt(rattle, lineHookPos.Position);
    }

    protected override void OnFrame()
    {
        if (hookRetarcted)
        {
            lineHookPos.Position = Vector2.Lerp(lineHookPos.Position, lineHooktartPos.Position, FrameConsistentSmoothnes.Smoothness(3.5f));
        }
    }
}

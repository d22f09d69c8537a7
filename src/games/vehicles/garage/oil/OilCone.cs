namespace Velundra.Games.Vehicles.Garage.Oil;

/// <summary>The funnel sits in the engine's mouth until the oil is in.</summary>
public sealed class OilCone : OilTool
{
    /// <summary>Its place on the counter, for when the oil is in.</summary>
    public SceneObject home = null!;

    private Vector2 seat;

    [NotInScene]
    public bool cannotMove { get; private set; }

    /// <summary>Now it is to go back.</summary>
    [NotInScene]
    public bool jobDone { get; set; }

    [NotInScene]
    public bool IsHome { get; private set; }

    protected override float SecondsOfTap => 0.35f;

    protected override float Afterwards => 0;

    public void Free()
    {
        (jobDone, cannotMove, target) = (true, false, home);
    }

    protected override void PutDown(bool isThere)
    {
        if (!isThere)
        {
            if (!jobDone)
            {
                manager.Miss();
            }
            pumpPos = jobDone ? seat : initialPumpPos;
            return;
        }
        pumpPos = seat = target.Position;
        Sounds.PlayAt(Content.Sound("oil/clank"), Position, 0.7f);
        (cannotMove, IsHome) = (!jobDone, jobDone);
    }
}

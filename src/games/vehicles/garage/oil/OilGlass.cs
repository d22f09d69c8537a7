namespace Velundra.Games.Vehicles.Garage.Oil;

/// <summary>
/// The measuring jug: it waits under the can until it is full, then the child tips it over the funnel. What is in it stays level
/// all the while.
/// </summary>
public sealed class OilGlass : OilTool
{
    private const float Full = 0.92f;

    /// <summary>Below the can is a wide place; from farther off than this the oil would fly level into the funnel.</summary>
    private const float PourReach = 1.5f;

    public OilCone ogs = null!;
    public Liquid liquid = null!;
    public Jet oilFlow = null!;

    /// <summary>Over the funnel.</summary>
    public SceneObject pourPlace = null!;

    /// <summary>How fast it runs out, a second.</summary>
    public float pouring = 0.28f;

    /// <summary>It stands under the can.</summary>
    [NotInScene]
    public bool cannotMove { get; private set; }

    public bool hasOil => liquid.Level >= Full || isEmptying;

    private bool isEmptying;

    protected override float Afterwards => isEmptying ? 0.9f : 0;

    protected override float SecondsOfTap => isEmptying ? 6 : 0.35f;

    /// <summary>What the can gives.</summary>
    public void Fill(float amount)
    {
        liquid.Level = Math.Min(Full, liquid.Level + amount);
        if (hasOil)
        {
            (isEmptying, cannotMove, target, targetInitiateDist) = (true, false, pourPlace, PourReach);
        }
    }

    protected override void PutDown(bool isThere)
    {
        if (isThere && !isEmptying)
        {
            cannotMove = true;
            pumpPos = target.Position;
            Sounds.PlayAt(Content.Sound("oil/clank"), Position, 0.6f, 1.3f);
        }
        else
        {
            GoHome();
        }
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        var pours = isEmptying && !ogs.jobDone && Pressing && IsThere;
        Object.Angle += ((pours ? 62 + 40 * (1 - liquid.Level) : 0) - Object.Angle) * FrameConsistentSmoothnes.Smoothness(pours ? 3 : 7);
        if (pours && liquid.IsAtLip)
        {
            if (!oilFlow.Object.ActiveSelf)
            {
                oilFlow.Open(liquid.Color);
            }
            oilFlow.Fall(liquid.Lip, ogs.Position + new Vector2(0, 0.75f));
            liquid.Level -= pouring * Clock.Delta;
            manager.Swallow();
            if (liquid.Level <= 0.02f)
            {
                liquid.Level = 0;
                oilFlow.Close();
                ogs.Free();
                GoHome();
            }
        }
        else if (oilFlow.Object.ActiveSelf)
        {
            oilFlow.Close();
        }
    }
}

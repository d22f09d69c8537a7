namespace Velundra.Games.Vehicles.Garage.Oil;

/// <summary>The heavy can: held over the jug it tips, and the oil runs like honey.</summary>
public sealed class OilGallon : OilTool
{
    public OilGlass ogs = null!;
    public Liquid liquid = null!;
    public Jet oilFlow = null!;
    public SceneObject spout = null!;

    /// <summary>How fast the jug fills, a second.</summary>
    public float filling = 0.28f;

    protected override float Afterwards => 0.9f;

    protected override float SecondsOfTap => 6;

    protected override void PutDown(bool isThere) => GoHome();

    protected override void OnFrame()
    {
        base.OnFrame();
        var pours = ogs is { cannotMove: true, hasOil: false } && Pressing && IsThere;
        Object.Angle += ((pours ? 74 : 0) - Object.Angle) * FrameConsistentSmoothnes.Smoothness(pours ? 2.6f : 6);
        if (pours && liquid.IsAtLip)
        {
            if (!oilFlow.Object.ActiveSelf)
            {
                oilFlow.Open(liquid.Color);
            }
            oilFlow.Fall(spout.Position, new Vector2(ogs.Position.X, ogs.Position.Y - 0.8f + 1.7f * ogs.liquid.Level));
            liquid.Level = Math.Max(0.3f, liquid.Level - filling * 0.4f * Clock.Delta);
            HandTutorial.Here?.Succeed();
            ogs.Fill(filling * Clock.Delta);
            if (ogs.hasOil)
            {
                oilFlow.Close();
                GoHome();
            }
        }
        else if (oilFlow.Object.ActiveSelf && !ogs.hasOil)
        {
            oilFlow.Close();
        }
    }
}

namespace Velundra.Games.Vehicles.Garage.Repair;

/// <summary>
/// A can of oil. Only the one with the car's own picture fits its tank; there it tips, and pours for as long as it is held. A tap
/// gives one gulp.
/// </summary>
public sealed class OilGallonnFinal : Canister
{
    private const float Tilt = 58;

    private readonly HeldFlow pouring = new(gulp: 0.75f);

    public RepairWorkshopNarrativeFinal rwnfs = null!;
    public OilMeter oilMeter = null!;
    public Jet oilFlow = null!;

    /// <summary>Its spout.</summary>
    public SceneObject lid = null!;

    /// <summary>It has been brought to the car.</summary>
    [NotInScene]
    public bool oilingPhaze2 { get; private set; }

    /// <summary>The meter hangs ready.</summary>
    [NotInScene]
    public bool canOil { get; set; }

    protected override BrokenCar Car => rwnfs.Car;

    private bool Pours => canOil && !oilMeter.done && pouring.Runs;

    protected override void BeTaken(DropPlace place)
    {
        oilingPhaze2 = true;
        Object.MoveTo(place.Position + new Vector2(1.3f, 1.35f), 0.3f).Ease(Ease.OutCubic);
        place.Object.ActiveSelf = false;
    }

    protected override void BeRefused(DropPlace place) => rwnfs.Sneeze("can-wrong");

    protected override void OnPress(Touch touch)
    {
        if (oilingPhaze2)
        {
            pouring.Press(touch);
        }
        else
        {
            base.OnPress(touch);
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (!pouring.Release(touch))
        {
            base.OnRelease(touch);
        }
    }

    protected override void OnFrame()
    {
        if (!oilingPhaze2)
        {
            return;
        }
        var pours = Pours;
        Object.Angle += ((pours ? Tilt : 14) - Object.Angle) * FrameConsistentSmoothnes.Smoothness(9);
        oilMeter.Oiling = pours;
        if (pours)
        {
            HandTutorial.Here?.Succeed();
            if (!oilFlow.Object.ActiveSelf)
            {
                oilFlow.Open(new Color(0.92f, 0.74f, 0.2f));
            }
            oilFlow.Fall(lid.Position, rwnfs.Tank);
        }
        else if (oilFlow.Object.ActiveSelf)
        {
            oilFlow.Close();
        }
    }
}

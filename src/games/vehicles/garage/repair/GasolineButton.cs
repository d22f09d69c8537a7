namespace Velundra.Games.Vehicles.Garage.Repair;

/// <summary>The pedal under the petrol gauge: held it fills the tank. A tap gives a little.</summary>
public sealed class GasolineButton : Component
{
    private readonly HeldFlow flow = new(gulp: 0.6f);

    public RepairWorkshopNarrativeFinal ms = null!;
    public GasolineMeter gasMeter = null!;

    /// <summary>Degrees a second.</summary>
    public float IndicatorSpeed = 62;
    public SoundClip? flowing;

    private bool isFilling;

    /// <summary>It was let go on green.</summary>
    [NotInScene]
    public bool gassingSuccsess { get; private set; }

    protected override void OnPress(Touch touch)
    {
        if (!gassingSuccsess && flow.Press(touch))
        {
            Object.ScaleTo(new Vector2(1, 0.9f), 0.08f);
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (flow.Release(touch))
        {
            Object.ScaleTo(1, 0.12f);
        }
    }

    protected override void OnFrame()
    {
        var fills = !gassingSuccsess && flow.Runs;
        if (fills != isFilling)
        {
            isFilling = fills;
            GameSounds.Trail?.Play(fills ? flowing : null);
            gassingSuccsess |= !fills && gasMeter.IsCorrect;
        }
        if (!fills)
        {
            return;
        }
        HandTutorial.Here?.Succeed();
        if (gasMeter.Add(IndicatorSpeed * Clock.Delta))
        {
            flow.Stop();
            ms.Sneeze("gauge-over");
        }
    }
}

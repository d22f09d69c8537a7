namespace Velundra.Spare;

/// <summary>A clock face that fills each time it is shown; until it is full, its button waits.</summary>
public sealed class ClockController : Component
{
    public ImageView? fillImage;
    public float fillDuration = 2;
    public Button? targetButton;

    private Routine? filling;

    protected override void OnEnable()
    {
        if (targetButton.Exists())
        {
            targetButton.Interactable = false;
        }
        if (fillImage.Exists())
        {
            Stop(filling);
            filling = Run(FillUp(fillImage));
        }
    }

    private IEnumerator<Wait> FillUp(ImageView face)
    {
        face.FillAmount = 0;
        yield return Wait.Frame;
        for (var elapsed = 0f; elapsed < fillDuration;)
        {
            elapsed += Clock.Delta;
            face.FillAmount = Math.Clamp(elapsed / fillDuration, 0, 1);
            yield return Wait.Frame;
        }
        face.FillAmount = 1;
        if (targetButton.Exists())
        {
            targetButton.Interactable = true;
        }
    }
}

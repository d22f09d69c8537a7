namespace Velundra.App;

/// <summary>Zumi says what to do, and again when nothing happens for a while, and shows where.</summary>
public sealed class Greeting : Component
{
    private readonly Patience patience = new(9);

    public Zumi zumi = null!;
    public SoundClip? voice;
    public SceneObject pointsAt = null!;

    /// <summary>Seconds into the line at which he says "here".</summary>
    public float here = 3;

    /// <summary>Somebody taps elsewhere.</summary>
    public void Again()
    {
        if (Sounds.Said is null)
        {
            Greet();
        }
    }

    protected override void OnEnable() => CallLater(Greet, 0.6f);

    private void Greet()
    {
        StopAll();
        Run(Speak());
    }

    private IEnumerator<Wait> Speak()
    {
        while (true)
        {
            zumi.Wave();
            zumi.Say(voice);
            yield return Wait.Seconds(here);
            zumi.Point(pointsAt);
            yield return Wait.Seconds(1);
            HandTutorial.Here?.Show(pointsAt);
            yield return Wait.Until(() => patience.IsOver());
        }
    }
}

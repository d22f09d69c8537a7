namespace Velundra.App;

/// <summary>Zumi says what to do, and again when nothing happens for a while, and shows where.</summary>
public sealed class Greeting : Component
{
    /// <summary>Zumi doesn't speak out of silence: the music begins before him.</summary>
    private const float Prelude = 1.2f;

    private readonly Patience patience = new(9);

    public Zumi zumi = null!;
    public SoundClip? voice;

    /// <summary>He says who he is once.</summary>
    public SoundClip? again;
    public SceneObject pointsAt = null!;

    /// <summary>Somebody taps elsewhere.</summary>
    public void Again()
    {
        if (Sounds.Said is null)
        {
            Greet();
        }
    }

    protected override void OnEnable() => CallLater(Greet, Prelude);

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
            // Both lines end in "here".
            yield return Wait.Seconds((voice?.Length ?? 0) - 0.4f);
            zumi.Point(pointsAt);
            yield return Wait.Seconds(1);
            HandTutorial.Here?.Show(pointsAt);
            voice = again ?? voice;
            yield return Wait.Until(() => patience.IsOver());
        }
    }
}

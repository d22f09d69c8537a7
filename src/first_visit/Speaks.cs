namespace Velundra.FirstVisit;

/// <summary>A page that says something as soon as it comes, and again when it is asked.</summary>
public sealed class Speaks : Component
{
    private const float Moment = 0.5f;

    public AudioSource voice = null!;
    public SoundClip? line;

    /// <summary>Done as it comes.</summary>
    public Operation? shown;

    public void Say() => voice.Play(line);

    protected override void OnEnable()
    {
        shown?.Invoke();
        CallLater(Say, Moment);
    }
}

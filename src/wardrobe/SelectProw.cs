namespace Velundra.Wardrobe;

/// <summary>Zumi talks with his whole body for as long as a line is.</summary>
public sealed class SelectProw : Component
{
    private const string Idle = "IDLE";
    private const string Talk = "ZumySound";

    private Routine? talking;

    public Animator? animator;

    /// <summary>Seconds.</summary>
    public float fallbackDuration = 4.5f;

    [NotInScene]
    public bool isPlaying { get; private set; }

    public void PlayVoiceAnim(float duration)
    {
        if (animator is not null)
        {
            Stop(talking);
            talking = Run(TalkFor(animator, Math.Max(duration, 0.1f)));
        }
    }

    protected override void OnDisable()
    {
        Stop(talking);
        isPlaying = false;
    }

    private IEnumerator<Wait> TalkFor(Animator figure, float duration)
    {
        isPlaying = true;
        figure.TakeBack(Idle);
        figure.Trigger(Talk);
        yield return Wait.RealSeconds(duration);
        figure.TakeBack(Talk);
        figure.Trigger(Idle);
        isPlaying = false;
    }
}

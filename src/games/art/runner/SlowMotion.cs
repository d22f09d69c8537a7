namespace Velundra.Games.Art.Runner;

/// <summary>Time runs slower for a moment: to see a letter, to hear a word, to be shown a hop.</summary>
public sealed class SlowMotion : Component
{
    public float timeScaleSmoothness = 9;

    private float timeScale = 1;

    /// <summary>Counts who has slowed time, so that only the last one lets it go on.</summary>
    private int turns;

    /// <param name="time">Real seconds.</param>
    /// <param name="intensity">How fast time runs then; 1 is as usual.</param>
    public void SLowTime(float time, float intensity) => Run(Slowly(time, intensity, () => false));

    /// <summary>Until something has happened, or so many real seconds have gone by.</summary>
    public Routine WaitFor(Func<bool> hasHappened, float time, float intensity) => Run(Slowly(time, intensity, hasHappened));

    /// <summary>At once as usual, whoever has slowed it.</summary>
    public void GoOn()
    {
        turns++;
        timeScale = 1;
    }

    protected override void OnFrame() => Clock.Scale += (timeScale - Clock.Scale) * Math.Clamp(1 - MathF.Exp(-timeScaleSmoothness * Clock.UnscaledDelta), 0, 1);

    /// <summary>The next scene runs at its own pace.</summary>
    protected override void OnDestroy() => Clock.Scale = 1;

    private IEnumerator<Wait> Slowly(float time, float intensity, Func<bool> hasHappened)
    {
        var turn = ++turns;
        timeScale = intensity;
        var end = Clock.UnscaledNow + time;
        yield return Wait.Until(() => hasHappened() || Clock.UnscaledNow >= end);
        if (turn == turns)
        {
            timeScale = 1;
        }
    }
}

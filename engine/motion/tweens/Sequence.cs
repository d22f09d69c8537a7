namespace Velundra.Engine;

/// <summary>
/// Movements in a fixed order: <c>Tweens.Sequence(this).Append(a).Join(b).Wait(0.2f).Call(Ring).Append(c)</c>.
/// It repeats, waits and reports like a single one.
/// </summary>
public sealed class Sequence : Tween
{
    private readonly List<Step> steps = [];
    private float lastStart;
    private float shown = -1;
    private int shownRound;
    private bool wentBack;

    internal Sequence(Component? owner)
    {
        Owner = owner;
        Tweens.Add(this);
    }

    /// <summary>After everything so far.</summary>
    public Sequence Append(Tween tween) => Insert(Length, tween);

    /// <summary>Together with the step added last.</summary>
    public Sequence Join(Tween tween) => Insert(lastStart, tween);

    /// <summary>At a moment of the sequence, in seconds.</summary>
    public Sequence Insert(float at, Tween tween)
    {
        if (tween.IsEndless)
        {
            throw new ArgumentException("An endless movement never lets a sequence go on");
        }
        tween.Leader = this;
        return Add(new Step(at, at + tween.TotalLength, tween, null));
    }

    public Sequence Wait(float seconds)
    {
        lastStart = Length;
        Length += seconds;
        return this;
    }

    public Sequence Call(Action action) => CallAt(Length, action);

    public Sequence CallAt(float at, Action action) => Add(new Step(at, at, null, action));

    private protected override void Begin()
    {
    }

    private protected override void Show(int round, float part, bool isBackwards)
    {
        if (round > shownRound)
        {
            PlayRest();
            shownRound = round;
            if (!isBackwards)
            {
                GoBackTo(0);
            }
        }
        var time = (Curve?.Invoke(part) ?? part) * Length;
        wentBack = isBackwards;
        if (isBackwards || time < shown)
        {
            GoBackTo(time);
        }
        else
        {
            PlayTo(time);
        }
    }

    /// <summary>A long frame skips nothing of a round.</summary>
    private void PlayRest()
    {
        if (!wentBack)
        {
            PlayTo(Length);
        }
    }

    /// <summary>Every step puts back what it moved, the last one first. Nothing is called on the way back.</summary>
    private void GoBackTo(float time)
    {
        for (var i = steps.Count - 1; i >= 0; i--)
        {
            if (steps[i].Start <= shown)
            {
                steps[i].Tween?.GoTo(Math.Max(0, time - steps[i].Start));
            }
        }
        shown = time > 0 ? time : -1;
    }

    private void PlayTo(float time)
    {
        var before = shown;
        shown = time;
        // A call may stop the sequence.
        for (var i = 0; i < steps.Count && !IsDone; i++)
        {
            var step = steps[i];
            if (step.Start > time || step.End <= before)
            {
                continue;
            }
            step.Action?.Invoke();
            step.Tween?.GoTo(time - step.Start);
            if (step.End <= time)
            {
                step.Tween?.Arrive();
            }
        }
    }

    private Sequence Add(Step step)
    {
        steps.Add(step);
        lastStart = step.Start;
        Length = Math.Max(Length, step.End);
        return this;
    }

    private readonly record struct Step(float Start, float End, Tween? Tween, Action? Action);
}

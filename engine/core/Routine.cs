namespace Velundra.Engine;

/// <summary>A running timed routine. It ends for good with its component, or when its object is switched off.</summary>
public sealed class Routine : IWaitable
{
    private readonly IEnumerator<Wait> steps;

    internal Routine(Component owner, IEnumerator<Wait> steps)
    {
        Owner = owner;
        this.steps = steps;
    }

    public bool IsDone { get; private set; }

    internal Component Owner { get; }

    internal Wait Waiting => steps.Current;

    /// <summary>The frame in which the present wait began; it can't end in the same one.</summary>
    internal long Since { get; private set; }

    internal void Stop() => IsDone = true;

    /// <summary>Runs to the next wait. A routine that stops itself still finishes this step.</summary>
    internal void Advance()
    {
        Since = Clock.Frame;
        try
        {
            if (!steps.MoveNext())
            {
                IsDone = true;
            }
        }
        catch (Exception error)
        {
            IsDone = true;
            Faults.Report(Owner, error);
        }
    }
}

using System.Runtime.ExceptionServices;

namespace Velundra.Engine;

/// <summary>
/// Long work done in portions, on a thread of its own. Only one of the two threads runs at any time, so the work may touch
/// whatever the game does.
/// </summary>
internal sealed class Portions(Action work)
{
    private readonly SemaphoreSlim going = new(0);
    private readonly SemaphoreSlim resting = new(0);
    private Exception? fault;
    private bool hasBegun;
    private bool isGivenUp;

    public bool IsDone { get; private set; }

    /// <summary>Does the next portion, and comes back when the work pauses or is done.</summary>
    public void Next()
    {
        if (!hasBegun)
        {
            hasBegun = true;
            new Thread(Work) { IsBackground = true, Name = "Portions" }.Start();
        }
        else
        {
            going.Release();
        }
        resting.Wait();
        if (fault is not null)
        {
            ExceptionDispatchInfo.Throw(fault);
        }
    }

    /// <summary>For the work: lets the others go on until the next portion is wanted.</summary>
    public void Pause()
    {
        resting.Release();
        going.Wait();
        if (isGivenUp)
        {
            throw new OperationCanceledException();
        }
    }

    /// <summary>Nobody wants the rest.</summary>
    public void GiveUp()
    {
        isGivenUp = true;
        if (hasBegun && !IsDone)
        {
            going.Release();
        }
    }

    private void Work()
    {
        try
        {
            work();
        }
        catch (OperationCanceledException) when (isGivenUp)
        {
            return;
        }
        catch (Exception error)
        {
            fault = error;
        }
        IsDone = true;
        resting.Release();
    }
}

namespace Velundra.Engine;

/// <summary>A request on its way. Routines wait for it with <see cref="Wait.On"/>; its answer never changes once it is done.</summary>
public sealed class WebCall : IWaitable
{
    private static int open;
    private readonly CancellationTokenSource stop = new();
    private Answer? answer;
    private float progress;

    internal WebCall(Component? owner)
    {
        Owner = owner;
        Interlocked.Increment(ref open);
    }

    /// <summary>For tests, whose games run faster than any server: an answer is on its way.</summary>
    internal static bool IsAnyOpen => Volatile.Read(ref open) > 0;

    public bool IsDone => Volatile.Read(ref answer) is not null;

    /// <summary>From 0 to 1; stays at 0 where the server does not say how much is to come.</summary>
    public float Progress
    {
        get => Ok ? 1 : Volatile.Read(ref progress);
        internal set => Volatile.Write(ref progress, value);
    }

    /// <summary>The server answered with success, and all of the answer has arrived.</summary>
    public bool Ok => Present.Error.Length == 0 && IsDone;

    /// <summary>The server's status number, or 0 if none came.</summary>
    public int Status => Present.Status;

    public string Text => Present.Text;

    public Picture? Picture => Present.Picture;

    /// <summary>Why it failed; empty while all is well.</summary>
    public string Error => Present.Error;

    internal Component? Owner { get; }

    internal CancellationToken Stopped => stop.Token;

    private Answer Present => Volatile.Read(ref answer) ?? Answer.None;

    public void Cancel()
    {
        Finish(new Answer(Error: "cancelled"));
        stop.Cancel();
    }

    /// <summary>The first answer counts: a cancelled call stays cancelled.</summary>
    internal void Finish(Answer given)
    {
        if (Interlocked.CompareExchange(ref answer, given, null) is null)
        {
            Interlocked.Decrement(ref open);
        }
    }

    internal sealed record Answer(int Status = 0, string Text = "", string Error = "", Picture? Picture = null)
    {
        public static readonly Answer None = new();
    }
}

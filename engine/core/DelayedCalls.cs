namespace Velundra.Engine;

/// <summary>Delayed and repeating calls. Equal times fire in the order asked; asking twice calls twice.</summary>
internal static class DelayedCalls
{
    private static readonly PriorityQueue<Call, (double Due, long Order)> Queue = new();
    private static long order;

    public static void Begin() => Queue.Clear();

    public static void Add(Component owner, Action operation, float seconds, float interval)
    {
        var call = new Call(owner, operation, interval);
        owner.Calls.Add(call);
        Queue.Enqueue(call, (Clock.Now + seconds, order++));
    }

    /// <summary>It isn't only passed over: its turn may be far off, and until then it would hold all that it knows.</summary>
    public static bool Cancel(Call call) => Queue.Remove(call, out _, out _);

    public static void Frame()
    {
        var now = Clock.Now + 0.0001;
        while (Queue.TryPeek(out var call, out var place) && place.Due <= now)
        {
            Queue.Dequeue();
            if (!call.Owner.Exists())
            {
                continue;
            }
            if (call.Interval > 0)
            {
                Queue.Enqueue(call, (place.Due + call.Interval, order++));
            }
            else
            {
                call.Owner.Calls.Remove(call);
            }
            try
            {
                call.Operation();
            }
            catch (Exception error)
            {
                Faults.Report(call.Owner, error);
            }
        }
    }

    internal sealed class Call(Component owner, Action operation, float interval)
    {
        public Component Owner { get; } = owner;

        public Action Operation { get; } = operation;

        public float Interval { get; } = interval;
    }
}

namespace Velundra.Engine;

/// <summary>
/// Threads that each do a part of what a frame waits for. The system's own may be busy with something else: they would begin
/// when that is done, and the frame would wait for them all the same.
/// </summary>
internal static class Crew
{
    private const int Most = 4;

    private static readonly SemaphoreSlim Called = new(0);
    private static readonly Lock Calling = new();
    private static Job? job;

    /// <summary>As many can work at once, the caller among them.</summary>
    public static int Size { get; } = Hire(Math.Min(Most, Environment.ProcessorCount));

    /// <summary>Does all parts and comes back when they are done.</summary>
    public static void Do(int parts, Action<int> part)
    {
        if (parts < 2 || Size < 2)
        {
            for (var i = 0; i < parts; i++)
            {
                part(i);
            }
            return;
        }
        lock (Calling)
        {
            var now = new Job(parts, part);
            Volatile.Write(ref job, now);
            Called.Release(Math.Min(parts, Size) - 1);
            now.Work();
            now.Wait();
            Volatile.Write(ref job, null);
        }
    }

    private static int Hire(int size)
    {
        for (var i = 1; i < size; i++)
        {
            new Thread(Work) { IsBackground = true, Name = "crew" }.Start();
        }
        return size;
    }

    private static void Work()
    {
        while (true)
        {
            Called.Wait();
            // Who comes late finds nothing left to do, or already the next job.
            Volatile.Read(ref job)?.Work();
        }
    }

    private sealed class Job(int parts, Action<int> part)
    {
        private readonly ManualResetEventSlim done = new();
        private int taken, finished;
        private Exception? fault;

        public void Work()
        {
            for (var i = Interlocked.Increment(ref taken) - 1; i < parts; i = Interlocked.Increment(ref taken) - 1)
            {
                try
                {
                    part(i);
                }
                catch (Exception error)
                {
                    fault = error;
                }
                if (Interlocked.Increment(ref finished) == parts)
                {
                    done.Set();
                }
            }
        }

        public void Wait()
        {
            done.Wait();
            if (fault is not null)
            {
                throw new AggregateException(fault);
            }
        }
    }
}

using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Velundra.Engine;

/// <summary>
/// Threads for long work that no frame waits for, such as decoding what will soon be seen. Where there are few cores, the next
/// frame goes first; and the system's own threads stay free for what is short and urgent.
/// </summary>
internal sealed partial class Aside : TaskScheduler
{
    private const int Most = 8;

    /// <summary>What Linux calls nice.</summary>
    private const int Yielding = 10;

    /// <summary>The last comes first: a scene names what stands in it after what all scenes have in store.</summary>
    private readonly BlockingCollection<Task> waiting = new(new ConcurrentStack<Task>());

    private Aside()
    {
        for (var i = 0; i < MaximumConcurrencyLevel; i++)
        {
            new Thread(Work) { IsBackground = true, Name = "aside" }.Start();
        }
    }

    public static TaskFactory Tasks { get; } = new(new Aside());

    public override int MaximumConcurrencyLevel => Math.Clamp(Environment.ProcessorCount, 2, Most);

    protected override void QueueTask(Task task) => waiting.Add(task);

    /// <summary>Whoever has to wait for something that hasn't begun does it himself.</summary>
    protected override bool TryExecuteTaskInline(Task task, bool taskWasPreviouslyQueued) => TryExecuteTask(task);

    protected override IEnumerable<Task> GetScheduledTasks() => [.. waiting];

    private void Work()
    {
        var yields = false;
        foreach (var task in waiting.GetConsumingEnumerable())
        {
            // The first picture waits for these threads, too.
            if (!yields && !Pictures.AreAwaited)
            {
                yields = true;
                Yield();
            }
            TryExecuteTask(task);
        }
    }

    private static void Yield()
    {
        Thread.CurrentThread.Priority = ThreadPriority.BelowNormal;
        if (OperatingSystem.IsLinux())
        {
            // There .NET leaves all threads alike. This asks for the calling one alone.
            _ = SetPriority(0, 0, Yielding);
        }
    }

    [LibraryImport("libc", EntryPoint = "setpriority")]
    private static partial int SetPriority(int kind, int who, int priority);
}

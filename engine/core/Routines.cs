/*
 * Start runs a routine to its first wait at once, and Advance then files it in one of three lists
 * by the kind of that wait. Frame, EndOfFrame and Step each walk one list and advance the routines
 * whose wait is over, which files them anew. A routine that finishes a step as done leaves its
 * owner's list too.
 */
namespace Velundra.Engine;

/// <summary>Lets routines go on when their waits are over, in the order in which they began to wait.</summary>
internal static class Routines
{
    private static readonly List<Routine> Waiting = [];
    private static readonly List<Routine> AtEndOfFrame = [];
    private static readonly List<Routine> AtStep = [];

    public static void Begin()
    {
        Waiting.Clear();
        AtEndOfFrame.Clear();
        AtStep.Clear();
    }

    public static Routine Start(Component owner, IEnumerator<Wait> steps)
    {
        var routine = new Routine(owner, steps);
        // An owner that is gone gets a routine that is already done, with no step run.
        if (!owner.Exists())
        {
            routine.Stop();
            return routine;
        }
        // Comes before Advance, which takes a routine that ends in its first step out again.
        owner.Routines.Add(routine);
        Advance(routine);
        return routine;
    }

    public static void Frame() => Resume(Waiting, sameFrame: false);

    public static void EndOfFrame() => Resume(AtEndOfFrame, sameFrame: true);

    public static void Step() => Resume(AtStep, sameFrame: true);

    private static void Resume(List<Routine> list, bool sameFrame)
    {
        // What begins to wait meanwhile joins behind `count`; what still waits moves up to the front.
        var count = list.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var routine = list[i];
            if (routine.IsDone)
            {
                continue;
            }
            // In Frame, a wait begun in frame 10 can end in 11 at the earliest.
            if ((sameFrame || routine.Since < Clock.Frame) && IsOver(routine))
            {
                Advance(routine);
            }
            else
            {
                list[kept++] = routine;
            }
        }
        // From A, B, C with only B still waiting, the list has become B, B, C, A, C; cutting two
        // from index 1 leaves B, A, C.
        list.RemoveRange(kept, count - kept);
    }

    private static bool IsOver(Routine routine)
    {
        try
        {
            return routine.Waiting.IsOver();
        }
        catch (Exception error)
        {
            routine.Stop();
            Faults.Report(routine.Owner, error);
            // It stays listed for this pass; the next one finds it done and drops it.
            return false;
        }
    }

    private static void Advance(Routine routine)
    {
        routine.Advance();
        if (routine.IsDone)
        {
            routine.Owner.Routines.Remove(routine);
            return;
        }
        // Read after the step, since the wait is whatever the routine yielded last.
        var list = routine.Waiting.For switch
        {
            Wait.Kind.EndOfFrame => AtEndOfFrame,
            Wait.Kind.Step => AtStep,
            _ => Waiting,
        };
        list.Add(routine);
    }
}

namespace Velundra.Engine;

/// <summary>
/// The one stream of pointers: fingers, and the mouse as one of them. "Began" and "Ended" last exactly one frame.
/// </summary>
public static class Touches
{
    private static readonly List<Finger> Fingers = [];
    private static readonly List<Touch> Now = [];

    /// <summary>In the order in which they came down.</summary>
    public static IReadOnlyList<Touch> All => Now;

    /// <summary>The finger that came down first.</summary>
    public static Touch? First => Now.Count > 0 ? Now[0] : null;

    /// <summary>Where the mouse is, pressed or not; for wheels and hints to parents.</summary>
    public static Vector2 Hover { get; set; }

    public static Touch? WithId(long id)
    {
        foreach (var touch in Now)
        {
            if (touch.Id == id)
            {
                return touch;
            }
        }
        return null;
    }

    public static bool IsOverInterface(long id) => ObjectTouches.IsOverInterface(id);

    /// <summary>What the window, or a test, reports of a pointer, in design pixels with the origin at the lower left.</summary>
    public static void Feed(long id, TouchPhase phase, Vector2 screen)
    {
        var finger = Fingers.Find(known => known.Id == id && !known.EndsLater);
        if (phase == TouchPhase.Began && finger is null)
        {
            Fingers.Add(finger = new Finger(id, screen));
        }
        finger?.Reports.Enqueue((phase, screen));
        if (finger is not null && phase is TouchPhase.Ended or TouchPhase.Cancelled)
        {
            finger.EndsLater = true;
        }
    }

    /// <summary>The window lost the pointer: everything held is let go.</summary>
    public static void CancelAll()
    {
        foreach (var finger in Fingers.ToArray())
        {
            Feed(finger.Id, TouchPhase.Cancelled, finger.Screen);
        }
    }

    internal static void Begin()
    {
        Fingers.Clear();
        Now.Clear();
        ObjectTouches.Begin();
    }

    internal static void Frame()
    {
        Fingers.RemoveAll(finger => finger.IsOver);
        Now.Clear();
        for (var i = 0; i < Fingers.Count; i++)
        {
            // A finger with the same id can already be down again; it waits until the first is gone.
            if (WithId(Fingers[i].Id) is not null)
            {
                continue;
            }
            Now.Add(Fingers[i].Next());
        }
        ObjectTouches.Frame(Now);
    }

    private sealed class Finger(long id, Vector2 screen)
    {
        private bool hasBegun;

        public long Id { get; } = id;

        public Vector2 Screen { get; private set; } = screen;

        public Queue<(TouchPhase Phase, Vector2 Screen)> Reports { get; } = new();

        public bool EndsLater { get; set; }

        public bool IsOver { get; private set; }

        /// <summary>All movement since the last frame in one, but never a beginning and an end in the same frame.</summary>
        public Touch Next()
        {
            var before = Screen;
            var phase = TouchPhase.Stationary;
            while (Reports.TryPeek(out var report))
            {
                var ends = report.Phase is TouchPhase.Ended or TouchPhase.Cancelled;
                if (ends && phase == TouchPhase.Began)
                {
                    break;
                }
                Reports.Dequeue();
                Screen = report.Screen;
                if (!hasBegun)
                {
                    (hasBegun, before, phase) = (true, Screen, TouchPhase.Began);
                    break;
                }
                phase = ends ? report.Phase : Screen == before ? TouchPhase.Stationary : TouchPhase.Moved;
                IsOver = ends;
            }
            return new Touch(Id, phase, Screen, Screen - before);
        }
    }
}

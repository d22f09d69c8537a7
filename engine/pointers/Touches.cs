namespace Velundra.Engine;

/// <summary>
/// The one stream of pointers: fingers, and the mouse as one of them. "Began" and "Ended" last exactly one frame.
/// </summary>
public static class Touches
{
    /// <summary>
    /// A finger that lies still for so many seconds makes way for the next: it is a hand on the glass, or the thumb that holds
    /// the tablet.
    /// </summary>
    private const float MakesWay = 1;

    /// <summary>Nobody holds anything still for so long: whoever lies there so long only rests, and may be helped.</summary>
    private const float OnlyRests = 8;

    /// <summary>No hand lies quite still: it may stray so far, in design pixels.</summary>
    private const float Tremble = 25;

    /// <summary>After so many seconds without a touch somebody only watches.</summary>
    private const double Watching = 4;

    private static readonly List<Finger> Fingers = [];
    private static readonly List<Touch> Now = [];
    private static Finger? first;
    private static double last;

    /// <summary>In the order in which they came down.</summary>
    public static IReadOnlyList<Touch> All => Now;

    /// <summary>
    /// The finger that leads: from its press to its end, or until another comes down while it lies still. One that lay there
    /// before never takes over, since what hangs on the finger would jump across the screen; the next press does.
    /// </summary>
    public static Touch? First => first?.Now;

    /// <summary>Nobody does anything: whoever waits for a child asks this, since a hand may rest on the glass all the time.</summary>
    public static bool AreAtRest
    {
        get
        {
            foreach (var finger in Fingers)
            {
                if (finger.Rested < OnlyRests)
                {
                    return false;
                }
            }
            return true;
        }
    }

    /// <summary>Seconds since the last finger. After a minute, the app may lie open on a table and nobody plays.</summary>
    public static float Idle => (float)(Clock.Now - last);

    /// <summary>Nobody plays just now: somebody only watches.</summary>
    internal static bool AreLongPast => IsLongPast(last);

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

    /// <summary>This finger only rests there, whatever the others do; it does so until it has left.</summary>
    public static bool IsAtRest(long id)
    {
        foreach (var finger in Fingers)
        {
            if (finger.Id == id)
            {
                return finger.Rested >= OnlyRests;
            }
        }
        return false;
    }

    public static bool IsOverInterface(long id) => ObjectTouches.IsOverInterface(id);

    /// <summary>Whether a finger that came down here would belong to the interface.</summary>
    public static bool WouldBeOverInterface(Vector2 world) => ObjectTouches.Interface.Takes(world);

    /// <summary>What would hear of a finger that came down here before this thing does, if it lay here.</summary>
    public static SceneObject? InFrontOf(SceneObject thing, Vector2 world) => TouchTargets.InFrontOf(thing, world);

    /// <summary>What of the world hears of this finger from its press to its end, if anything does.</summary>
    public static SceneObject? HeldBy(long id) => ObjectTouches.HeldBy(id);

    /// <summary>What would hear of a finger that came down here.</summary>
    public static SceneObject? At(Vector2 world) => TouchTargets.At(world);

    /// <summary>This finger neither carries nor draws anything: where it moves, it strokes what lies there.</summary>
    public static bool IsFree(long id) =>
        !IsOverInterface(id) && (HeldBy(id) is not { } thing || !TouchHandlers.Has(thing, Callbacks.Drag));

    /// <param name="moment">By <see cref="Clock.Now"/>.</param>
    internal static bool IsLongPast(double moment) => Clock.Now - moment > Watching;

    /// <summary>What the window, or a test, reports of a pointer, in design pixels with the origin at the lower left.</summary>
    public static void Feed(long id, TouchPhase phase, Vector2 screen)
    {
        var finger = Find(id);
        if (phase == TouchPhase.Began)
        {
            // Nobody told the end of the last press.
            finger?.Report(TouchPhase.Cancelled, finger.Screen);
            Fingers.Add(finger = new Finger(id, screen));
        }
        finger?.Report(phase, screen);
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
        first = null;
        last = 0;
        ObjectTouches.Begin();
    }

    internal static void Frame()
    {
        RemoveEnded();
        Now.Clear();
        foreach (var finger in Fingers)
        {
            // A finger with the same id can already be down again; it waits until the first is gone.
            if (WithId(finger.Id) is null)
            {
                Scenes.Active.WasTouched |= finger.IsNew;
                if (finger.IsNew && (first is null || first.Rested > MakesWay))
                {
                    first = finger;
                }
                if (finger.IsNew)
                {
                    Sounds.Touched();
                }
                Now.Add(finger.Next());
            }
        }
        last = Now.Count > 0 ? Clock.Now : last;
        ObjectTouches.Frame(Now);
    }

    private static void RemoveEnded()
    {
        for (var i = Fingers.Count - 1; i >= 0; i--)
        {
            if (Fingers[i].Now.IsOver)
            {
                ObjectTouches.Forget(Fingers[i].Id);
                first = first == Fingers[i] ? null : first;
                Fingers.RemoveAt(i);
            }
        }
    }

    /// <summary>The finger that is down under this id; one whose end is already reported is not.</summary>
    private static Finger? Find(long id)
    {
        foreach (var finger in Fingers)
        {
            if (finger.Id == id && !finger.EndsLater)
            {
                return finger;
            }
        }
        return null;
    }

    private sealed class Finger(long id, Vector2 screen)
    {
        private readonly Queue<(TouchPhase Phase, Vector2 Screen)> reports = new();
        private Vector2 restsAt = screen;
        private double restsSince = Clock.UnscaledNow;

        /// <summary>Seconds in which it has not moved.</summary>
        public float Rested => (float)(Clock.UnscaledNow - restsSince);

        public long Id { get; } = id;

        /// <summary>The last place reported.</summary>
        public Vector2 Screen { get; private set; } = screen;

        public bool EndsLater { get; private set; }

        /// <summary>Nobody has seen it yet.</summary>
        public bool IsNew { get; private set; } = true;

        /// <summary>As it is in this frame.</summary>
        public Touch Now { get; private set; }

        public void Report(TouchPhase phase, Vector2 place)
        {
            reports.Enqueue((phase, place));
            Screen = place;
            EndsLater = phase is TouchPhase.Ended or TouchPhase.Cancelled;
        }

        /// <summary>The beginning has a frame of its own; after it, all movement since the last frame is one.</summary>
        public Touch Next()
        {
            if (IsNew)
            {
                IsNew = false;
                return Now = new Touch(Id, TouchPhase.Began, reports.Dequeue().Screen, Vector2.Zero);
            }
            var (phase, place) = (TouchPhase.Stationary, Now.Screen);
            while (reports.TryDequeue(out var report))
            {
                (phase, place) = report;
            }
            if (phase is not (TouchPhase.Ended or TouchPhase.Cancelled))
            {
                phase = place == Now.Screen ? TouchPhase.Stationary : TouchPhase.Moved;
            }
            if (Vector2.Distance(place, restsAt) > Tremble)
            {
                (restsAt, restsSince) = (place, Clock.UnscaledNow);
            }
            return Now = new Touch(Id, phase, place, place - Now.Screen);
        }
    }
}

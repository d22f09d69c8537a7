/*
 * Each step first settles who carries and who listens, lets the simulation move things, then sorts
 * the colliders by their left edges and sweeps along them for pairs that touch. Found stamps a
 * pair with the current step. A pair with an older stamp has parted and is told so first; the
 * others hear that they enter or stay. Known and Pairs hold the same pairs, one for looking up and
 * one for walking through, and must change together.
 */
namespace Velundra.Engine;

/// <summary>
/// Finds out in every step which colliders touch, however they got there, and tells their objects.
/// </summary>
internal static class Contacts
{
    /// <summary>Solid things that lean on one another keep a hair's breadth between them.</summary>
    private const float Breadth = 0.03f;
    /// <summary>
    /// For triggers, and where neither side has a body: nothing holds these apart, so they must
    /// really touch, give or take a rounding error.
    /// </summary>
    private const float Rounding = 0.0001f;

    /// <summary>
    /// Keeps its order from one step to the next, which leaves Sort little to do.
    /// </summary>
    private static readonly List<Collider> Row = [];
    /// <summary>
    /// The smaller number comes first in the key, so a pair has one entry whichever side reports
    /// it.
    /// </summary>
    private static readonly Dictionary<(int, int), Pair> Known = [];
    private static readonly List<Pair> Pairs = [];
    private static readonly List<Pair> Told = [];
    private static readonly Stack<Pair> Spare = new();
    private static long step;

    private enum News
    {
        Enter,
        Stay,
        Leave,
    }

    public static void Begin()
    {
        Row.Clear();
        Known.Clear();
        Pairs.Clear();
    }

    public static void Add(Collider collider) => Row.Add(collider);

    /// <summary>
    /// Its pairs stay in Known; the next step no longer finds them, and that is how the other side
    /// hears of the leaving.
    /// </summary>
    public static void Remove(Collider collider) => Row.Remove(collider);

    public static void Step()
    {
        step++;
        foreach (var collider in Row)
        {
            // Must be settled before the simulation and the search, because Found drops what
            // nobody hears and CanMeet compares the carriers.
            collider.Carrier = Simulation.CarrierOf(collider);
            collider.IsHeard = IsHeard(collider.Object)
                || (collider.Carrier is { } carrier && IsHeard(carrier.Object));
        }
        Simulation.Step(Row);
        // Only after the simulation, so that the bounds are those of the places where things have
        // ended up.
        Sort();
        FindAll();
        TellLeaves();
        TellOthers();
    }

    /// <summary>The normal points from b to a.</summary>
    public static Gap Between(Collider a, Collider b, float limit = float.PositiveInfinity)
    {
        var nearest = Gap.Endless;
        foreach (var form in a.Forms)
        {
            // GapTo gives the normal from b to the form it is handed, so a's forms go in and b is
            // asked.
            var gap = b.GapTo(form, limit);
            nearest = gap.Distance < nearest.Distance ? gap : nearest;
        }
        return nearest;
    }

    /// <summary>How far apart two colliders can be and still touch.</summary>
    public static float Reach(Collider a, Collider b) =>
        !a.IsTrigger && !b.IsTrigger && (a.Carrier ?? b.Carrier) is not null ? Breadth : Rounding;

    /// <summary>
    /// Parts of one body never meet each other, but two colliders without any body can, which is
    /// why null is tested first.
    /// </summary>
    public static bool CanMeet(Collider a, Collider b) =>
        a.Object != b.Object && (a.Carrier is null || a.Carrier != b.Carrier)
        && Layers.Meet(a.Object.Layer, b.Object.Layer);

    /// <summary>Also for what hits and bounces off within one step.</summary>
    public static void Found(Contact contact)
    {
        if (!contact.Own.IsHeard && !contact.Other.IsHeard)
        {
            return;
        }
        // Turns the contact round to fit the key: 7 meeting 3 becomes 3 meeting 7, with the normal
        // reversed.
        if (contact.Own.Number > contact.Other.Number)
        {
            contact = contact.FromOtherSide;
        }
        var key = (contact.Own.Number, contact.Other.Number);
        if (!Known.TryGetValue(key, out var pair))
        {
            // A spare pair still carries the mark of its last use; without clearing it, a new
            // touch would be told as Stay.
            Known[key] = pair = Spare.Count > 0 ? Spare.Pop() : new Pair();
            (pair.Key, pair.IsTold) = (key, false);
            Pairs.Add(pair);
        }
        (pair.Contact, pair.Step) = (contact, step);
    }

    private static void Sort()
    {
        // An insertion sort, quick on a row that is nearly in order. Left edges 1, 4, 2: the 2
        // passes the 4 and stops at the 1. Seen is noted here once, so the sweep compares the same
        // bounds throughout.
        for (var i = 0; i < Row.Count; i++)
        {
            var collider = Row[i];
            collider.Seen = collider.Bounds;
            var place = i;
            while (place > 0 && Row[place - 1].Seen.Min.X > collider.Seen.Min.X)
            {
                Row[place] = Row[place - 1];
                place--;
            }
            Row[place] = collider;
        }
    }

    private static void FindAll()
    {
        for (var i = 0; i < Row.Count; i++)
        {
            var a = Row[i];
            var end = a.Seen.Max.X + Breadth;
            // Since left edges only grow along the row, the first one beyond the end rules out all
            // that follow: with a right edge at 2 the end is 2.03, and one that starts at 2.05
            // stops the search.
            for (var j = i + 1; j < Row.Count && Row[j].Seen.Min.X <= end; j++)
            {
                var b = Row[j];
                // The cheap tests come first. A pair already found in this step keeps the contact
                // it has, with the speed at which it met.
                if ((a.IsHeard || b.IsHeard) && a.Seen.Meets(b.Seen, Breadth) && CanMeet(a, b) && !IsFound(a, b))
                {
                    Find(a, b);
                }
            }
        }
    }

    private static bool IsFound(Collider a, Collider b)
    {
        var key = a.Number < b.Number ? (a.Number, b.Number) : (b.Number, a.Number);
        return Known.TryGetValue(key, out var pair) && pair.Step == step;
    }

    private static void Find(Collider a, Collider b)
    {
        var reach = Reach(a, b);
        var gap = Between(a, b, reach);
        if (gap.Distance <= reach)
        {
            // What has no body counts as still: 3 to the right against 1 to the left gives 4.
            var speed = (a.Carrier?.Velocity ?? default) - (b.Carrier?.Velocity ?? default);
            Found(new Contact(a, b, gap.Point, gap.Normal, speed.Length()));
        }
    }

    private static void TellLeaves()
    {
        Told.Clear();
        // Backwards, because RemoveAt shifts what comes after.
        for (var i = Pairs.Count - 1; i >= 0; i--)
        {
            var pair = Pairs[i];
            if (pair.Step != step)
            {
                Known.Remove(pair.Key);
                Pairs.RemoveAt(i);
                Told.Add(pair);
            }
        }
        // Told only when all parted pairs are out of both collections, so no callback runs in the
        // middle of the clean-up.
        foreach (var pair in Told)
        {
            // A pair whose collider vanished before its Enter was told gets no Leave either.
            if (pair.IsTold)
            {
                Tell(pair.Contact, News.Leave);
            }
            // A spare pair must not keep its colliders alive.
            pair.Contact = default;
            Spare.Push(pair);
        }
    }

    private static void TellOthers()
    {
        Told.Clear();
        // A copy, so that the walk does not depend on what callbacks do to Pairs.
        Told.AddRange(Pairs);
        foreach (var pair in Told)
        {
            // The one told before may have taken something away.
            if (IsThere(pair.Contact.Own, pair.Key.Item1) && IsThere(pair.Contact.Other, pair.Key.Item2))
            {
                var news = pair.IsTold ? News.Stay : News.Enter;
                pair.IsTold = true;
                Tell(pair.Contact, news);
            }
        }
    }

    /// <summary>
    /// A collider switched off and on again runs, but under a new number; its old pair stays silent
    /// and a new one begins with Enter.
    /// </summary>
    private static bool IsThere(Collider collider, int number) => collider.IsRunning && collider.Number == number;

    private static void Tell(Contact contact, News news)
    {
        TellSide(contact, news);
        // A Leave reaches both sides even if one is gone; other news stops once the first side has
        // switched either collider off.
        if (news == News.Leave || (contact.Own.IsRunning && contact.Other.IsRunning))
        {
            TellSide(contact.FromOtherSide, news);
        }
        Contact.Now = default;
    }

    private static void TellSide(Contact contact, News news)
    {
        var thing = contact.Own.Object;
        TellObject(thing, contact, news);
        // A body above the collider hears too; one on the same object was already reached.
        if (contact.Own.Carrier is { } carrier && carrier.Object != thing)
        {
            TellObject(carrier.Object, contact, news);
        }
    }

    /// <summary>A disabled component hears of contacts too: it may be waiting for one to begin its work.</summary>
    private static void TellObject(SceneObject thing, Contact contact, News news)
    {
        foreach (var component in thing.Components)
        {
            // The one told before may have switched the object off, or taken the next one away.
            if (!thing.IsActive || !component.IsCreated || !component.Exists() || !CallbackTable.Has(component, Callbacks.Contacts))
            {
                continue;
            }
            Contact.Now = contact;
            // A callback that throws is reported, and the remaining components still hear.
            try
            {
                Tell(component, contact.Other, news);
            }
            catch (Exception error)
            {
                Faults.Report(component, error);
            }
        }
    }

    private static void Tell(Component component, Collider other, News news)
    {
        switch (news)
        {
            case News.Enter:
                component.OnContactEnter(other);
                break;
            case News.Stay:
                component.OnContactStay(other);
                break;
            default:
                component.OnContactLeave(other);
                break;
        }
    }

    private static bool IsHeard(SceneObject thing)
    {
        foreach (var component in thing.Components)
        {
            if (CallbackTable.Has(component, Callbacks.Contacts))
            {
                return true;
            }
        }
        return false;
    }

    private sealed class Pair
    {
        public (int, int) Key { get; set; }

        public Contact Contact { get; set; }

        public long Step { get; set; }

        public bool IsTold { get; set; }
    }
}

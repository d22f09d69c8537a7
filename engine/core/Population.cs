/*
 * Holds the objects in one list in the order of their adding, so that a search meets the earliest
 * first, and maps each to its index so that removal needs no search. Removing leaves a null in the
 * slot, which the searches skip until Tidy closes the gaps. While a SceneBuild is under way, Add
 * hands the object to that build instead, and it can't be found here.
 */
namespace Velundra.Engine;

/// <summary>Everything that exists in the scenes, in the order in which it was made.</summary>
internal static class Population
{
    private static readonly List<SceneObject?> Objects = [];
    private static readonly Dictionary<SceneObject, int> Places = [];
    private static int gaps;

    public static void Begin()
    {
        Objects.Clear();
        Places.Clear();
        gaps = 0;
    }

    public static void Add(List<SceneObject> things)
    {
        foreach (var thing in things)
        {
            Add(thing);
        }
    }

    public static void Add(SceneObject thing)
    {
        if (SceneBuild.Now is { } build)
        {
            build.Objects.Add(thing);
            return;
        }
        // Taken before the object is added, when Count is still the index it will get.
        Places[thing] = Objects.Count;
        Objects.Add(thing);
    }

    public static void Remove(SceneObject thing)
    {
        // An object that isn't listed, or was removed before, changes nothing, so each gap is
        // counted once.
        if (Places.Remove(thing, out var place))
        {
            // Taking the slot out would shift all later objects and make their Places wrong.
            Objects[place] = null;
            gaps++;
        }
    }

    /// <summary>Closes the gaps; only between frames, when nobody counts.</summary>
    public static void Tidy()
    {
        // Rebuilding touches every object, so it waits for 64 gaps and half the list: 100 gaps in
        // 300 slots stay, 150 are closed.
        if (gaps < 64 || gaps < Objects.Count / 2)
        {
            return;
        }
        Objects.RemoveAll(thing => thing is null);
        for (var i = 0; i < Objects.Count; i++)
        {
            Places[Objects[i]!] = i;
        }
        gaps = 0;
    }

    public static SceneObject? First(Func<SceneObject, string, bool> fits, string name)
    {
        foreach (var thing in Objects)
        {
            // The test runs inside the enumeration, so it must not add or remove objects.
            if (thing is { IsActive: true } && fits(thing, name))
            {
                return thing;
            }
        }
        return null;
    }

    public static T? First<T>(bool inactive)
        where T : class
    {
        foreach (var thing in Objects)
        {
            if (thing is not null && (inactive || thing.IsActive) && thing.Get<T>() is { } found)
            {
                return found;
            }
        }
        return null;
    }

    /// <summary>
    /// Appends to what the list already holds, and takes every fitting component of an object, not
    /// just its first.
    /// </summary>
    public static void Collect<T>(List<T> found, bool inactive)
        where T : class
    {
        foreach (var thing in Objects)
        {
            if (thing is null || (!inactive && !thing.IsActive))
            {
                continue;
            }
            foreach (var component in thing.Components)
            {
                if (component is T wanted)
                {
                    found.Add(wanted);
                }
            }
        }
    }

    /// <summary>
    /// Runs only while the caller walks it; adding or removing objects meanwhile makes the
    /// enumeration throw.
    /// </summary>
    public static IEnumerable<SceneObject> Tagged(string tag) =>
        Objects.OfType<SceneObject>().Where(thing => thing.IsActive && thing.Tag == tag);
}

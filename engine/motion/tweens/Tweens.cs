namespace Velundra.Engine;

/// <summary>Moves all tweens, in the order in which they were made.</summary>
public static class Tweens
{
    private static readonly List<Tween> Running = [];

    /// <summary>Several movements one after the other or side by side; see <see cref="Sequence"/>.</summary>
    public static Sequence Sequence(Component? owner = null) => new(owner);

    /// <summary>Ends every movement of this object and of its components where it is; none reports that it arrived.</summary>
    public static void StopTweens(this SceneObject thing)
    {
        foreach (var tween in Running)
        {
            if (tween.Owner == thing || (tween.Owner as Component)?.Object == thing)
            {
                tween.Stop();
            }
        }
    }

    /// <summary>Ends what this component alone moves.</summary>
    public static void StopTweens(this Component component)
    {
        foreach (var tween in Running)
        {
            if (tween.Owner == component)
            {
                tween.Stop();
            }
        }
    }

    internal static void Begin() => Running.Clear();

    internal static void Add(Tween tween) => Running.Add(tween);

    internal static void Frame()
    {
        // What a finished tween starts joins behind `count` and waits for the next frame.
        var count = Running.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var tween = Running[i];
            if (Advance(tween))
            {
                Running[kept++] = tween;
            }
        }
        Running.RemoveRange(kept, count - kept);
    }

    private static bool Advance(Tween tween)
    {
        try
        {
            return tween.Advance();
        }
        catch (Exception error)
        {
            tween.Stop();
            Log.Error($"A movement of {tween.Owner ?? "nobody"}: {error}");
            return false;
        }
    }
}

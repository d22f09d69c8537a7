namespace Velundra.Engine;

/// <summary>
/// Builds the scene that will open next while the present one is still played, a few objects in each frame. Nothing of it
/// lives before it opens, but its pictures are being decoded meanwhile.
/// </summary>
internal sealed class SceneAhead
{
    /// <summary>
    /// Counted, not timed: a game that is played again with the same luck meets the same frames. The first take longer than
    /// all that follow.
    /// </summary>
    private const int FirstObjects = 25, MostObjects = 100;

    /// <summary>So long its pictures may be decoded before it opens without them.</summary>
    private const int MostFramesForPictures = 20;

    private static SceneAhead? next;

    private readonly SceneReader reader;
    private readonly Portions building;
    private int portion = FirstObjects;
    private int count;
    private int prepared;
    private int framesForPictures;

    private SceneAhead(string scene)
    {
        reader = new SceneReader(scene);
        building = new Portions(Build);
    }

    /// <summary>Without a window nobody sees them, and no play may hang on how busy the machine is.</summary>
    private bool LacksPictures => Pictures.AreShown && (Pictures.AreOnTheirWay || reader.Scene.Fitted is { AreReady: false });

    public static void Begin(string scene)
    {
        if (next?.reader.Scene.Name != scene)
        {
            Drop();
            Pictures.BeginAhead();
            next = new SceneAhead(scene);
        }
    }

    /// <summary>Content has changed, or another game begins: what was built may no longer be right.</summary>
    public static void Drop()
    {
        next?.building.GiveUp();
        next?.reader.Scene.Fitted?.Dispose();
        next = null;
    }

    /// <summary>Whether the scene should not open yet, because it is still being made.</summary>
    public static bool IsMaking(string scene) => next is { reader.IsRead: true } ahead && ahead.reader.Scene.Name == scene
        && (!ahead.building.IsDone || (ahead.LacksPictures && ahead.framesForPictures < MostFramesForPictures));

    public static void Frame()
    {
        if (next is { building.IsDone: true } ready)
        {
            ready.framesForPictures++;
        }
        else if (next is { reader.IsRead: true } ahead)
        {
            try
            {
                ahead.building.Next();
            }
            catch (Exception)
            {
                // The child plays on. Whoever opens the scene builds it anew, and meets the fault.
                Drop();
            }
        }
    }

    /// <summary>The scene, built whole; null where that is still to be done.</summary>
    public static SceneReader? Take(string scene)
    {
        if (next is { } ahead && ahead.reader.Scene.Name == scene && ahead.reader.FitsWindow)
        {
            next = null;
            return ahead.reader;
        }
        Drop();
        return null;
    }

    private void Build()
    {
        reader.Build(Rest);
        // What was named last may have changed what was there before.
        prepared = 0;
        reader.Context.Do(Prepare);
    }

    private void Rest()
    {
        if (++count == portion)
        {
            (count, portion) = (0, Math.Min(portion * 2, MostObjects));
            Prepare();
            building.Pause();
        }
    }

    /// <summary>What takes long to be drawn for the first time is made ready on worker threads.</summary>
    private void Prepare()
    {
        if (!Pictures.AreShown)
        {
            return;
        }
        var fineness = Camera.Of(reader.Scene).Fineness;
        var made = reader.Context.Objects;
        for (; prepared < made.Count; prepared++)
        {
            foreach (var component in made[prepared].Components)
            {
                if (component is Renderer renderer && WillShow(made[prepared]))
                {
                    renderer.Expect(fineness);
                }
            }
        }
    }

    private static bool WillShow(SceneObject? thing)
    {
        while (thing is { ActiveSelf: true, Parent: not null })
        {
            thing = thing.Parent;
        }
        return thing is { ActiveSelf: true };
    }
}

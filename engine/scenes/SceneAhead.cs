using System.Runtime.InteropServices;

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

    private readonly Portions building;

    /// <summary>They don't exist for anybody yet.</summary>
    private readonly List<SceneObject> objects = [];
    private int portion = FirstObjects;
    private int count;
    private int framesForPictures;

    private SceneAhead(string scene)
    {
        Reader = new SceneReader(scene);
        building = new Portions(() => Reader.Build(Rest));
    }

    public SceneReader Reader { get; }

    private bool LacksPictures => Pictures.AreOnTheirWay || Reader.Scene.Fitted is { AreReady: false };

    public static void Begin(string scene)
    {
        if (next?.Reader.Scene.Name != scene)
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
        next?.Reader.Scene.Fitted?.Dispose();
        next = null;
    }

    /// <summary>Whether the scene should not open yet, because it is still being made.</summary>
    public static bool IsMaking(string scene) => next is { Reader.IsRead: true } ahead && ahead.Reader.Scene.Name == scene
        && (!ahead.building.IsDone || (ahead.LacksPictures && ahead.framesForPictures < MostFramesForPictures));

    public static void Frame()
    {
        if (next is { building.IsDone: true } ready)
        {
            ready.framesForPictures++;
        }
        else if (next is { Reader.IsRead: true } ahead)
        {
            ahead.BuildSome();
        }
    }

    /// <summary>The scene, whole; null where it has to be built anew.</summary>
    public static SceneAhead? Take(string scene)
    {
        if (next is { } ahead && ahead.Reader.Scene.Name == scene && ahead.Reader.FitsWindow)
        {
            next = null;
            return ahead;
        }
        Drop();
        return null;
    }

    /// <summary>The scene before has gone.</summary>
    public void Finish()
    {
        Population.Add(objects);
        Content.Here = Reader.Folder;
    }

    /// <summary>Whatever the new objects ask, their own scene answers, as if it were open.</summary>
    private void BuildSome()
    {
        var here = Content.Here;
        (Content.Here, Population.Coming, Pictures.IsAhead) = (Reader.Folder, objects, true);
        try
        {
            Scenes.Within(Reader.Scene, BuildPart);
        }
        catch (Exception)
        {
            // The child plays on. Whoever opens the scene builds it anew, and meets the fault.
            Drop();
        }
        finally
        {
            (Content.Here, Population.Coming, Pictures.IsAhead) = (here, null, false);
        }
    }

    private void BuildPart()
    {
        var known = objects.Count;
        building.Next();
        if (Pictures.AreShown)
        {
            // What was named last may have changed what was there before.
            Prepare(CollectionsMarshal.AsSpan(objects)[(building.IsDone ? 0 : known)..]);
        }
    }

    /// <summary>What takes long to be drawn for the first time is made ready on worker threads.</summary>
    private void Prepare(ReadOnlySpan<SceneObject> made)
    {
        var fineness = Camera.Of(Reader.Scene).Fineness;
        foreach (var thing in made)
        {
            foreach (var component in thing.Components)
            {
                if (component is Renderer renderer && WillShow(thing))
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

    private void Rest()
    {
        if (++count == portion)
        {
            (count, portion) = (0, Math.Min(portion * 2, MostObjects));
            var areHidden = Pictures.AreHidden;
            Pictures.AreHidden = false;
            building.Pause();
            Pictures.AreHidden = areHidden;
        }
    }
}

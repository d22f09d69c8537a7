/*
 * Holds the rules for the life of scene objects: in which order they are told of things, and what
 * copying, destroying, moving and loading do to them. The order is read from Diary, and since
 * reading empties it, each comparison covers only what came after the last. Creating and enabling
 * happen at once within the call, while starts and frames need play.Run.
 */
namespace Velundra.Tests.Engine.Core;

public class LifeTests
{
    [Fact]
    public void EverythingIsCreatedBeforeAnythingIsEnabledAndStartsLast()
    {
        using var play = new Play();
        var template = Diary.Template("Parent", "Child");

        var copy = template.Copy();
        Assert.Equal(["create Parent(Clone)", "create Child", "enable Parent(Clone)", "enable Child"], Diary.Read());

        // A single frame brings both the start and the first frame, and all starts come before any
        // frame.
        play.Run(1 / 60f);
        Assert.Equal(["start Parent(Clone)", "start Child", "frame Parent(Clone)", "frame Child"], Diary.Read());

        // Switched off first, so that destroying finds it disabled already: each object may be
        // told of that only once.
        copy.ActiveSelf = false;
        copy.Destroy();
        play.Run(1 / 60f);
        Assert.Equal(
            ["disable Parent(Clone)", "disable Child", "destroy Parent(Clone)", "destroy Child"], Diary.Read());
    }

    [Fact]
    public void WhatBeginsInactiveOrIsDisabledBeforeItsStartWaits()
    {
        using var play = new Play();
        var template = Diary.Template("Parent", "Child");
        // An object that begins inactive isn't even created in the diary's sense until it is
        // switched on.
        template.Children[0].ActiveSelf = false;

        var copy = template.Copy();
        // Copy has enabled it already, but no frame has run, so its start is still to come and
        // must wait.
        copy.Need<Diary>().Enabled = false;
        play.Run(0.1f);
        Assert.Equal(["create Parent(Clone)", "enable Parent(Clone)", "disable Parent(Clone)"], Diary.Read());

        copy.Need<Diary>().Enabled = true;
        copy.Children[0].ActiveSelf = true;
        Assert.Equal(["enable Parent(Clone)", "create Child", "enable Child"], Diary.Read());
    }

    [Fact]
    public void ADestroyedObjectIsGoneAtOnceForEveryLookUp()
    {
        using var play = new Play();
        var thing = new SceneObject("Ball") { Tag = "toy" };
        thing.Add<Diary>();
        play.Run(0.1f);

        // No frame runs between this and the checks, so nothing may depend on a later tidying up.
        thing.Destroy();

        Assert.False(thing.Exists());
        Assert.Null(Find.Named("Ball"));
        Assert.Null(Find.Tagged("toy"));
        // Even a search that includes inactive objects must not find it.
        Assert.Null(Find.First<Diary>(inactive: true));
        Assert.Equal("Ball", thing.Name);
        // Whatever is made or copied under a destroyed parent doesn't exist either.
        Assert.False(new SceneObject("Late", thing).Exists() || SceneObject.Template("Later").Copy(thing).Exists());
        // Empties the list that all tests share.
        Diary.Read();
    }

    [Fact]
    public void WhoGoesThroughChildrenMayDestroyMoveAndMakeThem()
    {
        using var play = new Play();
        var (row, other) = (new SceneObject("Row"), new SceneObject("Other"));
        foreach (var name in new[] { "a", "b", "c", "d" })
        {
            _ = new SceneObject(name, row);
        }
        var seen = "";
        // The loop goes through the children as they were when it began: it misses none that
        // follow a removed one and never meets the new ones. Each new one goes to the front, so
        // the row grows as A, BA, CBA, DCBA.
        foreach (var child in row.Children)
        {
            seen += child.Name;
            if (child.Name is "b" or "d")
            {
                child.SetParent(other);
            }
            else
            {
                child.Destroy();
            }
            new SceneObject(child.Name.ToUpperInvariant(), row).SiblingIndex = 0;
        }
        Assert.Equal("abcd", seen);
        Assert.Equal("DCBA", string.Concat(row.Children.Select(child => child.Name)));
        Assert.Equal("bd", string.Concat(other.Children.Select(child => child.Name)));
    }

    [Fact]
    public void ACopyTakesPresentValuesAndPointsIntoItself()
    {
        using var play = new Play();
        var original = new SceneObject("Box");
        var lid = new SceneObject("Lid", original);
        var holder = original.Add<Holder>();
        holder.Held = lid;
        // One reference inside a list and one to the object itself, as both must be turned towards
        // the copy and not go on pointing to the original.
        holder.All = [lid, original];
        holder.Count = 7;

        var copy = original.Copy<Holder>();

        Assert.Equal(7, copy.Count);
        Assert.Same(copy.Object.Children[0], copy.Held);
        Assert.Equal([copy.Object.Children[0], copy.Object], copy.All);
    }

    [Fact]
    public void ASceneIsCreatedThenToldOfThenStartedAndNothingOfTheOldOneStays()
    {
        using var content = new TestContent([], ("sea/Sea.xml", "<Scene><Object name='Boat'><Diary/></Object></Scene>"));
        using var play = new Play();
        Diary.Read();
        // Makes new objects even while the old scene is being cleared; these must go with it.
        new SceneObject("Bubble").Add<Bursting>();
        // Only the friend is kept, not its parent, so it has to outlive "Home".
        var friend = new SceneObject("Friend", new SceneObject("Home"));
        Scenes.Keep(friend);
        Scenes.ActiveChanged += _ => Diary.Note("active");
        // A listener that throws must not stop the load: "loaded" is still noted, and the fault
        // turns up once among the errors.
        Scenes.ActiveChanged += _ => throw new InvalidOperationException("a listener's fault");
        Scenes.Loaded += _ => Diary.Note("loaded");

        var load = Scenes.LoadInBackground("Sea");
        play.Run(0.1f);
        // Loading stops at 0.9 until it is allowed to go on, and nothing of the new scene can be
        // found before.
        Assert.Equal((0.9f, false), (load.Progress, Find.Named("Boat").Exists()));
        load.Allow = true;
        // Allowing it changes nothing yet; the old scene stays until the next frame.
        Assert.True(Find.Named("Bubble").Exists());
        play.Run(0.1f);

        Assert.Equal(["create Boat", "enable Boat", "active", "loaded", "start Boat", "frame Boat"], Diary.Read());
        Assert.Single(play.TakeErrors());
        Assert.True(friend.Exists());
        // The second name is looked up only if the first isn't found, so null means that both are
        // gone.
        Assert.Null(Find.Named("Home") ?? Find.Named("Splash"));
    }

    [Fact]
    public void PlacesHoldThroughParentsMirrorsAndZeroScale()
    {
        using var play = new Play();
        // Turned, mirrored and scaled at once, so that an error in any of the three would move the
        // child.
        var parent = new SceneObject("Parent") { Position = new(3, 4), LocalAngle = 90, LocalScale = new(-2, 2) };
        var child = new SceneObject("Child") { Position = new(1, 1), Angle = 30 };

        // Keeps the place and angle in the world and works out the local ones anew.
        child.SetParent(parent);

        Assert.Equal(1, child.Position.X, 4);
        Assert.Equal(1, child.Position.Y, 4);
        Assert.Equal(30, child.Angle, 3);
        parent.LocalScale = Vector2.Zero;
        // Under a scale of zero every local place falls on the parent, so (5, 5) can't be reached.
        // The child must end at (3, 4) and not at something that is no number.
        child.Position = new(5, 5);
        Assert.Equal(parent.Position, child.Position);
    }

    /// <summary>Leaves something behind when it goes.</summary>
    private sealed class Bursting : Component
    {
        protected internal override void OnDisable() => new SceneObject("Splash");

        protected internal override void OnDestroy() => new SceneObject("Splash");
    }

    private sealed class Holder : Component
    {
        public SceneObject? Held;
        public List<SceneObject> All = [];
        public int Count;
    }
}

using Velundra.Games.Daily.Bathroom;
using Velundra.Games.Daily.Common;
using Velundra.Kit;

namespace Velundra.Tests.Games.Daily.Bathroom;

public class BathroomTests
{
    private const string Door = "Healthcare", Washing = "HealthcareToothbrush", Night = "HealthcareExit";

    private static ZumiToothbrushManager Evening => Find.First<ZumiToothbrushManager>()!;

    private static bool IsAt(string scene) => scene switch
    {
        Washing => Evening.Exists(),
        Night => Find.First<HealthcareZumiExit>().Exists(),
        _ => true,
    };

    private static RubOff Window => Find.First<Room>()!.steam;

    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes(Door);
        Children.OnlyTaps(Door);
        Children.NeverStops(Door);
        Children.Listens(Door, number: 5);
        // Too small to aim, it gets there all the same.
        Assert.NotNull(Children.Fumbling(Door));
    }

    /// <summary>Else it would hang in the air before his ears when he runs to the tub.</summary>
    [Fact]
    public void MudStaysOnHimWhenHeTurns()
    {
        using var play = new Play(Door);
        play.Run(2);
        var zumi = Find.First<Zumi>()!;
        zumi.Turn(Vector2.UnitX);
        play.Run(0.1f);
        var ear = zumi.Need<Puppet>().PlaceOf("ear-right");
        var mud = Find.All<Worn>().Where(one => one.part == "ear-right").ToList();
        Assert.NotEmpty(mud);
        Assert.All(mud, one => Assert.InRange(one.Position.X - ear.X, -0.4f, 0.4f));
    }

    /// <summary>He says so before he asks for the shower.</summary>
    [Fact]
    public void ZumiSpeaksOfTheFoamThatHidesHim()
    {
        using var play = new Play(Washing);
        Children.FollowHints(play, () => Evening.spongeOver);
        play.RunUntil(() => Sounds.Said?.Name == "bathroom/foam-done", "the word about the foam", 5);
        play.RunUntil(() => Sounds.Said?.Name == "bathroom/shower1", "the shower's turn", 9);
    }

    /// <summary>Zumi still asks for his toothbrush while the child wipes the window.</summary>
    [Fact]
    public void WhoLooksInAtTheWindowIsGreeted()
    {
        using var play = new Play(Door, number: 5);
        Children.FollowHints(play, () => IsAt(Washing));
        var pane = Window.Position;
        play.RunUntil(() => Sounds.Said is not null, "Zumi's first words", 9);
        for (var stroke = -2; stroke <= 2; stroke++)
        {
            play.Drag(pane + new Vector2(-1, 0.4f * stroke), pane + new Vector2(1, 0.4f * stroke));
        }
        play.RunUntil(() => Sounds.Said?.Name.StartsWith("bathroom/window-", StringComparison.Ordinal) == true, "a word for the visitor", 12);
    }

    /// <summary>Whoever leaves gets no star, and nothing of the evening goes on elsewhere.</summary>
    [Theory]
    [InlineData(Door)]
    [InlineData(Washing)]
    [InlineData(Night)]
    public void TheWayOutLeadsOutOfEachScene(string scene)
    {
        using var play = new Play(Door);
        Children.FollowHints(play, () => IsAt(scene));
        var exit = play.Press(Find.Named("HoldToExit")!.Position);
        play.RunUntil(() => ReturnProtocol.IsHub(Scenes.Active.Name), "the way out", 5);
        play.Release(exit, default);
        play.Run(20);
        Assert.Equal(0, Store.Int("Coins"));
        Assert.True(ReturnProtocol.IsHub(Scenes.Active.Name));
        Assert.Null(Find.First<Room>());
        Assert.Null(Find.First<ZumiToothbrushManager>());
    }

    /// <summary>The finger that takes the right tool goes on with it; any other tool is a joke and brings nobody on.</summary>
    /// <param name="later">So long after the wrong one; he jokes for almost three seconds.</param>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void OnlyTheToolThatZumiAsksForComesIntoTheHand(float later)
    {
        using var play = new Play(Washing);
        play.RunUntil(() => HandTutorial.Here!.NextMove is not null, "the choice", 5);
        play.Run(0.5f);
        var ready = Find.All<OfferedTool>();
        Assert.Equal(3, ready.Count);
        play.Drag(ready.First(one => one.tool != Evening.toothbrush).Position, Evening.toothbrush.foams[0].Place);
        play.Run(later);
        Assert.DoesNotContain(ready, one => one.tool.Object.IsActive);
        var finger = play.Press(ready.Single(one => one.tool == Evening.toothbrush).Position);
        play.Move(finger, Evening.toothbrush.foams[0].Place);
        play.RunUntil(() => Evening.toothbrush.foams[0].IsFoamy, "foam under the same finger", 6);
        play.Release(finger, default);
    }

    /// <summary>Foam comes where the sponge rubs and nowhere else, and goes where water runs and nowhere else.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void FoamIsWhereTheChildRubbedUntilWaterRanThere(int seed)
    {
        using var play = new Play(Washing, seed);
        Children.FollowHints(play, () => Evening.step == 2);
        Children.FollowHints(play, () => Evening.sponge.Object.IsActive);
        // A tap lets it begin by itself.
        play.Run(2.5f);
        var feet = Evening.sponge.foams.Where(patch => patch.region == "feet").ToList();
        var ears = Ears();
        var finger = play.Press(feet[0].Place);
        play.Run(3);
        play.Release(finger, feet[0].Place);
        Assert.Contains(feet, patch => patch.IsFoamy);
        Assert.Equal(ears, Ears());

        Children.FollowHints(play, () => Evening.spongeOver);
        Children.FollowHints(play, () => Evening.shower.Object.IsActive);
        play.Run(1.5f);
        // A tap has let it begin by itself, on one side or the other.
        var (wet, dry) = Foam(Side(-1)) < Foam(Side(1)) ? (Side(-1), Side(1)) : (Side(1), Side(-1));
        finger = play.Press(new Vector2(wet[1].Place.X, 0));
        play.Run(0.5f);
        var before = Foam(dry);
        Assert.True(before > 0.1f);
        play.RunUntil(() => wet.TrueForAll(patch => patch.IsRinsed), "a clean side", 4);
        play.Release(finger, default);
        Assert.Equal(before, Foam(dry), 0.01f);

        static float Ears() => Evening.sponge.foams.Where(patch => patch.region == "ears").Sum(patch => patch.Size);

        static float Foam(List<FoamPatch> patches) => patches.Sum(patch => patch.Size);

        static List<FoamPatch> Side(int side) => [.. Evening.shower.bathFoams.OrderBy(patch => patch.Place.X * side).TakeLast(3)];
    }

    /// <summary>"This side is clean, take it to the other one!" is right for who stays there, and wrong for who is everywhere.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ZumiSendsTheShowerToTheOtherSideOnlyWhereAllIsClean(bool stays)
    {
        using var play = new Play(Washing);
        Children.FollowHints(play, () => Evening.shower.Object.IsActive);
        play.RunUntil(() => Sounds.Said is null && Evening.shower.Object.IsActive, "silence", 9);
        var said = new HashSet<string?>();
        play.Seen += () => said.Add(Sounds.Said?.Name);
        // Its first drops have fallen on one side.
        var side = Evening.shower.bathFoams.Where(patch => patch.IsRinsed).Sum(patch => patch.Place.X) < 0 ? -1.2f : 1.2f;
        var finger = play.Press(new Vector2(side, 0));
        for (var time = 0f; time < 12 && !Evening.showerOver; time += 1 / 60f)
        {
            play.Move(finger, new Vector2(stays ? side : side * MathF.Cos(5 * time), 0));
        }
        play.Release(finger, default);
        Assert.Equal((stays, !stays), (said.Contains("bathroom/shower-back"), Evening.showerOver));
    }

    /// <summary>He would glide through the room on his standing feet.</summary>
    [Fact]
    public void WhoeverSpeaksOnTheWayGoesOnRunning()
    {
        using var play = new Play(Washing);
        play.Run(4);
        Evening.DashRight();
        play.Run(0.2f);
        for (var line = 0; line < 6; line++)
        {
            Evening.dialogue.InitiateDialogue(Content.Sound("bathroom/foam-done"));
            play.Run(0.05f);
            Assert.Equal("Run", Evening.zumi.Need<Animator>().State.Name);
        }
    }

    /// <summary>Foam hangs over it.</summary>
    [Fact]
    public void TheShowerIsPulledAlongOverTheRimOfTheTubAsWell()
    {
        using var play = new Play(Washing);
        Children.FollowHints(play, () => Evening.shower.Object.IsActive);
        play.Run(1);
        var (shower, rim) = (Evening.shower, Find.Named("TubFront")!.Position);
        var finger = play.Press(rim + new Vector2(-2.5f, 0));
        play.Run(0.5f);
        Assert.Equal(rim.X - 2.5f, shower.Position.X, 0.8f);
        play.Release(finger, default);
    }

    /// <summary>The peephole that a child has wiped at the washstand is still there when Zumi says good night.</summary>
    [Fact]
    public void AllScenesAreOneRoom()
    {
        using var play = new Play(Door);
        Children.FollowHints(play, () => IsAt(Washing));
        var (room, window) = (Find.First<Room>()!, Window.Position);
        play.Drag(window + new Vector2(-1, 0), window + new Vector2(1, 0));
        var wiped = Window.Share;
        Assert.InRange(wiped, 0.1f, 0.9f);
        Children.FollowHints(play, () => IsAt(Night));
        Assert.Equal(room, Assert.Single(Find.All<Room>()));
        Assert.Equal(wiped, Window.Share);
        play.Open(Door);
        Assert.NotEqual(room, Assert.Single(Find.All<Room>()));
    }

    /// <summary>Each later evening brings two of three things, the same two on both sides of the door.</summary>
    [Fact]
    public void ZumiIsAsDirtyInsideAsAtTheDoor()
    {
        using var play = new Play(Door, seed: 3, number: 6);
        var before = Spots(Find.First<Zumi>()!.Object.GetBelow<FoamPatch>());
        Children.FollowHints(play, () => IsAt(Washing));
        Assert.Equal(before, Spots(Evening.sponge.foams.Where(patch => patch.region != "duck")));

        static List<bool> Spots(IEnumerable<FoamPatch> patches) => [.. patches.Select(patch => patch.dirt!.Object.LocalScale.X > 0)];
    }

    /// <summary>The glass is held beside the mouth, and a child lets it go in the middle.</summary>
    [Fact]
    public void TheGlassMayBeLetGoOnTheMouth()
    {
        using var play = new Play(Washing);
        var glass = Evening.waterGlass.movement;
        Children.FollowHints(play, () => HandTutorial.Here?.NextMove?.Thing == glass.Object);
        play.Drag(glass.Position, Evening.grin.Position, 0.5f);
        play.RunUntil(() => glass.isDone, "a sip", 1);
    }

    /// <summary>Fur stands as it was blown: all to one side for whoever dries only one.</summary>
    [Fact]
    public void FurStaysAsTheChildBlewIt()
    {
        using var play = new Play(Washing);
        Children.FollowHints(play, () => Evening.showerOver && Evening.choice.IsOpen);
        play.Run(1);
        var beside = Evening.Head + new Vector2(5, 0);
        var finger = play.Press(Evening.choice.tools.Single(offered => offered.tool == Evening.dryer).Position);
        play.Move(finger, beside);
        play.RunUntil(() => Evening.dryerOver, "dry fur", 8);
        play.Release(finger, beside);
        Assert.Equal(FurLook.Left, Evening.Blown);
        play.RunUntil(() => IsAt(Night), "good night", 15);
        play.Run(1);
        Assert.Equal(FurLook.Left, Find.First<Fur>()!.Look);
    }

    /// <summary>The joke takes less time than its words, and they end with a hint.</summary>
    [Fact]
    public void WhoInsistsOnTheWrongToolHearsTheJokeToItsEnd()
    {
        using var play = new Play("HealthcareToothbrush");
        var shower = Evening.choice.tools.Single(offered => offered.wrong?.Name == "bathroom/shower-ear");
        Children.FollowHints(play, () => Evening.choice.IsOpen && shower.Object.IsActive && HandTutorial.Here!.NextMove is { } next && next.Thing != shower.Object);
        play.Run(1);
        var (isTold, hasEnded) = (false, false);
        play.Seen += () =>
        {
            hasEnded |= isTold && Sounds.Said != shower.wrong;
            isTold |= Sounds.Said == shower.wrong;
        };
        for (var time = 0; time < 3; time++)
        {
            play.Tap(shower.Object);
            play.Run(2.9f);
        }
        Assert.True(hasEnded);
    }

    /// <summary>The end of a line that was cut short is not the end of the next one.</summary>
    [Fact]
    public void ANewLineLastsAsLongAsItIsSpoken()
    {
        using var play = new Play(Night);
        play.Run(9);
        var dialogue = Find.First<ZumiDialogue>()!;
        var line = Content.Sound("bathroom/night-ball");
        dialogue.InitiateDialogue(line);
        play.Run(line.Length - 0.5f);
        dialogue.InitiateDialogue(line, 0.2f);
        play.Run(line.Length);
        Assert.True(dialogue.indialogue);
        play.Run(0.4f);
        Assert.False(dialogue.indialogue);
    }
}

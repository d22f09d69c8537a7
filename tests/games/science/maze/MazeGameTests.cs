/*
 * Plays the three maze journeys and checks how Zumi is steered, helped and spoken to, and that
 * every maze can be solved. Most tests open a scene, wait until the stage is being played or the
 * player can be steered, then tap, press or set his position and wait for the outcome. Watchers on
 * play.Seen note things that may last only a moment. Distances are in world units, and
 * neighbouring cells lie one unit apart, which Follow checks at each step. Tests that change the
 * window size have to reset it, because it is shared.
 */
using Velundra.Games.Science.Maze;
using Velundra.Kit;

namespace Velundra.Tests.Games.Science.Maze;

public sealed class MazeGameTests
{
    /// <summary>
    /// The scenes for all tests that take their data from Scenes; a journey added here is covered
    /// by each of them.
    /// </summary>
    private static readonly string[] Journeys = ["MazeGame1", "MazeGame2", "MazeGame3"];

    public static TheoryData<string> Scenes => [.. Journeys];

    [Theory]
    [MemberData(nameof(Scenes))]
    public void EveryChildReachesTheStar(string scene)
    {
        Children.WithMistakes(scene);
        Children.OnlyTaps(scene);
        Children.NeverStops(scene);
        Children.Listens(scene);
        Children.Listens(scene, number: 5);
        Children.Guesses(scene, number: 5);
    }

    /// <summary>The taps that release the shutter are asked for as well, and those that free a sight from its snow.</summary>
    [Theory]
    [InlineData("MazeGame1", 1)]
    [InlineData("MazeGame2", 1)]
    [InlineData("MazeGame2", 5)]
    [InlineData("MazeGame3", 1)]
    public void WhoDoesWhatTheHandShowsGetsTheFullMark(string scene, int number) => Assert.Equal(100, Children.Brisk(scene, number: number).Score);

    /// <summary>The right road, another one, the right road: he is never where he was the last time, and gets nowhere.</summary>
    [Theory]
    [MemberData(nameof(Scenes))]
    public void WhoSendsZumiToAndFroIsShownTheWay(string scene)
    {
        using var play = new Play(scene);
        var (player, hand, arrow) = (PlayerController.Instance!, HandTutorial.Here!, ObjectiveArrowController.Instance!);
        play.RunUntil(() => player.CanBeSteered && hand.NextMove is not null, "the play", 40);
        // The count of helps is noted before the taps, so that the end can tell whether the hand's
        // showing has raised it.
        var (start, helped, shown) = (player.Position, hand.Helped, false);
        // Hand and arrow must be visible at the same moment, and once is enough: shown stays true
        // after that.
        play.Seen += () => shown |= hand.IsShowing && arrow.arrowRect!.Visible;
        for (var time = 0; time < 16 && !shown; time++)
        {
            // Even taps go where the hand would point, odd ones back to the start, so he makes no
            // headway.
            play.Tap(time % 2 == 0 && hand.NextMove is { } move ? move.Thing.Position : start);
            play.Run(1);
        }
        Assert.Equal((true, helped), (shown, hand.Helped));
    }

    /// <summary>The second words tell it, and would cut off whoever says it between them and the first, which differ in length.</summary>
    [Theory]
    [MemberData(nameof(Scenes))]
    public void WhoTapsOnZumiAtOnceIsToldWhatToDoOnlyByHim(string scene)
    {
        // The choice of words depends on luck, so several values are tried to meet first words of
        // different lengths.
        for (var luck = 1; luck <= 6; luck++)
        {
            using var play = new Play(scene, luck);
            var said = new List<string>();
            // Silence is noted as an empty name, so the last entry always tells what is being said
            // now.
            play.Seen += () => said.Add(Sounds.Said?.Name ?? "");
            play.RunUntil(() => HandTutorial.Here!.NextMove is not null, "the first move");
            // Needs at least one entry in said, so the wait above has to come first.
            while (!said[^1].StartsWith("maze/stage", StringComparison.Ordinal))
            {
                play.Tap(HandTutorial.Here!.NextMove!.Value.Thing);
                play.Run(0.4f);
            }
            Assert.DoesNotContain(said, line => line.StartsWith("maze/left", StringComparison.Ordinal));
        }
    }

    [Fact]
    public void WhoPassesAPaintedSightGoesOnAndWhoStopsThereRollsBackToWhereTheTrackBegins()
    {
        using var play = new Play("MazeGame1");
        var (stage, player) = (Find.First<MazeStageController>()!, PlayerController.Instance!);
        play.RunUntil(() => stage.currentState == StageState.Playing, "the play");
        // Exactly one source may play the desert sound; a second one would double it.
        Assert.Single(Find.All<AudioSource>(), source => source is { IsPlaying: true, Clip.Name: "maze/desert" });
        var start = player.Position;
        var joker = Find.All<Joker>().First(joker => joker.Fools);
        var way = Find.First<StagePathfinder>()!.FindPath(start, joker.Home)!;
        // Walks cell by cell by direct orders. The painted sight has to go on fooling until he
        // stands before it, so this is checked ahead of each step.
        foreach (var place in way)
        {
            Assert.True(joker.Fools);
            player.MoveTo(place);
            play.RunUntil(() => player.Position == place, "the next cell");
        }
        // Standing still at the last cell sets off the joke, which also takes the steering away
        // for a while.
        play.RunUntil(() => !joker.Fools && !player.CanBeSteered, "the joke", 3);
        play.RunUntil(() => player.CanBeSteered, "a clear view", 12);
        Assert.True(Vector2.Distance(start, player.Position) < 0.1f);
    }

    /// <summary>No hand lies quite still. The one that holds the tablet lies on the road, too, but the other one says where he goes.</summary>
    [Fact]
    public void AThumbThatTremblesLeadsNobody()
    {
        // The first mazes are seen whole, and the thumb lies beside them.
        using var play = new Play("MazeGame1", number: 3);
        // A point on the screen, near the left edge at half height. Press wants a world position,
        // while Feed below takes screen positions, so only the first is converted.
        var place = new Vector2(40, Screen.Height / 2);
        var thumb = play.Press(Camera.Main.ToWorld(place));
        // Sways by up to 3 to either side around the place, for as long as the play runs.
        play.Seen += () => Touches.Feed(thumb, TouchPhase.Moved, place + new Vector2(3 * (float)Math.Sin(Clock.Now * 40), 0));
        Children.FollowHints(play, () => Store.Int("Coins") == 1);
    }

    /// <summary>One hand lies on Zumi, and the other comes down while the finger waits for him.</summary>
    [Fact]
    public void HandsThatRestDoNotHinderTheFingerThatLeads()
    {
        using var play = new Play("MazeGame1");
        var player = PlayerController.Instance!;
        play.RunUntil(() => player.CanBeSteered, "the play");
        var start = player.Position;
        // Never released: this is the resting hand, and it lies there for nine seconds before the
        // leading finger comes.
        play.Press(start);
        play.Run(9);
        var finger = play.Press(start + Vector2.UnitX);
        play.RunUntil(() => player.Position == start + Vector2.UnitX, "the first step", 3);
        play.Run(1);
        // The second resting hand, just above the lower edge of the view.
        play.Press(Camera.Main.Position - new Vector2(0, Camera.Main.HalfHeight - 0.1f));
        // Slides in small steps to just short of 4, which belongs to the cell at 4, so that is
        // where he has to end up.
        for (var way = 1f; way < 4; way += 0.05f)
        {
            play.Move(finger, start + new Vector2(way, 0));
        }
        play.RunUntil(() => Vector2.Distance(player.Position, start + new Vector2(4, 0)) < 0.1f, "the place to which it slid", 3);
    }

    /// <summary>It reaches up to where he stands: there he needn't be sent.</summary>
    [Fact]
    public void WhoTouchesTheTowerBeforeWhichZumiStandsSendsHimToItsFoot()
    {
        using var play = new Play("MazeGame3");
        var (stage, player, grid) = (Find.First<MazeStageController>()!, PlayerController.Instance!, Find.First<StagePathfinder>()!.grid);
        play.RunUntil(() => stage.currentState == StageState.Playing, "the play", 40);
        var above = new Vector2(0, 1);
        // Looks for a sight with a walkable cell right above it, since only there can he stand
        // behind it.
        var tower = Find.AllTagged("Collectable").First(sight => grid.IsWalkable(grid.WorldToCell(sight.Position + above)));
        // Going through the cell puts him exactly on its middle.
        player.Position = grid.CellToWorld(grid.WorldToCell(tower.Position + above));
        play.RunUntil(() => !player.Need<ClickToMove>().inputLocked, "the end of what has to be heard", 10);
        // Slightly below his middle, so the finger touches both him and the top of the tower.
        // Taking it as a touch on him alone would leave him where he is.
        play.Tap(player.Position - above * 0.3f);
        play.RunUntil(() => stage.HasCollected(tower), "the foot of the tower", 3);
    }

    /// <summary>Else Zumi would stand at its edge, or beyond.</summary>
    [Fact]
    public void TheViewReachesTheEndOfTheMazeAlsoInAWindowThatHasGotNarrower()
    {
        using var play = new Play("MazeGame2");
        // The maze is made inactive and switched on only once it has its rows, so that it never
        // wakes up empty. The layout with the longest rows is used.
        var (view, maze) = (CameraController.Instance!, new SceneObject("Maze") { ActiveSelf = false }.Add<MazeLayout>());
        (maze.rows, maze.Object.ActiveSelf) = (Find.All<MazeLayout>(inactive: true).MaxBy(layout => layout.rows.Length)!.rows, true);
        try
        {
            Screen.Window = new SKSizeI(2100, 900);
            // The view is fitted while the window is wide. The window shrinks afterwards, and the
            // limits have to follow without another call.
            view.FitTo(maze, Camera.Main.HalfHeight, 0);
            Screen.Window = new SKSizeI(1024, 768);
            // Asks for a point far to the left. The clamped middle less half the view's width is
            // the left edge of the view, and it has to meet the left edge of the maze, which lies
            // around zero.
            Assert.Equal(-maze.Width / 2f, view.GetClampedPosition(new Vector2(-99, 0)).X - Camera.Main.HalfWidth, 3);
        }
        finally
        {
            Screen.Window = default;
        }
    }

    /// <summary>Each maze as it is written, mirrored, upside down and both: who follows the arrow comes to every sight, and from there to the gate.</summary>
    [Theory]
    [MemberData(nameof(Scenes))]
    public void EveryMazeThatCanBeDealtIsSolved(string scene)
    {
        using var play = new Play(scene);
        var solved = 0;
        var finder = Find.First<StagePathfinder>()!;
        foreach (var written in Find.All<MazeLayout>(inactive: true))
        {
            // The four turns are the combinations of two switches: 0 is as written, 1 mirrored, 2
            // upside down, 3 both.
            for (var turn = 0; turn < 4; turn++)
            {
                // Inactive until rows and switches are set, as they decide what gets built.
                var root = new SceneObject("Maze") { ActiveSelf = false };
                var layout = root.Add<MazeLayout>();
                (layout.rows, layout.mirrored, layout.upsideDown) = (written.rows, turn % 2 == 1, turn > 1);
                root.ActiveSelf = true;
                // The finder must be given the new maze before any path is asked for, or it would
                // still search the stage it had.
                finder.AssignStage(layout.Ground, [.. root.GetBelow<TileMap>().Where(map => map != layout.Ground)]);
                Assert.True(layout.Places.Count > 2);
                foreach (var place in layout.Places)
                {
                    Follow(finder, layout, layout.Start, place);
                    Follow(finder, layout, place, layout.Exit);
                    solved++;
                }
            }
        }
        // Makes sure that the loops have really run. Three places, the fewest allowed above, give
        // 12 for the four turns of a maze, so two such mazes make only 24 and fail.
        Assert.True(solved > 4 * 4 * 2);
    }

    [Fact]
    public void WhoWaitsBesideASightBeforeTheGameBeginsIsPhotographedAllTheSame()
    {
        using var play = new Play("MazeGame1");
        var (stage, player) = (Find.First<MazeStageController>()!, Find.First<PlayerController>()!);
        play.RunUntil(() => stage.Sights.Count == 2, "the sights");
        // He is put beside the sight by hand while the game has not begun.
        player.Position = stage.Sights[0].Position;
        play.Run(0.2f);
        // Being there early must neither start the play nor earn a point yet.
        Assert.NotEqual(StageState.Playing, stage.currentState);
        Assert.Equal(0, stage.collectedPoints);
        // The photo has to follow by itself once the play begins, although he never arrives anew.
        play.RunUntil(() => AlbumManager.Instance!.Photos.Count == 1, "the photo");
        Assert.Equal(45, stage.GetStageProgressPercent());
    }

    /// <summary>"Take me there!" The arch stands before the wall, and reaches over the road beside it.</summary>
    [Theory]
    [InlineData("MazeGame1", 0)]
    [InlineData("MazeGame2", 0)]
    [InlineData("MazeGame2", 0.6f)]
    [InlineData("MazeGame3", 0)]
    public void WhoTouchesTheArchOfTheOpenGateMeansTheGate(string scene, float inwards)
    {
        using var play = new Play(scene);
        var (stage, player) = (Find.First<MazeStageController>()!, PlayerController.Instance!);
        // The gate must be open and Zumi free to move, otherwise the tap would prove nothing.
        Children.FollowHints(play, () => stage.currentState == StageState.ExitUnlocked && player.CanBeSteered);
        var gate = stage.exitObject!;
        // One step inside the gate. With the gate at (10, 0) and outwards (1, 0), he stands at (9,
        // 0).
        player.Position = gate.Position - stage.layout.Outwards(stage.layout.Exit);
        play.Run(1);
        // With the same numbers and inwards 0.6, the tap falls on (9.4, 0.8): above the road,
        // where only the arch is.
        play.Tap(gate.Position - inwards * stage.layout.Outwards(stage.layout.Exit) + new Vector2(0, 0.8f));
        play.RunUntil(() => stage.currentState == StageState.Finished, "the way out", 5);
    }

    /// <summary>The cloud is pale: light alone is lost on it. And the view may be anywhere in a large maze.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(7)]
    public void WhoHearsThunderHasSeenTheLightning(int number)
    {
        using var play = new Play("MazeGame2", number: number);
        var stage = Find.First<MazeStageController>()!;
        play.RunUntil(() => stage.currentState == StageState.Playing, "the play", 40);
        for (var flashes = 0; flashes < 4; flashes++)
        {
            // Waits for the sky to be empty first, so that each round judges a new flash and not
            // the rest of the last one.
            play.RunUntil(() => stage.Lightning!.Count == 0, "the end of a flash", 5);
            play.RunUntil(() => stage.Lightning!.Count > 0, "lightning", 6);
            play.Run(0.2f);
            // Two pictures of the same moment, with and without the lightning, so whatever differs
            // between them is the lightning alone.
            using var with = Look();
            stage.Lightning!.Visible = false;
            using var without = Look();
            // Must be visible again before the next round.
            stage.Lightning.Visible = true;
            // Of the 20736 pixels, at least 40 have to change clearly in blue to be noticed, and
            // at most 2000, about a tenth, so that it stays a bolt and not a white screen.
            Assert.InRange(with.Pixels.Zip(without.Pixels).Count(pair => Math.Abs(pair.First.Blue - pair.Second.Blue) > 60), 40, 2000);
        }

        // Draws what the camera sees at a tenth of the size, which keeps the comparison of pixels
        // quick.
        static SKBitmap Look() => DrawOrder.Shoot(Camera.Main.View * Matrix3x2.CreateScale(0.1f), 192, 108, Camera.Main.Background, ~0);
    }

    [Fact]
    public void ATapIntoTheCloudLeadsToItsEdge()
    {
        using var play = new Play("MazeGame2");
        var (stage, player, steering) = (Find.First<MazeStageController>()!, Find.First<PlayerController>()!, Find.First<ClickToMove>()!);
        play.RunUntil(() => stage.currentState == StageState.Playing, "the play");
        play.Run(1);
        var start = player.Position;
        play.Tap(start + new Vector2(5, 0));
        // The goal lies in the cloud, so the way is cut short there, but the tap isn't refused.
        Assert.True(steering.pathBlockedByFog);
        play.RunUntil(() => !steering.IsMoving, "the edge of the cloud");
        // He must have gone about one cell at least, and must not have reached the goal five cells
        // away.
        Assert.InRange(player.Position.X - start.X, 0.9f, 4.1f);
        // There it lifts, and the same tap leads on.
        for (var taps = 0; Vector2.Distance(player.Position, start + new Vector2(5, 0)) > 0.1f; taps++)
        {
            // Each tap brings him nearer, since the cloud lifts around him; after four in vain it
            // counts as impassable.
            Assert.True(taps < 4, "the cloud is a wall");
            play.Run(1);
            play.Tap(start + new Vector2(5, 0));
            play.RunUntil(() => !steering.IsMoving, "the edge of the cloud");
        }
    }

    /// <summary>His own drive into the maze has taught the child nothing.</summary>
    [Theory]
    [MemberData(nameof(Scenes))]
    public void WhoHasNotSteeredYetIsToldHow(string scene)
    {
        using var play = new Play(scene);
        play.RunUntil(() => Sounds.Said?.Name.StartsWith("maze/move", StringComparison.Ordinal) == true, "how Zumi is steered", 40);
    }

    /// <summary>His ears reach over the wall above him, and a bird may fly over one.</summary>
    [Fact]
    public void WhoTakesHoldOfZumiOrTouchesABirdHasMadeNoMistake()
    {
        using var play = new Play("MazeGame1");
        var player = PlayerController.Instance!;
        play.RunUntil(() => player.CanBeSteered, "the play");
        play.Run(1);
        var start = player.Position;
        // Makes sure that there is a wall above him, as the next tap would otherwise fall on a
        // road and prove nothing.
        Assert.False(Find.First<StagePathGrid>()!.IsWalkable(Find.First<StagePathGrid>()!.WorldToCell(start + Vector2.UnitY)));
        play.Tap(start + new Vector2(0, 0.6f));
        // The lower right corner of his own cell, which reaches 0.5 from its middle.
        play.Tap(start + new Vector2(0.46f, -0.46f));
        var (sky, road) = (Find.Named<birdSpawn>("Sky")!, start + new Vector2(2, 0));
        // The bird is set over a road cell on purpose: if the tap went through it, he would walk
        // there and the position below would differ.
        var bird = sky.template!.Copy(null, road);
        play.Tap(bird);
        play.Run(0.3f);
        Assert.Equal(start, player.Position);
        Assert.DoesNotContain(Find.All<SpriteRenderer>(), shown => shown.Picture?.Name == "maze/deny");
        // With the bird gone, the same spot leads him on, which proves that it was the bird that
        // caught the tap before.
        bird.Destroy();
        play.Tap(road);
        play.RunUntil(() => player.Position == road, "the place on the road", 5);
    }

    [Fact]
    public void TheGuestOnTheRoofIsTickledAndHidesNoRoad()
    {
        using var play = new Play("MazeGame2", number: 2);
        var (player, grid) = (PlayerController.Instance!, Find.First<StagePathGrid>()!);
        play.RunUntil(() => player.CanBeSteered, "the play", 40);
        // Looks for a road with one more road cell above it and a wall above that: the first tap
        // on the guest then has somewhere to lead, and the second has not.
        var road = Find.First<MazeStageController>()!.layout.Lanes.First(cell => grid.IsWalkable(cell + new Cell(0, 1)) && !grid.IsWalkable(cell + new Cell(0, 2)));
        player.Position = grid.CellToWorld(road);
        play.Run(1);
        // The guest covers the road above, so the tap has to go through to it.
        play.Tap(Find.Named("Guest")!);
        play.RunUntil(() => player.Position == grid.CellToWorld(road + new Cell(0, 1)), "the road above", 3);
        play.Run(1);
        // Now a wall lies behind the guest. The tap must count as meant for the guest and show no
        // sign of refusal.
        play.Tap(Find.Named("Guest")!);
        play.Run(0.3f);
        Assert.DoesNotContain(Find.All<SpriteRenderer>(), shown => shown.Picture?.Name == "maze/deny");
    }

    /// <summary>Only who comes with a finger meanwhile has heard enough.</summary>
    [Fact]
    public void WhoseHandRestsOnTheGlassIsToldOfTheSights()
    {
        using var play = new Play("MazeGame1");
        Children.FollowHints(play, () => Find.First<MazeStageController>()!.collectedPoints == 1);
        play.Run(3);
        // Pressed at the left edge of the view and never released, while the words about the sight
        // are still to come.
        play.Press(Camera.Main.Position - new Vector2(Camera.Main.HalfWidth - 0.2f, 0));
        play.RunUntil(() => Sounds.Said?.Name.EndsWith("-title", StringComparison.Ordinal) == true, "the name of the sight", 20);
    }

    /// <summary>Both photos are pictures taken on this journey, and who touches nothing gets to see them, too.</summary>
    [Fact]
    public void TheThirdJourneyEndsWithTheChildsOwnPhotos()
    {
        using var play = new Play("MazeGame3", number: 3);
        Children.FollowHints(play, () => Store.Int("Coins") == 1);
        play.RunUntil(() => Find.All<PhotoItem>().Count == 2, "the album");
        var photos = Find.All<PhotoItem>();
        // The album shows the photos in the order in which they were taken.
        Assert.Equal(AlbumManager.Instance!.Photos, photos.Select(photo => photo.id));
        // The very same picture object, not merely one that looks alike.
        Assert.All(photos, photo => Assert.Same(AlbumManager.Instance.PhotoOf(photo.id), photo.img.Picture));
        play.Run(1);
        // Starts with the second photo, so that the first has to come up without a tap.
        play.Tap(photos[1].Object);
        play.RunUntil(() => photos[1].hasBeenViewed, "a look at the second one");
        play.RunUntil(() => photos[0].hasBeenViewed, "a look at the first one by itself", 60);
        play.RunUntil(() => Find.Named("Album") is null, "the end of the album", 60);
    }

    /// <summary>
    /// Walks as the arrow leads: asks for the whole path, takes only its first cell and asks again
    /// from there. This also finds an arrow that contradicts itself from one cell to the next and
    /// goes round in circles, which the limit of 200 steps ends.
    /// </summary>
    private static void Follow(StagePathfinder finder, MazeLayout layout, Cell from, Cell to)
    {
        var (here, goal) = (layout.Ground.CenterOf(from), layout.Ground.CenterOf(to));
        for (var steps = 0; here != goal; steps++)
        {
            Assert.True(steps < 200, $"the arrow never leads from {from} to {to} in {layout.rows}");
            var next = finder.FindPath(here, goal)![0];
            // The first place on the path must be a direct neighbour: a diagonal step would be
            // about 1.41 long, and staying put 0.
            Assert.Equal(1, Vector2.Distance(here, next), 0.001f);
            here = next;
        }
    }
}

using Velundra.Games.Daily.Dentist;
using Velundra.Kit;

namespace Velundra.Tests.Games.Daily.Dentist;

public class DentistGameTests
{
    private const string Scene = "DentistGame";

    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes(Scene);
        Children.OnlyTaps(Scene);
        Children.NeverStops(Scene);
        Children.Listens(Scene, number: 5);
        // Too small to aim, it gets there all the same.
        Assert.NotNull(Children.Fumbling(Scene));
    }

    /// <summary>A spot that sticks fades under the hose, stays as it is when that leaves, and goes on from there.</summary>
    [Fact]
    public void ASpotThatSticksRemembersHowFarItWas()
    {
        using var play = At(1);
        var stain = Find.All<DentistGame_Stain>().First(stain => stain.fade);
        var hose = play.Press(Find.First<StainStep>()!.tool.Position);
        play.Move(hose, stain.Position);
        play.RunUntil(() => Alpha() < 0.6f, "a paler spot", 4);
        play.Move(hose, new Vector2(6, 3));
        play.Run(0.5f);
        var left = Alpha();
        play.Run(1);
        Assert.Equal(left, Alpha());
        play.Move(hose, stain.Position);
        play.RunUntil(() => !stain.Exists(), "a clean tooth", 2);
        play.Release(hose, default);

        float Alpha() => stain.Need<SpriteRenderer>().Alpha;
    }

    /// <summary>From under the way out nobody could take it again without leaving.</summary>
    [Fact]
    public void AToolStaysWhereItWasLetGoButNotOnTheWayOut()
    {
        using var play = At(1);
        var tool = Find.First<StainStep>()!.tool;
        var (home, aside) = (tool.Position, new Vector2(5, 1));
        play.Drag(home, aside);
        play.Run(2);
        Assert.True(Vector2.Distance(home, tool.Position) > 2);
        play.Drag(tool.Position, Find.First<HoldButton>()!.Position, 1);
        play.Run(2);
        Assert.Equal(0, Vector2.Distance(home, tool.Position), 0.1f);
    }

    [Fact]
    public void AFingerThatWandersBurstsNoGerm()
    {
        using var play = At(3);
        var party = Find.First<PartyStep>()!;
        var germ = party.germs[0];
        play.Drag(germ.Position, germ.Position + new Vector2(1.5f, 0));
        Assert.False(germ.germDestroyed);
        play.Tap(germ.Object);
        play.Run(0.3f);
        Assert.Equal(1, party.germDestroyedCount);
    }

    /// <summary>Holes close in their order, also when a quick hand is past one before the next picture.</summary>
    [Fact]
    public void TheDropperClosesOneHoleAfterTheOther()
    {
        using var play = At(4);
        var step = Find.First<HoleStep>()!;
        var (liquid, holes) = (step.liquid, step.liquid.fills.ConvertAll(hole => hole.Position));
        Assert.True(holes[0].X > holes[1].X && holes[1].X > holes[2].X);
        var finger = play.Press(liquid.Position);
        play.Run(0.2f);
        Assert.Equal(0, liquid.fillIndex);
        play.Move(finger, new Vector2(holes[2].X - 1, 3));
        play.Run(1);
        Assert.Equal(1, liquid.fillIndex);
        play.Move(finger, new Vector2(holes[1].X, 3));
        play.Run(1);
        Assert.Equal((2, 2), (liquid.fillIndex, step.filledCount));
        play.Release(finger, default);
    }

    [Fact]
    public void OnlyItsOwnOutlineComesIntoColourForAPiece()
    {
        using var play = At(5);
        play.RunUntil(() => Find.All<DentistGame_Shape>().Count == 5, "the pieces", 5);
        play.Run(1);
        var (piece, spawner) = (Find.All<DentistGame_Shape>()[0], Find.First<DentistGame_ShapesSpawner>()!);
        var own = spawner.blanks.FindIndex(blank => blank.Takes(piece.Object));
        var finger = play.Press(piece.Position);
        for (var i = 0; i < spawner.blanks.Count; i++)
        {
            play.Move(finger, spawner.blanks[i].Position);
            play.Run(0.5f);
            Assert.All(spawner.fill_spRenderers, fill => Assert.Equal(i == own && fill == spawner.fill_spRenderers[own] ? 1 : 0, fill.Alpha));
        }
        play.Release(finger, default);
    }

    /// <summary>A piece bounces off another one's tooth; what the mirror shows is what the child sees on the teeth.</summary>
    [Fact]
    public void TheMirrorShowsTheBraceAsItWasSet()
    {
        using var play = At(5);
        play.RunUntil(() => Find.All<DentistGame_Shape>().Count == 5, "the pieces", 5);
        play.Run(1);
        var piece = Find.All<DentistGame_Shape>()[0];
        var step = Find.First<BraceStep>()!;
        var (home, blanks) = (piece.Position, step.spawner.blanks);
        play.Drag(home, blanks.First(blank => !blank.Takes(piece.Object)).Position);
        play.Run(1.5f);
        Assert.Equal((0, home), (step.shapePlacedCount, piece.Position));
        var brace = step.spawner.SpriteIndexes.ConvertAll(kind => $"dentist/piece-{DentistGame_ShapesSpawner.Kinds[kind]}");
        Children.FollowHints(play, () => Find.First<MirrorStep>() is not null);
        play.Run(0.5f);
        Assert.Equal(brace, Find.First<MirrorStep>()!.mirrored.ConvertAll(seen => seen.Picture!.Name));
    }

    /// <summary>Nothing is left to be done: who taps along with his song needs no help, and parents read of none.</summary>
    [Fact]
    public void WhoTapsOnZumiBeforeTheMirrorIsNotHelped()
    {
        using var play = new Play(Scene);
        Children.FollowHints(play, () => Find.First<MirrorStep>() is not null);
        var (hint, zumi) = (HandTutorial.Here!, Find.First<DentistGame_GameManager>()!.zumi);
        var helped = hint.Helped;
        while (Store.Int("Coins") == 0)
        {
            play.Tap(zumi.Position + new Vector2(0, 2));
            play.Run(0.05f);
        }
        Assert.Equal(helped, hint.Helped);
    }

    /// <summary>In the fifth play the outlines stand on their heads, and the pieces lie as they do.</summary>
    [Fact]
    public void APieceLiesAsItsOutlineDoes()
    {
        using var play = At(5, number: 5);
        var outlines = Find.First<DentistGame_ShapesSpawner>()!.blanks.ConvertAll(blank => blank.Object);
        Assert.Contains(outlines, outline => outline.Angle != 0);
        Children.FollowHints(play, () => Find.First<BraceStep>()!.shapePlacedCount == outlines.Count);
        play.Run(0.5f);
        var pieces = Find.All<DentistGame_Shape>();
        Assert.Equal(outlines.Count, pieces.Count);
        Assert.All(pieces, piece => Assert.Equal(0, MathF.IEEERemainder(piece.Object.Angle - piece.Object.Parent!.Angle, 360), 0.5f));
    }

    [Fact]
    public void WhoListensHearsThatTheSpotsAreGone()
    {
        using var play = new Play(Scene);
        var said = new HashSet<string?>();
        play.Seen += () => said.Add(Sounds.Said?.Name.TrimEnd('1', '2'));
        Children.FollowHints(play, () =>
        {
            play.RunUntil(() => Sounds.Said is null, "silence", 20);
            return Find.First<CameraStep>() is not null;
        });
        Assert.Contains("dentist/cleaned", said);
    }

    /// <summary>Who knows the way to go is told of nothing but what is new in it.</summary>
    [Theory]
    [InlineData(3, 3, "dentist/germs-crumb", "dentist/germs-star")]
    [InlineData(5, 5, "dentist/brace-upside-down")]
    public void WhatIsNewIsSaid(int number, int step, params string[] lines)
    {
        using var play = new Play(Scene, number: number);
        Children.FollowHints(play, () => Find.First<DentistGame_TaskManager>()?.sequenceNumber == step);
        play.RunUntil(() => lines.Contains(Sounds.Said?.Name), lines[0], 5);
    }

    /// <summary>In the step of that number, when its tool has come.</summary>
    private static Play At(int step, int number = 1)
    {
        var play = new Play(Scene, number: number);
        Children.FollowHints(play, () => Find.First<DentistGame_TaskManager>()?.sequenceNumber == step);
        play.Run(2.5f);
        return play;
    }
}

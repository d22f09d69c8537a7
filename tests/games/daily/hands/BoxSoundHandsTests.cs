using Velundra.Games.Daily.Hands;
using Velundra.Kit;

namespace Velundra.Tests.Games.Daily.Hands;

public class BoxSoundHandsTests
{
    private const string Scene = "BoxSoundHands";

    private static BoxSoundManager Game => Find.First<BoxSoundManager>()!;

    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes(Scene);
        Children.OnlyTaps(Scene);
        Children.NeverStops(Scene, number: 3);
        Children.Listens(Scene, number: 5);
        Children.Guesses(Scene);
    }

    [Fact]
    public void ATrembleListensAndABoxLetGoFarFromThePawsGlidesHomeTwice()
    {
        using var play = new Play(Scene);
        var box = Game.boxes[0].boxScript;
        play.RunUntil(() => box.shakable, "the end of the swaps", 12);
        play.Run(0.5f);
        var home = box.Position;
        play.Drag(home, home + new Vector2(0.4f, 0));
        Assert.True(box.IsShaking);
        play.Run(1.5f);
        for (var time = 0; time < 3; time++)
        {
            // Only shaken and put back.
            var finger = play.Press(home);
            play.Move(finger, home + new Vector2(0.9f, 0));
            play.Release(finger, home);
            play.Run(1);
            Assert.False(box.isDone);
        }
        for (var time = 0; time < 2; time++)
        {
            play.Drag(home, home + new Vector2(0, -3));
            play.Run(1);
            Assert.False(box.isDone);
            Assert.Equal(home.X, box.Position.X, 0.05f);
        }
        // A small hand gets there, too.
        play.Drag(home, home + new Vector2(0, -3));
        Assert.True(box.isDone);
    }

    [Fact]
    public void WhoLosesABoxUnderTheQuiltIsToldWhereToTap()
    {
        using var play = new Play(Scene, number: 2);
        Children.FollowHints(play, () => Game.lump.IsHiding);
        play.RunUntil(() => Sounds.Said?.Name == "hands/lump", "the word about the lump", 6);
    }

    /// <summary>What was found stays on the korsi; what nobody asked for sits on a guest, and every box comes to the paws once.</summary>
    [Fact]
    public void AWrongBoxSurprisesAGuestAndTheRightOneLeavesTheOthersToBeBrought()
    {
        using var play = new Play(Scene);
        var hands = Game.zumiHoldBoxPos.Position;
        Children.FollowHints(play, () => HandTutorial.Here!.NextMove is { Place: not null });
        var right = HandTutorial.Here!.NextMove!.Value.Thing;
        var wrong = Game.boxes.First(box => box.boxScript.Object != right).boxScript;
        // A quick hand is there before the box.
        play.Drag(wrong.Position, hands, 0.06f);
        play.RunUntil(() => Game.guests.Exists(guest => !guest.IsFree), "a surprised guest", 5);
        Assert.Empty(Game.tower.Found);
        // It was in the paws: no second time, though the one that was asked for is still to be found, and the last after it.
        Children.FollowHints(play, () => Game.tower.Found.Count == 1);
        Assert.True(wrong.isDone);
        play.RunUntil(() => HandTutorial.Here!.NextMove is not null, "the last box", 5);
        Assert.Single(Game.boxes, box => !box.boxScript.isDone);
    }
}

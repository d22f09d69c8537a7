using Velundra.Games.Science.Microscope;
using Velundra.Kit;

namespace Velundra.Tests.Games.Science.Microscope;

public class MicroscopeGameTests
{
    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("MicroscopeGame");
        Children.OnlyTaps("MicroscopeGame");
        Children.NeverStops("MicroscopeGame");
        Children.Listens("MicroscopeGame");
        Children.Listens("MicroscopeGame", number: 5);
        Children.Guesses("MicroscopeGame");
    }

    [Fact]
    public void OneQuickSweepWipesAllThatLiesOnItsWay()
    {
        using var play = new Play("MicroscopeGame");
        var step = Find.First<Microscope_CleaningStep>()!;
        var cloth = Find.First<Microscope_TissueDrag>()!;
        play.Run(0.2f);
        var bubbles = Find.All<Microscope_CleanableBubble>().ToList();
        play.Drag(cloth.Position, bubbles[0].Position);
        Assert.Equal(10, step.remainingBubbles);
        play.RunUntil(() => cloth.canDrag, "the cloth");

        var finger = play.Press(cloth.Position);
        play.Move(finger, bubbles[4].Position);
        play.Move(finger, bubbles[0].Position + new Vector2(0, 1));
        play.Release(finger, bubbles[0].Position + new Vector2(0, 1));
        play.Run(1);

        Assert.True(bubbles[4].isCleaned && bubbles[0].isCleaned);
        Assert.Equal(bubbles.Count(bubble => !bubble.isCleaned), step.remainingBubbles);
    }

    [Fact]
    public void WhoWipesTheBigGlassIsShownTheBubbles()
    {
        using var play = new Play("MicroscopeGame");
        var (cloth, glass) = (Find.First<Microscope_TissueDrag>()!, Find.First<Dome>()!.Position);
        play.Run(8);
        for (var wipe = 0; wipe < 4; wipe++)
        {
            play.Drag(cloth.Position, glass + new Vector2(-1, wipe % 2 == 0 ? 2 : -2));
            play.Run(1);
        }
        Assert.True(HandTutorial.Here!.IsShowing);
    }

    [Fact]
    public void WhirlingPastTheSharpPlaceIsNotEnough()
    {
        using var play = new Play("MicroscopeGame");
        var wheel = Find.First<FocusWheel>()!;
        Children.FollowHints(play, () => !wheel.IsSharp);
        var missed = 0;
        wheel.Missed += () => missed++;

        var finger = play.Press(wheel.Position + new Vector2(0, 1));
        for (var turn = 0; turn < 30; turn++)
        {
            var angle = MathF.PI / 2 - turn * 0.25f;
            play.Move(finger, wheel.Position + new Vector2(MathF.Cos(angle), MathF.Sin(angle)));
        }
        play.Run(1);
        Assert.False(wheel.IsSharp);
        Assert.Equal(1, missed);
        play.Release(finger, wheel.Position);
        play.RunUntil(() => Sounds.Said?.Name == "microscope/too-far1", "a word about it", 12);

        Children.FollowHints(play, () => wheel.IsSharp);
    }
}

using Velundra.Kit;

namespace Velundra.Tests.Kit.Patterns;

public class ImpatienceTests
{
    /// <summary>Whoever only looks on sees all of it. The other hand may hold the tablet.</summary>
    [Theory]
    [InlineData(false, false, 3)]
    [InlineData(true, false, 1.2)]
    [InlineData(true, true, 1.2)]
    public void WhoTouchesGetsThereSooner(bool touches, bool restsAHand, double seconds)
    {
        using var play = new Play();
        if (restsAHand)
        {
            play.Press(Camera.Main.Position);
            play.Run(0.1f);
        }
        var begun = Clock.Now;
        var looking = new SceneObject("Looking").Add<AudioSource>().Run(Look(new Impatience()));
        while (!looking.IsDone)
        {
            if (touches)
            {
                play.Touch();
            }
            play.Run(0.1f);
        }
        Assert.InRange(Clock.Now - begun, seconds, seconds + 0.3);
    }

    /// <summary>Small fingers tap twice: what the first tap has just brought isn't over with the second.</summary>
    [Fact]
    public void AQuickSecondTapEndsNothing()
    {
        using var play = new Play();
        var looking = new SceneObject("Looking").Add<AudioSource>().Run(LookOn());
        play.Run(0.25f);
        play.Touch();
        play.Run(0.8f);
        Assert.False(looking.IsDone);
        play.Touch();
        play.Run(0.1f);
        Assert.True(looking.IsDone);

        static IEnumerator<Wait> LookOn()
        {
            yield return new Impatience().Until(() => false, 9);
        }
    }

    private static IEnumerator<Wait> Look(Impatience child)
    {
        yield return child.Seconds(3);
    }
}

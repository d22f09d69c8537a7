using Velundra.Games.Skill.FirstAid;

namespace Velundra.Tests.Games.Skill.FirstAid;

public class FirstAidGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("firstAidGame");
        Children.OnlyTaps("firstAidGame");
        Children.NeverStops("firstAidGame");
    }

    [Fact]
    public void WhatZumiDoesNotNeedCostsThreeSecondsAndGoesBack()
    {
        using var play = new Play("firstAidGame");
        play.Run(2);
        var manager = Find.First<GameManagerHelp>()!;
        var other = Find.All<DragObjectHelp>().First(thing => thing.Object.Tag != "man");
        var (home, played, at) = (other.Position, manager.time1, Clock.Now);

        play.Drag(home, manager.Position + new Vector2(0, 2.6f));
        play.Run(1);

        Assert.Equal(home, other.Position);
        Assert.Equal(3, manager.time1 - played - (Clock.Now - at), 1);
    }

    [Fact]
    public void ThreeHelpingHandsAreAMedicalHero()
    {
        using var play = new Play("firstAidGame");
        while (Store.Int("Coins") == 0)
        {
            play.Run(1);
            if (Find.All<DragObjectHelp>().FirstOrDefault(thing => thing.Object.Tag == "man") is { } wanted)
            {
                play.Drag(wanted.Position, Find.First<GameManagerHelp>()!.Position + new Vector2(0, 2.6f));
            }
        }
        Assert.Equal("firstAidGame|", Store.Text("MedicalHero"));
        Assert.All(["Memory", "PersonalSkill", "SocialSkill"], skill => Assert.Equal("100|", Store.Text(skill)));
    }
}

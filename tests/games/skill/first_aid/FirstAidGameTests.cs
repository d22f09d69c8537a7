using Velundra.Games.Skill.FirstAid;
using Velundra.Kit;

namespace Velundra.Tests.Games.Skill.FirstAid;

public class FirstAidGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("firstAidGame");
        Children.OnlyTaps("firstAidGame");
        Children.NeverStops("firstAidGame");
        Children.Listens("firstAidGame");
        Children.Listens("firstAidGame", number: 5);
        Children.Guesses("firstAidGame");
        Children.Guesses("firstAidGame", number: 3);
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

    /// <summary>Two of his ailments sit on the nose, two on the head: what he got for the first mustn't hide the second.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void WhatAilsHimCanBeSeen(int seed)
    {
        using var play = new Play("firstAidGame", seed);
        Children.FollowHints(play, () =>
        {
            var worn = Find.All<Worn>().Where(one => one.Object.Name.StartsWith("Well-")).Select(one => one.part);
            var hurts = Find.All<Worn>().Where(one => one.Object.Name.StartsWith("Hurt-")).Select(one => one.part);
            Assert.Empty(worn.Intersect(hurts));
            return Store.Int("Coins") == 1;
        });
        Assert.Equal("firstAidGame|", Store.Text("MedicalHero"));
        Assert.All(["Memory", "PersonalSkill", "SocialSkill"], skill => Assert.Equal("100|", Store.Text(skill)));
    }
}

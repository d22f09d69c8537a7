using Velundra.Games.Skill.Donuts;
using Velundra.Kit;

namespace Velundra.Tests.Games.Skill.Donuts;

public class DonutGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("DonutGame");
        Children.OnlyTaps("DonutGame");
        Children.NeverStops("DonutGame");
        Children.Listens("DonutGame");
        Children.Listens("DonutGame", number: 5);
        Children.Guesses("DonutGame");
    }

    [Fact]
    public void EachGuestLacksOneDonutAndTheMealBeginsWhenAllIsFair()
    {
        using var play = new Play("DonutGame");
        play.Run(2);
        var dish = Find.Named<DonutChecker>("Dish1")!;
        var place = dish.Need<DropPlace>();
        var donuts = Find.All<DonutDragger>().ToList();
        Assert.Equal(4, donuts.Count);
        var (right, wrong) = (donuts.First(donut => place.Takes(donut.Object)), donuts.First(donut => !place.Takes(donut.Object)));
        var home = wrong.Position;

        play.Drag(home, dish.Position);
        play.Run(1);
        Assert.Equal(home, wrong.Position);
        play.Drag(right.Position, dish.Position);
        Assert.True(right.IsAtHome);
        Assert.False(place.IsOpen);

        play.Tap(Find.Named("Bell")!);
        play.Run(1);
        Assert.True(right.Object.Exists(), "Three others have to wait yet");
        Children.FollowHints(play, () => Find.Named<HandTutorial>("HandTutorial")!.NextMove?.Thing.Name == "Bell");
        play.Tap(Find.Named("Bell")!);
        play.Run(1.5f);
        Assert.False(right.Object.Exists());
    }

    /// <summary>"Whoever wears the crown has a birthday: give him the candle!" And a donut.</summary>
    [Fact]
    public void WhatIsPutOnACrownIsGivenToWhoWearsIt()
    {
        using var play = new Play("DonutGame", number: 3);
        Children.FollowHints(play, () => Find.First<Candle>() is not null);
        play.Run(1);
        var dish = Find.All<DonutChecker>().Single(dish => dish.guest.crown is { ActiveSelf: true });
        foreach (var thing in new Carried[] { Find.First<Candle>()!, Find.All<DonutDragger>().First(donut => dish.Need<DropPlace>().Takes(donut.Object)) })
        {
            play.Drag(thing.Position, dish.guest.crown!.Position);
            Assert.True(thing.IsAtHome);
        }
    }

    /// <summary>Whoever dips everything into one pot can dip it again.</summary>
    [Fact]
    public void ADonutCanBeDippedAgain()
    {
        using var play = new Play("DonutGame", number: 2);
        play.Run(2);
        var plain = Find.All<DonutDragger>().First(donut => donut.Object.Tag == DonutDragger.Plain);
        foreach (var pot in Find.All<IcingPot>())
        {
            play.Drag(plain.Position, pot.Position);
            play.Run(0.5f);
            Assert.Equal(pot.Kind.Tag, plain.Object.Tag);
        }
    }
}

using Velundra.Games.Skill.Freezer;
using Velundra.Kit;

namespace Velundra.Tests.Games.Skill.Freezer;

public class FreezerGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("FreezerGame");
        Children.OnlyTaps("FreezerGame");
        Children.NeverStops("FreezerGame");
        Children.Listens("FreezerGame", number: 3);
        Children.Guesses("FreezerGame", number: 5);
    }

    [Fact]
    public void WhatHasNoPlaceInTheFreezerGoesBackToItsDish()
    {
        using var play = new Play("FreezerGame");
        play.Run(2);
        var manager = Find.Named<FreezerGameController>("GameManager")!;
        var places = Find.All<freezerFoodScaleUp>().Select(place => place.Get<DropPlace>()).OfType<DropPlace>().ToList();
        var sweet = Find.All<FreezerFoodDragger>().Single(food => !places.Exists(place => place.takes.Contains(food.Object.Tag)));
        var (home, played, at) = (sweet.Position, manager.time1, Clock.Now);

        // Lifted a little and put down again is no mistake.
        var finger = play.Press(home);
        play.Move(finger, home + new Vector2(0, 0.7f));
        play.Run(0.5f);
        play.Release(finger, home + new Vector2(0, 0.7f));
        play.Run(1);
        play.Drag(home, places.Find(place => place.IsOpen)!.Position);
        play.Run(1);

        Assert.Equal(home, sweet.Position);
        Assert.Equal(2, manager.time1 - played - (Clock.Now - at), 1);
    }
}

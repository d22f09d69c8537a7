using Velundra.Games.Skill.Keys;
using static Velundra.Tests.Games.Skill.Keys.KeysByTouch;

namespace Velundra.Tests.Games.Skill.Keys;

public class KeysGameTests
{
    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("KeysGame");
        Children.OnlyTaps("KeysGame");
        Children.NeverStops("KeysGame");
        Children.Guesses("KeysGame");
        Children.Listens("KeysGame", number: 3);
        Children.OnlyTaps("KeysGame", number: 5);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void AChildPlaysToTheStarWithMistakesOnTheWay(int seed)
    {
        using var play = new Play("KeysGame", seed);
        play.WinKeysGame(stage =>
        {
            if (stage == 2)
            {
                // Onto a chest of another colour: the key floats back and costs time, nothing more.
                var home = Key(1).Position;
                play.Drag(home, Lock(2).Position);
                play.RunUntil(() => Key(1).Position == home, "its way home", 4);
                play.Run(0.5f);
            }
        });

        play.RunUntil(() => Store.Int("Coins") == 1, "the star", 8);
        Assert.Equal("100|", Store.Text("Intelligence"));
        Assert.Equal("100|", Store.Text("Attention"));
        Assert.Equal(1, Store.Int("ActivityPlayed"));
        play.Run(5);
        Assert.Equal(1, Store.Int("Coins"));
    }

    [Fact]
    public void AKeyLetGoBesideTheChestsCostsNothingAndTheHandHelps()
    {
        using var play = new Play("KeysGame");
        var manager = Find.Named<ManagerKey>("GameManager")!;
        play.Run(8);
        var home = Key(1).Position;
        var before = manager.time1;

        play.Drag(home, home + new Vector2(3, -0.5f));
        play.Run(0.5f);

        Assert.Equal(home, Key(1).Position);
        Assert.True(manager.time1 - before < 1.5f);
        var hand = Find.Named("HandTutorial")!.Get<SpriteRenderer>()!;
        play.RunUntil(() => hand.Picture is not null, "the helping hand", 4);
    }
}

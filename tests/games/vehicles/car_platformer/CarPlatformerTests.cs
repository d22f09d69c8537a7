using Velundra.Games.Vehicles.CarPlatformer;
using Velundra.Games.Vehicles.Common;
using Velundra.Kit;

namespace Velundra.Tests.Games.Vehicles.CarPlatformer;

public class CarPlatformerTests
{
    private static CarPlatformerMapGeneration Game => Find.First<CarPlatformerMapGeneration>()!;

    private static CarPlatformerTaskManager Task => Find.First<CarPlatformerTaskManager>()!;

    private static PlatformerCar Car => Find.First<PlatformerCar>()!;

    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("CarPlatformer");
        Children.OnlyTaps("CarPlatformer");
        Children.NeverStops("CarPlatformer");
        Children.Listens("CarPlatformer", number: 3);
        Children.Listens("CarPlatformer", number: 5);
        Children.Guesses("CarPlatformer", number: 3);
    }

    /// <summary>Whatever word comes, a child who jumps when the hand says so brings all its letters, and never lands in the mud.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void EveryWordOfTheListCanBeWritten(int level)
    {
        using var play = new Play("CarPlatformer", level);
        var words = Alphabet.Words.Where(word => word.Level == level).ToList();
        Task.Take(words);
        Game.currentGameTime = 4000;
        while (!Task.gameEnded)
        {
            Assert.True(Game.currentGameTime > 3000, $"{Task.Current!.Text} is never whole");
            if (HandTutorial.Here?.NextMove is { } move)
            {
                play.Tap(move.Thing);
            }
            play.Run(0.2f);
            Assert.NotEqual(Car.carSpeedMud, Car.carSpeed);
        }
        Assert.Equal(words.Select(word => word.Text.Length), Task.Collected);
        play.RunUntil(() => Game.gameWon, "the win", 2);
        Assert.Equal((1, 1), (Store.Int("Coins"), Store.Int("LastPlayedResult")));
    }

    /// <summary>After the last word the flamingos speak.</summary>
    [Fact]
    public void EachWholeWordIsPraised()
    {
        using var play = new Play("CarPlatformer");
        var heard = new HashSet<string>();
        play.Seen += () => heard.Add(Sounds.Said?.Name ?? "");
        Children.FollowHints(play, () =>
        {
            play.Run(0.5f);
            return Task.wordIndex == 2;
        });
        play.Run(3.5f);
        Assert.All(Task.Words.Take(2), word => Assert.Contains($"car_platformer/done-{word.Name}", heard));
    }

    /// <summary>Nobody loses: the words are as far as they were brought, and what is missing can be seen.</summary>
    [Fact]
    public void WhoJumpsOnlyWhenTheCarWaitsArrivesWithHalfTheLetters()
    {
        using var play = new Play();
        SelectedCar.Name = "bibi";
        play.Open("CarPlatformer");
        Assert.Equal("bibi", Find.Named<Car>("Driven")!.Who);
        play.RunUntil(
            () =>
            {
                if (Car.Races && Car.carSpeed == 0)
                {
                    play.Tap(Car.Position);
                }
                return Game.gameWon;
            },
            "the end of the time",
            240);
        Assert.InRange(Task.Collected.Sum(), 2, Task.Words.Sum(word => word.Text.Length) - 2);
        play.RunUntil(() => Car.carSpeed == 0, "the car at the stand", 20);
        play.RunUntil(() => Find.All<FlamingoLetter>().Count == Task.Words.Sum(word => word.Text.Length), "all flamingos", 20);
        play.Tap(Find.First<FlamingoLetter>()!.Object);
        play.RunUntil(() => Find.All<GameSuggestionList>().Count > 0, "what comes next", 40);
        Assert.Equal(1, Store.Int("Coins"));
    }

    [Fact]
    public void ATapJumpsOnlyFromTheGroundAndMudHoldsTheCarBack()
    {
        using var play = new Play("CarPlatformer");
        play.Tap(Vector2.Zero);
        Assert.True(Car.grounded, "It doesn't jump before the race");
        play.RunUntil(() => Car.Races, "the race", 10);
        play.Tap(Camera.Main.Position);
        play.Run(0.3f);
        var up = Car.Position.Y;
        Assert.True(up > 0, $"It has only come to {up}");
        play.Tap(Camera.Main.Position);
        play.RunUntil(() => Car.grounded, "the ground", 2);
        play.Run(0.5f);
        Assert.True(Car.grounded, "A tap in the air counts for later");

        Task.Take([Alphabet.Word("توپ"), Alphabet.Word("ماه")]);
        for (var letter = 0; letter < 3; letter++)
        {
            Task.Collect();
        }
        play.RunUntil(() => Car.carSpeed == Car.carSpeedMud, "the mud", 15);
        play.RunUntil(() => Car.carSpeed == Car.carSpeedNormal, "the road behind it", 5);
    }

    /// <summary>In the first play pictures lie there, later letters: that is what one jumps for.</summary>
    [Theory]
    [InlineData(1, "car_platformer/jump1")]
    [InlineData(2, "car_platformer/jump2")]
    public void WhoDoesNotJumpIsToldWhatFor(int number, string line)
    {
        using var play = new Play("CarPlatformer", number: number);
        play.RunUntil(() => Sounds.Said?.Name == line, line, 60);
    }

    /// <summary>One engine: idle before the race, higher on the road, highest in the air, and silent when the flamingos have the word.</summary>
    [Fact]
    public void TheEngineTellsHowFastTheCarIs()
    {
        // In the first play it stops and waits for the first jump.
        using var play = new Play("CarPlatformer", number: 2);
        var engine = Find.Named<AudioSource>("Engine")!;
        play.Run(1);
        Assert.True(engine.IsPlaying);
        var idle = engine.Pitch;
        play.RunUntil(() => Car.Races, "the race", 10);
        play.Run(1);
        var rolling = engine.Pitch;
        play.Tap(Camera.Main.Position);
        play.Run(0.5f);
        Assert.False(Car.grounded);
        Assert.True(idle + 0.2f < rolling && rolling + 0.2f < engine.Pitch, $"{idle}, {rolling}, {engine.Pitch}");
        Game.currentGameTime = 0;
        play.RunUntil(() => !engine.IsPlaying, "silence at the stand", 15);
    }

    /// <summary>Whatever luck brings, there is something to jump for long before half a minute is over.</summary>
    [Fact]
    public void EveryChildIsSoonShownWhatATapDoes()
    {
        for (var luck = 1; luck <= 8; luck++)
        {
            using var play = new Play("CarPlatformer", luck);
            play.RunUntil(() => Car.Races, "the race", 10);
            play.RunUntil(() => HandTutorial.Here?.NextMove is not null, "something to jump for", 8);
        }
    }

    /// <summary>Where one piece of the lake ends and the next begins, no mountains shine through in a line.</summary>
    [Fact]
    public void TheLakeHasNoGaps()
    {
        using var play = new Play("CarPlatformer");
        play.RunUntil(() => Car.Races, "the race", 10);
        using var picture = new SKBitmap(960, 540);
        using var canvas = new SKCanvas(picture);
        for (var i = 0; i < 40; i++)
        {
            play.Run(0.4f);
            Velundra.Engine.Game.Draw(canvas, picture.Width, picture.Height);
            // Just below the far shore, where the water is pink and the mountains behind it are blue.
            Assert.DoesNotContain(Enumerable.Range(2, picture.Width - 4), x => !IsPink(x) && IsPink(x - 2) && IsPink(x + 2));
        }

        bool IsPink(int x) => picture.GetPixel(x, 298) is var seen && seen.Red >= seen.Blue;
    }

    /// <summary>Also with half of a wheel over the edge, where it might hang until the slab is gone.</summary>
    [Fact]
    public void NobodyHangsAtTheEdgeOfASlab()
    {
        // In the first play it stops and waits for the first jump.
        using var play = new Play("CarPlatformer", number: 2);
        play.RunUntil(() => Car.Races, "the race", 10);
        for (var over = -0.3f; over < 0.3f; over += 0.05f)
        {
            var slab = Game.platforms[1].Copy<GamePlatform>(null, Car.Position + new Vector2(2, 3));
            slab.playerCar = Car.Object;
            Car.Position = new Vector2(slab.Need<Collider>().Bounds.Min.X - 0.6f + over, slab.Top + 0.76f);
            var from = Car.Position.X;
            play.Run(0.6f);
            Assert.True(Car.Position.X > from + 2, $"{over} over the edge it stands still");
            slab.Object.Destroy();
        }
    }
}

namespace Velundra.Tests.Hub.Land;

/// <summary>Small children touch everything; nothing at home may stay dead under a finger.</summary>
public sealed class LandTests
{
    [Theory]
    [InlineData("Sun", 12, "effects/chime")]
    [InlineData("Sun", 22, "effects/chime")]
    [InlineData("Cloud1", 12, "effects/rain")]
    [InlineData("Duck", 12, "hub/quack")]
    [InlineData("Butterfly", 12, "hub/flutter")]
    [InlineData("StarJar", 12, "effects/rattle")]
    public void What_lives_there_answers_a_finger_within_a_tenth_of_a_second(string name, int hour, string sound)
    {
        Clock.WallClock = () => new DateTime(2026, 3, 2, hour, 0, 0);
        using var play = new Play();
        Store.Set("FirstCategoryEntered", 1);
        Store.Set("Coins", 5);
        play.Open("Category");
        play.Run(1);
        var thing = Find.Named(name)!;
        var before = Seen(thing);

        play.Press(thing.Position);
        play.Run(0.08f);

        Assert.True(Vector4.Distance(before, Seen(thing)) > 0.04f, $"{name} does not move");
        Assert.True(Sounds.Loudness(clip => clip.Name == sound) > 0, $"{sound} is not heard");
    }

    /// <summary>As on a screen of 1366 × 768, where the view ends a third of a pixel after a whole one.</summary>
    [Fact]
    public void The_sky_reaches_the_last_column_of_a_screen_that_is_a_hair_too_wide()
    {
        Clock.WallClock = () => new DateTime(2026, 3, 2, 12, 0, 0);
        using var play = new Play();
        play.Open("Category");
        using var window = SKSurface.Create(new SKImageInfo(182, 102));
        Game.Draw(window.Canvas, 182, 102);
        using var pixels = window.PeekPixels();
        var (last, before) = (pixels.GetPixelColor(181, 8), pixels.GetPixelColor(180, 8));
        Assert.True(Math.Abs(last.Blue - before.Blue) < 20, $"{last} beside {before}");
    }

    private static Vector4 Seen(SceneObject thing) =>
        new(thing.Position, thing.LocalScale.Y, thing.LocalAngle / 30 + (thing.Get<SpriteRenderer>()?.Alpha ?? 0));
}

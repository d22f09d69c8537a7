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

    private static Vector4 Seen(SceneObject thing) =>
        new(thing.Position, thing.LocalScale.Y, thing.LocalAngle / 30 + (thing.Get<SpriteRenderer>()?.Alpha ?? 0));
}

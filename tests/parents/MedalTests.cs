namespace Velundra.Tests.Parents;

/// <summary>Medals in the report.</summary>
public sealed class MedalTests : IDisposable
{
    private readonly Play play = new();

    public void Dispose() => play.Dispose();

    [Fact]
    public void Three_games_in_nature_earn_a_medal_and_it_stands_first()
    {
        ChildProfile.Begin();
        foreach (var game in (string[])["SeasonPaintings", "SecondGarden", "SecondGarden", "TrashGame"])
        {
            Assert.False(IsEarned("NatureFan"));
            play.Open(game);
            play.Touch();
            SkillRecords.AppendHelped(game, helped: 0);
        }
        Assert.True(IsEarned("NatureFan"));
        Assert.Equal(0, Find.Named("NatureFan")!.SiblingIndex);
        Assert.False(IsEarned("LittleCook"));
    }

    /// <summary>As the words below them promise.</summary>
    [Theory]
    [InlineData("Gym", "BestAthlete", 3)]
    [InlineData("cinama", "MovieFreak", 5)]
    public void Several_short_visits_earn_as_much_as_a_long_one(string scene, string medal, int minutes)
    {
        ChildProfile.Begin();
        for (var minute = 0; minute <= minutes; minute++)
        {
            Assert.Equal(minute == minutes, IsEarned(medal));
            play.Open(scene);
            Clock.Scale = 10;
            play.Run(6.2f);
            Clock.Scale = 1;
        }
    }

    private bool IsEarned(string medal)
    {
        play.Open("Parents");
        play.Run(0.2f);
        play.Tap(Find.Named("PlaceReport")!);
        play.Run(0.2f);
        Assert.Equal(Find.Named(medal) is null, Find.Named(medal + "Waits") is not null);
        return Find.Named(medal) is not null;
    }
}

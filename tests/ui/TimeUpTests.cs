using Velundra.App;

namespace Velundra.Tests.Ui;

public sealed class TimeUpTests : IDisposable
{
    private readonly Play play = new();

    public void Dispose() => play.Dispose();

    [Fact]
    public void The_days_end_is_said_at_home_and_grown_ups_give_more_time_behind_their_gate()
    {
        Store.Set("EnteredCategory", 1);
        ChildProfile.Begin();
        PlayTime.Choose(1);
        PlayTime.Used = 597;
        play.Open(Startup.FirstScene);
        play.RunUntil(() => Scenes.Active.Name == "Category", "The home", 5);
        play.RunUntil(() => Find.Named("TimeUpZumi") is not null, "The end of the day's play", 6);
        play.RunUntil(() => Sounds.Said?.Name == "time_up/time-over", "Zumi's goodbye", 3);
        play.Run(1);
        // Nothing behind it can be played.
        play.Tap(new Vector2(0, 2.4f));
        play.Run(1);
        Assert.Equal("Category", Scenes.Active.Name);
        play.Tap(Find.Named("TimeUpDoor")!);
        play.Run(0.5f);
        Typing.Feed("1365");
        play.RunUntil(() => Find.Named("HomePlay") is not null, "The grown-ups' side", 5);
        PlayTime.Choose(2);
        play.Run(1);
        play.Tap(Find.Named("HomePlay")!);
        play.RunUntil(() => Scenes.Active.Name == "Category", "The way back", 5);
        play.Run(1);
        Assert.Null(Find.Named("TimeUpZumi"));
    }
}

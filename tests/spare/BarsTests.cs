using Velundra.Spare;

namespace Velundra.Tests.Spare;

/// <summary>The gallery's two little hubs are tried as they stand.</summary>
public sealed class BarsTests : IDisposable
{
    private readonly Play play = new("Gallery");

    [Fact]
    public void Scrolling_on_hides_the_bar_and_it_comes_back_by_itself_or_on_the_way_back()
    {
        var (list, bar) = Hub("HubDay");
        list.VerticalPosition -= 0.005f;
        play.Run(0.4f);
        Assert.Equal("In", bar.State.Name);
        list.VerticalPosition -= 0.006f;
        play.Run(0.1f);
        Assert.Equal("Out", bar.State.Name);
        list.VerticalPosition += 0.05f;
        play.Run(0.1f);
        Assert.Equal("Out", bar.State.Name);
        play.Run(1.7f);
        Assert.Equal("Out", bar.State.Name);
        play.Run(0.3f);
        Assert.Equal("In", bar.State.Name);

        play.Run(0.3f);
        list.VerticalPosition -= 0.3f;
        play.Run(0.5f);
        Assert.Equal("Out", bar.State.Name);
        list.VerticalPosition += 0.1f;
        play.Run(0.1f);
        Assert.Equal("In", bar.State.Name);
    }

    [Fact]
    public void A_long_glide_moves_the_bar_out_and_in_only_once()
    {
        var (list, bar) = Hub("HubDay");
        list.Deceleration = 0.4f;
        list.WayAhead = new Vector2(0, 1100);
        var seen = new List<string>();
        for (var i = 0; i < 480; i++)
        {
            play.Run(1 / 60f);
            if (seen.Count == 0 || seen[^1] != bar.State.Name)
            {
                seen.Add(bar.State.Name);
            }
        }
        Assert.Equal(["In", "Out", "In"], seen);
    }

    [Fact]
    public void Bars_stay_away_while_a_list_moves_and_return_a_second_after()
    {
        var (list, bar) = Hub("HubEvening");
        for (var i = 0; i < 120; i++)
        {
            list.VerticalPosition -= 0.002f;
            play.Run(1 / 60f);
            Assert.Equal(i < 2 ? bar.State.Name : "Out", bar.State.Name);
        }
        play.Run(0.9f);
        Assert.Equal("Out", bar.State.Name);
        play.Run(0.2f);
        Assert.Equal("In", bar.State.Name);
    }

    [Fact]
    public void The_first_set_of_bars_goes_and_the_second_comes_half_a_second_later()
    {
        var (_, bar) = Hub("HubDay");
        var controller = Find.Named("HubDay")!.Need<SidebarController>();
        var (_, overlay) = Hub("HubEvening");
        controller.sidebarAnimatorAniamtion = overlay;
        controller.siadbarOnDestroy();
        controller.siadbarexit();
        play.Run(0.4f);
        Assert.Equal(("Out", "Out"), (bar.State.Name, overlay.State.Name));
        play.Run(0.2f);
        Assert.Equal(("Out", "In"), (bar.State.Name, overlay.State.Name));
    }

    public void Dispose() => play.Dispose();

    private static (ScrollView List, Animator Bar) Hub(string name)
    {
        var hub = Find.Named(name)!;
        return (hub.Child("Games")!.Need<ScrollView>(), hub.Child("SideBar")!.Need<Animator>());
    }
}

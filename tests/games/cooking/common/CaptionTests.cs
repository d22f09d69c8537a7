/*
 * Checks how long the caption with a name stays and how it closes, in a JellyGame scene that is
 * opened afresh for each test case, because xUnit makes a new instance, and closed by Dispose. The
 * tests show or shrink a name, let time run and ask IsRead or IsGone; while the caption is half
 * open, both are false.
 */
using Velundra.Games.Cooking.Common;

namespace Velundra.Tests.Games.Cooking.Common;

public sealed class CaptionTests : IDisposable
{
    private readonly Play play = new("JellyGame");

    private static PizzaGame_UIManager Caption => Find.First<PizzaGame_UIManager>()!;

    private static bool IsRead => Caption.titleTxt.Alpha == 1 && Caption.title.Width > Caption.titleTxt.PreferredWidth;

    private static bool IsGone => Caption.title.Width == 0 && Caption.titleTxt.Alpha == 0;

    public void Dispose() => play.Dispose();

    [Fact]
    public void A_name_stays_two_seconds_after_the_last_one()
    {
        Caption.TitlePopUp("موز", SKColors.Orange, false);
        play.Run(1);
        Assert.True(IsRead);
        // The time starts anew here: 1.9 s later is already 2.9 s after the first name.
        Caption.TitlePopUp("توت‌فرنگی", SKColors.Red, false);
        play.Run(1.9f);
        Assert.True(IsRead);
        play.Run(0.6f);
        Assert.True(IsGone);
    }

    [Fact]
    public void The_same_name_again_only_stays_longer()
    {
        Caption.Show("موز", SKColors.Orange);
        play.Run(1);
        Caption.Show("موز", SKColors.Orange);
        play.Run(0.05f);
        Assert.True(IsRead);
        play.Run(1.8f);
        Assert.True(IsRead);
    }

    /// <summary>
    /// Asked at 0.5 s, it is still read at 1.9 s and gone at 2.5 s; if it has to go, it is gone by
    /// 1.0 s.
    /// </summary>
    [Theory]
    [InlineData(0.5f, false, 1.4f, false)]
    [InlineData(0.5f, false, 2, true)]
    [InlineData(0.5f, true, 0.5f, true)]
    public void Asked_to_go_it_first_stays_its_time_unless_it_has_to(float shownFor, bool immediate, float later, bool isGone)
    {
        Caption.TitlePopUp("موز", SKColors.Orange, false);
        play.Run(shownFor);
        Caption.TitleShrink(immediate);
        play.Run(later);
        Assert.Equal((isGone, !isGone), (IsGone, IsRead));
    }

    [Fact]
    public void The_colour_behind_a_name_goes_with_it()
    {
        var banner = Caption.title.Need<ImageView>();
        var usual = banner.Color;
        Caption.TitlePopUp("کلم", SKColors.Violet, true);
        // No Run in between: the colour has to change within the call itself.
        Assert.NotEqual(usual, banner.Color);
        Caption.Show("ذرت", SKColors.Black);
        Assert.Equal(usual, banner.Color);
    }
}

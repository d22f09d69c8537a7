using Velundra.Kit;

namespace Velundra.Tests.Kit.Patterns;

/// <summary>An apple, a pear, and a basket for each.</summary>
public sealed class CarriedTests : IDisposable
{
    private const string Collider = "<BoxCollider size=\"1.5 1.5\" isTrigger=\"true\" />";

    private readonly TestScenes scenes = new(
        $"Baskets=<Object name=\"Apple\" tag=\"apple\" at=\"-2 -2\" sprite=\"look/heart\">{Collider}<Carried /></Object>"
        + $"<Object name=\"Pear\" tag=\"pear\" at=\"2 -2\" sprite=\"look/star\">{Collider}<Carried /></Object>"
        + $"<Object name=\"ForApples\" at=\"-2 2\">{Collider}<DropPlace takes=\"apple\" room=\"1\" /></Object>"
        + $"<Object name=\"ForPears\" at=\"2 2\">{Collider}<DropPlace takes=\"pear\" room=\"1\" /></Object>");

    private readonly Play play = new("Baskets");

    private static SceneObject Apple => Find.Named("Apple")!;

    private static SceneObject Pear => Find.Named("Pear")!;

    private static Vector2 ForApples => Find.Named("ForApples")!.Position;

    private static Vector2 ForPears => Find.Named("ForPears")!.Position;

    public void Dispose()
    {
        play.Dispose();
        scenes.Dispose();
    }

    [Fact]
    public void A_drag_is_judged_where_it_ends()
    {
        var home = Apple.Position;
        play.Drag(home, ForPears);
        play.Run(0.5f);
        // It hops home, and nobody can be taken until it is there.
        play.Drag(Pear.Position, ForPears);
        Assert.False(Pear.Need<Carried>().IsAtHome);
        play.Run(0.5f);
        Assert.Equal((home, false), (Apple.Position, Apple.Need<Carried>().IsAtHome));
        play.Drag(home, ForApples + new Vector2(0.9f, 0));
        play.Run(0.5f);
        Assert.Equal((ForApples, true), (Apple.Position, Apple.Need<Carried>().IsAtHome));
    }

    /// <summary>The other hand may lie just there. Whoever only thinks about it keeps it, though somebody else touches it.</summary>
    [Theory]
    [InlineData(3, false)]
    [InlineData(9, true)]
    public void A_hand_that_only_rests_on_a_thing_makes_way_for_the_next_finger(float rests, bool makesWay)
    {
        var place = Apple.Position + new Vector2(0.5f, 0);
        var hand = play.Press(Apple.Position);
        play.Move(hand, place);
        play.Run(rests);
        play.Drag(place, ForApples);
        play.Run(0.5f);
        Assert.Equal((makesWay ? ForApples : place, makesWay), (Apple.Position, Apple.Need<Carried>().IsAtHome));
    }

    [Fact]
    public void Whoever_still_laughs_about_the_wrong_thing_gets_the_right_one_afterwards()
    {
        var basket = Find.Named("ForApples")!.Need<DropPlace>();
        basket.Refused += _ => basket.IsBusy = true;
        play.Drag(Pear.Position, ForApples);
        play.Run(1.2f);
        var apple = Apple.Need<Carried>();
        play.Drag(Apple.Position, ForApples);
        play.Run(2);
        Assert.False(apple.IsAtHome);
        basket.IsBusy = false;
        play.Run(0.5f);
        Assert.Equal((ForApples, true), (Apple.Position, apple.IsAtHome));
    }

    [Fact]
    public void Of_two_things_that_wait_for_the_end_of_a_laugh_the_right_one_comes_first()
    {
        var basket = Find.Named("ForPears")!.Need<DropPlace>();
        basket.Refused += _ => basket.IsBusy = true;
        play.Drag(Apple.Position, ForPears);
        play.Run(1.2f);
        play.Drag(Pear.Position, ForPears);
        play.Drag(Apple.Position, ForPears);
        basket.IsBusy = false;
        play.Run(0.5f);
        Assert.True(Pear.Need<Carried>().IsAtHome);
        play.Run(1);
        Assert.Equal((new Vector2(-2, -2), false), (Apple.Position, basket.IsBusy));
    }

    /// <summary>A balloon takes the wrong key home, and the child has long seen which one is right.</summary>
    [Fact]
    public void While_something_takes_long_to_get_home_the_next_one_can_be_carried_and_counts_afterwards()
    {
        Apple.Need<Carried>().refusedFor = 2.8f;
        play.Drag(Apple.Position, ForPears);
        play.Run(0.3f);
        play.Drag(Pear.Position, ForPears);
        play.Run(1);
        Assert.Equal((ForPears, false), (Pear.Position, Pear.Need<Carried>().IsAtHome));
        play.Run(1.7f);
        Assert.True(Pear.Need<Carried>().IsAtHome);
    }

    [Fact]
    public void A_tap_counts_too_when_that_is_at_home()
    {
        Apple.Need<Carried>().refusedFor = 2.8f;
        Find.Named("ForApples")!.Destroy();
        play.Drag(Apple.Position, ForPears);
        play.Run(0.3f);
        play.Tap(Pear);
        play.Run(1);
        Assert.False(Pear.Need<Carried>().IsAtHome);
        play.Run(2.5f);
        Assert.True(Pear.Need<Carried>().IsAtHome);
    }

    [Fact]
    public void What_was_carried_often_enough_in_vain_goes_to_its_place_by_itself()
    {
        var apple = Apple.Need<Carried>();
        apple.patience = 2;
        play.Drag(Apple.Position, ForPears);
        play.Run(1.5f);
        play.Drag(Apple.Position, Apple.Position + new Vector2(0, 0.5f));
        play.Run(1.5f);
        Assert.False(apple.IsAtHome);
        play.Drag(Apple.Position, new Vector2(0, 3));
        play.RunUntil(() => apple.IsAtHome, "the way to its basket", 2);
        play.Run(0.5f);
        Assert.Equal(ForApples, Apple.Position);
    }

    /// <summary>A hand that is always too short lets go where something else belongs. What isn't wanted yet waits for its time.</summary>
    [Fact]
    public void What_was_refused_again_and_again_is_shown_its_place()
    {
        const int enough = 8;
        var (apple, basket) = (Apple.Need<Carried>(), Find.Named("ForApples")!);
        foreach (var isWanted in new[] { false, true })
        {
            basket.ActiveSelf = isWanted;
            for (var time = 0; time < enough; time++)
            {
                Assert.Equal(new Vector2(-2, -2), Apple.Position);
                play.Drag(Apple.Position, ForPears);
                play.Run(1.5f);
            }
        }
        play.Run(2);
        Assert.True(apple.IsAtHome);
    }

    /// <summary>A can that pours and is filled again: whoever was helped once thinks for himself the next time.</summary>
    [Fact]
    public void What_comes_back_from_its_place_waits_to_be_carried_again()
    {
        var home = Pear.Position;
        Pear.Need<Carried>().Destroy();
        var can = Pear.Add<Can>();
        can.patience = 1;
        Find.Named("ForPears")!.Need<DropPlace>().room = 2;
        play.Run(0.1f);
        play.Drag(home, new Vector2(0, 3));
        play.RunUntil(() => can.Poured == 1, "the way to its place", 3);
        Pear.Position = home;
        play.Drag(home, home + new Vector2(0, 0.5f), 0.6f);
        play.Run(3);
        Assert.Equal((1, home), (can.Poured, Pear.Position));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1.2f)]
    public void Of_two_places_side_by_side_it_goes_into_the_one_it_was_put_on(float beside)
    {
        Find.Named("ForApples")!.Copy(null, ForApples + new Vector2(1.2f, 0));
        var place = ForApples + new Vector2(beside, 0);
        play.Drag(Apple.Position, place);
        play.Run(0.5f);
        Assert.Equal(place, Apple.Position);
    }

    [Fact]
    public void With_two_places_a_tap_lifts_it_and_the_next_tap_says_where()
    {
        var home = Apple.Position;
        play.Tap(home);
        play.Run(0.5f);
        Assert.Equal(Apple.Need<Carried>(), Carried.Lifted);
        play.Tap(ForPears);
        play.Run(1.5f);
        Assert.Equal(home, Apple.Position);
        play.Tap(home);
        play.Tap(ForApples);
        play.Run(1);
        Assert.Equal(ForApples, Apple.Position);

        // Only one is left that it can mean, but that was meant wrongly before: whoever guesses has to carry.
        play.Tap(Pear);
        play.Run(1);
        Assert.Equal(Pear.Need<Carried>(), Carried.Lifted);
        play.Tap(ForPears);
        play.Run(1);
        Assert.Equal(ForPears, Pear.Position);
    }

    [Fact]
    public void Where_places_overlap_a_tap_means_the_one_to_which_it_belongs()
    {
        Find.Named("ForPears")!.Position = ForApples + new Vector2(0.5f, 0);
        play.Tap(Apple);
        play.Tap(ForPears);
        play.Run(1);
        Assert.Equal(ForApples, Apple.Position);
    }

    [Fact]
    public void With_one_place_a_tap_is_enough()
    {
        Find.Named("ForApples")!.Destroy();
        play.Tap(Pear);
        play.Run(1);
        Assert.Equal(ForPears, Pear.Position);
    }

    [Fact]
    public void A_second_tap_shows_the_right_place_and_a_forgotten_thing_sinks_back()
    {
        var home = Pear.Position;
        play.Tap(Pear);
        play.Run(12);
        Assert.Equal((home, null), (Pear.Position, Carried.Lifted));
        play.Tap(Pear);
        play.Run(0.3f);
        play.Tap(Pear);
        play.Run(2);
        Assert.Equal(ForPears, Pear.Position);
        // It didn't find it by itself: that is worth half.
        SkillRecords.Append("Memory", 80);
        Assert.Equal("40|", Store.Text("Memory"));
    }

    private sealed class Can : Carried
    {
        public int Poured { get; private set; }

        protected override void BeTaken(DropPlace place)
        {
            Poured++;
            IsAtHome = false;
        }
    }
}

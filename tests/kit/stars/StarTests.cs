/*
 * Checks the way of a won star from the scene into the row or the jar, and how jar, heap and
 * wardrobe show the number of coins. Most tests fill the Store first and open a scene afterwards,
 * as the components take their starting numbers from it, then let time run and count.
 * StarContainer owns the heap in which the stars lie, and StarRewardController carries a single
 * star there or to a free place named by StarTargetManager.
 */
using Velundra.Kit;

namespace Velundra.Tests.Kit.Stars;

public sealed class StarTests : IDisposable
{
    /// <summary>
    /// The row has two places: A is a plain object in the world, B an element on a canvas measured
    /// in pixels, so a flight to B has to convert between the two.
    /// </summary>
    private const string Row = """
        Row=<Use template="StarJar" at="-6 -2" />
        <Object name="Bar" tag="StarBar"><StarTargetManager starTargets="A B" /></Object>
        <Object name="A" at="-1 4" />
        <Object name="Places"><Canvas /><Object name="B"><Element size="100 100" pivot="0 0" anchoredPosition="108 108" /></Object></Object>
        <Object name="Star" at="5 2" sprite="look/star"><StarRewardController moveDuration="0.6" /></Object>
        """;

    private const string Fill = """
        Fill=<Object name="Jar">
          <StarContainer animator="Jar" fillRenderer="Jar" glowRenderer="Glow" point1="Jar" />
          <Animator><State name="Idle" /></Animator>
          <SpriteRenderer />
        </Object>
        <Object name="Glow" sprite="look/star" />
        """;

    private readonly TestScenes scenes = new(Row, Fill);

    public void Dispose() => scenes.Dispose();

    [Theory]
    [InlineData(0, 0, 0.1f)]
    [InlineData(25, 0, 0.325f)]
    [InlineData(50, 1, 0.55f)]
    [InlineData(75, 2, 0.775f)]
    [InlineData(100, 2, 1)]
    [InlineData(250, 2, 1)]
    public void The_fill_follows_the_wallet(int coins, int picture, float glow)
    {
        // The glow goes from 0.1 to 1 with the coins up to 100: 25 give 0.1 + 0.9 * 0.25 = 0.325,
        // and 250 stay at 1. The picture changes at 50 and at 75.
        using var play = new Play();
        Store.Set("Coins", coins);
        play.Open("Fill");
        var jar = Find.First<StarContainer>()!;
        using var surface = SKSurface.Create(new SKImageInfo(1, 1));
        // The pictures are named 0, 1 and 2 after their place in the array, so the name tells
        // which one was chosen.
        jar.fillSprites = [.. "012".Select(name => new Picture($"{name}", surface.Snapshot()))];
        play.Run(0.1f);
        Assert.Equal($"{picture}", jar.fillRenderer!.Picture!.Name);
        Assert.Equal(glow, jar.glowRenderer!.Alpha, 0.001f);
    }

    [Fact]
    public void A_won_star_flies_to_the_first_free_place_and_the_next_into_the_jar()
    {
        using var play = new Play();
        Store.Set("Coins", 30);
        play.Open("Row");
        var jar = Find.First<StarContainer>()!;
        jar.Elsewhere = 3;
        // With A taken, B is the first free place. Once the first star has landed there, the row
        // is full and the second must go to the jar.
        Find.First<StarTargetManager>()!.isFilled[0] = true;
        var first = Find.Named("Star")!.Need<StarRewardController>();
        // Copied before the first star is rewarded, so the copy starts out untouched.
        var second = first.Object.Copy().Need<StarRewardController>();

        // Twice touched is once rewarded.
        first.PlayReward();
        first.PlayReward();
        first.StartMoveToTarget();
        first.StartMoveToTarget();
        play.RunUntil(() => first.HasLanded, "the landing", 0.7f);
        // B is 100 pixels wide with its pivot in the lower left corner at 108, so its middle is at
        // 108 + 50 = 158, turned into units here.
        var middle = new Vector2(158, 158) / Screen.PixelsPerUnit;
        Assert.True(Vector2.Distance(middle, first.Position) < 0.01f, $"landed at {first.Position}, not at {middle}");

        play.Run(0.5f);
        // Of the 30 coins 3 are shown elsewhere, which leaves 27 in the jar.
        Assert.Equal(27, jar.heap!.Count);
        second.PlayReward();
        second.StartMoveToTarget();
        play.RunUntil(() => second.HasLanded, "the star in the jar", 5);
        // Count and number go up together by one, though the star was rewarded by a single call
        // while the first had two.
        Assert.Equal((28, 28), (jar.heap.Count, jar.currentStars));
        play.RunUntil(() => jar.heap.IsAtRest, "rest in the jar", 6);
        Assert.Equal(28, jar.heap.Count);
    }

    [Fact]
    public void Stars_that_were_left_in_the_row_move_into_the_jar_in_the_morning()
    {
        using var play = new Play();
        Store.Set("Coins", 9);
        Store.Set("MyGame_ClickScore", 4);
        Store.Set("KEY_LAST_DATE", "20200101");
        Store.Set("FirstCategoryEntered", 1);
        play.Open("Category");
        var heap = Find.First<StarHeap>()!;
        // Of the 9 stars 4 still belong to the row of an earlier day, so the jar begins with 5 and
        // gets the others one by one.
        Assert.Equal(5, heap.Count);
        play.RunUntil(() => heap.Count == 9, "the way into the jar", 6);
        play.Run(5);
        Assert.Equal((9, 0), (heap.Count, Day.Stars));

        // It is told only once.
        play.Open("_CategoryORS");
        // Now the jar holds all 9 from the start, with no second move.
        Assert.Equal(9, Find.First<StarHeap>()!.Count);
    }

    [Fact]
    public void Stars_that_come_through_the_same_mouth_do_not_stand_on_each_other()
    {
        using var play = new Play();
        Store.Set("FirstCategoryEntered", 1);
        play.Open("Category");
        var heap = Find.First<StarHeap>()!;
        Find.First<StarContainer>()!.updateMode = false;
        for (var star = 0; star < 3; star++)
        {
            // Three stars fall from the same point, 0.3 seconds apart. They must settle side by
            // side to some degree: a neat tower would exceed the upper bound on the height.
            heap.Drop(heap.Position + new Vector2(0, 0.6f), 0);
            play.Run(0.3f);
        }
        play.RunUntil(() => heap.IsAtRest, "rest in the jar", 6);

        Assert.InRange(heap.Height, 0.9f, 1.9f);
    }

    [Fact]
    public void Stars_that_wait_at_home_sparkle()
    {
        using var play = new Play();
        Store.Set("FirstCategoryEntered", 1);
        play.Open("Category");
        play.Run(4);
        var waiting = Find.All<StarIdleController>().ToList();
        Assert.NotEmpty(waiting);
        // Single also demands that each star has exactly one particle system below it.
        Assert.All(waiting, star => Assert.NotEqual(0, star.Object.GetBelow<ParticleSystem>().Single().Count));
    }

    [Fact]
    public void A_wardrobe_shows_one_more_star_for_every_25()
    {
        using var play = new Play("Row");
        var stars = Enumerable.Range(0, 5).Select(_ => new SceneObject("Idle") { ActiveSelf = false }).ToArray();
        foreach (var star in stars)
        {
            star.Add<StarIdleController>();
        }
        new SceneObject("Wallet").Add<ProwStarManager>().idleStar = stars;
        // One star is always there and each full 25 coins add one, up to the five that exist: 74
        // give 1 + 2 = 3. The amounts also fall, as stars have to go out again.
        foreach (var (coins, seen) in new[] { (0, 1), (24, 1), (25, 2), (74, 3), (60, 3), (10, 1), (60, 3), (200, 5) })
        {
            Store.Set(ReturnProtocol.Coins, coins);
            play.Run(0.1f);
            // The coins stand on both sides so that a failure names the amount it happened at.
            Assert.Equal((coins, seen), (coins, stars.Count(star => star.ActiveSelf)));
        }
    }
}

/*
 * Checks the round hole that closes over one step of a game and opens on the next, and the curtain
 * before a change of scene. The tests start the routines on an object of the scene and stop the
 * time at chosen moments to look at the hole's middle, its size and what has been called. The Play
 * opens a scene that the TestScenes supply, so the fields must stay in this order and are disposed
 * of the other way round.
 */
using Velundra.Kit;

namespace Velundra.Tests.Kit.Transition;

public sealed class TransitionTests : IDisposable
{
    private readonly TestScenes scenes = new(
        "Steps=<Use template=\"Transition\" /><Object name=\"Game\"><AudioSource /></Object><Object name=\"Corner\" at=\"8 4\" />", "Category");

    private readonly Play play = new("Steps");

    private static TransitionManager Manager => TransitionManager.Instance!;

    private static AudioSource Game => Find.Named<AudioSource>("Game")!;

    public void Dispose()
    {
        // The window's shape is static and would carry over to other tests.
        Screen.Window = default;
        play.Dispose();
        scenes.Dispose();
    }

    [Fact]
    public void The_next_step_begins_while_everything_is_covered()
    {
        // Neither 0 nor 99, so it shows if no swap took place.
        var sizeAtSwap = -1f;
        var isOver = false;
        Game.Run(Steps());
        // Asked for while the first is under way, this one must be ignored; its action would leave
        // 99 instead of the 0 that stands for a closed hole.
        Game.Run(Manager.PlayTransitionRoutine(() => sizeAtSwap = 99));
        play.Run(0.3f);
        Assert.True(Manager.transitionImage!.Object.IsActive);
        // The hole closes on the corner object far to the right, and later opens from the middle
        // of the screen.
        Assert.InRange(Manager.transitionImage.MaskCenter.X, 0.9f, 1);
        play.Run(0.25f);
        Assert.Equal(0, sizeAtSwap);
        play.Run(0.5f);
        Assert.Equal(new Vector2(0.5f), Manager.transitionImage.MaskCenter);
        play.Run(0.2f);
        Assert.True(isOver);
        Assert.False(Manager.transitionImage.Object.IsActive);

        IEnumerator<Wait> Steps()
        {
            yield return Game.Run(Manager.PlayTransitionRoutineAt(Find.Named("Corner"), () => sizeAtSwap = Manager.transitionImage!.MaskScale));
            isOver = true;
        }
    }

    [Fact]
    public void It_opens_again_when_whoever_asked_for_it_is_gone()
    {
        Game.Run(Manager.PlayTransitionRoutine(null));
        play.Run(0.3f);
        // The object that runs the routine goes while the screen is closing, so the opening can't
        // depend on it.
        Game.Object.Destroy();
        play.Run(1);
        Assert.False(Manager.isTransitioning);
        Assert.False(Manager.transitionImage!.Object.IsActive);
    }

    /// <summary>Else its dark would vanish there at a blow.</summary>
    [Theory]
    [InlineData(180, 320)]
    [InlineData(400, 180)]
    public void The_round_hole_opens_up_to_the_corners_of_a_window_of_any_shape(int width, int height)
    {
        Screen.Window = new SKSizeI(width, height);
        var iris = Manager.transitionImage!;
        iris.Object.ActiveSelf = true;
        foreach (var middle in new[] { new Vector2(0.5f), new Vector2(0.1f, 0.9f) })
        {
            (iris.MaskCenter, iris.MaskScale) = (middle, Iris.Open);
            // Fully open shows no dark, and a tenth less already does. So Iris.Open must fit the
            // window and the hole's middle closely, also when that middle is off to one side.
            Assert.False(IsDarkSomewhere());
            iris.MaskScale *= 0.9f;
            Assert.True(IsDarkSomewhere());
        }

        bool IsDarkSomewhere()
        {
            play.Run(0.1f);
            using var window = SKSurface.Create(new SKImageInfo(width, height));
            Velundra.Engine.Game.Draw(window.Canvas, width, height);
            using var seen = window.Snapshot();
            using var pixels = SKBitmap.FromImage(seen);
            // A pixel with little red counts as dark, which works as long as the scene behind has
            // none of its own.
            return Array.Exists(pixels.Pixels, colour => colour.Red < 100);
        }
    }

    [Fact]
    public void A_curtain_falls_before_the_scene_changes()
    {
        var curtain = Find.Named("Corner")!;
        curtain.ActiveSelf = false;
        // Whichever of the two names is passed, the scene that opens has to be Category.
        Game.Run(TransitionInitiation.initiate(curtain, 0.5f, 1, Scenes.CanLoad("_CategoryORS") ? "Category" : "_CategoryORS"));
        // After 0.6 seconds the first delay of 0.5 is over and the curtain is there, but the
        // further second before the change is not; it is at 1.6.
        play.Run(0.6f);
        Assert.True(curtain.IsActive);
        Assert.Equal("Steps", Scenes.Active.Name);
        play.Run(1);
        Assert.Equal("Category", Scenes.Active.Name);
    }
}

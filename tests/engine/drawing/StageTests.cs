/*
 * Checks that a window drawn piece by piece, on top of what earlier draws left there, has the same
 * pixels as one drawn whole. A test changes the scene, lets Game.Frame advance it and calls Draw,
 * which paints into the shared window and returns a copy of its bytes; AssertWhole then calls
 * DrawOrder.LeaveWindow, draws again and compares. The outcome depends on what was drawn before,
 * so many tests first run frames until things rest or a fade has ended. Others look at what is
 * shown around the view in a window of other proportions.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using Velundra.Tests.App;

namespace Velundra.Tests.Engine.Drawing;

public sealed class StageTests : IDisposable
{
    /// <summary>
    /// Stands before the sprites because field initializers run in the order they are written, and
    /// the sprites are scene objects.
    /// </summary>
    private readonly Play play = new();
    private readonly SKSurface window = SKSurface.Create(new SKImageInfo(480, 360));

    /// <summary>Of the window; 270 is as high as the view.</summary>
    private int high = 270;

    /// <summary>
    /// At 270 pixels for the view's 10 units, a unit is 27 pixels and a sprite 75. They stand at x
    /// = -2, -0.5, 1 and 2.5, so neighbours overlap and the later one lies on top.
    /// </summary>
    private readonly SpriteRenderer[] sprites =
        [Sprite(SKColors.Teal, 0), Sprite(SKColors.Orange, 1), Sprite(SKColors.Purple, 2), Sprite(SKColors.Red, 3)];

    /// <summary>
    /// Static data can't reach a test's own sprites, so each change is an action that gets them
    /// when the test runs. None touches the last sprite, which the test keeps turning.
    /// </summary>
    public static TheoryData<string, Action<SpriteRenderer[]>> Changes => new()
    {
        { "moved", sprites => sprites[1].Object.Position += new Vector2(1, 0) },
        { "hidden", sprites => sprites[0].Visible = false },
        { "faded", sprites => sprites[2].Alpha = 0.4f },
        { "destroyed", sprites => sprites[1].Object.Destroy() },
        { "brought to the front", sprites => sprites[0].Order = 9 },
        { "seen from elsewhere", _ => new SceneObject("Main Camera") { Position = new Vector2(1, 1) }.Add<Camera>() },
    };

    [Theory]
    [MemberData(nameof(Changes))]
    public void What_stood_still_shows_every_change_at_once(string what, Action<SpriteRenderer[]> change)
    {
        // The last one always moves, so that only the others are a backdrop.
        for (var i = 0; i < 40; i++)
        {
            sprites[3].Object.LocalAngle++;
            Game.Frame();
            Draw();
        }
        // The change gets a single frame and a single draw, so a backdrop kept too long would
        // still show the old state.
        change(sprites);
        Game.Frame();
        var shown = Draw();

        AssertWhole(shown, what);
    }

    [Theory]
    [MemberData(nameof(EverySceneTests.Names), MemberType = typeof(EverySceneTests))]
    public void A_picture_drawn_piece_by_piece_is_that_drawn_whole(string scene)
    {
        play.Open(scene);
        // What was there before has to fade from sight first.
        Draw();
        Frames(30);
        for (var moment = 0; moment < 20; moment++)
        {
            // The places go round four columns (-6, -2, 2, 6) and three rows (-3, 0, 3). As 4 and
            // 3 have no common factor, the first twelve taps all meet different places.
            play.Tap(new Vector2(moment % 4 * 4 - 6, moment % 3 * 3 - 3));
            for (var i = 0; i < 20; i++)
            {
                Game.Frame();
                Draw();
            }
            if (Scenes.Active.Name != scene)
            {
                // The finger has met a game: back as somebody new, and on when that has faded from sight.
                Store.OpenInMemory();
                play.Open(scene);
                Draw();
                Frames(30);
            }
            AssertWhole(Draw(), $"{scene}, moment {moment}");
        }
    }

    /// <summary>
    /// The two types only stand for their assemblies. From these come the subclasses of Renderer
    /// that at least one scene file names, so a new kind is tested as soon as a scene uses it.
    /// </summary>
    public static TheoryData<Type> Renderers =>
        [.. new[] { typeof(Renderer), typeof(Velundra.App.Startup) }.SelectMany(one => one.Assembly.GetTypes()).Where(type => type.IsSubclassOf(typeof(Renderer)) && ScenesWith(type).Any())];

    /// <summary>
    /// The space after the name keeps out longer names that begin with the same letters. The order
    /// is fixed, so that the same scene is tried first in each run.
    /// </summary>
    private static IEnumerable<string> ScenesWith(Type type) =>
        Velundra.Engine.Workbench.SceneFiles().Where(file => file.ReadText().Contains($"<{type.Name} ")).Select(file => file.Name).Order();

    [Theory]
    [MemberData(nameof(Renderers))]
    public void What_is_set_while_it_is_seen_shows_at_once(Type type)
    {
        // Some kinds come only in the course of a game.
        if (ScenesWith(type).Select(Show).FirstOrDefault(found => found is not null) is not { } seen)
        {
            return;
        }
        (seen.SortingLayer, seen.Order) = ("Top", 9999);
        var members = type.GetProperties().Where(member => member.DeclaringType != typeof(Component) && CanBeSet(member)).ToArray();
        // How much is filled shows only with a way to fill.
        foreach (var choice in members.Where(member => member.PropertyType.IsEnum))
        {
            foreach (var value in Enum.GetValues(choice.PropertyType))
            {
                // The inner values are read only once the enum value is set, and each is put back
                // before the next is tried. Enum members give null in Another and are passed over
                // here.
                With(choice, value, () => Array.ForEach(members, member => With(member, Another(member.GetValue(seen)), () => { })));
            }
        }

        // Sets one member, compares, runs what is to be tried on top of it and then puts the old
        // value back. No Game.Frame comes between setting and drawing: the setter alone has to
        // make the change show.
        void With(PropertyInfo member, object? value, Action more)
        {
            if (value is null)
            {
                return;
            }
            var before = member.GetValue(seen);
            member.SetValue(seen, value);
            AssertWhole(Draw(), $"{type.Name}.{member.Name} = {value} in {Scenes.Active.Name}");
            more();
            member.SetValue(seen, before);
        }

        // To reflection an init-only setter looks like a public one; only the IsExternalInit
        // modifier on its return parameter tells them apart. Indexers are left out because they
        // need arguments to be read.
        static bool CanBeSet(PropertyInfo member) => member.SetMethod is { IsPublic: true } set && member.GetIndexParameters().Length == 0
            && !set.ReturnParameter.GetRequiredCustomModifiers().Contains(typeof(IsExternalInit));

        // Gives a value that differs visibly: 1 becomes 0.9 and 0 becomes 0.2, which a factor
        // alone would leave at 0. For kinds not listed, and for null, the answer is null, and With
        // then does nothing.
        static object? Another(object? value) => value switch
        {
            bool flag => !flag,
            float number => number * 0.7f + 0.2f,
            Vector2 vector => vector * 0.8f + new Vector2(0.1f),
            Color color => new Color(1 - color.Red, color.Green / 2, color.Blue),
            Picture => Content.Picture("look/star"),
            _ => null,
        };

        // Opens the scene, lets it settle for 40 drawn frames and picks the renderer of exactly
        // this type that covers the largest area. Null if none has left a trace, and the caller
        // goes on to the next scene.
        Renderer? Show(string scene)
        {
            play.Open(scene);
            for (var i = 0; i < 40; i++)
            {
                Game.Frame();
                Draw();
            }
            return DrawOrder.Sorted.Where(renderer => renderer.GetType() == type && !renderer.Trace.Area.IsEmpty)
                .MaxBy(renderer => renderer.Trace.Area.Width * renderer.Trace.Area.Height);
        }
    }

    /// <summary>
    /// In 60 frames the slow sprite gets 0.05 units or 1.35 pixels ahead, the quick one 3 units or
    /// 81 pixels. So the quick one has to be drawn anew each time, the slow one at most 20 times.
    /// </summary>
    [Theory]
    [InlineData(0.05f, 1, 20)]
    [InlineData(3, 60, 60)]
    public void What_creeps_is_drawn_less_often_than_what_moves(float speed, int least, int most)
    {
        var pictures = 0;
        for (var i = 0; i < 60; i++)
        {
            sprites[1].Object.Position += new Vector2(speed / 60, 0);
            Game.Frame();
            Draw();
            // The first frame isn't counted, as everything is new in it. That leaves 59 at most,
            // hence the "least - 1" below.
            pictures += i > 0 && DrawOrder.Changes.Count > 0 ? 1 : 0;
        }
        Assert.InRange(pictures, least - 1, most);
    }

    [Fact]
    public void Through_what_has_faded_in_nothing_shines_any_more()
    {
        sprites[3].Position = sprites[0].Position;
        // Ten frames at each step give the sprite time to be taken for something at rest, also
        // while it is still a little transparent. What was kept then must not be used once alpha
        // is 1.
        foreach (var alpha in (float[])[0.5f, 0.99f, 1])
        {
            sprites[3].Alpha = alpha;
            for (var i = 0; i < 10; i++)
            {
                Frames(1);
                Draw();
            }
        }
        // Column 190 is x = -1.85, where the red sprite now lies over the teal one.
        Assert.Equal(SKColors.Red, At(190, 135));
    }

    [Fact]
    public void A_scene_that_has_gone_fades_from_sight()
    {
        play.Open("KeysGame");
        var before = Draw();

        Scenes.Load("Category");
        Game.Frame();
        // Load doesn't switch at once. The old scene is drawn before each frame, so that "before"
        // holds its very last picture when the new one becomes active.
        for (var frames = 30; frames > 0 && Scenes.Active.Name != "Category"; frames--)
        {
            before = Draw();
            Game.Frame();
        }
        Assert.Equal("Category", Scenes.Active.Name);
        // The fade begins with the old picture unchanged, is under way after 10 more frames and is
        // over after 30. This is why other tests draw once after opening a scene and then let 30
        // frames pass.
        Assert.Equal(0, Unlike(before, Draw()));
        Frames(10);
        var between = Unlike(before, Draw());
        Frames(20);
        var shown = Draw();

        Assert.InRange(between, 1, Unlike(before, shown) * 0.9);
        AssertWhole(shown, "after it");
    }

    [Fact]
    public void Around_the_view_the_far_background_goes_on()
    {
        sprites[3].Object.LocalScale = new Vector2(9);
        sprites[3].SortingLayer = "Background";
        using var tall = SKSurface.Create(new SKImageInfo(480, 480));
        Game.Frame();
        Game.Draw(tall.Canvas, 480, 480);
        using var pixels = tall.PeekPixels();
        // One row near the upper end of the window and one near the lower, both outside of the
        // view. The limits leave room for a red that isn't quite the sprite's own.
        foreach (var y in new[] { 2, 477 })
        {
            var color = pixels.GetPixelColor(240, y);
            Assert.True(color is { Red: > 150, Green: < 80, Blue: < 80 }, $"{color} at {y}");
        }
    }

    [Fact]
    public void Above_the_view_its_colours_go_on_without_a_line()
    {
        var ground = sprites[3];
        ground.Object.LocalScale = new Vector2(9);
        (ground.SortingLayer, ground.Order) = ("Background", 0);
        high = 360;
        Frames(1);
        Draw();
        // Rows 60 to 119 lie on both sides of the view's upper edge, where a line would show.
        // Column 20 is clear of the other sprites, the first of which begins near column 148.
        using var pixels = window.PeekPixels();
        // The view begins 90 pixels down, and ends with the window.
        Assert.All(Enumerable.Range(60, 60).Concat(Enumerable.Range(340, 20)), y => Assert.InRange(pixels.GetPixelColor(20, y).Red, 245, 255));
    }

    [Fact]
    public void Who_reaches_above_the_view_is_whole()
    {
        play.Open("KeysGame");
        high = 360;
        Draw();
        Frames(30);
        var before = Draw();
        // From here he goes 3 units to the right and 0.6 up, to about y = 3.1, while the view ends
        // at y = 5.
        var zumi = Find.First<Velundra.Kit.Zumi>()!;
        zumi.Position = new Vector2(-2, 2.5f);
        for (var i = 0; i < 30; i++)
        {
            zumi.Position += new Vector2(0.1f, 0.02f);
            Frames(1);
            Draw();
        }
        var after = Draw();
        // The bytes of the first 85 rows, at 4 for each pixel. The last 5 rows before the view are
        // left out, so that something at the very edge doesn't count as seen above it.
        var above = 85 * 480 * 4;
        Assert.True(Unlike(before[..above], after[..above]) > 1, "Nothing of him is seen above the view");
        AssertWhole(after, "after a walk along the upper edge");
    }

    [Fact]
    public void Who_flies_out_above_the_view_is_seen_to_the_windows_end_but_nobody_who_waits_there()
    {
        var bird = sprites[3].Object;
        high = 360;
        // In this window y is at row 225 - 27 * y. Near 7.5 the bird's middle is at about row 23
        // and its lower end at row 60: it has left the view, which begins at row 90, but still
        // covers row 40.
        for (bird.Position = new Vector2(0, 3); bird.Position.Y < 7.5f; bird.Position += new Vector2(0, 0.1f))
        {
            Frames(1);
            Draw();
        }
        Assert.Equal(SKColors.Red, At(240, 40));

        // Now it stands still, and after ten frames it has to be gone from above the view.
        for (var i = 0; i < 10; i++)
        {
            Frames(1);
            Draw();
        }
        Assert.NotEqual(SKColors.Red, At(240, 40));
    }

    [Fact]
    public void A_sign_that_slides_out_of_the_view_doesnt_stay_above_it()
    {
        var sign = new SceneObject("Sign", new SceneObject("Canvas").Add<Canvas>().Object).Add<Element>();
        (sign.Anchor, sign.Size) = (Anchor.Top, new Vector2(600, 160));
        sign.Object.Add<ImageView>().Color = new Color(1, 0, 0);
        high = 360;
        for (var place = -200; place <= 100; place += 10)
        {
            sign.AnchoredPosition = new Vector2(0, place);
            Frames(1);
            Draw();
            // Four units of the canvas are one pixel, so this reads the middle of the sign: row
            // 140 for -200, row 90 for 0 and row 65 for 100. Row 90 is the first of the view.
            // Above it the sign must not be seen, even while its lower half is still in the view.
            Assert.Equal(place <= 0, At(240, 90 - place / 4) == SKColors.Red);
        }
    }

    [Fact]
    public void A_camera_that_has_come_near_shows_what_really_lies_above_the_view()
    {
        var (cloud, ground) = (sprites[0], sprites[3]);
        ground.Object.LocalScale = new Vector2(9);
        (ground.SortingLayer, ground.Order, cloud.SortingLayer) = ("Background", 0, "Background");
        (cloud.Order, cloud.Object.Position) = (1, new Vector2(0, 4.2f));
        var camera = new SceneObject("Main Camera").Add<Camera>();
        high = 360;
        Frames(1);
        Draw();

        // Half as much is seen now, and a unit is 54 pixels. The cloud's middle comes to row 225 -
        // 4.2 * 54 = -2 and its lower end to row 73, so it has left the view but really lies at
        // row 36.
        camera.Size = 2.5f;
        Frames(1);
        Draw();

        // The view begins 90 pixels down, below the cloud.
        Assert.Equal((SKColors.Teal, SKColors.Red), (At(240, 36), At(240, 100)));
    }

    [Fact]
    public void Around_a_world_that_never_rests_its_light_changes_too()
    {
        var sky = sprites[3];
        sky.Object.LocalScale = new Vector2(4);
        (sky.SortingLayer, sky.Order) = ("Background", 0);
        new SceneObject("Main Camera").Add<Camera>().Roams = true;
        high = 360;
        for (var i = 0; i < 200; i++)
        {
            sky.Tint = new Color(1 - i / 400f, 0, 0);
            Frames(1);
            Draw();
        }
        // The sky itself ends near row 75, so row 3 shows only what continues it. The last tint is
        // a red of about 128; up to 180 the surroundings may lag behind, but the 255 of the start
        // would be too much.
        Assert.InRange(At(240, 3).Red, 120, 180);
    }

    [Theory]
    [InlineData(640, 270, 5, 20, 90, 20)]
    [InlineData(480, 360, 20, 5, 20, 100)]
    public void Around_the_view_a_ground_that_never_rests_is_followed_at_once(int width, int height, int besideX, int besideY, int inViewX, int inViewY)
    {
        var ground = sprites[3];
        // As high as the view.
        ground.Object.LocalScale = new Vector2(9, 3.62f);
        (ground.SortingLayer, ground.Order) = ("Background", 0);
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        for (var i = 0; i < 40; i++)
        {
            ground.Tint = new Color(1 - i / 50f, 0, 0);
            Frames(1);
            Game.Draw(surface.Canvas, width, height);
        }
        using var pixels = surface.PeekPixels();
        // The red falls by about 5 with each frame, so the surroundings may be some three frames
        // late, and never darker than the view.
        Assert.InRange(pixels.GetPixelColor(besideX, besideY).Red - pixels.GetPixelColor(inViewX, inViewY).Red, 0, 20);
    }

    [Fact]
    public void Beside_the_view_nothing_stands_twice_and_a_veil_covers_all()
    {
        var (thing, ground) = (sprites[2], sprites[3]);
        ground.Object.LocalScale = new Vector2(9);
        (ground.SortingLayer, ground.Order, thing.SortingLayer) = ("Background", 0, "Background");
        thing.Object.Position = new Vector2(-7, 0);
        using var wide = SKSurface.Create(new SKImageInfo(640, 270));
        // The numbers are read at once and kept, so they are those from before the veil.
        var bright = Red();

        var veil = new SceneObject("Veil", new SceneObject("Canvas").Add<Canvas>().Object);
        veil.Add<Element>().Anchor = Anchor.Fill;
        veil.Add<ImageView>().Color = new Color(0, 0, 0, 0.5f);

        Assert.All(bright, red => Assert.InRange(red, 200, 255));
        // Half black over a red of 255 leaves about 128.
        Assert.All(Red(), red => Assert.InRange(red, 80, 150));

        // Along the left edge, where the thing's mirror image would be.
        int[] Red()
        {
            Game.Frame();
            Game.Draw(wide.Canvas, 640, 270);
            using var pixels = wide.PeekPixels();
            return [.. Enumerable.Range(0, 15).Select(i => (int)pixels.GetPixelColor(i * 5, 135).Red)];
        }
    }

    [Theory]
    [InlineData(typeof(ImageView))]
    [InlineData(typeof(Velundra.Kit.Iris))]
    public void What_covers_the_view_covers_all_of_a_high_window(Type type)
    {
        using var upright = SKSurface.Create(new SKImageInfo(180, 320));
        var cover = new SceneObject("Cover", new SceneObject("Canvas").Add<Canvas>().Object);
        cover.Add<Element>().Anchor = Anchor.Fill;
        var shown = (Graphic)cover.Add((Component)Activator.CreateInstance(type)!);
        shown.Color = new Color(1, 0, 0);
        (shown as Velundra.Kit.Iris)?.MaskScale = 0;

        Game.Frame();
        Game.Draw(upright.Canvas, 180, 320);

        using var pixels = upright.PeekPixels();
        // In the proportions of 480 × 270, a view 180 wide is only about 101 high, so the first
        // and the last row lie far outside of it.
        Assert.All([0, 160, 319], y => Assert.Equal(SKColors.Red, pixels.GetPixelColor(90, y)));
    }

    [Fact]
    public void Who_moves_spoils_only_what_it_covers()
    {
        using var surface = SKSurface.Create(new SKImageInfo(300, 300));
        using var ink = new SKPaint { Color = SKColors.Red };
        surface.Canvas.DrawRect(200, 20, 80, 60, ink);
        var mover = sprites[3];
        mover.Picture = Content.MakePicture(surface.Snapshot());

        // Until Ink is known, nothing tells that most of the picture is clear, and the area to
        // draw anew can't be kept small.
        Assert.True(SpinWait.SpinUntil(() => mover.Picture.Ink is not null, 10_000));
        var most = 0;
        for (var i = 0; i < 30; i++)
        {
            mover.Position += new Vector2(0.1f, 0);
            Game.Frame();
            Draw();
            // The first 20 frames don't count, as other things may still be settling. After that
            // the largest sum of changed areas is kept. A step is 2.7 pixels, so the old and the
            // new place together are hardly larger than the mark.
            most = i < 20 ? 0 : Math.Max(most, DrawOrder.Changes.Sum(area => area.Width * area.Height));
        }

        // It shows 20 × 15 pixels, in the middle of 75 × 75.
        Assert.InRange(most, 20 * 15, 40 * 30);
        AssertWhole(Draw(), "after its way");
    }

    [Fact]
    public void What_comes_into_sight_is_there_as_soon_as_workers_have_decoded_it()
    {
        play.Open("JellyGame");
        Draw();
        Frames(30);
        Draw();
        Pictures.AreShown = true;
        try
        {
            SpriteRenderer? last = null;
            foreach (var name in (string[])["jelly/freezer", "jelly/freezer-door", "jelly/stand"])
            {
                // One takes the place of the other, and goes on.
                last?.Object.Destroy();
                last = new SceneObject(name).Add<SpriteRenderer>();
                (last.SortingLayer, last.Picture) = ("Top", Content.Picture(name));
                for (var i = 0; i < 3; i++)
                {
                    last.Position += new Vector2(0.2f, 0);
                    Game.Frame();
                    Draw();
                }
                // The frames above may be drawn while the picture is still being decoded. Only
                // when nothing is on its way any more can the window be compared with a whole one.
                Assert.True(SpinWait.SpinUntil(() => !Pictures.AreOnTheirWay, 10_000));
                Draw();
                AssertWhole(Draw(), name);
            }
        }
        finally
        {
            // The switch is static and would stay on for other tests, so it is put back even when
            // an assertion fails.
            Pictures.AreShown = false;
        }
    }

    [Fact]
    public void Who_comes_back_into_a_smaller_window_spoils_nothing_beside_it()
    {
        using var surface = SKSurface.Create(new SKImageInfo(300, 300));
        surface.Canvas.DrawRect(100, 100, 80, 60, new SKPaint { Color = SKColors.Red });
        var mover = sprites[3];
        mover.Picture = Content.MakePicture(surface.Snapshot());
        Assert.True(SpinWait.SpinUntil(() => mover.Picture.Ink is not null, 10_000));
        (high, mover.Position) = (360, new Vector2(0, -4));
        for (var i = 0; i < 5; i++)
        {
            mover.Position += new Vector2(0.2f, 0);
            Game.Frame();
            Draw();
        }
        // It is hidden while the window gets smaller, so the last place it was drawn at belongs to
        // the high one. On its return that place must not be among the changes.
        mover.Object.ActiveSelf = false;
        high = 270;
        Frames(1);
        Draw();

        mover.Object.ActiveSelf = true;
        Frames(1);
        Draw();

        Assert.All(DrawOrder.Changes, area => Assert.InRange(area.Bottom, 0, high));
    }

    [Fact]
    public void A_surface_that_rested_shows_the_next_stroke_at_once()
    {
        var stroke = sprites[3].Picture!;
        play.Open("SaladGame");
        // Whoever breathes while nobody touches anything is drawn in steps.
        Find.First<Velundra.Kit.Zumi>()!.Object.ActiveSelf = false;
        // Long enough without any stroke for the surfaces to count as resting.
        for (var i = 0; i < 320; i++)
        {
            Game.Frame();
            Draw();
        }
        var before = Draw();

        foreach (var surface in Find.All<PaintSurface>())
        {
            surface.Stamp(stroke, surface.Size / 2, surface.Size);
        }
        Game.Frame();
        var after = Draw();

        // AssertWhole alone would also pass if the stroke were missing from both pictures.
        Assert.True(Unlike(before, after) > 1, "The stroke is not seen");
        AssertWhole(after, "a stroke after a long rest");
    }

    public void Dispose()
    {
        // DrawOrder is static: what it holds about this window must not reach the next test, and
        // it has to let go before the window is disposed.
        DrawOrder.LeaveWindow();
        window.Dispose();
        play.Dispose();
    }

    private static SpriteRenderer Sprite(SKColor color, int place)
    {
        using var surface = SKSurface.Create(new SKImageInfo(300, 300));
        surface.Canvas.Clear(color);
        var sprite = new SceneObject("Sprite") { Position = new Vector2(place * 1.5f - 2, 0) }.Add<SpriteRenderer>();
        sprite.Picture = Content.MakePicture(surface.Snapshot());
        sprite.Order = place;
        return sprite;
    }

    /// <summary>
    /// Expects the bytes of a Draw made just before, with no frame and no other height in between,
    /// or the two would differ for that reason alone. Afterwards DrawOrder starts from the whole
    /// picture, so whatever had built up over earlier frames is gone.
    /// </summary>
    private void AssertWhole(byte[] shown, string what)
    {
        DrawOrder.LeaveWindow();
        var whole = Draw();
        // The largest difference among the four channels of one pixel. Up to 4 counts as equal; of
        // the others 60 are allowed, and only 12 of these may be off by more than 32.
        int Off(int pixel) => Enumerable.Range(pixel * 4, 4).Max(at => Math.Abs(shown[at] - whole[at]));
        var wrong = Enumerable.Range(0, shown.Length / 4).Where(i => Off(i) > 4).ToArray();
        // One core or several may round the last pixels of a slanted edge another way, and by an eighth those of a long, nearly level one.
        Assert.True(wrong.Length <= 60 && wrong.Count(i => Off(i) > 32) <= 12, $"{what}: {wrong.Length} pixels differ, the first at {wrong.FirstOrDefault() % 480}, {wrong.FirstOrDefault() / 480}");
    }

    /// <summary>By how much two pictures differ, from 0 to 255.</summary>
    private static double Unlike(byte[] a, byte[] b) => a.Zip(b, (one, other) => Math.Abs(one - other)).Average();

    /// <summary>
    /// Advances the game without drawing, so the next Draw meets all the changes of these frames
    /// together.
    /// </summary>
    private static void Frames(int count)
    {
        for (var i = 0; i < count; i++)
        {
            Game.Frame();
        }
    }

    private SKColor At(int x, int y)
    {
        using var pixels = window.PeekPixels();
        return pixels.GetPixelColor(x, y);
    }

    /// <summary>
    /// Draws the present state without advancing the game. The array is a copy that later draws
    /// don't touch, and it holds all 360 rows even if only "high" of them are drawn, so that any
    /// two can be compared.
    /// </summary>
    private byte[] Draw()
    {
        Game.Draw(window.Canvas, 480, high);
        using var pixels = window.PeekPixels();
        return pixels.GetPixelSpan().ToArray();
    }
}

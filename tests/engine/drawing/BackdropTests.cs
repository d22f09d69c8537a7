namespace Velundra.Tests.Engine.Drawing;

public sealed class BackdropTests : IDisposable
{
    private readonly Play play = new();
    private readonly SKSurface window = SKSurface.Create(new SKImageInfo(480, 270));
    private readonly SpriteRenderer[] sprites =
        [Sprite(SKColors.Teal, 0), Sprite(SKColors.Orange, 1), Sprite(SKColors.Purple, 2), Sprite(SKColors.Red, 3)];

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
            Draw();
        }
        change(sprites);
        var shown = Draw();

        DrawOrder.LeaveWindow();
        Assert.True(shown.SequenceEqual(Draw()), what);
    }

    public void Dispose()
    {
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

    private byte[] Draw()
    {
        Game.Frame();
        Game.Draw(window.Canvas, 480, 270);
        using var pixels = window.PeekPixels();
        return pixels.GetPixelSpan().ToArray();
    }
}

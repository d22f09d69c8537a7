namespace Velundra.Tests.Engine.Platform;

[Collection("engine")]
public sealed class LiveCameraTests : IDisposable
{
    private readonly Play play = new();

    public void Dispose()
    {
        LiveCamera.Made = null;
        play.Dispose();
    }

    [Fact]
    public void AChildSeesItselfAsInAMirrorAndTakesAPhotoOfThat()
    {
        // Its red hand is to the camera's left.
        LiveCamera.Made = _ =>
        {
            using var surface = SKSurface.Create(new SKImageInfo(64, 36));
            surface.Canvas.Clear(SKColors.White);
            surface.Canvas.DrawRect(0, 0, 20, 36, new SKPaint { Color = SKColors.Red });
            return surface.Snapshot();
        };
        var screen = new SceneObject("Screen");
        screen.Add<Canvas>();
        var mirror = new SceneObject("Mirror", screen);
        mirror.Add<Element>().SizeDelta = new Vector2(1920, 1080);
        var camera = mirror.Add<LiveCamera>();
        play.Run(0.1f);

        using var seen = Screen.Capture();
        Assert.Equal((SKColors.White, SKColors.Red), (seen.GetPixel(200, 540), seen.GetPixel(1700, 540)));
        using var photo = camera.TakePhoto()!;
        Assert.Equal((SKColors.White, SKColors.Red), (photo.GetPixel(5, 18), photo.GetPixel(60, 18)));
        mirror.ActiveSelf = false;
        Assert.False(camera.IsLive);
    }
}

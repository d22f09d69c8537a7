using SDL;
using static SDL.SDL3;

namespace Velundra.Engine;

/// <summary>
/// Shows what the computer's camera sees, as a mirror does, filling its element. The camera is on only while this is;
/// switched off, or when the scene goes, its light goes out.
/// </summary>
public sealed class LiveCamera : Graphic
{
    private static readonly SKSizeI wanted = new(1280, 720);

    private Task<CameraLine>? opening;
    private CameraLine? line;
    private SKImage? image;

    /// <summary>For tests and shots: what stands in for a real camera, by its time.</summary>
    internal static Func<double, SKImage>? Made { get; set; }

    /// <summary>There is none, or the system or the family keeps it from us.</summary>
    public bool IsMissing { get; private set; }

    /// <summary>The first picture has come.</summary>
    public bool IsLive => image is not null;

    protected internal override int? Look => Changes;

    /// <summary>What it shows now, as a mirror does; null before the first picture.</summary>
    public SKBitmap? TakePhoto()
    {
        if (image is null)
        {
            return null;
        }
        var photo = new SKBitmap(image.Width, image.Height);
        using var canvas = new SKCanvas(photo);
        canvas.Scale(-1, 1, image.Width / 2f, 0);
        canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default);
        return photo;
    }

    public override void Draw(Painter painter)
    {
        if (image is null)
        {
            return;
        }
        var rect = Element.Rect;
        var canvas = painter.Canvas;
        canvas.Translate(rect.MidX, rect.MidY);
        canvas.Scale(-1, -1);
        // Cut to the element's shape, not squeezed into it.
        var scale = Math.Max(rect.Width / image.Width, rect.Height / image.Height);
        var (across, down) = (rect.Width / scale, rect.Height / scale);
        var part = SKRect.Create((image.Width - across) / 2, (image.Height - down) / 2, across, down);
        painter.SetTint(Color);
        canvas.DrawImage(image, part, new SKRect(-rect.Width / 2, -rect.Height / 2, rect.Width / 2, rect.Height / 2), new SKSamplingOptions(SKFilterMode.Linear), painter.Paint);
        painter.ClearTint();
    }

    protected internal override void OnEnable()
    {
        IsMissing = Made is null && !Pictures.AreShown;
        opening = Made is null && Pictures.AreShown ? Task.Run(() => CameraLine.Open(wanted)) : null;
    }

    protected internal override void OnFrame()
    {
        if (opening is { IsCompleted: true })
        {
            line = opening.Result;
            opening = null;
        }
        if (line is { IsLost: true, Problem: var problem } && !IsMissing)
        {
            IsMissing = true;
            Log.Warn($"No camera: {problem}");
        }
        if ((Made?.Invoke(Clock.UnscaledNow) ?? line?.Take()) is { } next)
        {
            image?.Dispose();
            image = next;
            Changes++;
        }
    }

    protected internal override void OnDisable()
    {
        opening?.ContinueWith(static opened => opened.Result.Close(), TaskScheduler.Default);
        line?.Close();
        image?.Dispose();
        (opening, line, image) = (null, null, null);
        Changes++;
    }
}

/// <summary>The window library's side of a camera.</summary>
internal sealed unsafe class CameraLine
{
    private SDL_Camera* camera;

    private CameraLine(SDL_Camera* camera, string? problem)
    {
        this.camera = camera;
        Problem = problem ?? "the system does not allow it";
    }

    public string Problem { get; }

    /// <summary>Not there, not allowed, or unplugged. While the person is still being asked, nobody knows.</summary>
    public bool IsLost => camera == null || (int)SDL_GetCameraPermissionState(camera) < 0;

    public static CameraLine Open(SKSizeI size)
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_CAMERA))
        {
            return new CameraLine(null, SDL_GetError());
        }
        var count = 0;
        var ids = SDL_GetCameras(&count);
        var chosen = count > 0 ? ids[0] : default;
        for (var i = 0; i < count; i++)
        {
            if (SDL_GetCameraPosition(ids[i]) == SDL_CameraPosition.SDL_CAMERA_POSITION_FRONT_FACING)
            {
                chosen = ids[i];
                break;
            }
        }
        SDL_free(ids);
        var format = new SDL_CameraSpec
        {
            format = SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888,
            width = size.Width,
            height = size.Height,
            framerate_numerator = 30,
            framerate_denominator = 1,
        };
        var camera = count > 0 ? SDL_OpenCamera(chosen, &format) : null;
        if (camera == null)
        {
            var problem = count > 0 ? SDL_GetError() : "none is connected";
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_CAMERA);
            return new CameraLine(null, problem);
        }
        return new CameraLine(camera, null);
    }

    /// <summary>The newest picture, if one has come since the last time.</summary>
    public SKImage? Take()
    {
        ulong time;
        var surface = camera == null ? null : SDL_AcquireCameraFrame(camera, &time);
        if (surface == null)
        {
            return null;
        }
        var format = new SKImageInfo(surface->w, surface->h, SKColorType.Rgba8888, SKAlphaType.Opaque);
        var image = SKImage.FromPixelCopy(format, surface->pixels, surface->pitch);
        SDL_ReleaseCameraFrame(camera, surface);
        return image;
    }

    public void Close()
    {
        if (camera != null)
        {
            SDL_CloseCamera(camera);
            camera = null;
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_CAMERA);
        }
    }
}

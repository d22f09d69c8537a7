using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Velundra.Engine;

/// <summary>What a window draws on: the graphics card, or the processor where there is none.</summary>
internal abstract unsafe class Surface : IDisposable
{
    public abstract string Kind { get; }

    /// <summary>The canvas for one frame of this size in pixels; null while there is nothing to draw on.</summary>
    public abstract SKCanvas? Begin(int width, int height);

    public abstract void Present();

    public abstract void Dispose();
}

internal sealed unsafe class CardSurface : Surface
{
    // Pictures that have not been drawn for a while leave the card beyond this many bytes.
    private const long PictureMemory = 96 << 20;

    private readonly SDL_Window* _window;
    private readonly SDL_GLContextState* _gl;
    private readonly GRGlInterface _interface;
    private readonly GRContext _context;
    private GRBackendRenderTarget? _target;
    private SKSurface? _surface;

    private CardSurface(SDL_Window* window, SDL_GLContextState* gl, GRGlInterface api, GRContext context)
    {
        _window = window;
        _gl = gl;
        _interface = api;
        _context = context;
        context.SetResourceCacheLimit(PictureMemory);
    }

    public override string Kind => "graphics card";

    /// <summary>Attributes that must be known before the window is created.</summary>
    public static void Prepare()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DOUBLEBUFFER, 1);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_ALPHA_SIZE, 0);
    }

    /// <summary>Null, with the reason, where the machine cannot do it.</summary>
    public static CardSurface? Open(SDL_Window* window, out string? problem)
    {
        problem = null;
        var gl = SDL_GL_CreateContext(window);
        if (gl == null)
        {
            problem = SDL_GetError();
            return null;
        }
        SDL_GL_SetSwapInterval(1);
        // Asked for an EGL function where SDL uses GLX, the look-up answers with an address that crashes.
        var api = GRGlInterface.CreateOpenGl(name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
        var context = api == null ? null : GRContext.CreateGl(api);
        if (context == null)
        {
            problem = "OpenGL is too old";
            api?.Dispose();
            SDL_GL_DestroyContext(gl);
            return null;
        }
        return new CardSurface(window, gl, api!, context);
    }

    public override SKCanvas? Begin(int width, int height)
    {
        if (_target == null || _target.Width != width || _target.Height != height)
        {
            Drop();
            _target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, 0x8058 /* RGBA8 */));
            _surface = SKSurface.Create(_context, _target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        }
        return _surface?.Canvas;
    }

    public override void Present()
    {
        _context.Flush();
        SDL_GL_SwapWindow(_window);
    }

    private void Drop()
    {
        _surface?.Dispose();
        _target?.Dispose();
        _surface = null;
        _target = null;
    }

    public override void Dispose()
    {
        Drop();
        _context.Dispose();
        _interface.Dispose();
        SDL_GL_DestroyContext(_gl);
    }
}

/// <summary>Draws straight into the window's own pixels. Slow, but there is always a picture.</summary>
internal sealed unsafe class ProcessorSurface(SDL_Window* window) : Surface
{
    private readonly SDL_Window* _window = window;
    private SKSurface? _surface;
    private (nint Pixels, int Width, int Height) _of;

    public override string Kind => "processor";

    public override SKCanvas? Begin(int width, int height)
    {
        var pixels = SDL_GetWindowSurface(_window);
        if (pixels == null)
            return null;
        var now = (pixels->pixels, pixels->w, pixels->h);
        if (_surface == null || now != _of)
        {
            _surface?.Dispose();
            _surface = SKSurface.Create(new SKImageInfo(pixels->w, pixels->h, SKColorType.Bgra8888, SKAlphaType.Opaque), pixels->pixels, pixels->pitch);
            _of = now;
        }
        return _surface?.Canvas;
    }

    public override void Present() => SDL_UpdateWindowSurface(_window);

    public override void Dispose() => _surface?.Dispose();
}

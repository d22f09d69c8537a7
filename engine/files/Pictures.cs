namespace Velundra.Engine;

/// <summary>Knows which pictures are loaded, and lets go of those that the present scene does not use.</summary>
internal static class Pictures
{
    // Decoded pixels on their way to the graphics card.
    private const long DecodedBytes = 64 << 20;
    private const int FramesUntilDrawn = 60;

    private static readonly List<Picture> loaded = [];
    private static int framesLeft;

    static Pictures()
    {
        SKGraphics.SetResourceCacheTotalByteLimit(DecodedBytes);
        SystemMemory.ReturnLargeBlocks();
    }

    public static int Scene { get; private set; }

    public static void Add(Picture picture)
    {
        lock (loaded)
        {
            loaded.Add(picture);
        }
    }

    /// <summary>Called before a scene is created: what it names and what is drawn from now on stays.</summary>
    public static void BeginScene()
    {
        Scene++;
        framesLeft = FramesUntilDrawn;
    }

    public static void Frame()
    {
        if (framesLeft == 0 || --framesLeft > 0)
        {
            return;
        }
        lock (loaded)
        {
            loaded.RemoveAll(picture =>
            {
                var unused = picture.Scene < Scene;
                if (unused)
                {
                    picture.LetGo();
                }
                return unused;
            });
        }
        // The card has its copies by now.
        SKGraphics.PurgeResourceCache();
    }
}

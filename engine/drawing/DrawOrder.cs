namespace Velundra.Engine;

/// <summary>Keeps everything visible in order and draws it.</summary>
internal static class DrawOrder
{
    private static readonly List<Renderer> Renderers = [];
    private static readonly Painter Painter = new();
    private static bool treeChanged = true;
    private static int counter;

    public static void Begin()
    {
        Renderers.Clear();
        Camera.Begin();
        treeChanged = true;
    }

    /// <summary>Everything visible, from the back to the front.</summary>
    public static List<Renderer> Sorted
    {
        get
        {
            Sort();
            return Renderers;
        }
    }

    public static void Changed() => treeChanged = true;

    public static void Add(Renderer renderer)
    {
        Renderers.Add(renderer);
        treeChanged = true;
    }

    public static void Remove(Renderer renderer)
    {
        Renderers.Remove(renderer);
        treeChanged = true;
    }

    public static void Draw(SKCanvas canvas, int width, int height)
    {
        Canvas.FollowCamera();
        Sort();
        var screen = Screen.Size;
        var scale = Math.Min(width / screen.X, height / screen.Y);
        var corner = new Vector2(width - screen.X * scale, height - screen.Y * scale) / 2;
        var window = Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(corner);
        canvas.ResetMatrix();
        canvas.Clear(Backdrop);
        canvas.Save();
        if (corner.X >= 1 || corner.Y >= 1)
        {
            canvas.ClipRect(SKRect.Create(corner.X, corner.Y, screen.X * scale, screen.Y * scale));
        }
        canvas.DrawColor(Camera.Main.Background.WithAlpha(1));
        Painter.Draw(canvas, Camera.Main.View * window, Renderers, SKRect.Create(0, 0, width, height));
        canvas.Restore();
    }

    /// <summary>The front-most of some objects: the last one drawn.</summary>
    public static int Compare(SceneObject a, SceneObject b)
    {
        Sort();
        return FrontOf(a).CompareTo(FrontOf(b));
    }

    private static SKColor Backdrop { get; } = SKColor.Parse("#3B2A5E");

    private static int FrontOf(SceneObject thing)
    {
        for (var i = Renderers.Count - 1; i >= 0; i--)
        {
            for (var above = Renderers[i].Object; above is not null; above = above.Parent)
            {
                if (above == thing)
                {
                    return i;
                }
            }
        }
        return -1;
    }

    private static void Sort()
    {
        if (treeChanged)
        {
            treeChanged = false;
            counter = 0;
            foreach (var root in Scenes.Active.RootList)
            {
                Number(root, default);
            }
            foreach (var root in Scenes.KeptRoots)
            {
                Number(root, default);
            }
        }
        var sorted = true;
        for (var i = 0; i < Renderers.Count; i++)
        {
            Renderers[i].Key = new SortKey(Renderers[i]);
            sorted &= i == 0 || Renderers[i - 1].Key.CompareTo(Renderers[i].Key) <= 0;
        }
        if (!sorted)
        {
            Renderers.Sort(ByKey);
        }
    }

    private static readonly Comparison<Renderer> ByKey = (a, b) => a.Key.CompareTo(b.Key);

    private static void Number(SceneObject thing, TreePlace above)
    {
        if (!thing.IsActive)
        {
            return;
        }
        var index = ++counter;
        foreach (var component in thing.Components)
        {
            if (component is SortingGroup { Enabled: true } group && above.Group is null)
            {
                group.TreeIndex = index;
                above = above with { Group = group };
            }
            above = above with
            {
                Fading = component as IFading ?? above.Fading,
                Clipping = component as IClipping ?? above.Clipping,
            };
        }
        foreach (var component in thing.Components)
        {
            if (component is Renderer renderer)
            {
                renderer.Place = above with { Index = index };
            }
        }
        foreach (var child in thing.Children)
        {
            Number(child, above);
        }
    }
}

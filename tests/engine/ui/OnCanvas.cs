namespace Velundra.Tests.Engine.Ui;

/// <summary>A canvas to put elements on, and a child's finger to try them.</summary>
public abstract class OnCanvas : IDisposable
{
    protected OnCanvas()
    {
        Root = new SceneObject("Canvas");
        Root.Add<Canvas>();
    }

    protected Play Play { get; } = new();

    protected SceneObject Root { get; }

    public void Dispose()
    {
        Play.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>A plain rectangle; sides without a size follow the content.</summary>
    protected SceneObject Box(float x, float y, float width, float height, SceneObject? parent = null)
    {
        var box = new SceneObject("Box", parent ?? Root);
        var element = box.Add<Element>();
        element.AnchoredPosition = new Vector2(x, y);
        element.SizeDelta = new Vector2(width, height);
        box.Add<ImageView>();
        return box;
    }

    protected Button Button(float x, float y, SceneObject? parent = null) => Box(x, y, 200, 132, parent).Add<Button>();

    /// <summary>A place on the canvas, in design pixels from its middle.</summary>
    protected static Vector2 At(float x, float y) => new Vector2(x, y) / Screen.PixelsPerUnit;
}

using Velundra.Tests.Engine.Ui;

namespace Velundra.Tests.Spare;

/// <summary>Lists of cards to try with a finger: each card 300 high (or wide), as large as the window.</summary>
public abstract class OnList : OnCanvas
{
    protected const float Card = 300;

    protected T List<T>(int cards, bool isUpright = true, SceneObject? parent = null, Vector2 at = default)
        where T : ScrollView, new()
    {
        var window = Box(at.X, at.Y, Card, Card, parent);
        var content = new SceneObject("Content", window);
        var element = content.Add<Element>();
        element.Anchor = isUpright ? Anchor.Top : Anchor.Left;
        element.Pivot = isUpright ? new Vector2(0.5f, 1) : new Vector2(0, 0.5f);
        if (isUpright)
        {
            content.Add<Column>();
        }
        else
        {
            content.Add<Row>();
        }
        for (var i = 0; i < cards; i++)
        {
            Box(0, 0, Card, Card, content);
        }
        var list = window.Add<T>();
        (list.Content, list.Vertical, list.Horizontal) = (element, isUpright, !isUpright);
        return list;
    }

    /// <summary>Drags in the window's middle, in design pixels.</summary>
    protected void Drag(SceneObject window, float x, float y, float seconds = 0.3f)
    {
        var from = window.Position - At(x, y) / 2;
        Play.Drag(from, from + At(x, y), seconds);
    }

    /// <summary>Drags and holds still before letting go, so that nothing glides on.</summary>
    protected void DragAndRest(SceneObject window, float x, float y)
    {
        var from = window.Position - At(x, y) / 2;
        var finger = Play.Press(from);
        for (var i = 1; i <= 20; i++)
        {
            Play.Move(finger, from + At(x, y) * i / 20);
        }
        Play.Run(0.3f);
        Play.Release(finger, from + At(x, y));
    }
}

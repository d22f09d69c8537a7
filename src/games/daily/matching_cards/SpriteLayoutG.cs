namespace Velundra.Games.Daily.MatchingCards;

/// <summary>Keeps its children in a grid; whoever gets another cell glides there.</summary>
public sealed class SpriteLayoutG : Component
{
    public int columns = 5;
    public float cellWidth = 1;
    public float cellHeight = 1;

    /// <summary>How fast they follow.</summary>
    public float smoothness = 5;

    /// <summary>The room that the grid may fill, around this place.</summary>
    public Vector2 room;
    public Vector2 middle;
    public float largest = 1.5f;

    private int Rows => (Object.Children.Count + columns - 1) / columns;

    /// <summary>As large as the room allows; the cells hang down from the object's place.</summary>
    public void Fit()
    {
        var size = Math.Min(largest, Math.Min(room.X / (columns * cellWidth), room.Y / (Rows * cellHeight)));
        Object.LocalScale = new Vector2(size);
        Object.LocalPosition = middle + new Vector2(0, (Rows - 1) * cellHeight * size);
        for (var i = 0; i < Object.Children.Count; i++)
        {
            // They come out of the wall near their places.
            Object.Children[i].LocalPosition = CellOf(i) * new Vector2(0.9f, 1);
        }
    }

    /// <summary>Each pass brings about half of them to the front, one after the other.</summary>
    public void RandomizeChildren(int count)
    {
        for (var pass = 0; pass < count; pass++)
        {
            for (var i = 0; i < Object.Children.Count; i++)
            {
                if (Chance.Range(0, 101) <= 49)
                {
                    Object.Children[i].SiblingIndex = 0;
                }
            }
        }
    }

    protected override void OnFrame() => ArrangeChildren();

    private void ArrangeChildren()
    {
        var part = Math.Clamp(FrameConsistentSmoothnes.Smoothness(smoothness), 0, 1);
        for (var i = 0; i < Object.Children.Count; i++)
        {
            var child = Object.Children[i];
            child.LocalPosition = Vector2.Lerp(child.LocalPosition, CellOf(i), part);
        }
    }

    private Vector2 CellOf(int index)
    {
        var (column, row) = (index % columns, index / columns);
        return new Vector2((column - (columns - 1) / 2f) * cellWidth, -(row + (Rows - 1) / 2f) * cellHeight);
    }
}

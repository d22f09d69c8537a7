namespace Velundra.Games.Vehicles.RoadWorld;

public enum ChunkSide
{
    Left,
    Right,
    Both,
}

/// <summary>A thing of a chunk.</summary>
/// <param name="Template">What is copied.</param>
/// <param name="X">Left or right of the road, where the chunk is for both sides.</param>
/// <param name="Depth">How far behind the chunk's beginning it stands.</param>
/// <param name="Scale">Its size.</param>
/// <param name="PivotY">From its foot to its place.</param>
public sealed record ItemData(SceneObject Template, float X, float Depth, float Scale, float PivotY);

/// <summary>Things that come along the road together: its children with a picture, and those of its children without one.</summary>
public sealed class RoadChunk : Component
{
    public ChunkSide side = ChunkSide.Right;

    private List<ItemData>? cache;

    public IReadOnlyList<ItemData> GetItems()
    {
        if (cache is null)
        {
            cache = [];
            Gather(Object);
        }
        return cache;
    }

    private void Gather(SceneObject above)
    {
        foreach (var child in above.Children)
        {
            if (!child.ActiveSelf)
            {
                continue;
            }
            if (child.Get<SpriteRenderer>() is not { } shown)
            {
                Gather(child);
            }
            else if (shown.Picture is { } picture)
            {
                var place = Object.ToLocal(child.Position);
                var pivot = picture.Height * shown.Pivot.Y / Screen.PixelsPerUnit;
                cache!.Add(new(child, place.X, place.Y, Math.Abs(child.Scale.X / Object.Scale.X), pivot));
            }
        }
    }
}

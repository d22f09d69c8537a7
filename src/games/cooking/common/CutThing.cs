namespace Velundra.Games.Cooking.Common;

/// <summary>
/// A thing that falls apart wherever it is cut: each piece then lies in the scene by itself. The thing lies straight.
/// </summary>
/// <param name="thing">What is cut; its picture disappears with the first cut.</param>
/// <param name="whole">How it looks.</param>
/// <param name="size">Width and height of what can be cut, in units of its own.</param>
public sealed class CutThing(SceneObject thing, SKImage whole, Vector2 size)
{
    /// <summary>What it is in now, with the thing that shows each piece.</summary>
    public List<(CutPiece Piece, SceneObject Thing)> Pieces { get; } = [(CutPiece.Whole(whole, size), thing)];

    /// <param name="through">A place of the world on the cut.</param>
    /// <param name="along">The way of the knife.</param>
    /// <param name="gap">How far the pieces move apart.</param>
    /// <param name="least">No piece is smaller than this share of the whole.</param>
    /// <returns>Whether something fell apart.</returns>
    public bool Cut(Vector2 through, Vector2 along, float gap, float least = 0)
    {
        var across = new Vector2(-along.Y, along.X);
        var smallest = least * Pieces.Sum(one => one.Piece.Area);
        var hasCut = false;
        foreach (var (piece, shown) in Pieces.ToArray())
        {
            var origin = Origin(piece, shown);
            var (left, right) = piece.Cut((through - origin) / thing.Scale, along);
            if (left is null || right is null || Math.Min(left.Area, right.Area) < smallest)
            {
                var side = Vector2.Dot(origin + piece.Heart * thing.Scale - through, across);
                shown.MoveBy(across * (MathF.Sign(side) * gap), 0.3f).Ease(Ease.OutCubic);
                continue;
            }
            hasCut = true;
            Pieces.Remove((piece, shown));
            Pieces.Add((left, Show(left, origin, across * gap)));
            Pieces.Add((right, Show(right, origin, across * -gap)));
            shown.ActiveSelf = false;
        }
        return hasCut;
    }

    /// <summary>The largest piece in two, where a knife has met nothing.</summary>
    public bool CutLargest(Vector2 along, float gap)
    {
        var (piece, shown) = Pieces.MaxBy(one => one.Piece.Area);
        return Cut(Origin(piece, shown) + piece.Heart * thing.Scale, along, gap);
    }

    private Vector2 Origin(CutPiece piece, SceneObject shown) =>
        shown.Position - (shown == thing ? Vector2.Zero : piece.Middle * thing.Scale);

    private SceneObject Show(CutPiece piece, Vector2 origin, Vector2 apart)
    {
        var part = new SceneObject("Piece") { Position = origin + piece.Middle * thing.Scale, LocalScale = thing.Scale };
        var sprite = part.Add<SpriteRenderer>();
        (sprite.Picture, sprite.Order) = (piece.Draw(), thing.Get<SortingGroup>()?.Order ?? thing.Get<SpriteRenderer>()?.Order ?? 0);
        part.MoveBy(apart, 0.3f).Ease(Ease.OutCubic);
        return part;
    }
}

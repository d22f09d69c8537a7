namespace Velundra.Games.Cooking.Common;

/// <summary>On the board every press gives a new piece, which the child lays where it likes.</summary>
public abstract partial class KitchenItem
{
    private SceneObject? slice;

    /// <summary>Of places in a round of radius 1, the one with the most room between those that are taken.</summary>
    public static Vector2 FreeSpot(IEnumerable<Vector2> taken)
    {
        var best = (Place: Vector2.Zero, Room: -1f);
        for (var tries = 0; tries < 24; tries++)
        {
            var (sin, cos) = MathF.SinCos(Chance.Range(0, 2 * MathF.PI));
            var place = new Vector2(cos, sin) * 0.74f * MathF.Sqrt(Chance.Range(0f, 1));
            var room = taken.Select(other => Vector2.Distance(other, place)).DefaultIfEmpty(2).Min();
            best = room > best.Room ? (place, room) : best;
        }
        return best.Place;
    }

    /// <summary>Whether a piece may stay where it was let go.</summary>
    protected virtual bool IsOnDish(SceneObject piece) => false;

    /// <summary>Where a tap lays it.</summary>
    protected virtual Vector2 FreePlace() => Position;

    protected virtual void Lay(SceneObject piece)
    {
    }

    /// <summary>With its whole round, not only with its middle.</summary>
    protected static bool IsWithin(SceneObject piece, SceneObject round) =>
        Vector2.Distance(piece.Position, round.Position) + piece.Need<CircleCollider>().Radius * piece.Scale.X
        < round.Need<CircleCollider>().Radius * round.Scale.X;

    protected void TakePiece(SceneObject template, SceneObject? parent, int order, Vector2 finger)
    {
        slice = template.Copy(parent, Position);
        slice.LocalAngle = Find.First<PizzaGame_SliceAngle>()?.GetRotation() ?? 0;
        slice.Need<SpriteRenderer>().Order = order;
        dragOffset = finger - slice.Position;
        slice.LocalScale = initialScale;
        ScaleTo(slice, dragScale);
        Bounce();
    }

    protected void CarryPiece(Vector2 place)
    {
        if (slice.Exists())
        {
            slice.Position = place;
        }
    }

    protected void DropPiece(bool isTap)
    {
        if (!slice.Exists())
        {
            return;
        }
        scaling?.Stop();
        if (script.canDrag && !isTap && IsOnDish(slice))
        {
            Lay(slice);
        }
        else if (script.canDrag && (isTap || SmallHand.GetsThere()))
        {
            Run(FlyIn(slice));
        }
        else
        {
            Run(ReturnThenDestroy(slice));
        }
        slice = null;
    }

    /// <summary>A tap lays it where there is room.</summary>
    private IEnumerator<Wait> FlyIn(SceneObject piece)
    {
        yield return piece.JumpTo(FreePlace(), 1, 0.4f).Ease(Ease.InOutSine);
        if (script.canDrag)
        {
            Lay(piece);
        }
        else
        {
            piece.Destroy();
        }
    }

    private IEnumerator<Wait> ReturnThenDestroy(SceneObject piece)
    {
        yield return piece.MoveTo(startPos, 1 / speed).Ease(Ease.InOutSine);
        piece.Destroy();
    }
}

namespace Velundra.Games.Cooking.DiningTable;

/// <summary>What the child can bring to Zumi's mouth: his glass, a spoon with something on it, an apple.</summary>
public class Feedable : Carried
{
    private const int Lying = 20;
    private const int Offered = 24;

    /// <summary>What he takes into his mouth, seen from the thing's middle.</summary>
    public Vector2 lip;

    /// <summary>It comes there and waits to be given to him.</summary>
    public void Offer(Vector2 place, float angle)
    {
        IsAtHome = false;
        Get<SortingGroup>()?.Order = Offered;
        // Its name needn't be heard with every bite.
        Get<Called>()?.Enabled = false;
        Lie(place, angle);
    }

    /// <summary>It lies there, and nobody needs it now.</summary>
    public void Rest(Vector2 place, float angle)
    {
        IsAtHome = true;
        Get<SortingGroup>()?.Order = Lying;
        Get<Called>()?.Enabled = true;
        Lie(place, angle);
    }

    protected override void OnPress(Touch touch)
    {
        if (IsAtHome)
        {
            Object.Hop();
        }
        else
        {
            Object.StopTweens();
        }
        base.OnPress(touch);
    }

    protected override void BeTaken(DropPlace place)
    {
        var (sin, cos) = MathF.SinCos(Object.Angle * MathF.PI / 180);
        Object.MoveTo(place.Position - new Vector2(lip.X * cos - lip.Y * sin, lip.X * sin + lip.Y * cos), 0.15f).Ease(Ease.OutCubic);
    }

    private void Lie(Vector2 place, float angle)
    {
        StartPosition = place;
        Object.StopTweens();
        Object.JumpTo(place, 0.5f, 0.35f).Ease(Ease.InOutSine);
        Object.TurnShortTo(angle, 0.3f);
    }
}

namespace Velundra.Games.Cooking.Salad;

/// <summary>Muddy at first, it stays in its water; clean, it goes onto the board, if Zumi thinks of it.</summary>
public sealed class Vegetable : SaladGame_Drag
{
    /// <summary>For one wish the ladybirds don't fly more often; then what is wrong goes home by itself.</summary>
    private const int MostTrips = 8;

    /// <summary>Its mud and its peel, if it has one; both are rubbed off.</summary>
    public RubOff? mud;
    public RubOff? skin;

    /// <summary>What of it can be cut, in units.</summary>
    public Vector2 size = new(3.2f, 1);

    private CutStep step = null!;

    /// <summary>How it looks at the market, with its skin.</summary>
    public Picture Look => skin is null ? Need<SpriteRenderer>().Picture! : Content.Picture($"{voice!.Name}-skin");

    public bool IsClean => mud is null or { IsDone: true };

    protected override void OnStart()
    {
        base.OnStart();
        step = Find.First<CutStep>()!;
        SmoothScaleUp(0.5f);
        mud?.Begin();
    }

    protected override void HandlePickUp(Vector2 finger)
    {
        if (!IsClean)
        {
            Bounce();
            return;
        }
        Bank?.PlaySFX("PickUp");
        Need<SortingGroup>().Order = InHand;
        ScaleTo(Object, dragScale);
        Name();
    }

    protected override void HandleDrag(Vector2 place)
    {
        if (IsClean)
        {
            Position = place;
        }
    }

    protected override void HandleDrop(bool isTap)
    {
        if (!IsClean)
        {
            return;
        }
        var isThere = step.board.IsFree && (isTap || Vector2.Distance(Position, step.board.Position) < Reach || SmallHand.GetsThere());
        if (isThere && step.Asked == this)
        {
            LieOnBoard();
        }
        else if (isThere && step.Trips < MostTrips)
        {
            ScaleTo(Object, initialScale);
            step.CarryOff(Object, startPos, () => Need<SortingGroup>().Order = initialLayerOrder);
        }
        else
        {
            ReturnToStartPosition();
        }
    }

    private void LieOnBoard()
    {
        placed = true;
        Need<Collider>().Enabled = false;
        Need<SortingGroup>().Order = initialLayerOrder + 8;
        Object.TurnShortTo(0, 0.3f);
        ScaleTo(Object, Vector2.One, 0.3f);
        Object.JumpTo(step.board.Position, 0.4f, 0.3f).Then(() => Bank?.PlaySFX("ItemPlaced"));
        step.board.Take(this);
    }
}

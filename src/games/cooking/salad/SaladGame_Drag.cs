using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Salad;

public enum itemType
{
    veg,
    pot,
    salad,
    slice,
}

/// <summary>Whatever the child takes: a vegetable, a bowl, a scoop of salad, a slice for the decoration.</summary>
public sealed class SaladGame_Drag : KitchenItem
{
    private const float Reach = 3;
    private const int Portions = 3;

    /// <summary>For one wish the ladybirds don't fly more often; then what is wrong goes home by itself.</summary>
    private const int MostTrips = 8;

    public itemType type;

    /// <summary>A vegetable's mud and its peel, if it has one; both are rubbed off.</summary>
    public RubOff? mud;
    public RubOff? skin;

    /// <summary>What of it can be cut, in units.</summary>
    public Vector2 size = new(3.2f, 1);

    /// <summary>Which of the bowls it is.</summary>
    public int pot_index;

    /// <summary>Carries a portion.</summary>
    public SceneObject? scoop;

    /// <summary>What a source of decoration gives.</summary>
    public SceneObject? slicePrefab;

    private SaladGame_TaskManager taskManager = null!;
    private SaladGame_DesignManager design = null!;
    private SceneObject? portion;
    private List<(SceneObject Bit, Vector2 Size)> carried = [];

    /// <summary>How it looks at the market, with its skin.</summary>
    public Picture Look => Content.HasPicture($"{voice!.Name}-skin") ? Content.Picture($"{voice.Name}-skin") : Need<SpriteRenderer>().Picture!;

    public bool IsClean => mud is null or { IsDone: true };

    protected override void OnStart()
    {
        base.OnStart();
        taskManager = Find.First<SaladGame_TaskManager>()!;
        design = Find.First<SaladGame_DesignManager>()!;
        if (type is itemType.veg or itemType.slice)
        {
            SmoothScaleUp(0.5f);
        }
        mud?.Begin();
    }

    protected override void HandlePickUp(Vector2 finger)
    {
        switch (type)
        {
            case itemType.veg when IsClean:
                Bank?.PlaySFX("PickUp");
                Need<SortingGroup>().Order = InHand;
                ScaleTo(Object, dragScale);
                Name();
                break;
            case itemType.salad:
                TakePortion(finger);
                break;
            case itemType.slice:
                Name();
                TakePiece(slicePrefab!, Object.Parent, InHand, finger);
                break;
            default:
                Bounce();
                break;
        }
    }

    protected override void HandleDrag(Vector2 place)
    {
        switch (type)
        {
            case itemType.veg when IsClean:
                Position = place;
                break;
            case itemType.salad when portion.Exists():
                portion.Position = place;
                break;
            case itemType.slice:
                CarryPiece(place);
                break;
        }
    }

    protected override void HandleDrop(bool isTap)
    {
        switch (type)
        {
            case itemType.veg when IsClean:
                DropOnBoard(isTap);
                break;
            case itemType.pot when isTap:
                taskManager.ChoosePot(pot_index);
                break;
            case itemType.salad:
                DropPortion(isTap);
                break;
            case itemType.slice:
                DropPiece(isTap);
                break;
        }
    }

    protected override bool IsOnDish(SceneObject piece) => IsWithin(piece, design.served);

    protected override Vector2 FreePlace() => taskManager.FreeSpot();

    protected override void Lay(SceneObject piece)
    {
        if (!taskManager.IsWelcome(this))
        {
            taskManager.CarryOff(piece, new Vector2(-6, 7), () =>
            {
                piece.Destroy();
                taskManager.BeTiredOf(this);
            });
            return;
        }
        taskManager.PlaceSlice(piece);
        Bank?.PlaySFX("ItemPlaced");
        var rest = piece.LocalScale;
        piece.ScaleTo(rest * 1.2f, 0.15f).Ease(Ease.InOutSine).Then(() => piece.ScaleTo(rest, 0.2f).Ease(Ease.InOutSine));
    }

    private void Name()
    {
        caption?.TitlePopUp(title, titleTextColor, true);
        GameSounds.Narrator.Remark(voice);
    }

    private void DropOnBoard(bool isTap)
    {
        var board = taskManager.board!;
        if (!board.IsFree || !(isTap || Vector2.Distance(Position, board.Position) < Reach || SmallHand.GetsThere()))
        {
            ReturnToStartPosition();
            return;
        }
        if (taskManager.AskedVegetable != this)
        {
            if (taskManager.Trips >= MostTrips)
            {
                ReturnToStartPosition();
                return;
            }
            ScaleTo(Object, initialScale);
            taskManager.CarryOff(Object, startPos, () => Need<SortingGroup>().Order = initialLayerOrder);
            return;
        }
        placed = true;
        Need<Collider>().Enabled = false;
        Need<SortingGroup>().Order = initialLayerOrder + 8;
        Object.TurnShortTo(0, 0.3f);
        ScaleTo(Object, Vector2.One, 0.3f);
        Object.JumpTo(board.Position, 0.4f, 0.3f).Then(() => Bank?.PlaySFX("ItemPlaced"));
        board.Take(this);
    }

    private void TakePortion(Vector2 finger)
    {
        if (portion.Exists())
        {
            return;
        }
        Bank?.PlaySFX("Scoop");
        portion = scoop!.Copy(null, finger);
        dragOffset = Vector2.Zero;
        // The last scoop takes all that is left.
        var left = Portions - taskManager.fillIndex;
        carried = design.potHeap.Take(left).ConvertAll(bit => (bit, bit.LocalScale));
        foreach (var (bit, _) in carried)
        {
            bit.StopTweens();
            bit.SetParent(portion);
            var (sin, cos) = MathF.SinCos(Chance.Range(0f, 6.28f));
            bit.MoveLocalTo(new Vector2(cos, sin) * 0.72f * MathF.Sqrt(Chance.Range(0f, 1)) + new Vector2(0, -0.65f), 0.15f);
        }
    }

    private void DropPortion(bool isTap)
    {
        if (portion.Exists())
        {
            var isThere = isTap || Vector2.Distance(portion.Position, design.served.Position) < Reach || SmallHand.GetsThere();
            portion.JumpTo((isThere ? design.served : design.pot).Position, isTap ? 1.2f : 0.2f, isTap ? 0.5f : 0.15f).Then(() => Empty(isThere));
        }
    }

    private void Empty(bool isThere)
    {
        Bank?.PlaySFX("IntoPot");
        foreach (var (bit, size) in carried)
        {
            (isThere ? design.servedHeap : design.potHeap).Receive(bit, size);
        }
        portion!.Destroy();
        portion = null;
        taskManager.fillIndex += isThere ? 1 : 0;
    }
}

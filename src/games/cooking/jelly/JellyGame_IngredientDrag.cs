using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Jelly;

public enum itemType
{
    pickUp,
    design,
    jelly,
    lid,
}

/// <summary>
/// Whatever the child takes into its hand: an ingredient on a shelf, one on the chopping board that gives pieces, the
/// dish, the lid. Each finger has its own thing.
/// </summary>
public sealed partial class JellyGame_IngredientDrag : KitchenItem
{
    public itemType type;

    private JellyGame_TaskManager taskManager = null!;

    private static JellyGame_AudioManager? Sounds => VoiceLineBank.Instance as JellyGame_AudioManager;

    protected override void OnStart()
    {
        base.OnStart();
        taskManager = Find.First<JellyGame_TaskManager>()!;
        initialJellyDishSp = spriteRenderer.Picture;
        if (type != itemType.lid)
        {
            SmoothScaleUp(0.6f);
        }
        if (type is itemType.pickUp or itemType.design)
        {
            Need<CircleCollider>().Enabled = true;
        }
    }

    protected override void OnFrame()
    {
        if (type == itemType.pickUp)
        {
            HandleZumiVoice();
        }
    }

    protected override void HandlePickUp(Vector2 finger)
    {
        switch (type)
        {
            case itemType.pickUp:
                PickUp();
                break;
            case itemType.design:
                TakePiece(finger);
                break;
            case itemType.jelly:
                TakeDish();
                break;
            default:
                TakeLid();
                break;
        }
    }

    protected override void HandleDrag(Vector2 place)
    {
        switch (type)
        {
            case itemType.pickUp:
                Carry(place);
                break;
            case itemType.design:
                CarryPiece(place);
                break;
            case itemType.jelly:
                Position = place;
                break;
            default:
                PullLid(place);
                break;
        }
    }

    protected override void HandleDrop(bool isTap)
    {
        switch (type)
        {
            case itemType.pickUp:
                Drop(isTap);
                break;
            case itemType.design:
                DropPiece(isTap);
                break;
            case itemType.jelly:
                DropDish(isTap);
                break;
            default:
                DropLid(isTap);
                break;
        }
    }
}

using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Salad;

/// <summary>Sauce, decoration, and the salad's great moment.</summary>
public sealed partial class SaladGame_TaskManager
{
    /// <summary>After so many slices the hand points to the button.</summary>
    private const int Pretty = 4;
    private const int FirstSlice = 300;

    public SceneObject[] sauceBtn = [];
    public SceneObject[] slices = [];

    /// <summary>Where there is room for the next slice.</summary>
    public SceneObject? slicePlace;

    /// <summary>The hint's way over the salad.</summary>
    public SceneObject? seq5_from;
    public SceneObject? seq5_to;

    public SceneObject? salad_pos_2;
    public SceneObject? rainbow;
    public SceneObject? butterflies;
    public SpriteRenderer? portrait;

    private readonly List<Vector2> laid = [];

    /// <summary>The next slice lies above all others.</summary>
    [NotInScene]
    public int slice_SortingOrder { get; private set; } = FirstSlice;

    private SauceLine Sauce => design.sauce;

    private float BowlRadius => design.served.Need<CircleCollider>().Radius * design.served.Scale.X;

    /// <summary>For the bottles, by number.</summary>
    public void SelectSauce(int index)
    {
        if (!canDrag)
        {
            return;
        }
        design.SetSaladSauce(index);
        for (var i = 0; i < sauceBtn.Length; i++)
        {
            var home = sauceBtn[i].Children[0];
            if (i != index && home.LocalPosition != Vector2.Zero)
            {
                home.MoveLocalTo(Vector2.Zero, 0.3f);
                home.TurnShortTo(0, 0.3f);
            }
        }
        (Sauce.Sauce, Sauce.Bottle) = (index, sauceBtn[index].Children[0]);
        Sauce.Bottle.MoveTo(design.served.Position + new Vector2(0.4f, 1.4f), 0.35f).Ease(Ease.OutCubic);
        Sauce.Bottle.TurnTo(145, 0.35f);
        Sounds.PlaySFX("PickUp");
    }

    /// <summary>Where the next slice has the most room.</summary>
    public Vector2 FreeSpot() => design.served.Position + KitchenItem.FreeSpot(laid) * BowlRadius;

    public void PlaceSlice(SceneObject piece)
    {
        piece.SetParent(design.served);
        piece.Need<SpriteRenderer>().Order = slice_SortingOrder++;
        laid.Add((piece.Position - design.served.Position) / BowlRadius);
        slicePlace!.Position = FreeSpot();
        ProgressHint();
    }

    private IEnumerator<Wait> Sequence5()
    {
        yield return Wait.Seconds(sequenceStartDelay);
        Sauce.Object.ActiveSelf = true;
        Sounds.Ask("Sauce", () => Sauce.Sauce >= 0);
        ShowHint("click", sauceBtn[1]);
        yield return Wait.Until(() => Sauce.Sauce >= 0);
        Sounds.Ask("Draw", () => Sauce.IsEnough);
        ShowHint("drag", seq5_from, seq5_to);
        yield return Wait.Until(() => Sauce.IsEnough);
        ShowHint("click", btnDone);
        yield return Run(AskWhetherDone("Done"));
        Sauce.Enabled = false;
        Sauce.Sauce = -1;
        Sauce.Need<Collider>().Enabled = false;
        Sauce.Bottle = null;
        Celebrate(design.served);
        yield return Run(HandOn());
    }

    private IEnumerator<Wait> Sequence6()
    {
        yield return Wait.Seconds(sequenceStartDelay);
        foreach (var slice in slices)
        {
            slice.ActiveSelf = true;
        }
        Sounds.Ask("Decorate", () => laid.Count > 0);
        slicePlace!.Position = FreeSpot();
        ShowHint("drag", slices[0], slicePlace);
        yield return Wait.Until(() => laid.Count > 0);
        var asking = Run(AskWhetherDone("Done"));
        while (laid.Count < Pretty && !isConfirmed)
        {
            AimHint(slices[laid.Count % slices.Length], slicePlace);
            yield return Wait.Seconds(0.2f);
        }
        if (!isConfirmed)
        {
            ShowHint("click", btnDone);
        }
        yield return asking;
        canDrag = false;
        // Nothing is left hanging in the air.
        yield return Wait.Seconds(0.5f);
        Celebrate(design.served);
        yield return Run(HandOn());
    }

    private IEnumerator<Wait> Sequence7()
    {
        yield return Wait.EndOfFrame;
        using (var pixels = Portraits.Take(design.served, 900, 900 / Screen.PixelsPerUnit / 2))
        {
            portrait!.Picture = Content.MakePicture(pixels, "salad");
        }
        yield return Wait.Seconds(sequenceStartDelay);
        Sounds.PlaySFX("Slide");
        yield return MoveToPos(design.served, salad_pos_2!.Position, 1);
        zumiAnim?.Trigger("Happiness");
        Celebrate(design.served);
        Sounds.PlaySFX("Clap");
        Sounds.PlayVoiceLine("Finale");
        butterflies!.ActiveSelf = true;
        rainbow!.ActiveSelf = true;
        rainbow.FadeTo(1, 1.2f).From(0);
        yield return Wait.Seconds(2);
        Sounds.Ask("ScreenShot", () => gameIsFinished);
        CameraSmoothScaleUp(0.5f, new Vector2(1.24f, 7.77f));
        ShowHint("click", cameraBtn);
        GameIsFinished(sequenceEndDelay);
    }
}

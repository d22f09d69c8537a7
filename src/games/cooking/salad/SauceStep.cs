namespace Velundra.Games.Cooking.Salad;

/// <summary>The child chooses a sauce and draws with its bottle, for as long as it likes.</summary>
public sealed class SauceStep : SaladGame_TaskManager
{
    public SceneObject[] sauceBtn = [];
    public DoneButton btnDone = null!;

    /// <summary>The hint's way over the salad.</summary>
    public SceneObject seq5_from = null!;
    public SceneObject seq5_to = null!;

    private SauceLine Sauce => Design.sauce;

    /// <summary>For the bottles, by number.</summary>
    public void SelectSauce(int index)
    {
        if (!canDrag)
        {
            return;
        }
        Design.SetSaladSauce(index);
        for (var i = 0; i < sauceBtn.Length; i++)
        {
            var home = sauceBtn[i].Children[0];
            if (i != index && home.LocalPosition != Vector2.Zero)
            {
                home.MoveLocalTo(Vector2.Zero, 0.3f);
                home.TurnShortTo(0, 0.3f);
            }
        }
        var bottle = sauceBtn[index].Children[0];
        (Sauce.Sauce, Sauce.Bottle) = (index, bottle);
        // It can hardly wait.
        bottle.StopTweens();
        bottle.MoveTo(Design.served.Position + new Vector2(0.4f, 1.4f), 0.35f).Ease(Ease.OutCubic).Then(() => bottle.PunchPlace(new Vector2(0.12f, 0), 0.9f, 8));
        bottle.TurnTo(145, 0.35f);
        Sounds.PlaySFX("PickUp");
    }

    protected override IEnumerator<Wait> ProgressSequence()
    {
        yield return Wait.Seconds(sequenceStartDelay);
        Sauce.Object.ActiveSelf = true;
        Sounds.Ask("Sauce", () => Sauce.Sauce >= 0);
        ShowHint("click", sauceBtn[1]);
        yield return Wait.Until(() => Sauce.Sauce >= 0);
        Sounds.Ask("Draw", () => Sauce.IsEnough);
        ShowHint("drag", seq5_from, seq5_to);
        yield return Wait.Until(() => Sauce.IsEnough);
        ShowHint("click", btnDone.Object);
        LetChoose();
        btnDone.Come();
        Sounds.Ask("Done", () => btnDone.IsPressed);
        yield return Wait.Until(() => btnDone.IsPressed);
        Sauce.Finish();
        Celebrate(Design.served);
        Praise();
        yield return Run(HandOn());
    }
}

/*
 * Puts the pizza under the cutter, waits for two cuts, and moves the pieces apart before handing
 * on. The cutter keeps count in cutStage; its event only brings the words for each cut.
 */
using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Pizza;

/// <summary>Two cuts, and there is a piece for everybody.</summary>
public sealed class CutStep : PizzaStep
{
    public PizzaCutter cutter = null!;

    protected override IEnumerator<Wait> Arrange()
    {
        Game.pizza.Need<WholePizza>().Enabled = false;
        Game.pizza.Need<CircleCollider>().Enabled = false;
        // Comes before the new position and size, which a running tween would otherwise change
        // again.
        Game.pizza.StopTweens();
        Game.pizza.Position = cutter.Position;
        Game.pizza.LocalScale = Vector2.One;
        yield return Wait.Frame;
    }

    protected override IEnumerator<Wait> Play()
    {
        Game.step++;
        // Listens before the cutter begins, so that the first cut is announced, too.
        cutter.HasCut += Tell;
        cutter.Begin();
        Sounds.Ask("Cut", () => cutter.cutStage > 0);
        ShowHint("drag", cutter.from, cutter.to);
        yield return Wait.Until(() => cutter.cutStage > 1);
        EndHint();
        yield return Wait.Seconds(0.4f);
        foreach (var (piece, thing) in pizzaSlicer.Slices)
        {
            // Each piece goes 0.25 outwards along the direction of its own heart, whatever its
            // size.
            thing.MoveBy(Vector2.Normalize(piece.Heart) * 0.25f, 0.6f).Ease(Ease.OutCubic);
        }
        Celebrate(cutter.Position);
        yield return Wait.Seconds(0.9f);
        HandOn();
    }

    private void Tell(int cuts)
    {
        GameSounds.Narrator.SayWhenQuiet(Sounds.Clip(cuts == 1 ? "Half" : "Quarters"), () => cutter.cutStage > cuts);
        Find.First<PizzaGame_UIManager>()?.TitlePopUp(cuts == 1 ? "نصف" : "چهار قسمت", new Color(1, 0.5f, 0), false);
    }
}

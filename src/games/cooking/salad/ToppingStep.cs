using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Salad;

/// <summary>What the child likes comes from jars into the pot, and a pinch of salt; then round and round.</summary>
public sealed class ToppingStep : SaladGame_TaskManager
{
    private const float Stirring = 1.8f;

    /// <summary>From a spoon's middle to its bowl.</summary>
    private static readonly Vector2 Down = new(0, -1.9f);

    public Topping[] toppings = [];
    public KitchenTool spoon = null!;

    [NotInScene]
    public int toppingsCount { get; private set; }

    protected override IEnumerator<Wait> ProgressSequence()
    {
        yield return Wait.Seconds(sequenceStartDelay);
        foreach (var topping in toppings)
        {
            topping.Given += () => toppingsCount++;
            topping.Object.ActiveSelf = true;
        }
        Sounds.Ask("Toppings", () => toppingsCount > 1);
        ShowHint("drag", toppings[0].Object, Design.pot);
        // Two jars may well be emptied at once.
        while (toppingsCount < toppings.Length)
        {
            AimHint(Array.Find(toppings, topping => !topping.IsEmpty)?.Object, Design.pot);
            yield return Wait.Seconds(0.2f);
        }
        EndHint();
        yield return Wait.Seconds(0.4f);
        spoon.Come();
        Design.pot.Need<Handle>().of = spoon.Object;
        Sounds.Ask("Stir", () => spoon.IsAtWork);
        ShowHint("drag", spoon.Object, Design.pot);
        yield return Run(Stir());
        Celebrate(Design.pot);
        Praise();
        yield return Run(HandOn());
    }

    private IEnumerator<Wait> Stir()
    {
        var (stirred, heard, before) = (0f, 0f, spoon.Position);
        while (stirred < Stirring)
        {
            yield return Wait.Frame;
            var work = spoon.Stir();
            stirred += work;
            heard += work;
            if (work > 0)
            {
                Design.potHeap.Stir(spoon.Position + Down, spoon.Position - before);
            }
            if (heard > 0.35f)
            {
                heard = 0;
                ProgressHint();
                Sounds.PlaySFX("Stir");
            }
            before = spoon.Position;
        }
        spoon.Leave();
    }
}

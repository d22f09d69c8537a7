using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Pizza;

/// <summary>Toppings on the pizza, as many as the child likes; a bell ends it.</summary>
public sealed class DecorateStep : PizzaStep
{
    private const int SlicesForBell = 5;

    /// <summary>Where there is room for the next topping.</summary>
    public SceneObject toppingPlace = null!;

    /// <summary>It slides in when there are enough toppings.</summary>
    public SceneObject bell = null!;
    public SceneObject bellPos = null!;

    private readonly List<Vector2> laid = [];

    [NotInScene]
    public int sliceCount { get; private set; }

    /// <summary>Where the next topping lies in the order of drawing.</summary>
    [NotInScene]
    public int sliceOrder { get; private set; } = 8;

    [NotInScene]
    public bool pizzaHasDesigned { get; private set; }

    private float PizzaRadius => Game.pizza.Need<CircleCollider>().Radius;

    /// <summary>For the bell.</summary>
    public void PizzaHasDesigned()
    {
        if (!pizzaHasDesigned && sliceCount >= SlicesForBell)
        {
            pizzaHasDesigned = true;
            Sounds.PlaySFX("Bell");
        }
    }

    /// <summary>Where the next topping has the most room.</summary>
    public Vector2 FreeSpot() => Game.pizza.Position + KitchenItem.FreeSpot(laid) * PizzaRadius;

    /// <summary>A topping has landed, above all others.</summary>
    public void PlaceSlice(SceneObject piece)
    {
        piece.SetParent(pizzaSlicer.making);
        piece.Tag = "Topping";
        piece.Need<SpriteRenderer>().Order = sliceOrder;
        sliceOrder += 2;
        sliceCount++;
        laid.Add((piece.Position - Game.pizza.Position) / PizzaRadius);
        toppingPlace.Position = FreeSpot();
        ProgressHint();
        // Who has laid one knows how it goes, and any of them is right.
        LetChoose();
        if (sliceCount < SlicesForBell)
        {
            // Of each, something.
            var sources = Find.All<PizzaGame_IngredientsDrag>().Where(one => one.type == itemType.design).ToList();
            AimHint(sources[sliceCount % sources.Count].Object, toppingPlace);
        }
        CheckForSliceCount();
    }

    protected override IEnumerator<Wait> Play()
    {
        spawner.SpawnSelectedIngredients(Game.tray.selectedIngredients);
        Sounds.Ask("Toppings", () => sliceCount > 0);
        yield return Wait.Seconds(0.6f);
        ShowHint("drag", spawner.onBoard.Children[0], toppingPlace);
        yield return Wait.Until(() => pizzaHasDesigned);
        canDrag = false;
        EndHint();
        Game.step++;
        Celebrate(Game.pizza.Position);
        zumiAnim?.Trigger("Zumi_Happiness");
        yield return Wait.Seconds(0.6f);
        HandOn();
    }

    private void CheckForSliceCount()
    {
        Sounds.PlayVoiceLine("DesignPizza");
        if (sliceCount == SlicesForBell)
        {
            bell.ActiveSelf = true;
            bell.MoveTo(bellPos.Position, 0.7f).Ease(Ease.InOutSine);
            Sounds.Ask("Bell", () => pizzaHasDesigned);
            ShowHint("click", bellPos);
        }
    }
}

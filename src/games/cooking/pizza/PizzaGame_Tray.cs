using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Pizza;

/// <summary>
/// The copper tray with places for four toppings: three that the guests would like, and one that the child likes. The cat has been
/// waiting for everything else, and doesn't leave before it was tickled.
/// </summary>
public sealed class PizzaGame_Tray : IngredientTray
{
    /// <summary>Then the cat is full, and something is left for the last place.</summary>
    private const int Meals = 4;

    public Animal cat = null!;

    private int eaten;

    public override bool TakesAway => eaten < Meals;

    /// <summary>Anywhere on it will do.</summary>
    public override SceneObject? Goal => trayIsFull ? null : Object;

    public override bool HasRoomFor(int ingredient) => !trayIsFull && (slotIndex == slots.Length - 1 || IsMissing(ingredient));

    protected override IEnumerator<Wait> TakeAway(SceneObject thing)
    {
        eaten++;
        var (home, thief) = (cat.Position, cat.Object);
        cat.Do("Run");
        yield return thief.JumpTo(thing.Position - new Vector2(0.3f, 0.9f), 0.6f, 0.3f);
        cat.Answer();
        thing.SetParent(thief);
        thing.ScaleTo(0.6f, 0.2f);
        thing.LocalPosition = new Vector2(-0.95f, 0.9f);
        yield return Run((thief.Get<Clinging>() ?? thief.Add<Clinging>()).Await(3));
        thing.LocalPosition = new Vector2(0.75f, 1);
        cat.Do("Run");
        yield return thief.JumpTo(new Vector2(12, home.Y), 0.7f, 1, 3);
        thing.SetParent(null);
        thief.Position = home + new Vector2(0, -5);
        thief.MoveTo(home, 0.4f).Ease(Ease.OutBack).Then(() => cat.Do(TakesAway ? "Idle" : "Sleep"));
    }
}

using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Pizza;

/// <summary>Fills both halves of the pantry, and later lays what the child has chosen beside the pizza.</summary>
public sealed class PizzaGame_SpawnIngredients : Component
{
    public SceneObject[] fridgeIngredients = [];
    public SceneObject[] cupboardIngredients = [];

    /// <summary>Every ingredient by its index.</summary>
    public SceneObject[] allIngredients = [];

    /// <summary>Switched on, they open.</summary>
    public Animator[] doors = [];

    public SceneObject[] fridgeSlots = [];
    public SceneObject[] cupboardSlots = [];
    public SceneObject[] choppingBoardSlots = [];

    /// <summary>What stands in the pantry, and what lies on the board.</summary>
    public SceneObject onShelves = null!;
    public SceneObject onBoard = null!;

    public void SpawnRandomIngredients() => Run(SpawnIngredientsSequence());

    public void SpawnSelectedIngredients(IReadOnlyList<int> ingredientsIndex)
    {
        for (var i = 0; i < ingredientsIndex.Count; i++)
        {
            var item = allIngredients[ingredientsIndex[i]].Copy(onBoard, choppingBoardSlots[i].Position);
            item.LocalScale = new Vector2(0.7f);
            item.Need<PizzaGame_IngredientsDrag>().type = itemType.design;
        }
    }

    private IEnumerator<Wait> SpawnIngredientsSequence()
    {
        foreach (var door in doors)
        {
            door.Enabled = true;
        }
        VoiceLineBank.Instance?.PlaySFX("DoorOpen");
        yield return Wait.Seconds(0.5f);
        Fill("Pizza.fridge", fridgeIngredients, fridgeSlots);
        Fill("Pizza.cupboard", cupboardIngredients, cupboardSlots);
    }

    /// <summary>What was left out the last time comes first.</summary>
    private void Fill(string deck, SceneObject[] templates, SceneObject[] slots)
    {
        var offered = Deck.Draw(deck, templates, slots.Length);
        for (var i = 0; i < offered.Count; i++)
        {
            offered[i].Copy(onShelves, slots[i].Position);
        }
    }
}

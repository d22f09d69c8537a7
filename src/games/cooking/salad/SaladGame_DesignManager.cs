namespace Velundra.Games.Cooking.Salad;

/// <summary>What outlives the steps: the pot, the bowl, and all that the child has put into them.</summary>
public sealed class SaladGame_DesignManager : Component
{
    /// <summary>The glass pot, in which the salad is made.</summary>
    public SceneObject pot = null!;
    public SaladHeap potHeap = null!;

    /// <summary>The bowl in which it is served, with its sauce and decoration.</summary>
    public SceneObject served = null!;
    public SaladHeap servedHeap = null!;
    public SauceLine sauce = null!;
    public Picture[] potSprites = [];

    [NotInScene]
    public int saladPotIndex { get; private set; }

    [NotInScene]
    public int saladSauceIndex { get; private set; }

    public void SetSaladPot(int index)
    {
        saladPotIndex = index;
        served.Need<SpriteRenderer>().Picture = potSprites[index];
    }

    public void SetSaladSauce(int index) => saladSauceIndex = index;

    /// <summary>Puts the pot or the bowl where a step wants it, in that size.</summary>
    public static void Put(SceneObject thing, SceneObject? place)
    {
        thing.ActiveSelf = place is not null;
        if (place is not null)
        {
            (thing.Position, thing.LocalScale) = (place.Position, place.Scale);
        }
    }
}

namespace Velundra.Games.Cooking.DiningTable;

/// <summary>One of the four things on the carts.</summary>
public abstract class ServedItem : Carried
{
    /// <summary>Of the drink or the food, and of the spots that it leaves on Zumi.</summary>
    public Color color = new(1, 1, 1);

    /// <summary>How high its middle is over what it stands on.</summary>
    public float height;

    protected ServingRound Manager { get; private set; } = null!;

    /// <summary>Whatever stands on the left cart is turned round, so that everything faces the table.</summary>
    protected bool IsFromLeft { get; private set; }

    public void Setup(ServingRound manager, bool isFromLeft) => (Manager, IsFromLeft) = (manager, isFromLeft);
}

namespace Velundra.Games.Cooking.DiningTable;

/// <summary>Food on its own plate, as it stands on a cart.</summary>
public abstract class ServedFood : ServedItem
{
    public Picture? whole;
    public Picture? halfSprite;

    /// <summary>A spoonful of it.</summary>
    public Picture? bite;

    /// <summary>What Zumi is fed with; nothing where he eats it out of the hand.</summary>
    public abstract TableItemType? EatenWith { get; }

    /// <summary>What he does when he gets a bite.</summary>
    public abstract string Way { get; }

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        ((EatingRound)Manager).Serve(this);
    }
}

/// <summary>A main dish. Pasta is twisted round the fork, and slurped.</summary>
public sealed class Round2FoodItem : ServedFood
{
    public bool isPasta;

    public override TableItemType? EatenWith => isPasta ? TableItemType.Fork : TableItemType.Spoon;

    public override string Way => isPasta ? "EatPasta" : "Eat";
}

/// <summary>A dessert. Fruit needs no spoon.</summary>
public sealed class Round3DessertItem : ServedFood
{
    public bool isFruit;

    public override TableItemType? EatenWith => isFruit ? null : TableItemType.Spoon;

    public override string Way => "Eat";
}

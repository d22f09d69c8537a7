namespace Velundra.Kit;

/// <summary>The child's stars, one for every game won, for all who add to them or spend them.</summary>
public sealed class StarManger : Component
{
    private const string CoinsKey = ReturnProtocol.Coins;

    public void AddCoins(int amount) => Store.Set(CoinsKey, GetCoins() + amount);

    public void GiveCoin() => AddCoins(1);

    public int GetCoins() => Store.Int(CoinsKey);

    /// <summary>Back to the games.</summary>
    public void leoad() => Scenes.Load("MenuMiniGames");
}

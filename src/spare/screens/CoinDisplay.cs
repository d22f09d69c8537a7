namespace Velundra.Spare;

/// <summary>Says how many stars there are when its scene starts, and whenever it is asked to.</summary>
public sealed class CoinDisplay : Component
{
    public Label coinText = null!;
    public StarManger starManger = null!;

    public void UpdateCoinText() => coinText.Text = $"Coins: {starManger.GetCoins()}";

    protected override void OnStart() => UpdateCoinText();
}

/// <summary>The number of stars as it was when the scene started.</summary>
public sealed class CoinManager : Component
{
    public Label coinCount = null!;

    protected override void OnStart() => coinCount.Text = $"{Store.Int(ReturnProtocol.Coins)}";
}

namespace Velundra.Games.Cooking.Shop;

/// <summary>The customer's bubble: a tap leads to the kitchen where that is made.</summary>
public sealed class GetOrderScene : Component
{
    public FridgeManager fridge = null!;

    protected override void OnPress(Touch touch) => Object.Hop(0.05f);

    protected override void OnClick(Touch touch) => fridge.ChangeScene();
}

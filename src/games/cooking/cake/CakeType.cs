namespace Velundra.Games.Cooking.Cake;

/// <summary>A flavour in the recipe book.</summary>
public sealed class CakeType : Component
{
    public CakeGameManager gameManager = null!;

    /// <summary>Its number.</summary>
    public int cakeType;

    protected override void OnPress(Touch touch) => Object.Hop(0.12f);

    protected override void OnClick(Touch touch) => gameManager.GetIndex(cakeType);
}

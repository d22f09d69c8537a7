namespace Velundra.Games.Cooking.Common.Products;

/// <summary>A tap on its object does what the scene binds to it: <code>&lt;BackClickEvent click="GameManager.dropScope" /&gt;</code></summary>
public sealed class BackClickEvent : Component
{
    public Operation? Click { get; set; }

    protected override void OnClick(Touch touch) => Click?.Invoke();
}

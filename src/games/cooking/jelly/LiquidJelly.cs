namespace Velundra.Games.Cooking.Jelly;

/// <summary>The jelly in the bowl splashes under every finger that dips into it.</summary>
public sealed class LiquidJelly : Component
{
    public SceneObject splash = null!;

    protected override void OnPress(Touch touch)
    {
        VoiceLineBank.Instance?.PlaySFX("JellyDrop");
        splash.Copy(Object.Parent, touch.World).Destroy(3);
    }
}

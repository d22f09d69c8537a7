namespace Velundra.Ui;

/// <summary>Thinks of something as long as the finger is down.</summary>
public sealed class Thought_Bubble : Emote
{
    public SceneObject? thoughtBubbleFX;

    protected override SceneObject? Effect => thoughtBubbleFX;

    public void ThoughtBubbleOn() => Show(true);

    protected override void OnFire() => ThoughtBubbleOn();

    protected override void OnCeaseFire() => Show(false);
}

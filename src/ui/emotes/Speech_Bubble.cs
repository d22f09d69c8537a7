namespace Velundra.Ui;

/// <summary>Says something as long as the finger is down.</summary>
public sealed class Speech_Bubble : Emote
{
    public SceneObject? speechBubbleFX;

    protected override SceneObject? Effect => speechBubbleFX;

    public void SpeechBubbleOn() => Show(true);

    protected override void OnFire() => SpeechBubbleOn();

    protected override void OnCeaseFire() => Show(false);
}

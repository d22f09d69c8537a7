namespace Velundra.Games.Cooking.Salad;

/// <summary>Ends a step that could go on for ever. It comes when there is enough.</summary>
public sealed class DoneButton : Component
{
    [NotInScene]
    public bool IsPressed { get; private set; }

    public void Come()
    {
        Object.ActiveSelf = true;
        Object.ScaleTo(Object.LocalScale, 0.5f).From(Vector2.Zero).Ease(Ease.OutBack);
    }

    public void Press()
    {
        IsPressed = true;
        VoiceLineBank.Instance?.PlaySFX("StarParticle");
    }
}

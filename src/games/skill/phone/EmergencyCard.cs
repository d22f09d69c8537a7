namespace Velundra.Games.Skill.Phone;

/// <summary>A picture of those who help, with their number. Once the child knows them, the number shows only for a touch.</summary>
public sealed class EmergencyCard : Component
{
    private const float Seconds = 5;

    public SceneObject digits = null!;
    public SoundClip? voice;

    private Routine? hiding;

    /// <summary>From now on one has to remember it, or to look.</summary>
    [NotInScene]
    public bool IsHidden
    {
        get;
        set
        {
            field = value;
            digits.ActiveSelf = !value;
        }
    }

    public void Show()
    {
        GameSounds.Narrator.SayName(voice, true);
        digits.ActiveSelf = true;
        digits.Hop(0.2f);
        Stop(hiding);
        hiding = Run(Hide());
    }

    private IEnumerator<Wait> Hide()
    {
        yield return Wait.Seconds(Seconds);
        digits.ActiveSelf = !IsHidden;
    }
}

namespace Velundra.Games.Skill.Sofa;

/// <summary>
/// A basket, a box or a pile of books with a cushion behind it. At the first touch it wobbles, and somebody giggles; at the
/// second it hops out of the way.
/// </summary>
public sealed class Hideout : Component
{
    private const int Behind = 10;

    public SoundClip? sound;
    public SoundClip? giggle;

    private bool isWarned;

    public event Action? Opened;

    public bool IsOpen { get; private set; }

    protected override void OnPress(Touch touch)
    {
        if (IsOpen)
        {
            Giggle();
            return;
        }
        HandTutorial.Here?.Succeed();
        if (!isWarned)
        {
            isWarned = true;
            Giggle();
            return;
        }
        IsOpen = true;
        GameSounds.Effects?.PlayOneShot(sound);
        Object.JumpTo(Position + new Vector2(0, 0.5f), 1.3f, 0.45f);
        CallLater(() => Need<SpriteRenderer>().Order = Behind, 0.2f);
        Opened?.Invoke();
    }

    private void Giggle()
    {
        GameSounds.Effects?.PlayOneShot(giggle);
        Object.Hop(0.14f);
    }
}

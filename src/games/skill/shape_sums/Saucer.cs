namespace Velundra.Games.Skill.ShapeSums;

/// <summary>Strangers have the fuel on board. Whoever knocks at their saucer gets it.</summary>
public sealed class Saucer : Component
{
    public SceneObject beam = null!;
    public SoundClip? arriving;
    public SoundClip? opening;
    public SoundClip? voice;

    private Vector2 sky;

    [NotInScene]
    public bool IsClosed { get; private set; }

    public event Action? Opened;

    public void Come()
    {
        IsClosed = Object.ActiveSelf = true;
        sky = Position;
        GameSounds.Effects?.PlayOneShot(arriving);
        GameSounds.Narrator.SayWhenQuiet(voice, () => !IsClosed);
        Position = sky + new Vector2(14, 5);
        Object.MoveTo(sky, 0.9f).Ease(Ease.OutBack).Then(() => Object.MoveBy(new Vector2(0, 0.25f), 1.1f).Ease(Ease.InOutSine).BackAndForth());
    }

    protected override void OnPress(Touch touch)
    {
        Object.Hop(0.08f);
        if (!IsClosed)
        {
            return;
        }
        IsClosed = false;
        HandTutorial.Here?.Succeed();
        GameSounds.Effects?.PlayOneShot(opening);
        beam.ActiveSelf = true;
        Opened?.Invoke();
        CallLater(Leave, 1.4f);
    }

    private void Leave()
    {
        beam.ActiveSelf = false;
        Object.StopTweens();
        Object.MoveTo(sky + new Vector2(-16, 6), 1.1f).Ease(Ease.InBack).Then(() => Object.ActiveSelf = false);
    }
}

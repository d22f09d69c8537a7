namespace Velundra.Games.Skill.Common;

/// <summary>
/// Something the child drags. It follows the finger that took it; let go, it is judged, and unless it found its place
/// it glides back to where it came from in a bow.
/// </summary>
public abstract class ReturningItem : Component
{
    /// <summary>A way back takes 1/speed seconds.</summary>
    public float speed = 4;

    public SoundClip? CorrectSound;
    public SoundClip? WrongSound;
    public SoundClip? TrailSound;

    /// <summary>It has found its place: it can't be taken any more and doesn't glide back.</summary>
    [NotInScene]
    public bool IsAtHome { get; protected set; }

    protected long TouchId { get; private set; } = -1;

    protected bool IsDragging { get; private set; }

    protected Vector2 StartPosition { get; private set; }

    protected Vector2 InitialScale { get; private set; }

    /// <summary>The game it belongs to.</summary>
    protected static ClassicSkillGame? SkillGame => Find.First<ClassicSkillGame>();

    private Vector2 dragOffset;
    private Routine? wayBack;

    protected override void OnStart()
    {
        StartPosition = Position;
        InitialScale = Object.LocalScale;
    }

    protected override void OnPress(Touch touch)
    {
        if (TouchId != -1 || IsAtHome)
        {
            return;
        }
        Stop(wayBack);
        TouchId = touch.Id;
        dragOffset = Position - touch.World;
        GameSounds.Trail?.Play(TrailSound);
        PickUp();
    }

    protected override void OnDrag(Touch touch)
    {
        if (touch.Id == TouchId)
        {
            IsDragging = true;
            Position = touch.World + dragOffset;
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (touch.Id != TouchId)
        {
            return;
        }
        TouchId = -1;
        GameSounds.Trail?.Clip = null;
        Object.LocalScale = InitialScale;
        PutDown();
        if (IsDragging)
        {
            CheckForCollisions();
        }
        IsDragging = false;
        if (this.Exists() && !IsAtHome)
        {
            wayBack = Run(ReturnToStartPosition());
        }
    }

    /// <summary>The item has just been taken: let it be seen.</summary>
    protected abstract void PickUp();

    protected abstract void PutDown();

    /// <summary>Judges where the item was let go.</summary>
    protected abstract void CheckForCollisions();

    /// <summary>That was right: it sounds so, and now and then somebody says so.</summary>
    protected void Praise()
    {
        GameSounds.Effects?.PlayOneShot(CorrectSound);
        VoicePool.MaybePraise(GameSounds.Narrator);
        SkillGame?.zumi?.Clap();
    }

    /// <summary>That was not right: it costs a little time, and nobody scolds.</summary>
    protected void Encourage()
    {
        GameSounds.Effects?.PlayOneShot(WrongSound);
        VoicePool.MaybeEncourage(GameSounds.Narrator);
        SkillGame?.AddTime();
        SkillGame?.zumi?.Think();
    }

    private IEnumerator<Wait> ReturnToStartPosition()
    {
        var release = Position;
        for (var progress = 0f; progress < 1;)
        {
            progress += Clock.Delta * speed;
            Position = Arc.Between(release, StartPosition, progress);
            yield return Wait.Frame;
        }
        Find.Named<HandTutorial>("HandTutorial")?.AddMistake();
    }
}

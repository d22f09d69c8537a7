namespace Velundra.Games.Daily.Claw;

/// <summary>A parcel with a face: it takes a present, closes, and tells what is in it when somebody taps on it.</summary>
public sealed class Box : Component
{
    /// <summary>As long as the longest sound of a present.</summary>
    public const float Shaking = 1.4f;

    public BoxSoundGameManager bsgms = null!;
    public SceneObject openBox = null!;
    public SceneObject closeBox = null!;
    public SoundClip? rustle;

    private Tween? shaking;

    /// <summary>What is in it.</summary>
    [NotInScene]
    public BoxItem? item { get; set; }

    public bool IsShaking => shaking is { IsDone: false };

    /// <summary>A lid that is open shows nothing but paper.</summary>
    public void Open(bool isOpen)
    {
        if (openBox.ActiveSelf != isOpen)
        {
            openBox.ActiveSelf = isOpen;
            closeBox.ActiveSelf = !isOpen;
            Sounds.PlayAt(rustle, Position, 0.5f);
        }
    }

    /// <summary>Each present moves its parcel in its own way.</summary>
    public void Shake()
    {
        if (item is null || IsShaking)
        {
            return;
        }
        var present = item.present;
        Open(false);
        Sounds.PlayAt(present.Sound, Position, isSubject: true);
        shaking = closeBox.PunchTurn(present.Swing, Shaking, present.Shakes);
    }

    /// <summary>"Take my parcel!": who pulls it along means it as well.</summary>
    protected override void OnRelease(Touch touch)
    {
        if (touch.Phase == TouchPhase.Ended)
        {
            bsgms.Choose(this);
        }
    }
}

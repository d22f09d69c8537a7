namespace Velundra.Games.Skill.Sofa;

/// <summary>A cushion that belongs onto its shade.</summary>
public sealed class ShapeDragger : ReturningItem
{
    private const float Flight = 1.85f;

    /// <summary>Whoever lets it go so near has put it there exactly.</summary>
    public float accurateThreshold = 0.3f;

    /// <summary>Heard when it is taken, and when it lies in its place.</summary>
    public SoundClip? AudioClip;
    public SoundClip? AudioClip1;

    public SoundClip? giggle;

    /// <summary>So many more times it hops away from the finger.</summary>
    [NotInScene]
    public int Ticklish { get; set; }

    /// <summary>Let go exactly in its place.</summary>
    [NotInScene]
    public bool IsAccurate { get; private set; }

    protected override void OnPress(Touch touch)
    {
        if (Ticklish == 0)
        {
            base.OnPress(touch);
        }
        else if (Vector2.Distance(Position, StartPosition) < 0.01f)
        {
            StartPosition += new Vector2(Ticklish % 2 == 0 ? Flight : -Flight, 0);
            Object.JumpTo(StartPosition, 1.3f, 0.5f).Then(() => Ticklish--);
            GameSounds.Effects?.PlayOneShot(giggle);
            HandTutorial.Here?.Succeed();
        }
    }

    protected override void PickUp()
    {
        base.PickUp();
        GameSounds.Effects?.PlayOneShot(AudioClip);
    }

    protected override void CheckForCollisions()
    {
        IsAccurate = PlaceUnder() is { } place && Vector2.Distance(place.Position, Position) <= accurateThreshold;
        base.CheckForCollisions();
    }

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        GameSounds.Effects?.PlayOneShot(AudioClip1);
        Object.MoveTo(place.Position, 0.15f).Ease(Ease.OutCubic);
        Need<SpriteRenderer>().Order = 7;
        Object.PunchScale(new Vector2(0.14f, -0.12f), 0.5f, 3);
    }
}

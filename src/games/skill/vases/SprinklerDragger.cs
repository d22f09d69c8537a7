namespace Velundra.Games.Skill.Vases;

/// <summary>A watering can. Over the vase with as many flowers as its number it tilts and pours; then it stands empty in its place.</summary>
public sealed class SprinklerDragger : ReturningItem
{
    private const float Pouring = 0.9f;
    private const float Tilt = -35;
    private static readonly Vector2 OverVase = new(-0.7f, 2.2f);
    private static readonly Vector2 Spout = new(1.05f, 1.8f);

    public SpriteRenderer label = null!;

    /// <summary>Sits before the number.</summary>
    public SceneObject? sparrow;

    public ParticleSystem? stream;
    public SoundClip? pouring;
    public SoundClip? empty;

    private SoundClip? spoken;

    /// <summary>What it is filled for.</summary>
    [NotInScene]
    public int Number { get; private set; }

    /// <summary>Where it is filled. Until there is enough in it, nobody takes it away: else it would water a strange vase.</summary>
    [NotInScene]
    public Faucet? Under { get; set; }

    /// <summary>Full, in its place and in no hand.</summary>
    public bool StandsStill => !IsAtHome && !IsHeld && Lifted != this && Vector2.Distance(Position, StartPosition) < 0.1f;

    /// <summary>A vase has its water, and the next can may pour.</summary>
    public event Action? Poured;

    public void Fill(int number, Picture digit, bool hasSparrow)
    {
        IsAtHome = false;
        Under = null;
        Mark(number, digit);
        Fade(1);
        sparrow.Switch(hasSparrow);
    }

    /// <summary>Another number stands on it.</summary>
    public void Mark(int number, Picture digit)
    {
        (Number, label.Picture, Object.Tag) = (number, digit, VaseChecker.TagFor(number));
        spoken = Content.Sound($"Audio/Numbers/{number}");
        Object.Hop(0.12f);
    }

    protected override void OnPress(Touch touch)
    {
        if (Under is { Object.IsActive: true, IsEnough: false })
        {
            Under.Drip();
            return;
        }
        if (!IsAtHome)
        {
            foreach (var vase in Find.All<VaseChecker>())
            {
                vase.BeQuiet();
            }
            GameSounds.Narrator.SayName(spoken, true);
        }
        else if (label.Alpha < 1)
        {
            GameSounds.Effects?.PlayOneShot(empty);
            Object.Hop();
        }
        base.OnPress(touch);
    }

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        Run(Pour(place.Need<VaseChecker>()));
    }

    private IEnumerator<Wait> Pour(VaseChecker vase)
    {
        Need<SortingGroup>().Order = inHand;
        yield return Object.MoveTo(vase.Position + OverVase, 0.25f).Ease(Ease.OutCubic);
        Object.TurnTo(Tilt, 0.2f);
        stream?.Object.Position = vase.Position + Spout;
        stream?.Play();
        GameSounds.Effects?.PlayOneShot(pouring);
        yield return Wait.Seconds(Pouring);
        vase.Bloom();
        Poured?.Invoke();
        Object.TurnTo(0, 0.2f);
        Fade(0.5f);
        yield return Object.MoveTo(StartPosition, 0.3f).Ease(Ease.InOutSine);
        Need<SortingGroup>().Order = 12;
    }

    private void Fade(float alpha) => (Need<SpriteRenderer>().Alpha, label.Alpha) = (alpha, alpha);
}

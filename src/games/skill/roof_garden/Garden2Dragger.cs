namespace Velundra.Games.Skill.RoofGarden;

/// <summary>The watering can or the bag of compost: over the right pot it tilts and pours, then it stands in its place again.</summary>
public sealed class Garden2Dragger : ReturningItem
{
    private const float Pouring = 0.85f;
    private const float Above = 1.1f;

    /// <summary>Where what it pours comes out, seen from its middle.</summary>
    public Vector2 tip;

    /// <summary>Degrees by which it tilts.</summary>
    public float tilt;

    public ParticleSystem? stream;
    public SoundClip? pouring;

    /// <summary>Who waters holds the can above the plant.</summary>
    protected override IReadOnlyList<Collider> Feel() => [.. base.Feel(), .. Physics.InCircle(Position - new Vector2(0, Above), reach)];

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        Run(Pour(place.Need<FlowerOnDrag>()));
    }

    private IEnumerator<Wait> Pour(FlowerOnDrag pot)
    {
        yield return Object.MoveTo(pot.Position + new Vector2(-tip.X, 1.9f), 0.15f).Ease(Ease.OutCubic);
        Object.TurnTo(tilt, 0.2f);
        stream?.Object.Position = pot.Position + new Vector2(0, 1.7f);
        stream?.Play();
        GameSounds.Effects?.PlayOneShot(pouring);
        yield return Wait.Seconds(Pouring);
        if (pot.Exists())
        {
            pot.Serve();
        }
        Object.TurnTo(0, 0.2f);
        yield return Object.MoveTo(StartPosition, 0.25f).Ease(Ease.InOutSine);
        IsAtHome = false;
    }
}

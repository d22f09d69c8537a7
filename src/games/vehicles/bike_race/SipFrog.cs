namespace Velundra.Games.Vehicles.BikeRace;

/// <summary>A frog on a tiny bicycle rides behind Zumi and sips from his bottles, until a finger sends it home into the water.</summary>
public sealed class SipFrog : Component
{
    private const float Patience = 9;

    /// <summary>Where it rides beside him.</summary>
    public SceneObject beside = null!;
    public ParticleSystem? splash;
    public SoundClip? plop;
    public SoundClip? noticed;
    public SoundClip? hint;
    public SoundClip? caught;

    private Vector2 away;
    private bool isSipping;
    private double phase;

    public void Come(AudioSource zumi)
    {
        away = new Vector2(Camera.Main.Position.X - Camera.Main.HalfWidth - 1.5f, Position.Y);
        Position = away;
        isSipping = true;
        Run(Sip(zumi));
    }

    protected override void OnFrame()
    {
        phase += Clock.Delta;
        Object.Angle = isSipping ? 4 * (float)Math.Sin(phase * 9) : Object.Angle;
    }

    protected override void OnPress(Touch touch)
    {
        if (isSipping)
        {
            isSipping = false;
            Object.StopTweens();
            Run(GoHome());
        }
    }

    private IEnumerator<Wait> Sip(AudioSource zumi)
    {
        yield return Object.MoveTo(new Vector2(beside.Position.X, Position.Y), 1.6f).Ease(Ease.OutQuad);
        var latest = Clock.Now + 4;
        zumi.SayWhenQuiet(noticed, () => !isSipping || Clock.Now > latest);
        GameSounds.Narrator.SayWhenQuiet(hint, () => !isSipping || Clock.Now > latest + 3);
        yield return Wait.Seconds(Patience);
        if (isSipping)
        {
            isSipping = false;
            Object.MoveTo(away, 1.4f).Ease(Ease.InQuad);
        }
    }

    private IEnumerator<Wait> GoHome()
    {
        Object.TurnBy(-360, 0.7f);
        yield return Object.JumpTo(Position + new Vector2(-0.8f, -2.4f), 2, 0.7f);
        splash?.Object.Position = Position;
        splash?.Play();
        Sounds.PlayAt(plop, Position);
        Position = away;
        Object.Angle = 0;
        Get<AudioSource>().SayWhenQuiet(caught);
    }
}

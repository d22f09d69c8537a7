namespace Velundra.Games.Skill.ShapeSums;

/// <summary>A shape full of fuel. Whoever takes it hears its number.</summary>
public sealed class ShapesNumDragger : ReturningItem
{
    private const float Height = 9;

    /// <summary>The spoken digits.</summary>
    public SoundClip[] Number = [];

    public SpriteRenderer label = null!;
    public SceneObject? parachute;
    public SceneObject? crate;

    /// <summary>It lies in the hatch, and a finger pumps its fuel out.</summary>
    public event Action? Pumped;

    private int number;
    private float descent;
    private Vector2? beamedFrom;
    private Tween? falling;

    public void Carry(int number, Picture digit) => (this.number, label.Picture) = (number, digit);

    public void HideInCrate() => crate.Switch(true);

    /// <summary>It sinks from the sky, so many seconds long; a finger may catch it in the air.</summary>
    public void Descend(float seconds) => descent = seconds;

    /// <summary>From the saucer down to its own place.</summary>
    public void BeamDown(Vector2 from, float seconds) => (beamedFrom, descent) = (from, seconds);

    /// <summary>Up, and slowly down again.</summary>
    public void BlowUp(float seconds)
    {
        if (IsHeld || IsAtHome || Lifted == this)
        {
            return;
        }
        falling?.Stop();
        parachute.Switch(true);
        falling = Object.MoveTo(StartPosition + new Vector2(0, Height * 0.75f), 0.35f).Ease(Ease.OutQuad).Then(() =>
            falling = Object.MoveTo(StartPosition, seconds).Ease(Ease.OutSine).Then(() => parachute.Switch(false)));
    }

    /// <summary>So high that it doesn't come back.</summary>
    public void FlyAway()
    {
        Need<Collider>().Enabled = Enabled = false;
        Object.TurnBy(540, 1);
        Object.MoveTo(Position + new Vector2(Chance.Range(-3f, 3), Height * 1.4f), 1).Ease(Ease.OutQuad).Then(() => Object.Destroy());
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (beamedFrom is { } saucer)
        {
            Position = saucer;
            Object.ScaleTo(1, descent).From(new Vector2(0.2f));
            falling = Object.MoveTo(StartPosition, descent).Ease(Ease.OutSine);
            return;
        }
        if (descent > 0)
        {
            parachute.Switch(true);
            Position += new Vector2(0, Height);
            falling = Object.MoveTo(StartPosition, descent).Ease(Ease.OutSine).Then(() => parachute.Switch(false));
        }
    }

    protected override void OnPress(Touch touch)
    {
        if (!IsAtHome)
        {
            falling?.Stop();
            parachute.Switch(false);
            // After "makes" it would be the result.
            if (Find.First<ShapeNumGameController>() is not { IsAsking: true })
            {
                GameSounds.Narrator.SayName(Number[number], true);
            }
        }
        else
        {
            Pumped?.Invoke();
        }
        base.OnPress(touch);
    }

    protected override void BeTaken(DropPlace place)
    {
        GameSounds.Effects?.PlayOneShot(CorrectSound);
        ItsGame?.zumi?.Clap();
        Object.MoveTo(place.Position, 0.15f).Ease(Ease.OutCubic);
    }
}

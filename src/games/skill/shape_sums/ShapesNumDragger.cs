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

    private int number;
    private float descent;
    private Tween? falling;

    public void Carry(int number, Picture digit) => (this.number, label.Picture) = (number, digit);

    public void HideInCrate() => crate.Switch(true);

    /// <summary>It sinks from the sky, so many seconds long; a finger may catch it in the air.</summary>
    public void Descend(float seconds) => descent = seconds;

    protected override void OnStart()
    {
        base.OnStart();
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
            GameSounds.Narrator?.Play(Number[number]);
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

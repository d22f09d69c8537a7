namespace Velundra.Games.Skill.HealthyTable;

/// <summary>What good food does: where Zumi had an arm, there is a mighty one, and things ride on its palm.</summary>
public sealed class StrongArm : Component
{
    public Puppet body = null!;
    public SceneObject palm = null!;
    public SoundClip? sound;

    public Tween Raise(float size, float angle = -16)
    {
        Object.ActiveSelf = true;
        Object.LocalAngle = angle;
        body.Joint("arm-right").MoreSize = Vector2.Zero;
        GameSounds.Effects?.PlayOneShot(sound);
        return Object.ScaleTo(size, 0.5f).From(new Vector2(0.15f)).Ease(Ease.OutBack);
    }

    public void Lower() => Object.ScaleTo(0.15f, 0.25f).Ease(Ease.InQuad).Then(() =>
    {
        Object.ActiveSelf = false;
        body.Joint("arm-right").MoreSize = Vector2.One;
    });
}

namespace Velundra.Games.Skill.ShapeSums;

/// <summary>Far away the small rocket comes round the moon and lands on it, and the moon opens its eyes.</summary>
public sealed class MoonLanding : Component
{
    public SceneObject rocket = null!;
    public SceneObject moon = null!;
    public SceneObject face = null!;
    public SoundClip? landing;
    public SoundClip? laughing;

    public IEnumerator<Wait> Land()
    {
        var middle = moon.Position;
        rocket.ActiveSelf = true;
        yield return this.Change(200, -270, 2.4f, degrees =>
        {
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            rocket.Position = middle + new Vector2(cos, sin) * 1.7f;
            rocket.Angle = degrees - 90;
        }).Ease(Ease.InOutSine);
        // On top of it, tail first.
        rocket.TurnTo(90, 0.4f);
        yield return rocket.MoveTo(middle + new Vector2(0, 1.45f), 0.4f).Ease(Ease.InQuad);
        GameSounds.Effects?.PlayOneShot(landing);
        face.ActiveSelf = true;
        face.PunchScale(new Vector2(0.06f, -0.06f), 0.6f, 3);
        GameSounds.Effects?.PlayOneShot(laughing);
    }
}

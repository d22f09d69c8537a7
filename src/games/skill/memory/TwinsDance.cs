namespace Velundra.Games.Skill.Memory;

/// <summary>All twins that were found come back, one of each, and fly around the carpet in a ring.</summary>
public sealed class TwinsDance : Component
{
    private const float Long = 7;
    private static readonly Vector2 Ring = new(5.6f, 2.7f);

    public SceneObject dancer = null!;
    public Zumi zumi = null!;
    public SoundClip? magic;
    public SoundClip? told;

    /// <returns>After so many seconds they have been seen.</returns>
    public float Begin(IReadOnlyList<Picture?> faces)
    {
        zumi.Get<AudioSource>().SayWhenQuiet(told);
        GameSounds.Effects?.PlayOneShot(magic);
        Run(Dance([.. faces.Select(Appear)]));
        return Long - 1;
    }

    private SceneObject Appear(Picture? face)
    {
        var one = dancer.Copy<SpriteRenderer>(Object);
        one.Picture = face;
        return one.Object;
    }

    private static IEnumerator<Wait> Dance(List<SceneObject> dancers)
    {
        for (var time = 0f; time < Long; time += Clock.Delta)
        {
            var grown = Math.Min(1, time / 0.8f);
            for (var i = 0; i < dancers.Count; i++)
            {
                var (sin, cos) = MathF.SinCos(time * 1.1f + MathF.Tau * i / dancers.Count);
                dancers[i].LocalPosition = Ring * new Vector2(cos, sin) * grown;
                // Those in front are nearer.
                dancers[i].LocalScale = new Vector2(grown * (0.72f - 0.16f * sin));
            }
            yield return Wait.Frame;
        }
    }
}

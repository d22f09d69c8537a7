namespace Velundra.Games.Skill.ShapeSums;

/// <summary>The end: the rocket rises, and the child's shapes stand in the sky. Or it lands on the moon.</summary>
public sealed class MoonFlight : Component
{
    public Rocket rocket = null!;

    /// <summary>It flies along if it has its helmet on.</summary>
    public SceneObject camel = null!;
    public Helmet helmet = null!;
    public MoonLanding moon = null!;

    /// <summary>A shape in the sky, as a template, and what it looks like for each shape.</summary>
    public SceneObject? stars;
    public Picture[] constellations = [];

    public SoundClip? launch;
    public SoundClip? surprise;
    public SoundClip? landed;

    private static bool GoesToTheMoon => Plays.Bring(5);

    /// <param name="shapes">What it was filled with.</param>
    /// <returns>How many seconds it takes.</returns>
    public float Begin(IReadOnlyList<int> shapes)
    {
        Run(Launch(shapes));
        return GoesToTheMoon ? 7.6f : 6.4f;
    }

    private IEnumerator<Wait> Launch(IReadOnlyList<int> shapes)
    {
        if (helmet.IsAtHome)
        {
            yield return camel.JumpTo(rocket.Position + new Vector2(-0.4f, 2), 1.4f, 0.7f);
            camel.SetParent(rocket.Object);
        }
        GameSounds.Narrator?.Play(launch);
        yield return Run(rocket.Fly());
        if (GoesToTheMoon)
        {
            yield return Run(moon.Land());
        }
        else
        {
            ShowInTheSky(shapes);
        }
        Find.Named<Zumi>("Zumi")?.Get<AudioSource>().SayWhenQuiet(GoesToTheMoon ? landed : surprise);
    }

    private void ShowInTheSky(IReadOnlyList<int> shapes)
    {
        for (var i = 0; i < shapes.Count && stars is not null; i++)
        {
            var figure = stars.Copy<SpriteRenderer>(null, new Vector2(-4.6f + i * 4.2f, i == 1 ? 2.6f : 1.4f));
            figure.Picture = constellations[shapes[i]];
            figure.Need<ComeIn>().delay = i * 0.3f;
        }
    }
}

namespace Velundra.Games.Science.Planets;

/// <summary>A planet that hides in the dark. Only its glow can be seen without a telescope.</summary>
public sealed class TelescopeTargetPlanet : Component
{
    [NotInScene]
    public PlanetData Data { get; private set; } = null!;

    private SceneObject glimmer = null!;

    public void Setup(PlanetData data, SceneObject glow)
    {
        (Data, glimmer) = (data, glow);
        glimmer.Need<SpriteRenderer>().Tint = data.glow;
        glimmer.ScaleTo(glimmer.LocalScale * 1.35f, 0.9f).Ease(Ease.InOutSine).BackAndForth();
    }

    /// <summary>Here I am!</summary>
    public void Flash() => glimmer.Child("Flash")?.Get<ParticleSystem>()?.Play();
}

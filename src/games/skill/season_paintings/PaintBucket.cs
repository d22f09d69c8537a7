namespace Velundra.Games.Skill.SeasonPaintings;

/// <summary>A colour below the canvas: a tap paints the tree with it.</summary>
public sealed class PaintBucket : Component
{
    /// <summary>From 0, spring, to 3, winter.</summary>
    public int season;

    public ParticleSystem? splashes;

    protected override void OnPress(Touch touch)
    {
        Object.Hop(0.14f);
        splashes?.Play();
        Find.First<Randomise>()?.Paint(season);
    }
}

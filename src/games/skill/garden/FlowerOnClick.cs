namespace Velundra.Games.Skill.Garden;

/// <summary>A pale flower, which wakes with all its colour when it is the one that is looked for.</summary>
public sealed class FlowerOnClick : Component
{
    public Picture? colored;
    public ParticleSystem? MagicDust;

    /// <summary>Its place in the list of colours.</summary>
    [NotInScene]
    public int shapeNum { get; set; }

    [NotInScene]
    public bool IsAwake { get; private set; }

    public void Wake()
    {
        IsAwake = true;
        Need<SpriteRenderer>().Picture = colored;
        Object.Hop(0.16f);
    }

    protected override void OnPress(Touch touch)
    {
        if (IsAwake)
        {
            Object.Hop();
        }
        else if (Find.First<Garden1GameController>()?.Check1(this) == true)
        {
            MagicDust?.Object.Position = Position + new Vector2(0, 0.5f);
            MagicDust?.Play();
            Wake();
        }
        else
        {
            Object.Refuse();
        }
    }
}

namespace Velundra.Games.Skill.Garden;

/// <summary>A pale flower, which wakes with all its colour when it is the one that is looked for.</summary>
public sealed class FlowerOnClick : Component
{
    /// <summary>Its foot, below its middle.</summary>
    private const float Foot = 1.4f;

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

    /// <summary>Ducks into the earth and peeps out again.</summary>
    public void Hide(float seconds)
    {
        if (Get<ComeIn>() is { IsHere: true })
        {
            this.Change(1f, 0.12f, 0.2f, Rise).Then(() => this.Change(0.12f, 1f, 0.4f, Rise).After(seconds).Ease(Ease.OutBack));
        }

        void Rise(float part) => (Object.LocalScale, Object.LocalPosition) = (new Vector2(1, part), new Vector2(0, (part - 1) * Foot));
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

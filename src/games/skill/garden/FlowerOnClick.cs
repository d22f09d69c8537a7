namespace Velundra.Games.Skill.Garden;

/// <summary>A pale flower, which wakes with all its colour when it is the one that is looked for.</summary>
public sealed class FlowerOnClick : Component
{
    /// <summary>Its foot, below its middle.</summary>
    private const float Foot = 1.4f;

    /// <summary>What peeps out of the earth.</summary>
    private const float Tip = 0.12f;

    public Picture? colored;
    public ParticleSystem? MagicDust;

    private BoxCollider reach = null!;
    private (Vector2 Size, Vector2 Offset) whole;
    private float height = 1;
    private Tween? growing;

    /// <summary>Its place in the list of colours.</summary>
    [NotInScene]
    public int shapeNum { get; set; }

    [NotInScene]
    public bool IsAwake { get; private set; }

    public void Wake()
    {
        IsAwake = true;
        Need<SpriteRenderer>().Picture = colored;
        if (!ComeOut())
        {
            Object.Hop(0.16f);
        }
    }

    /// <summary>Ducks into the earth and peeps out again.</summary>
    public void Hide(float seconds)
    {
        if (Get<ComeIn>() is { IsHere: true })
        {
            Grow(Tip, 0.2f).Then(() => Grow(1, 0.4f).After(seconds).Ease(Ease.OutBack));
        }
    }

    protected override void OnCreate()
    {
        reach = Need<BoxCollider>();
        whole = (reach.Size, reach.Offset);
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
        else if (!ComeOut())
        {
            Object.Refuse();
        }
    }

    /// <returns>Whether it was hiding.</returns>
    private bool ComeOut()
    {
        if (height == 1)
        {
            return false;
        }
        Grow(1, 0.25f).Ease(Ease.OutBack);
        return true;
    }

    private Tween Grow(float to, float seconds)
    {
        growing?.Stop();
        return growing = this.Change(height, to, seconds, Rise);
    }

    private void Rise(float part)
    {
        height = part;
        (Object.LocalScale, Object.LocalPosition) = (new Vector2(1, part), new Vector2(0, (part - 1) * Foot));
        // A finger finds it where it stood.
        (reach.Size, reach.Offset) = (whole.Size with { Y = whole.Size.Y / part }, whole.Offset with { Y = (whole.Offset.Y - (part - 1) * Foot) / part });
    }
}

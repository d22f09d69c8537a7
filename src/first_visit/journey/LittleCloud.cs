namespace Velundra.FirstVisit.Journey;

/// <summary>It has never had visitors: it grumbles, it cries, and in the end it takes the balloon into its arms.</summary>
public sealed class LittleCloud : Component
{
    private const float ComingTime = 3, HugTime = 4.6f;

    public SceneObject grumpy = null!;
    public SceneObject crying = null!;
    public SceneObject smiling = null!;

    /// <summary>The light in which it lives.</summary>
    public SpriteRenderer? dusk;

    /// <summary>Where it waits for its visitors.</summary>
    public Vector2 home = new(5.6f, 1.4f);

    public void Come()
    {
        Wear(grumpy);
        dusk?.TintTo(new Color(1, 1, 1, 0.62f), 1.6f);
        Object.MoveTo(home, ComingTime).Ease(Ease.OutCubic);
    }

    public void Cry() => Wear(crying);

    /// <summary>The nearer it comes, the larger it is, until it is all that there is.</summary>
    public void Hug(SceneObject balloon)
    {
        Wear(smiling);
        Object.PunchScale(0.12f, 0.8f, 3);
        CallLater(
            () =>
            {
                Object.MoveTo(balloon.Position + new Vector2(1.2f, 0.4f), HugTime).Ease(Ease.InOutSine);
                Object.ScaleTo(3.6f, HugTime).Ease(Ease.InCubic);
            },
            0.8f);
    }

    private void Wear(SceneObject face)
    {
        foreach (var one in (SceneObject[])[grumpy, crying, smiling])
        {
            one.ActiveSelf = one == face;
        }
    }
}

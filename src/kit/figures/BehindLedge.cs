namespace Velundra.Kit;

/// <summary>
/// A figure behind a ledge, a counter or a hedge: it comes up to its hips, ducks and bows. Its object stands on the ledge.
/// <code>&lt;BehindLedge isUp="false" /&gt;</code>
/// </summary>
[InBundles]
public sealed class BehindLedge : Component
{
    /// <summary>Its jumps are hidden as well.</summary>
    private const float All = 1.35f;

    /// <summary>What stays hidden when it is up, as a share of its height.</summary>
    public float hidden = 0.43f;

    public bool isUp = true;

    private Puppet puppet = null!;

    public Tween ComeUp(float seconds = 0.45f)
    {
        isUp = true;
        return SinkTo(hidden, seconds).Ease(Ease.OutBack);
    }

    public Tween Duck(float seconds = 0.4f)
    {
        isUp = false;
        return SinkTo(All, seconds).Ease(Ease.InQuad);
    }

    public IEnumerator<Wait> Bow(int times = 2)
    {
        for (var time = 0; time < times; time++)
        {
            yield return Wait.Seconds(0.3f);
            yield return SinkTo(hidden + 0.2f, 0.35f).Ease(Ease.InOutSine);
            yield return SinkTo(hidden, 0.4f).Ease(Ease.InOutSine);
        }
    }

    protected override void OnCreate() => puppet = Need<Puppet>();

    protected override void OnStart() => puppet.Sunk = Depth(isUp ? hidden : All);

    private float Depth(float share) => puppet.Height * share / Screen.PixelsPerUnit;

    private Tween SinkTo(float share, float seconds) => this.Change(puppet.Sunk, Depth(share), seconds, depth => puppet.Sunk = depth);
}

namespace Velundra.Kit;

/// <summary>What Zumi does by itself where nobody directs it: one thing after the other, beginning as soon as it is seen.</summary>
[InBundles]
public sealed class ZumiActs : Component
{
    /// <summary>States of its animator.</summary>
    public string[] does = ["Hi"];

    /// <summary>Seconds from one to the next; 0 for the first alone.</summary>
    public float every;

    private int next;

    protected override void OnEnable()
    {
        next = 0;
        if (every > 0)
        {
            CallEvery(Act, 0.3f, every);
        }
        else
        {
            CallLater(Act, 0.3f);
        }
    }

    protected override void OnDisable() => CancelCalls();

    private void Act() => Need<Animator>().FadeTo(does[next++ % does.Length], 0.12f);
}

namespace Velundra.Games.Skill.Jobs;

/// <summary>A counter, who works behind it, and the sign of the job. Whoever sees his own tool lifted waves: "That's mine!"</summary>
public sealed class JobBox : Component
{
    /// <summary>So long somebody tries to work with what isn't his tool.</summary>
    private const float Trying = 2.8f;

    public Person worker = null!;
    public SceneObject sign = null!;
    public Heap heap = null!;

    private Carried? seen;

    /// <summary>Both tell what is needed here; then there is no sign; then nobody is to be seen until the first tool comes.</summary>
    public void Open(int stage)
    {
        sign.ActiveSelf = stage != 1;
        worker.Need<BehindLedge>().isUp = stage != 2;
    }

    public void Take(SceneObject tool)
    {
        heap.Gather(tool);
        worker.Need<BehindLedge>().ComeUp();
        worker.Feel(Feeling.Glad);
        worker.Clap();
    }

    /// <summary>He can't do anything with that, but he tries.</summary>
    public IEnumerator<Wait> Try()
    {
        var place = Need<DropPlace>();
        place.IsBusy = true;
        worker.Need<BehindLedge>().ComeUp();
        worker.Feel(Feeling.Surprised);
        worker.Think();
        yield return Wait.Seconds(Trying);
        worker.Feel(Feeling.Calm);
        worker.Rest();
        place.IsBusy = false;
    }

    public void Celebrate() => worker.Cheer();

    protected override void OnFrame()
    {
        if (Carried.Lifted == seen)
        {
            return;
        }
        seen = Carried.Lifted;
        if (seen?.Object.Tag == Object.Tag)
        {
            CallLater(Beckon, 1);
        }
    }

    private void Beckon()
    {
        if (seen is not null && seen == Carried.Lifted)
        {
            worker.Need<BehindLedge>().ComeUp();
            worker.Wave();
        }
    }
}

namespace Velundra.Games.Skill.Jobs;

/// <summary>A counter, who works behind it, and the sign of the job.</summary>
public sealed class JobBox : Component
{
    public Person worker = null!;
    public SceneObject sign = null!;
    public Heap heap = null!;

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

    public void Celebrate() => worker.Cheer();
}

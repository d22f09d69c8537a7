using Velundra.Ui;

namespace Velundra.FirstVisit;

/// <summary>
/// Behind the first visit lies the grown-ups' home. Until it is there, this stands in its place; while the family answers more
/// questions, it makes room for them.
/// </summary>
public sealed class OnToHome : Component
{
    protected override void OnEnable()
    {
        if (!SectionObjectPulling.AsksMore && Scenes.CanLoad(ParentsSide.Home))
        {
            ParentsSide.Go(ParentsSide.Home);
        }
    }

    protected override void OnFrame()
    {
        if (SectionObjectPulling.AsksMore)
        {
            Object.ActiveSelf = false;
        }
    }
}

namespace Velundra.Ui;

/// <summary>From the grown-ups' home to questions that a family may answer if it likes, each with a small idea; then back home.</summary>
public sealed class MoreQuestions : Component
{
    public void Ask()
    {
        SectionObjectPulling.WillAskMore = true;
        ParentsSide.Go(ParentsSide.FirstVisit);
    }
}

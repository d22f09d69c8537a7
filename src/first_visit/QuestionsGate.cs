using Velundra.Ui;

namespace Velundra.FirstVisit;

/// <summary>The long questionnaire begins with the year in which a grown-up was born.</summary>
public sealed class QuestionsGate : Component
{
    public SectionObjectPulling pages = null!;

    public void Ask() => ParentGateController.AskFor(pages);
}

namespace Velundra.Ui;

/// <summary>What was that?</summary>
public sealed class Question : PassingEmote
{
    public SceneObject? questionFX;

    protected override SceneObject? Effect => questionFX;

    protected override void OnFire() => Run(QuestionOn());

    private IEnumerator<Wait> QuestionOn() => ShowFor(2);
}

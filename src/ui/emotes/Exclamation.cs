namespace Velundra.Ui;

/// <summary>Look at that!</summary>
public sealed class Exclamation : PassingEmote
{
    public SceneObject? exclamationFX;

    protected override SceneObject? Effect => exclamationFX;

    protected override void OnFire() => Run(ExclamationOn());

    private IEnumerator<Wait> ExclamationOn() => ShowFor(2);
}

namespace Velundra.Ui;

/// <summary>That was too much cake.</summary>
public sealed class Vomit : PassingEmote
{
    public SceneObject? vomitFX;

    protected override SceneObject? Effect => vomitFX;

    protected override void OnFire() => Run(VomitStart());

    private IEnumerator<Wait> VomitStart() => ShowFor(2.5f);
}

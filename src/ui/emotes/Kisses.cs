namespace Velundra.Ui;

/// <summary>Blows kisses.</summary>
public sealed class Kisses : PassingEmote
{
    public SceneObject? kissesFX;

    protected override SceneObject? Effect => kissesFX;

    protected override void OnFire() => Run(Kiss());

    private IEnumerator<Wait> Kiss() => ShowFor(3);
}

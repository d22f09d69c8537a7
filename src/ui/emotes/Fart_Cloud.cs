namespace Velundra.Ui;

/// <summary>Oops, a little wind.</summary>
public sealed class Fart_Cloud : PassingEmote
{
    public SceneObject? fartCloudFX;

    protected override SceneObject? Effect => fartCloudFX;

    protected override void OnFire() => Run(Fart());

    private IEnumerator<Wait> Fart() => ShowFor(2);
}

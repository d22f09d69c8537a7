namespace Velundra.Ui;

/// <summary>So angry that steam comes out of both ears.</summary>
public sealed class Ear_Steam : PassingEmote
{
    public SceneObject? ear_SteamFX;

    protected override SceneObject? Effect => ear_SteamFX;

    protected override void OnFire() => Run(Ear_Steam_On());

    private IEnumerator<Wait> Ear_Steam_On() => ShowFor(3);
}

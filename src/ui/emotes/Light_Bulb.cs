namespace Velundra.Ui;

/// <summary>An idea!</summary>
public sealed class Light_Bulb : PassingEmote
{
    public SceneObject? bulbFX;

    protected override SceneObject? Effect => bulbFX;

    protected override void OnFire() => Run(BulbOn());

    private IEnumerator<Wait> BulbOn() => ShowFor(3);
}

namespace Velundra.Ui;

/// <summary>Tears spring from both eyes.</summary>
public sealed class Crying : PassingEmote
{
    public SceneObject? cryingFX;
    public ParticleSystem? tears_RightEye;
    public ParticleSystem? tears_LeftEye;

    protected override SceneObject? Effect => cryingFX;

    protected override void OnFire() => Run(Crying_On());

    private IEnumerator<Wait> Crying_On()
    {
        Show(true);
        Each(tears => tears.Play());
        yield return Wait.Seconds(3);
        Each(tears => tears.Stop());
        Show(false);
    }

    private void Each(Action<ParticleSystem> act)
    {
        foreach (var tears in new[] { tears_RightEye, tears_LeftEye })
        {
            if (tears.Exists())
            {
                act(tears);
            }
        }
    }
}

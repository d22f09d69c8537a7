namespace Velundra.Ui;

/// <summary>Snores as long as the finger is down, and sleeps on softly.</summary>
public sealed class Sleeping : HeldEmote
{
    public SceneObject? sleepingFX;
    public ParticleSystem? sleepingZzz;
    public AudioSource? snoring;

    protected override SceneObject? Effect => sleepingFX;

    protected override ParticleSystem? Particles => sleepingZzz;

    protected override AudioSource? Sound => snoring;
}

namespace Velundra.Ui;

/// <summary>Hearts rise as long as the finger is down; a little love stays.</summary>
public sealed class Love_Hearts : HeldEmote
{
    public SceneObject? loveHeartsFX;
    public ParticleSystem? loveHearts;
    public AudioSource? loveAudio;

    protected override SceneObject? Effect => loveHeartsFX;

    protected override ParticleSystem? Particles => loveHearts;

    protected override AudioSource? Sound => loveAudio;
}

namespace Velundra.Games.Science.Picnic;

/// <summary>A shower in June: a touch on the chosen shade, and it hurries over the food until the rain is over. A rainbow comes after it.</summary>
public sealed class Rain : Component
{
    public ParticleSystem drops = null!;
    public SpriteRenderer rainbow = null!;

    /// <summary>As it was chosen, and where it keeps the mat dry.</summary>
    public SceneObject shade = null!;
    public SceneObject overMat = null!;
    public SoundClip? sound;
    public SoundClip? ask;
    public SoundClip? over;

    [NotInScene]
    public bool IsFalling { get; private set; }

    public void CoverFood() => IsFalling = false;

    /// <summary>Runs until the sun is back.</summary>
    public IEnumerator<Wait> Fall()
    {
        drops.Play();
        GameSounds.Trail?.Play(sound);
        IsFalling = true;
        GameSounds.Narrator.SayWhenQuiet(ask, () => !IsFalling);
        yield return Wait.Until(() => !IsFalling);
        var home = shade.Position;
        shade.JumpTo(overMat.Position, 0.8f, 0.7f).Ease(Ease.InOutSine);
        yield return Wait.Seconds(1.6f);
        drops.Stop();
        GameSounds.Trail?.Clip = null;
        shade.JumpTo(home, 0.8f, 0.7f).Ease(Ease.InOutSine);
        rainbow.Object.ActiveSelf = true;
        rainbow.Alpha = 0;
        rainbow.FadeTo(1, 1);
        Find.Named<Zumi>("Zumi")?.Get<AudioSource>().SayWhenQuiet(over);
        yield return Wait.Seconds(0.8f);
    }
}

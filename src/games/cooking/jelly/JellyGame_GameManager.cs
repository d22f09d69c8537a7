using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Jelly;

/// <summary>The child makes a jelly.</summary>
public sealed class JellyGame_GameManager : StepHost, IKeepsScore
{
    /// <summary>Where Zumi has a wish, the help that the child needs makes the score. A jelly made as one likes has none: this game writes nothing down.</summary>
    bool IKeepsScore.KeepsScore => !WishDay.IsToday;

    /// <summary>The recipe.</summary>
    protected override IReadOnlyList<Type> Steps =>
    [
        typeof(PickUpStep),
        typeof(DesignStep),
        typeof(FreezerStep),
        typeof(RevealStep),
    ];

    public AudioSource? backAudioSource;
    public SoundClip? startMusic;
    public SoundClip? middleMusic;
    public SoundClip? endMusic;

    /// <param name="name">"start", "middle" or "end"; the last plays only once.</param>
    public void PlayBackGroundMusic(string name)
    {
        var music = name switch
        {
            "start" => startMusic,
            "middle" => middleMusic,
            "end" => endMusic,
            _ => null,
        };
        if (backAudioSource is null || music is null)
        {
            return;
        }
        backAudioSource.Loop &= name != "end";
        // The same tune goes on where it is.
        if (backAudioSource.Clip != music || !backAudioSource.IsPlaying)
        {
            backAudioSource.Play(music);
        }
    }
}

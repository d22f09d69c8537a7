/*
 * Checks the sound switches, the guard against quick taps, the reminder to rest and the row of
 * clips, each in a tiny scene of its own. A test opens its scene, works the component through its
 * instance or a search, lets time run, and reads the sources, the Mixer or the Store. Mixer
 * switches and the remembered settings outlast a scene, which several tests rely on and Dispose
 * has to undo for the Mixer.
 */
using Velundra.Kit;
using Velundra.Spare;

namespace Velundra.Tests.Kit.Sound;

public sealed class SoundSettingsTests : IDisposable
{
    /// <summary>
    /// Each entry is a scene's name, an equals sign and its content. Objects refer to each other by
    /// name, as musicSource="Quiet" does, so renaming one means changing both places.
    /// </summary>
    private readonly TestScenes scenes = new(
        "Panel=<Object name=\"Settings\"><SoundManager musicSource=\"Quiet\" /></Object><Object name=\"Quiet\" tag=\"Music\"><AudioSource /></Object>",
        "Tagged=<Object name=\"Tune\" tag=\"Music\"><AudioSource /></Object><Object name=\"Voice\"><AudioSource /></Object>"
        + "<Object name=\"All\"><ManagerSoundOFAllGame /></Object>",
        "Player=<Object name=\"Player\"><AudioSource /><ManagerSoundAllProject playSound=\"Player\">"
        + "<ManagerSoundMoreProject AllMuiscandEffect=\"effects/win effects/tap\" /></ManagerSoundAllProject></Object>",
        "Timer=<Object name=\"Tune\"><AudioSource clip=\"music/playful\" loop=\"true\" playOnStart=\"true\" /></Object>"
        + "<Object name=\"Voice\"><AudioSource /></Object><Object name=\"Timer\"><PersistentTimer audioClips=\"effects/win\" /></Object>",
        "Radio=<Object name=\"Radio\"><AudioSource /><AudioManager audioClips=\"effects/win effects/applause effects/star\" /></Object>");

    private readonly Play play = new();

    public void Dispose()
    {
        play.Dispose();
        // These switches are static, so one left off would silence the tests that follow.
        Mixer.MusicOn = Mixer.EffectsOn = Mixer.VoiceOn = true;
        scenes.Dispose();
    }

    [Fact]
    public void Each_switch_rules_its_group_and_is_remembered()
    {
        play.Open("Panel");
        Assert.Equal(0, Find.Named<AudioSource>("Quiet")!.Volume);
        SoundManager.Instance!.ToggleEffects();
        SoundManager.Instance.ToggleNarrative();
        SoundManager.Instance.ToggleNarrative();
        Assert.Equal((true, false, true), (Mixer.MusicOn, Mixer.EffectsOn, Mixer.VoiceOn));
        // The effects were switched once and are stored as 0; the talk was switched off and on
        // again and is back at 1.
        Assert.Equal((0, 1), (Store.Int("EffectsOn"), Store.Int("NarrativeOn")));
        // Set past the SoundManager, this does not reach the Store. Opening the panel again must
        // bring back the stored "off".
        Mixer.EffectsOn = true;
        play.Open("Panel");
        Assert.False(Mixer.EffectsOn);
        SoundManager.Instance.ToggleEffects();
        Assert.True(Mixer.EffectsOn);
    }

    [Fact]
    public void What_is_tagged_as_music_is_mute_in_every_scene()
    {
        play.Open("Tagged");
        ManagerSoundOFAllGame.Instance!.ToggleMusic(false);
        play.Open("Panel");
        ManagerSoundOFAllGame.Instance.ToggleMusic(true);
        // The panel has already turned its music source down to 0, and switching the music on
        // elsewhere must not raise it.
        Assert.Equal(0, Find.Named<AudioSource>("Quiet")!.Volume);
        ManagerSoundOFAllGame.Instance.ToggleMusic(false);
        play.Open("Tagged");
        Assert.True(Find.Named<AudioSource>("Tune")!.Muted);
        Assert.False(Find.Named<AudioSource>("Voice")!.Muted);
        ManagerSoundOFAllGame.Instance.ToggleMusic(true);
        Assert.False(Find.Named<AudioSource>("Tune")!.Muted);
        // The scene that holds this object was opened twice, yet one is left; the calls above also
        // use it in a scene that has none of its own.
        Assert.Single(Find.All<ManagerSoundOFAllGame>());
    }

    [Fact]
    public void Quick_taps_play_one_clip()
    {
        play.Open("Player");
        var player = Find.First<ManagerSoundAllProject>()!;
        player.playSoundInProject(0);
        play.Run(0.1f);
        player.playSoundInProject(1);
        // The second tap comes 0.1 seconds after the first, while spamClick is still set, so the
        // index stays at 0. Once the flag has dropped, the same call gets through.
        Assert.Equal(0, player.currentTrackIndex);
        play.RunUntil(() => !player.spamClick, "The clip's end");
        player.playSoundInProject(1);
        Assert.Equal(1, player.currentTrackIndex);
    }

    [Fact]
    public void The_reminder_interrupts_the_music_which_then_goes_on_where_it_was()
    {
        play.Open("Timer");
        PersistentTimer.instance!.timerDuration = 2;
        var tune = Find.Named<AudioSource>("Tune")!;
        play.Run(2.1f);
        Assert.False(tune.IsPlaying);
        var place = tune.Time;
        // A long duration keeps the next reminder from cutting in before the music is back.
        PersistentTimer.instance.timerDuration = 600;
        play.RunUntil(() => tune.IsPlaying, "The music");
        // The tune goes on from the place noted at the interruption; 0.1 allows for the step in
        // which it is seen to play again.
        Assert.InRange(tune.Time, place, place + 0.1f);
    }

    /// <summary>It would be recorded; and without talk everything would be silent for nothing.</summary>
    [Theory]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void Nobody_is_asked_to_rest_at_a_microphone_or_where_no_talk_is_wanted(bool records, bool talks)
    {
        play.Open("Timer");
        SoundSettings.NarrativeOn = talks;
        var microphone = records ? new SceneObject("Ear", Find.Named("Tune")).Add<Microphone>() : null;
        PersistentTimer.instance!.timerDuration = 2;
        var tune = Find.Named<AudioSource>("Tune")!;
        // Twice the timer's two seconds go by, so the reminder is overdue and just held back, by
        // the microphone in one case and by the switched-off talk in the other.
        play.Run(4);
        Assert.True(tune.IsPlaying);
        SoundSettings.NarrativeOn = true;
        microphone?.Destroy();
        // With both hindrances gone the overdue reminder comes at once, without another two
        // seconds.
        play.Run(0.1f);
        Assert.False(tune.IsPlaying);
    }

    [Fact]
    public void Nobody_is_asked_to_rest_in_the_middle_of_a_word_or_when_the_room_is_empty()
    {
        play.Open("Timer");
        PersistentTimer.instance!.timerDuration = 70;
        var tune = Find.Named<AudioSource>("Tune")!;
        play.Run(90);
        // The 70 seconds are long over, but nobody has touched anything, so the tune plays on.
        Assert.True(tune.IsPlaying);
        play.Tap(Vector2.Zero);
        play.Run(9.5f);
        Find.Named<AudioSource>("Voice")!.Play(Content.Sound("Audio/hello2"));
        play.Run(2);
        // The line must still be running here, or the test would not show that the reminder waits
        // for its end.
        Assert.Equal("Audio/hello2", Sounds.Said?.Name);
        play.RunUntil(() => Sounds.Said is null, "The end of the line");
        play.Run(0.1f);
        Assert.False(tune.IsPlaying);
        Find.Named<AudioSource>("Voice")!.Play(Content.Sound("Audio/hello2"));
        play.Run(0.3f);
        // Somebody speaking again ends the rest, and the music returns.
        Assert.True(tune.IsPlaying);
    }

    [Fact]
    public void The_row_of_clips_is_a_ring()
    {
        play.Open("Radio");
        var radio = Find.First<AudioManager>()!;
        // One back from the first of three clips gives index 2, and one on from there gives 0.
        radio.PlayPreviousClip();
        Assert.Equal(2, radio.currentClipIndex);
        radio.PlayNextClip();
        Assert.Equal(0, radio.currentClipIndex);
    }
}

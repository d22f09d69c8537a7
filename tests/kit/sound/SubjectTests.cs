/*
 * Measures in decibels whether a scene's main sound is still heard when a single switch is on, and
 * that it falls silent when none is. Begin opens the scene, brings its sound about and returns the
 * source to watch, or null where the sound comes from elsewhere. The test then goes through the
 * switches and listens through one Ear on the same Play.
 */
using Velundra.Games.Daily.Boxes;
using Velundra.Recorder;

namespace Velundra.Tests.Kit.Sound;

/// <summary>A family may switch off music, game sounds or Zumi's talk. What the child came to hear is none of them.</summary>
public sealed class SubjectTests : IDisposable
{
    private readonly Play play = new();

    public void Dispose()
    {
        // The made-up microphone input is static and would otherwise speak into later tests.
        Microphone.Made = null;
        play.Dispose();
    }

    [Theory]
    [InlineData("lullaby")]
    [InlineData("book")]
    [InlineData("recorder")]
    [InlineData("boxes")]
    public void What_a_scene_is_about_is_heard_as_long_as_any_switch_is_on(string subject)
    {
        using var ear = new Ear(play);
        var source = Begin(subject);
        // The empty name matches no group, so the last round has all three switches off.
        foreach (var on in (string[])["music", "effects", "voice", ""])
        {
            (Mixer.MusicOn, Mixer.EffectsOn, Mixer.VoiceOn) = (on == "music", on == "effects", on == "voice");
            if (subject == "recorder")
            {
                // The recorder has to hear and answer anew in each round, hence the long wait of
                // up to 60 seconds.
                play.RunUntil(() => Find.First<RecordAndPlayBack>()!.audioSource is { IsPlaying: true, Clip.Group: SoundGroup.Auto }, "His answer", 60);
            }
            else if (subject == "boxes")
            {
                var box = Find.First<BoxSoundBoxFinal>()!;
                box.Run(box.Shake());
            }
            // A null source counts as ready at once; for the others a loud enough moment is
            // awaited, so that a pause between words isn't taken for silence.
            play.RunUntil(() => source?.Loudness is null or > 0.3f, "A word");
            // This first tenth of a second is thrown away, as it may still hold sound from before
            // the switches changed.
            ear.Hear(0.1f);
            var loudness = ear.Hear(0.5f);
            Assert.True(on == "" ? loudness < -100 : loudness > -50, $"With only {on} on: {loudness} dB");
        }
    }

    private AudioSource? Begin(string subject)
    {
        play.Open(subject switch { "book" => "bookPool", "recorder" => "VoiceRecorder", "boxes" => "BoxSound", _ => "Parents" });
        if (subject == "recorder")
        {
            // A tone of 300 Hz from 0.5 to 2.5 seconds stands for a voice, with near silence
            // before and after, so the recorder finds a beginning and an end.
            Microphone.Made = time => time is > 0.5 and < 2.5 ? 0.5f * MathF.Sin((float)(time * 300 * Math.Tau)) : 0.01f;
            return null;
        }
        var source = subject switch
        {
            "lullaby" => Scenes.Put("SleepPanel")!.Need<AudioSource>(),
            "book" => Find.Named<AudioSource>("Voice"),
            _ => null,
        };
        if (source is null)
        {
            play.RunUntil(() => Find.All<BoxSoundObjectFinal>().Any(), "The first thing");
            // The box is given a thing to hold by hand, so that shaking it has something to sound.
            Find.First<BoxSoundBoxFinal>()!.containedObject = Find.First<BoxSoundObjectFinal>();
        }
        else
        {
            play.RunUntil(() => source.IsPlaying && (subject == "book" || source.Clip?.Name == "music/lullaby"), "The reading or singing");
        }
        // The remaining sources are turned down, so music or effects can't pass for the subject.
        // Where source is null, this takes in all that exist now.
        foreach (var other in Find.All<AudioSource>().Where(other => other != source))
        {
            other.Volume = 0;
        }
        play.Run(2);
        return source;
    }
}

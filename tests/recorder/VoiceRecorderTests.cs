/*
 * Checks the talking recorder by feeding it a made-up sound wave and waiting for what it does.
 * Microphone.Made gives the loudness for a time in seconds, Play moves the game on, and the tests
 * read the state of the RecordAndPlayBack in the scene. Between them they follow the circle of
 * listening, answering and listening again, the choice of a voice, the rest, and what happens when
 * there is no microphone.
 */
using Velundra.Kit;
using Velundra.Recorder;

namespace Velundra.Tests.Recorder;

public sealed class VoiceRecorderTests : IDisposable
{
    private readonly Play play = new();

    /// <summary>
    /// Looked up at each use, so it is the one of the scene open at that moment; before a scene
    /// with a recorder is open there is none to find.
    /// </summary>
    private static RecordAndPlayBack Recorder => Find.First<RecordAndPlayBack>()!;

    public void Dispose()
    {
        // Made is static, so a wave left in it would be heard by the next test.
        Microphone.Made = null;
        play.Dispose();
    }

    [Fact]
    public void HeSaysAgainWhatTheChildSaysInTheVoiceItChose()
    {
        // Half a second of room, then a word of one second.
        Microphone.Made = time => time is > 0.5 and < 1.5 ? 0.5f * MathF.Sin((float)(time * 300 * Math.Tau)) : 0.01f;
        play.Open("VoiceRecorder");
        play.RunUntil(() => Recorder.audioSource.IsPlaying, "the answer", atMost: 4);
        Assert.Equal(2, Recorder.audioSource.Pitch);
        // The word alone lasts one second, so the clip must hold a little quiet around it, but not
        // seconds of it.
        Assert.InRange(Recorder.audioSource.Clip!.Length, 1.2f, 2.8f);
        play.RunUntil(() => Recorder.isRecording, "listening again", atMost: 2);

        play.Tap(Find.Named("Bear")!);
        play.RunUntil(() => Recorder.audioSource.IsPlaying, "the low answer", atMost: 4);
        Assert.Equal(0.8f, Recorder.audioSource.Pitch);

        // The button is a switch: the first tap turns the echo on, the second turns it off.
        play.Tap(Find.Named("Mountain")!);
        Assert.True(Recorder.isEchoActive);
        play.Tap(Find.Named("Mountain")!);
        Assert.False(Recorder.isEchoActive);
        Assert.NotNull(Find.Named("MarkMountain"));

        play.Tap(Find.Named("Robot")!);
        Assert.True(Recorder.isEchoActive && Recorder.isRoboticDistortionActive);
        // Listening has to come first, or an answer still playing from before would pass for the
        // robot's.
        play.RunUntil(() => Recorder.isRecording, "listening again", atMost: 6);
        play.RunUntil(() => Recorder.audioSource.IsPlaying, "the robot", atMost: 4);
        Assert.Equal(1.6f, Recorder.audioSource.Pitch, 0.001f);

        Store.Set("SavedScene", "Category");
        play.Tap(Find.Named("Leave")!);
        play.Run(0.1f);
        Assert.Equal("Category", Scenes.Active.Name);
    }

    [Fact]
    public void WithoutAMicrophoneHeTellsAGrownUpAndStaysFriendly()
    {
        play.Open("VoiceRecorder");
        play.Run(1);
        Assert.NotNull(Find.Named("Deaf"));
        // Long after the missing microphone was noticed he still counts as recording, so the scene
        // doesn't get stuck.
        play.Run(25);
        Assert.True(Recorder.isRecording);
        // There is still something to play: he has the voices himself.
        play.Tap(Find.Named("Bear")!);
        play.Run(0.2f);
        Assert.Equal("recorder/bear", Sounds.Said?.Name);
        play.Run(1);
        Assert.Equal(("recorder/sample", 0.8f), (Recorder.audioSource.Clip!.Name, Recorder.audioSource.Pitch));
    }

    /// <summary>And he never hears himself or the names of the voices.</summary>
    [Fact]
    public void Who_says_nothing_is_greeted_and_each_voice_has_a_name()
    {
        // The same quiet level as between the words in the other tests, so it never counts as
        // speech.
        Microphone.Made = _ => 0.01f;
        play.Open("VoiceRecorder");
        play.RunUntil(() => Sounds.Said?.Name == "recorder/hello", "The greeting", 1.5f);
        Assert.False(Find.First<Microphone>()!.IsListening);
        play.RunUntil(() => Recorder.isRecording, "Listening", 4);
        foreach (var voice in (string[])["Mouse", "Bear", "Mountain", "Robot"])
        {
            play.Tap(Find.Named(voice)!);
            // The name of the voice is said with the microphone off; for Mouse the pair is
            // recorder/mouse and false.
            Assert.Equal(("recorder/" + voice.ToLowerInvariant(), false), (Sounds.Said?.Name, Find.First<Microphone>()!.IsListening));
            play.RunUntil(() => Recorder.isRecording && Sounds.Said is null, "Listening again", 2);
        }
        play.RunUntil(() => Sounds.Said?.Name == "recorder/ask", "The question", 12);
    }

    [Fact]
    public void He_rests_and_listens_again_in_the_same_voice()
    {
        Microphone.Made = time => time is > 2 and < 3 ? 0.5f * MathF.Sin((float)(time * 300 * Math.Tau)) : 0.01f;
        play.Open("VoiceRecorder");
        play.Run(4);
        play.Tap(Find.Named("Robot")!);
        play.RunUntil(() => Recorder.audioSource is { IsPlaying: true, IsSubject: true }, "The robot", 12);
        // Tapped in the middle of an answer, the rest lets it play to its end and only then keeps
        // him from listening.
        play.Tap(Find.Named("Rest")!);
        play.RunUntil(() => !Recorder.audioSource.IsPlaying, "The end of what he says", 6);
        play.Run(1);
        Assert.Equal((false, false), (Recorder.isRecording, Find.First<Microphone>()!.IsListening));
        play.RunUntil(() => Sounds.Said?.Name == "recorder/again" && HandTutorial.Here!.NextMove?.Thing.Name == "ListenAgain", "The way on", 15);
        play.Tap(Find.Named("ListenAgain")!);
        play.Run(0.1f);
        // The rest must not reset the voice: the robot's distortion is still on.
        Assert.True(Recorder is { isRecording: true, isRoboticDistortionActive: true });
        // He would hear himself.
        Assert.Null(Sounds.Said);
        play.Run(1);
        // At once, not after ten silent seconds.
        play.Tap(Find.Named("Rest")!);
        play.Run(0.1f);
        Assert.False(Find.First<Microphone>()!.IsListening);
    }
}

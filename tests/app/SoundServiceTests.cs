/*
 * Runs the real program on a virtual screen and asks the sound service who plays and who listens,
 * while the test ends that service and starts it anew. Program and service are processes of their
 * own, so changes are waited for, not expected at once. The service is started before the program,
 * which thus meets it from its first moment.
 */
namespace Velundra.Tests.App;

/// <summary>The system's sound ends and begins anew while the program runs: at an update, after a sleep, or when it has failed.</summary>
[Trait("kind", "window")]
public sealed class SoundServiceTests : IDisposable
{
    private readonly VirtualScreen screen = new();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Zumi_is_heard_and_hears_again_although_he_was_listening_when_the_systems_sound_ended(bool isUnpluggedFirst)
    {
        var service = screen.ServeSound();
        var program = screen.Open("VoiceRecorder");
        Eventually.Seen(() => screen.Hear() == (true, true), "Nobody listens");

        // Here the devices go while the service still runs; otherwise both vanish together with
        // it.
        if (isUnpluggedFirst)
        {
            screen.Unplug();
            Eventually.Seen(() => screen.Hear() == (false, false), "The loudspeaker is still there");
        }
        service.Kill();
        // After unplugging this holds already, so it really waits only in the other case.
        Eventually.Seen(() => screen.Hear() == (false, false), "The sound does not end");
        screen.ServeSound();
        Eventually.Seen(() => screen.Hear() == (true, true), "The app stays deaf or silent");
        // The same process must have lived through it.
        Assert.False(program.HasExited);
    }

    [Fact]
    public void Where_the_system_has_no_loudspeaker_the_app_opens_in_silence_until_there_is_one()
    {
        var service = screen.ServeSound(hasDevices: false);
        var program = screen.Open("KeysGame");
        var isSilent = false;
        // Data is null when the stream ends, hence the comparison with true.
        program.ErrorDataReceived += (_, line) => isSilent |= line.Data?.Contains("No sound device", StringComparison.Ordinal) == true;
        Eventually.Seen(() => isSilent, "It doesn't get so far");

        service.Kill();
        screen.ServeSound();
        Eventually.Seen(() => screen.Hear().Plays, "The app stays silent");
    }

    [Fact]
    public void Zumi_listens_only_while_his_window_is_there()
    {
        screen.ServeSound();
        screen.Open("VoiceRecorder");
        Eventually.Seen(() => screen.Hear().Listens, "Nobody listens");
        screen.Mouse("search --onlyvisible --name Velundra windowunmap");
        Eventually.Seen(() => !screen.Hear().Listens, "The microphone stays open");
        // Two seconds more, in case the microphone is opened again behind the hidden window.
        Thread.Sleep(2000);
        Assert.False(screen.Hear().Listens);
        screen.Mouse("search --name Velundra windowmap");
        Eventually.Seen(() => screen.Hear().Listens, "He doesn't listen again");
    }

    public void Dispose() => screen.Dispose();
}

namespace Velundra.Tests.App;

/// <summary>The system's sound ends and begins anew while the program runs: at an update, after a sleep, or when it has failed.</summary>
[Trait("kind", "window")]
public sealed class SoundServiceTests : IDisposable
{
    private readonly VirtualScreen screen = new();

    [Fact]
    public void Zumi_is_heard_and_hears_again_although_he_was_listening_when_the_systems_sound_ended()
    {
        var service = screen.ServeSound();
        var program = screen.Open("VoiceRecorder");
        Eventually.Seen(() => screen.Hear() == (true, true), "Nobody listens");

        service.Kill();
        Eventually.Seen(() => screen.Hear() == (false, false), "The sound does not end");
        screen.ServeSound();
        Eventually.Seen(() => screen.Hear() == (true, true), "The app stays deaf or silent");
        Assert.False(program.HasExited);
    }

    public void Dispose() => screen.Dispose();
}

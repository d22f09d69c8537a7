using static SDL.SDL3;

namespace Velundra.Tests.Engine.Sound;

public sealed class SoundDeviceTests : IDisposable
{
    public void Dispose()
    {
        SDL_ResetHint(SDL_HINT_AUDIO_DRIVER);
        SDL_ResetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE);
    }

    /// <summary>After a login the app may be there before the system's sound is, and that may end and begin anew at any time.</summary>
    [Fact]
    public void The_app_is_heard_although_the_systems_sound_begins_after_it()
    {
        // A system without a device that could be opened.
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "disk"u8);
        SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, "/nowhere/at/all"u8);
        var device = new SoundDevice(new MixDown());
        Thread.Sleep(500);
        Assert.False(device.IsPlaying);

        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy"u8);
        Eventually.True(() => device.IsPlaying, "The sound");
        device.Stop();
    }
}

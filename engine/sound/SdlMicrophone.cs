using SDL;
using static SDL.SDL3;

namespace Velundra.Engine;

/// <summary>The window library's side of a microphone.</summary>
internal sealed unsafe class SdlMicrophone : MicrophoneLine
{
    private SDL_AudioStream* stream;

    private SdlMicrophone(SDL_AudioStream* stream, string? problem)
    {
        this.stream = stream;
        Problem = problem;
    }

    public override string? Problem { get; }

    public override bool IsOpen => stream != null;

    public static new SdlMicrophone Open()
    {
        lock (SystemSounds.Door)
        {
            if (!SystemSounds.Enter())
            {
                return new SdlMicrophone(null, SDL_GetError());
            }
            var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 1, freq = Microphone.Rate };
            var stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_RECORDING, &format, null, 0);
            if (stream != null && SDL_ResumeAudioStreamDevice(stream))
            {
                var line = new SdlMicrophone(stream, null);
                SystemSounds.Microphones.Add(line);
                return line;
            }
            var problem = SDL_GetError() ?? "it does not answer";
            SDL_DestroyAudioStream(stream);
            SystemSounds.Leave();
            return new SdlMicrophone(null, problem);
        }
    }

    public override int Read(Span<float> room)
    {
        // What has come waits while somebody is at the door.
        if (room.IsEmpty || !SystemSounds.Door.TryEnter())
        {
            return 0;
        }
        try
        {
            fixed (float* samples = room)
            {
                return stream == null ? 0 : Math.Max(0, SDL_GetAudioStreamData(stream, (nint)samples, room.Length * sizeof(float))) / sizeof(float);
            }
        }
        finally
        {
            SystemSounds.Door.Exit();
        }
    }

    public override void Close()
    {
        lock (SystemSounds.Door)
        {
            if (stream != null)
            {
                SDL_DestroyAudioStream(stream);
                stream = null;
                SystemSounds.Microphones.Remove(this);
                SystemSounds.Leave();
            }
        }
    }
}

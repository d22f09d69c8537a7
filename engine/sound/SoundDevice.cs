using SDL;
using static SDL.SDL3;

namespace Velundra.Engine;

/// <summary>
/// Keeps the computer's loudspeaker fed from a thread of its own. A device that is missing, unplugged or changed is told
/// once; the thread goes on looking for one, also where the system's own sound has ended and begun anew, or begins after the app.
/// </summary>
internal sealed unsafe class SoundDevice
{
    // What is queued ahead is heard late, and carries over pauses of the garbage collector.
    private const int QueuedBytes = MixDown.Rate * 35 / 1000 * sizeof(float) * 2;
    private static readonly TimeSpan lookAgain = TimeSpan.FromSeconds(2);

    /// <summary>So many looks for a new device, and the system's sound is asked anew: at first soon, then less and less often.</summary>
    private const int MostLooks = 16;

    private readonly MixDown mix;
    private readonly Thread thread;
    private readonly float[] block = new float[MixDown.Block * 2];
    private readonly ManualResetEventSlim stopping = new();
    private bool toldMissing;
    private bool isInSystem;
    private int looks = 1;
    private volatile bool isPlaying;
    private volatile int opening;

    public SoundDevice(MixDown mix)
    {
        this.mix = mix;
        thread = new Thread(Run) { IsBackground = true, Name = "sound", Priority = ThreadPriority.Highest };
        thread.Start();
    }

    public bool IsPlaying => isPlaying;

    /// <summary>Counts up from 1 whenever a device is opened.</summary>
    public int Opening => opening;

    public void Stop()
    {
        stopping.Set();
        thread.Join(TimeSpan.FromSeconds(2));
    }

    private void Run()
    {
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "512"u8);
        SystemSounds.Hush();
        while (!stopping.IsSet)
        {
            if (!PlaysByService() && !PlaysBySdl())
            {
                TellMissing();
                WaitForDevices();
            }
        }
        LeaveSystem();
    }

    /// <summary>Returns when that has ended, or false at once where there is none.</summary>
    private bool PlaysByService()
    {
        if (ServiceLine.ToSpeaker() is not { } line)
        {
            return false;
        }
        Begin();
        do
        {
            mix.Render(block);
        }
        while (!stopping.IsSet && line.Write(block));
        isPlaying = false;
        line.Close();
        return true;
    }

    private bool PlaysBySdl()
    {
        var stream = ServiceLine.IsThere ? null : OpenStream();
        if (stream == null)
        {
            return false;
        }
        Begin();
        Feed(stream);
        isPlaying = false;
        SDL_DestroyAudioStream(stream);
        // If it was the system's sound that has ended, SDL would go on with devices that nobody hears.
        LeaveSystem();
        return true;
    }

    private void Begin()
    {
        if (toldMissing)
        {
            Mixer.Report("The sound device is back.");
        }
        (toldMissing, looks) = (false, 1);
        mix.Clear();
        opening++;
        isPlaying = true;
    }

    private void TellMissing()
    {
        if (!toldMissing)
        {
            toldMissing = true;
            var problem = ServiceLine.IsThere ? "the sound service has none" : SDL_GetError();
            Mixer.Report($"No sound device: {problem}. The app goes on in silence until there is one.");
        }
    }

    private void LeaveSystem()
    {
        if (isInSystem)
        {
            isInSystem = false;
            SystemSounds.LeaveAsItEnds();
        }
    }

    private SDL_AudioStream* OpenStream()
    {
        isInSystem = isInSystem || SystemSounds.Enter();
        if (isInSystem)
        {
            var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = MixDown.Rate };
            var stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, null, 0);
            if (stream != null && SDL_ResumeAudioStreamDevice(stream))
            {
                return stream;
            }
            SDL_DestroyAudioStream(stream);
        }
        return null;
    }

    /// <summary>Until something is plugged in. A system that knows of nothing new for a while is asked from the beginning.</summary>
    private void WaitForDevices()
    {
        var devices = SystemSounds.Devices();
        for (var look = 0; look < looks; look++)
        {
            if (stopping.Wait(lookAgain) || !devices.SequenceEqual(SystemSounds.Devices()))
            {
                return;
            }
        }
        // The service is only asked, which costs next to nothing.
        looks = ServiceLine.IsThere ? 1 : Math.Min(2 * looks, MostLooks);
        LeaveSystem();
    }

    /// <summary>Returns when the device fails, when the computer's devices change, or at the end.</summary>
    private void Feed(SDL_AudioStream* stream)
    {
        var devices = SystemSounds.Devices();
        var look = Environment.TickCount64 + (long)lookAgain.TotalMilliseconds;
        while (!stopping.Wait(5))
        {
            while (SDL_GetAudioStreamQueued(stream) < QueuedBytes)
            {
                mix.Render(block);
                fixed (float* samples = block)
                {
                    if (!SDL_PutAudioStreamData(stream, (nint)samples, block.Length * sizeof(float)))
                    {
                        return;
                    }
                }
            }
            if (Environment.TickCount64 > look)
            {
                look = Environment.TickCount64 + (long)lookAgain.TotalMilliseconds;
                if (!devices.SequenceEqual(SystemSounds.Devices()))
                {
                    return;
                }
            }
        }
    }
}

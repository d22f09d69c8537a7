namespace Velundra.Games.Science.Maze;

public sealed class SFXItem
{
    public string name = "";
    public SoundClip? clip;
    public float volume = 1;
    public float pitch = 1;
}

/// <summary>Plays sounds by what happens, not by what they are. So many at once that none is missed, and none is cut off.</summary>
public sealed class Maze_SFXManager : Component
{
    private const int Channels = 15;

    public List<SFXItem> sounds = [];

    private readonly List<AudioSource> oneShotPool = [];
    private readonly Dictionary<string, AudioSource> activeLoops = [];

    [NotInScene]
    public static Maze_SFXManager? Instance => Find.First<Maze_SFXManager>();

    public void Play(string sfxName)
    {
        if (sfxName == "")
        {
            Log.Warn("SFX name is empty.");
            return;
        }
        if (FindSound(sfxName) is not { } sound)
        {
            return;
        }
        if (sound.clip is null)
        {
            Log.Warn($"SFX clip is null: {sfxName}");
            return;
        }
        foreach (var channel in oneShotPool)
        {
            if (!channel.IsPlaying)
            {
                Play(channel, sound, loops: false);
                return;
            }
        }
        Log.Warn($"All {Channels} channels are busy: {sfxName} is not heard");
    }

    public void PlayLoop(string sfxName)
    {
        if (!activeLoops.ContainsKey(sfxName) && FindSound(sfxName) is { } sound)
        {
            Play(activeLoops[sfxName] = Object.Add<AudioSource>(), sound, loops: true);
        }
    }

    public void PlayTimedLoop(string sfxName, float duration)
    {
        PlayLoop(sfxName);
        CallLater(() => Stop(sfxName), duration);
    }

    public void Stop(string sfxName)
    {
        if (activeLoops.Remove(sfxName, out var loop))
        {
            loop.Stop();
            loop.Destroy();
        }
    }

    public SFXItem? FindSound(string name)
    {
        foreach (var sound in sounds)
        {
            if (sound.name == name)
            {
                return sound;
            }
        }
        Log.Warn($"SFX not found: {name}");
        return null;
    }

    protected override void OnCreate()
    {
        for (var i = 0; i < Channels; i++)
        {
            oneShotPool.Add(Object.Add<AudioSource>());
        }
    }

    private static void Play(AudioSource channel, SFXItem sound, bool loops)
    {
        (channel.Volume, channel.Pitch, channel.Loop) = (sound.volume, sound.pitch, loops);
        channel.Play(sound.clip);
    }
}

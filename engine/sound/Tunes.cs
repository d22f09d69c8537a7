namespace Velundra.Engine;

/// <summary>
/// A child comes through many places in an hour. A tune that it left goes on where it was; where the next place has the
/// same one, nothing happens to it at all.
/// </summary>
internal static class Tunes
{
    private const float ShortestToRemember = 20;

    private static readonly Dictionary<string, double> places = [];

    /// <summary>Half tones by which the present tune's key is above C.</summary>
    public static int Key { get; set; }

    public static void Begin()
    {
        places.Clear();
        Key = 0;
    }

    /// <summary>The scene before played it, too, and it still sounds.</summary>
    public static Voice? TakeOver(SoundClip clip)
    {
        var voice = Sounds.Find(voice => voice is { FadesAway: true, IsOver: false } && voice.Clip.Name == clip.Name);
        voice?.FadesAway = false;
        return voice;
    }

    /// <summary>Seconds from which it goes on. Today's first time isn't always its first bar either.</summary>
    public static double PlaceIn(SoundClip clip)
    {
        if (clip.Length < ShortestToRemember)
        {
            return 0;
        }
        return places.TryGetValue(clip.Name, out var place) ? place : Mixer.IsWanted ? Random.Shared.NextDouble() * clip.Length : 0;
    }

    public static void Left(Voice voice)
    {
        if (voice is { Group: SoundGroup.Music, Loop: true })
        {
            places[voice.Clip.Name] = voice.Position;
        }
    }
}

namespace Velundra.Games.Daily.MatchingCards;

/// <summary>
/// Everybody in the street plays all the time, in one beat with the street's own tune; only who has an open window can be
/// heard. So a found neighbour comes in at the right place.
/// </summary>
public sealed class Orchestra : Component
{
    private const float Loud = 0.6f;

    /// <summary>The others, while one plays alone.</summary>
    private const float Behind = 0.12f;
    private const float Alone = 1.8f;

    private readonly Dictionary<SoundClip, AudioSource> players = [];
    private readonly HashSet<SoundClip> heard = [];
    private Routine? solo;

    /// <summary>The street's tune, whose bars all parts share.</summary>
    public AudioSource ground = null!;

    public void Gather(IReadOnlyList<SoundClip> parts)
    {
        Rest();
        foreach (var part in parts)
        {
            var player = new SceneObject(part.Name, Object).Add<AudioSource>();
            (player.Group, player.Loop, player.Volume, player.Clip) = (SoundGroup.Music, true, 0, part);
            player.Time = ground.Time % part.Length;
            player.Play();
            players[part] = player;
        }
    }

    public void PlayOn(SoundClip? part)
    {
        if (part is not null && players.ContainsKey(part))
        {
            heard.Add(part);
            Mix();
        }
    }

    public void Hush(SoundClip? part)
    {
        if (part is not null && heard.Remove(part))
        {
            Mix();
        }
    }

    /// <summary>For a moment nobody else can be heard.</summary>
    public void Solo(SoundClip? part)
    {
        if (part is not null && players.ContainsKey(part))
        {
            Stop(solo);
            solo = Run(PlayAlone(part));
        }
    }

    /// <summary>Everybody packs up.</summary>
    public void Rest()
    {
        Stop(solo);
        foreach (var player in players.Values)
        {
            player.FadeTo(0, 0.8f);
            player.Object.Destroy(1);
        }
        players.Clear();
        heard.Clear();
    }

    private IEnumerator<Wait> PlayAlone(SoundClip part)
    {
        foreach (var (other, player) in players)
        {
            player.FadeTo(other == part ? 1 : heard.Contains(other) ? Behind : 0, 0.08f);
        }
        yield return Wait.Seconds(Alone);
        Mix();
    }

    private void Mix()
    {
        Stop(solo);
        foreach (var (part, player) in players)
        {
            player.FadeTo(heard.Contains(part) ? Loud : 0, 0.12f);
        }
    }
}

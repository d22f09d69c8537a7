namespace Velundra.Games.Daily.Pipes;

/// <summary>Somebody of the lagoon who waits for tea, drinks it, and comes over the open way in the end.</summary>
public sealed class WaitingFriend : Component
{
    private const float Step = 0.15f;

    public Picture? glad;
    public ParticleSystem? ripples;
    public SoundClip? splash;
    public SoundClip? sip;

    /// <summary>The thanks.</summary>
    public SoundClip? thanks;

    private SpriteRenderer sprite = null!;

    /// <summary>Comes up out of the water.</summary>
    public void Come(Vector2 place)
    {
        Position = place;
        Object.ActiveSelf = true;
        Object.ScaleTo(Object.LocalScale, 0.5f).From(Vector2.Zero).Ease(Ease.OutBack);
        ripples?.Play();
        GameSounds.Effects?.PlayOneShot(splash, 0.6f);
    }

    /// <param name="glass">It flies from the tray.</param>
    public IEnumerator<Wait> Drink(SceneObject glass)
    {
        yield return glass.JumpTo(Position + new Vector2(0.2f, 0.2f), 1.2f, 0.45f);
        glass.Destroy();
        sprite.Picture = glad;
        Object.Hop(0.14f);
        GameSounds.Effects?.PlayOneShot(sip);
        yield return Wait.Seconds(0.7f);
        GameSounds.Narrator.SayWhenQuiet(thanks);
    }

    /// <summary>Hops from jetty to jetty.</summary>
    public IEnumerator<Wait> ComeOver(IReadOnlyList<Vector2> way, SoundClip? hop)
    {
        foreach (var place in way)
        {
            Sounds.PlayAt(hop, place, 0.5f);
            yield return Object.JumpTo(place + new Vector2(0, 0.45f), 0.4f, Step);
        }
        // And there they dance a little, each in its own time.
        for (var hops = 0; hops < 5; hops++)
        {
            yield return Object.JumpTo(Position, 0.3f, 0.34f);
            yield return Wait.Seconds(0.2f + 0.07f * way.Count % 0.3f);
        }
    }

    protected override void OnCreate() => sprite = Need<SpriteRenderer>();
}

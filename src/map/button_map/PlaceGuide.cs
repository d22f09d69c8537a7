namespace Velundra.Map;

/// <summary>On a map with buttons: says what to do, and shows one of the places that open something to whoever waits.</summary>
public sealed class PlaceGuide : Component
{
    /// <summary>The music and the place come first.</summary>
    private const float Arrival = 1.5f;

    private readonly Patience patience = new(9);

    public HopsInTurn places = null!;
    public SoundClip? hello;
    public List<SoundClip> asks = [];

    protected override void OnStart() => Run(Greet());

    protected override void OnFrame()
    {
        // A postcard speaks for itself.
        if (patience.IsOver(Find.First<BanerManager>() is not null))
        {
            Show(Deck.Draw(asks));
        }
    }

    private IEnumerator<Wait> Greet()
    {
        yield return Wait.Seconds(Arrival);
        Show(Hello.IsDue(Scenes.Active.Name) ? hello : Deck.Draw(asks));
    }

    private void Show(SoundClip? line)
    {
        GameSounds.Narrator.Remark(line);
        var open = places.Seen.Where(place => place.Get<MapBtnScroller>() is { IsOpen: true }).ToList();
        if (open.Count > 0)
        {
            HandTutorial.Here?.Show(Deck.Draw("PlacesShown", open));
        }
    }
}

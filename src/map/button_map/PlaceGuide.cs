namespace Velundra.Map;

/// <summary>On a map with buttons: says what to do, and shows one of the places that open something to whoever waits.</summary>
public sealed class PlaceGuide : Component
{
    /// <summary>The music and the place come first.</summary>
    private const float Arrival = 1.5f;

    private readonly Patience patience = new(9);
    private bool isCovered;

    public HopsInTurn places = null!;
    public SoundClip? hello;
    public List<SoundClip> asks = [];

    protected override void OnStart() => Run(Greet());

    protected override void OnFrame()
    {
        Rest(Covers.Scene || Find.First<BanerManager>() is not null);
        if (patience.IsOver(isCovered))
        {
            Show(Deck.Draw(asks));
        }
    }

    /// <summary>A postcard and the grown-ups' gate speak for themselves, and no house behind them can be touched.</summary>
    private void Rest(bool isCovered)
    {
        if (this.isCovered == isCovered)
        {
            return;
        }
        this.isCovered = isCovered;
        if (isCovered)
        {
            HandTutorial.Here?.PauseTutorial();
        }
        else
        {
            HandTutorial.Here?.ResetValues();
        }
    }

    private IEnumerator<Wait> Greet()
    {
        yield return Wait.Seconds(Arrival);
        yield return Wait.Until(() => !isCovered);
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

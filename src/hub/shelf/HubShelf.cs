namespace Velundra.Hub;

/// <summary>The large panel that comes up over the land and goes down again.</summary>
public sealed class HubShelf : Component
{
    private const float Time = 0.32f;

    /// <summary>Whoever only looks sees a card move after so many seconds, and another one after that.</summary>
    private const float BetweenHints = 2.5f;

    private readonly Patience patience = new(9);

    public HubManager hub = null!;
    public Element panel = null!;
    public Group shade = null!;
    public SoundClip? sound;
    public Zumi zumi = null!;

    /// <summary>Zumi says it when it comes: nobody here can read its title.</summary>
    public SoundClip[] asks = [];

    /// <summary>Lies over the rows until it is closed; the shelf never opens with it.</summary>
    public SceneObject? page;

    private Vector2 place;
    private bool isOpen;
    private float stillness;

    public void Open()
    {
        if (isOpen)
        {
            return;
        }
        isOpen = Object.ActiveSelf = true;
        page.Switch(false);
        Sounds.PlayAt(sound);
        panel.StopTweens();
        shade.StopTweens();
        panel.MoveTo(place, Time).From(place - new Vector2(0, 1100)).Ease(Ease.OutBack, 0.6f);
        shade.FadeTo(1, Time).From(0);
        Ask();
    }

    /// <summary>Once more, for whoever comes back to it.</summary>
    public void Ask() => zumi.Say(Deck.Draw(asks));

    public void Close()
    {
        if (!isOpen)
        {
            return;
        }
        isOpen = false;
        hub.OnShelfClosed();
        Sounds.PlayAt(sound);
        shade.FadeTo(0, Time);
        panel.MoveTo(place - new Vector2(0, 1100), Time).Ease(Ease.InCubic).Then(() => Object.ActiveSelf = false);
    }

    protected override void OnCreate() => place = panel.AnchoredPosition;

    protected override void OnFrame()
    {
        if (!isOpen || hub.IsOpening || hub.IsWatching)
        {
            return;
        }
        if (patience.IsOver())
        {
            Ask();
        }
        stillness = Touches.AreAtRest ? stillness + Clock.Delta : 0;
        if (stillness > BetweenHints)
        {
            stillness = 0;
            Beckon();
        }
    }

    /// <summary>A card that can be touched now: a page or a set of books may lie over the others.</summary>
    private static void Beckon()
    {
        var cards = Find.All<Button>().Where(card => card.Object.Child("Title") is not null && Interface.At(card.Position) == card.Object).ToArray();
        if (cards.Length > 0)
        {
            Chance.Pick(cards).Object.PunchTurn(5, 0.8f, 3);
        }
    }
}

namespace Velundra.Kit;

/// <summary>
/// The end of a game as two other games and the same again, each a large card. What is not on the machine is fetched on its
/// card and opens when it is there.
/// </summary>
public abstract class NextGameScreen : GameButtons, INaturalStop
{
    /// <summary>None: all games of the catalogue.</summary>
    public List<GamePurchaseData> gamePurchaseDataList = [];

    public SceneObject? btn1;
    public SceneObject? btn2;
    public SceneObject? btn3;

    /// <summary>Fills while a game is being fetched.</summary>
    public ImageView? fillAmountBar;
    public SceneObject? checkInternet;
    public Zumi? zumi;
    public SoundClip[] questions = [];

    protected override SceneObject? Trouble => checkInternet;

    /// <summary>The cards of the two suggestions, and that of the game just played.</summary>
    protected abstract (SceneObject? First, SceneObject? Second, SceneObject? Again) Cards { get; }

    private static string Played => Catalogue.ResolveSceneName(Scenes.Active.Name);

    public void StartDownloadOrLoad(int sceneIndex)
    {
        if (isDownloading || gamePurchaseDataList.ElementAtOrDefault(sceneIndex) is not { } game)
        {
            return;
        }
        if (IsHere(game))
        {
            Open(game);
            return;
        }
        SetButtonsInteractable(false);
        Run(DownloadAndSaveAssetBundle(game, fillAmountBar, isHere =>
        {
            SetButtonsInteractable(true);
            if (isHere)
            {
                Open(game);
            }
        }));
    }

    public void loadAgain() => Scenes.Load(Scenes.Active.Name);

    /// <summary>Home, without a choice.</summary>
    public void Leave() => ReturnProtocol.LoadSavedScene();

    /// <summary>Playing again needs no waiting.</summary>
    public void SetButtonsInteractable(bool interactable)
    {
        foreach (var card in new[] { Cards.First, Cards.Second })
        {
            ButtonOf(card)?.Interactable = interactable;
        }
    }

    /// <summary>Two different games, neither of them the one that was just played.</summary>
    protected abstract (GamePurchaseData? First, GamePurchaseData? Second) Choose(List<GamePurchaseData> others, GamePurchaseData? played);

    protected override void OnStart()
    {
        if (PlayTime.IsOver)
        {
            // The hub says that it is enough for today.
            Leave();
            return;
        }
        if (gamePurchaseDataList.Count == 0)
        {
            gamePurchaseDataList = [.. Catalogue.Games];
        }
        fillAmountBar?.Object.ActiveSelf = false;
        var played = Catalogue.Of(Played);
        var others = gamePurchaseDataList.FindAll(game => game is { CanBeOffered: true } && game.nameScene != played?.nameScene);
        others.Shuffle();
        var (first, second) = Choose(others, played);
        Offer(Cards.First, first, () => StartDownloadOrLoad(gamePurchaseDataList.IndexOf(first!)));
        Offer(Cards.Second, second, () => StartDownloadOrLoad(gamePurchaseDataList.IndexOf(second!)));
        Offer(Cards.Again, played ?? new GamePurchaseData { nameScene = Scenes.Active.Name }, loadAgain);
        zumi?.Say(Deck.Draw(questions));
    }

    private static Button? ButtonOf(SceneObject? card) => card?.GetBelow<Button>(inactive: true).FirstOrDefault();

    /// <summary>An empty card would be a promise that nothing keeps.</summary>
    private void Offer(SceneObject? card, GamePurchaseData? game, Action open)
    {
        card.Switch(game is not null);
        if (card is null || game is null)
        {
            return;
        }
        card.Child("titlegame/Text")?.Get<Label>()?.Text = game.titlegame;
        if (game.imagepanel is { } banner)
        {
            card.Child("backGround")?.Get<ImageView>()?.Picture = banner;
        }
        ButtonOf(card)?.Clicked += () => Chosen(card, game, open);
    }

    /// <summary>A card was touched.</summary>
    protected virtual void Chosen(SceneObject card, GamePurchaseData game, Action open) => open();
}

/// <summary>Any two games. The second needs no network, so that there is always something to go on with.</summary>
public sealed class BuyManagersRandomEnd : NextGameScreen
{
    protected override (SceneObject? First, SceneObject? Second, SceneObject? Again) Cards => (btn1, btn2, btn3);

    protected override (GamePurchaseData? First, GamePurchaseData? Second) Choose(List<GamePurchaseData> others, GamePurchaseData? played)
    {
        var second = others.Find(IsHere);
        return (others.Find(game => game != second), second);
    }
}

/// <summary>One game of the same kind, and one of another.</summary>
public sealed class ManagerEndGame : NextGameScreen
{
    /// <summary>Where the sign of a card goes when it is pressed.</summary>
    public float targetPosY = -170;

    /// <summary>Of each of its three phases: down, held, up again.</summary>
    public float animationDuration = 0.1f;
    public float pressedScale = 0.98f;

    /// <summary>For a first game that was fetched before, one after the other.</summary>
    public SoundClip[] soundlist = [];

    private int btn1ClickCount;
    private bool isAnimating;

    protected override (SceneObject? First, SceneObject? Second, SceneObject? Again) Cards => (btn1, btn3, btn2);

    protected override (GamePurchaseData? First, GamePurchaseData? Second) Choose(List<GamePurchaseData> others, GamePurchaseData? played)
    {
        var first = others.Find(game => game.section == played?.section) ?? others.FirstOrDefault();
        return (first, others.Find(game => game != first && game.section != played?.section) ?? others.Find(game => game != first));
    }

    protected override void Chosen(SceneObject card, GamePurchaseData game, Action open)
    {
        if (card == btn3)
        {
            open();
            return;
        }
        if (card == btn1 && game.downloadAndLoad && IsHere(game) && soundlist.Length > 0)
        {
            zumi?.Say(soundlist[btn1ClickCount++ % soundlist.Length]);
        }
        Run(AnimateButton(card, card == btn1 ? 2 : 1, open));
    }

    /// <summary>Who touches again meanwhile changes nothing.</summary>
    private IEnumerator<Wait> AnimateButton(SceneObject card, int times, Action open)
    {
        if (isAnimating)
        {
            yield break;
        }
        isAnimating = true;
        var (scale, sign) = (card.LocalScale, card.Child("Sign")?.Get<Element>());
        var rest = sign?.AnchoredPosition ?? Vector2.Zero;
        for (; times > 0; times--)
        {
            sign?.MoveTo(rest with { Y = targetPosY }, animationDuration).Ease(Ease.Linear);
            yield return card.ScaleTo(scale * pressedScale, animationDuration).Ease(Ease.Linear);
            yield return Wait.Seconds(animationDuration);
            sign?.MoveTo(rest, animationDuration).Ease(Ease.Linear);
            yield return card.ScaleTo(scale, animationDuration).Ease(Ease.Linear);
        }
        isAnimating = false;
        open();
    }
}

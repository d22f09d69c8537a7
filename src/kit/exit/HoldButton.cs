namespace Velundra.Kit;

/// <summary>A game that a child may leave midway and that has something to put in order before it goes.</summary>
public interface ILeftMidway
{
    void OnLeftMidway();
}

/// <summary>
/// The way out of a game. It has to be held for a second, so that no stray tap ends the play; a ring fills meanwhile.
/// Games tell it their name and how far the child has come.
/// </summary>
public sealed class HoldButton : Component
{
    /// <summary>Where the store keeps the scene to go back to.</summary>
    public string sceneToLoadKey = ReturnProtocol.SavedScene;

    /// <summary>Two decorations that are larger while the button is held.</summary>
    public SceneObject? target;
    public SceneObject? target2;
    public float targetScale = 1.3f;
    public float targetScale2 = 3.951307f;

    public ImageView? fillamounts;

    public float holdTime = 1;

    /// <summary>The stacking game's manager, which forgets where the child stopped.</summary>
    public SceneObject? CarStacking_GameManager;

    /// <summary>For whoever taps again and again, or was sent here by the hint hand; the ring shows it, too.</summary>
    public SoundClip? explanation;

    /// <summary>A finger that slides so far from its middle, in pixels of the view, doesn't mean the way out.</summary>
    public float reach = 110;

    private Routine? hold;
    private double lastTap = double.NegativeInfinity;

    [NotInScene]
    public bool isExitingGame { get; private set; }

    [NotInScene]
    public bool isHolding { get; private set; }

    [NotInScene]
    public float progressPercent;

    /// <summary>Empty, the scene's name stands for it.</summary>
    [NotInScene]
    public string gameName = "";

    [NotInScene]
    public int gameIndex;

    public void ResetVisuals()
    {
        isHolding = false;
        Stop(hold);
        Show(1, 1, 0);
    }

    /// <summary>Leaves the game. Nothing is written: only a win earns a star.</summary>
    public void LoadSavedSceneGame()
    {
        if (isExitingGame)
        {
            return;
        }
        isExitingGame = true;
        StarloomAnalytics.TrackGameExited();
        AnalyticsManager.TrackGameExit(gameName == "" ? Scenes.Active.Name : gameName, gameIndex, progressPercent, TimeSpentManager.Seconds);
        CarStacking_GameManager?.Get<ILeftMidway>()?.OnLeftMidway();
        WayBack.Take(sceneToLoadKey);
    }

    protected override void OnPress(Touch touch)
    {
        Stop(hold);
        isHolding = true;
        hold = Run(Hold());
    }

    protected override void OnDrag(Touch touch)
    {
        if (isHolding && Vector2.Distance(touch.Screen, Camera.Main.ToScreen(Position)) > reach)
        {
            ResetVisuals();
        }
    }

    protected override void OnRelease(Touch touch)
    {
        var hasSlidOff = !isHolding;
        ResetVisuals();
        if (isExitingGame || hasSlidOff)
        {
            return;
        }
        if (Clock.Now - lastTap < 4 || HandTutorial.Here?.NextMove?.Thing == Object)
        {
            Sounds.PlayAt(explanation);
            hold = Run(Explain());
        }
        lastTap = Clock.Now;
    }

    protected override void OnDisable() => ResetVisuals();

    private IEnumerator<Wait> Hold()
    {
        // A second of the child's, however slowly the game runs just now.
        for (var elapsed = 0f; elapsed < holdTime; elapsed += Clock.UnscaledDelta)
        {
            Show(targetScale, targetScale2, elapsed / holdTime);
            yield return Wait.Frame;
        }
        Show(targetScale, targetScale2, 1);
        LoadSavedSceneGame();
    }

    private IEnumerator<Wait> Explain()
    {
        yield return Wait.Seconds(0.4f);
        for (var round = 0; round < 2; round++)
        {
            for (var elapsed = 0f; elapsed < holdTime; elapsed += Clock.Delta)
            {
                Show(targetScale, targetScale2, elapsed / holdTime);
                yield return Wait.Frame;
            }
        }
        Show(1, 1, 0);
    }

    private void Show(float scale, float scale2, float fill)
    {
        target?.LocalScale = new Vector2(scale);
        target2?.LocalScale = new Vector2(scale2);
        fillamounts?.FillAmount = fill;
    }
}

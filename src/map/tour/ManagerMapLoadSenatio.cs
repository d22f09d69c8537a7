namespace Velundra.Map;

/// <summary>The child comes back into the town for the first time: a cloud opens, Zumi is there, and soon he and a hand show the way home.</summary>
public sealed class ManagerMapLoadSenatio : Component
{
    private const string Arrived = "isfalsecutscene";
    private const float WholeCloud = 1.253265f;
    private const float Arrival = 3.4f;
    private const float CloudLeaves = 2.6f;
    private const float HandShown = 6;

    public SceneObject? Cloud;
    public Animator? animator;
    public List<SoundClip> BalloonPlayreclip = [];
    public AudioSource? BalloonPlayreclipsource;
    public AudioSource? soundOfBack;
    public ManagerTutorialisman? managerTutorialisman;
    public Component? smoothCameraDrag4k;
    public SceneObject? Hand;
    public SceneObject? player;
    public string textLaodingCut = "";

    private bool loadHomeSenario;
    private bool hasOpenedMenu;

    /// <summary>The button home, once it works.</summary>
    public void SomeFunction(string sceneName)
    {
        if (loadHomeSenario)
        {
            loadHomeSenario = false;
            Store.Set("LoadHomeSenarioCutscen", "1");
            Leave(sceneName);
        }
    }

    public void loadMenuIsGame(string nameScene)
    {
        if (!hasOpenedMenu)
        {
            hasOpenedMenu = true;
            Store.Set(ReturnProtocol.SavedScene, Scenes.Active.Name);
            if (nameScene == "MenuMiniGames" && !Store.Has(WayMarks.MenuOpened))
            {
                Store.Set(WayMarks.MenuOpened, "1");
            }
            Leave(nameScene);
        }
    }

    public void PlaySpecificTrack(int trackIndex)
    {
        if (trackIndex >= 0 && trackIndex < BalloonPlayreclip.Count)
        {
            BalloonPlayreclipsource.SayWhenQuiet(BalloonPlayreclip[trackIndex]);
        }
    }

    protected override void OnStart()
    {
        if (!Store.Has(WayMarks.FilmSeen) || Store.Has(Arrived))
        {
            return;
        }
        Store.Set(Arrived, 1);
        // Who comes back from a house sees at once what it has earned there.
        Cloud.Switch(MapPlayerReturnState.Instance is not { HasReturnState: true });
        Cloud?.LocalScale = new Vector2(WholeCloud);
        Hand.Switch(false);
        foreach (var name in (string[])["sealoop", "dessertloop"])
        {
            if (Find.Named(name) is { } sound)
            {
                sound.ActiveSelf = false;
            }
            else
            {
                Log.Error($"The town has no {name}");
            }
        }
        managerTutorialisman?.Enabled = false;
        Run(Speak());
        Run(Open());
    }

    /// <summary>The child looks at the town from above, where another button lies in the place of the one that leads home.</summary>
    private bool IsAbove => managerTutorialisman is { IsAbove: true };

    private IEnumerator<Wait> Speak()
    {
        // Whom the town introduces itself to needn't hear as well that it is there again.
        var isWelcomed = Camera.Main.Get<CameraController_Map>() is { IsDirected: true };
        smoothCameraDrag4k?.Enabled = false;
        soundOfBack?.Volume = 0.2f;
        yield return Wait.Seconds(Arrival);
        player.Switch(true);
        yield return Speech.Silence(2);
        if (!isWelcomed)
        {
            PlaySpecificTrack(1);
        }
    }

    private IEnumerator<Wait> Open()
    {
        yield return Wait.Seconds(Arrival);
        // It floats off as soon as Zumi speaks: nobody is spoken to by a cloud.
        Cloud?.ScaleTo(0.65f, CloudLeaves).Ease(Ease.InOutSine);
        Cloud?.MoveLocalBy(new Vector2(-2200, 900), CloudLeaves).Ease(Ease.InSine).Then(() => Cloud.Switch(false));
        loadHomeSenario = true;
        yield return Wait.Seconds(12);
        soundOfBack?.Volume = 0.5f;
        smoothCameraDrag4k?.Enabled = true;
        yield return Wait.Until(() => !IsAbove && Sounds.Said is null);
        if (CategorizedGameSuggestionManager.IsOpen)
        {
            yield break;
        }
        PlaySpecificTrack(0);
        Hand.Switch(true);
        // Then the way to the first house is shown again, and not two ways at once.
        var end = Clock.Now + HandShown;
        yield return Wait.Until(() => IsAbove || Clock.Now > end);
        Hand.Switch(false);
    }

    private void Leave(string scene)
    {
        animator?.Trigger("Login");
        Run(TownExit.Through(scene, textLaodingCut));
    }
}

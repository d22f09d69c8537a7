namespace Velundra.Map;

/// <summary>
/// A balloon that is moored in the town. It invites the child; touched once more, it rises, and the town is seen from above. Before
/// that it flies to the little cloud with whoever has not been there yet.
/// </summary>
public sealed class TownBalloon : Component, IInteractable
{
    /// <summary>So long the invitation holds.</summary>
    private const float Invitation = 8;

    public string scene = "ButtonMap";
    public List<SoundClip> invitations = [];
    public SoundClip? sound;

    private double invitedAt = -Invitation;
    private bool isRising;

    /// <summary>Not <see cref="WayMarks.HasFlown"/>, which is set while the balloon is still being packed.</summary>
    private static bool WasAtCloud => Store.Has(WayMarks.FilmSeen);

    public bool TryInteract()
    {
        if (isRising)
        {
            return true;
        }
        Object.Hop(0.08f);
        AudioManager_Map.Instance?.PlayOneShot(sound, 0.7f, 0.95f, 1.05f);
        if (Clock.Now - invitedAt >= Invitation)
        {
            invitedAt = Clock.Now;
            // Only the first holds for both flights.
            GameSounds.Effects.Remark(WasAtCloud ? invitations : invitations[..1]);
        }
        else if (PlayTime.MayBegin())
        {
            isRising = true;
            Run(Rise());
        }
        return true;
    }

    private IEnumerator<Wait> Rise()
    {
        MapPlayerReturnState.Instance?.Capture(Find.Tagged("Player"));
        Find.First<Map_PlayerController>()?.DisableMovement();
        var rise = Object.MoveBy(new Vector2(0, 5), 1.1f).Ease(Ease.InQuad);
        if (!WasAtCloud && Find.First<ManagerTutorialisman>() is { } tour)
        {
            tour.LoadCutScene("CutScene");
            yield break;
        }
        yield return rise;
        SceneLoader.sceneToLoad = scene;
        Scenes.Load("LoadinCutScene");
    }
}

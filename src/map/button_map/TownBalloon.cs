namespace Velundra.Map;

/// <summary>A balloon that is moored in the town. It invites the child; touched once more, it rises, and the town is seen from above.</summary>
public sealed class TownBalloon : Component, IInteractable
{
    /// <summary>So long the invitation holds.</summary>
    private const float Invitation = 8;

    public string scene = "ButtonMap";
    public List<SoundClip> invitations = [];
    public SoundClip? sound;

    private double invitedAt = -Invitation;
    private bool isRising;

    public bool TryInteract()
    {
        if (isRising)
        {
            return true;
        }
        Object.Hop(0.08f);
        AudioManager_Map.Instance?.PlayOneShot(sound, 0.7f, 0.95f, 1.05f);
        if (Clock.Now - invitedAt < Invitation)
        {
            isRising = true;
            Run(Rise());
        }
        else
        {
            invitedAt = Clock.Now;
            GameSounds.Effects.Remark(invitations);
        }
        return true;
    }

    private IEnumerator<Wait> Rise()
    {
        MapPlayerReturnState.Instance?.Capture(Find.Tagged("Player"));
        Find.First<Map_PlayerController>()?.DisableMovement();
        yield return Object.MoveBy(new Vector2(0, 5), 1.1f).Ease(Ease.InQuad);
        SceneLoader.sceneToLoad = scene;
        Scenes.Load("LoadinCutScene");
    }
}

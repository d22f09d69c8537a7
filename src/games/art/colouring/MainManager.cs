namespace Velundra.Games.Art.Colouring;

/// <summary>Puts the tools away, so that everybody can look at the page alone and large; a tap brings them back.</summary>
public sealed class MainManager : Component
{
    private const float Time = 0.35f;
    private const float Large = 1.15f;

    /// <summary>All tools.</summary>
    public SceneObject paintingMenu = null!;

    /// <summary>The page in its book.</summary>
    public SceneObject page = null!;

    /// <summary>Over everything while the tools are away: it takes the tap.</summary>
    public SceneObject cover = null!;

    private Vector2 home;

    public void OnMenuButtonClicked(bool isPainting)
    {
        cover.ActiveSelf = !isPainting;
        paintingMenu.ActiveSelf = isPainting;
        page.MoveTo(isPainting ? home : Vector2.Zero, Time).Ease(Ease.InOutSine);
        page.ScaleTo(isPainting ? 1 : Large, Time).Ease(Ease.InOutSine);
    }

    protected override void OnStart()
    {
        home = page.Position;
        cover.ActiveSelf = false;
    }
}

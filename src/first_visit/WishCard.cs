namespace Velundra.FirstVisit;

/// <summary>A game that the child felt like: its picture and its name open it.</summary>
public sealed class WishCard : Component
{
    public Visit visit = null!;
    public GamePurchaseData game = null!;
    public ImageView view = null!;
    public Label title = null!;

    public void Play() => visit.Play(game);

    protected override void OnEnable()
    {
        view.Picture = game.imagepanel;
        title.Text = game.titlegame;
    }
}

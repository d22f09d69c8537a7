namespace Velundra.Parents.Emotions;

/// <summary>The picture of a film or a game that opens it, for parent and child to sit down together.</summary>
public sealed class OffersPlay : Component
{
    public ImageView picture = null!;

    private GamePurchaseData? offered;

    /// <param name="scene">One that the app doesn't have shows nothing.</param>
    public void Offer(string scene)
    {
        offered = Catalogue.Of(scene) is { CanOpen: true } known ? known : null;
        picture.Picture = offered?.imagepanel;
        Object.ActiveSelf = offered is not null;
    }

    public void Open()
    {
        if (offered is not null)
        {
            LoadinManagerParentC.LeadTo(offered.nameScene);
        }
    }
}

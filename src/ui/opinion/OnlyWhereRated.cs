namespace Velundra.Ui;

/// <summary>Asks for an opinion: it is there only where one can be given.</summary>
public sealed class OnlyWhereRated : Component
{
    protected override void OnCreate() => Object.ActiveSelf &= CafeBazaarReview.Page.Length > 0;
}

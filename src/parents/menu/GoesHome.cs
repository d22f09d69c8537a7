namespace Velundra.Parents.Menu;

/// <summary>From a page of the area back to its home, without another gate.</summary>
public sealed class GoesHome : Component
{
    public void GoHome() => ParentsSide.GoHome();
}

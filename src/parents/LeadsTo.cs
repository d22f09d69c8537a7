namespace Velundra.Parents;

/// <summary>To another scene of the grown-ups' side: whoever is here has passed its gate.</summary>
public sealed class LeadsTo : Component
{
    public string scene = "";

    public void Go() => ParentsSide.Go(scene);
}

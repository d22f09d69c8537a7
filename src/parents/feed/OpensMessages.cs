namespace Velundra.Parents.Feed;

/// <summary>Shows a message whose card was tapped, and all of the week.</summary>
public abstract class OpensMessages : Component
{
    public abstract void OpenCounclePanel(Councle card);

    public abstract void OpenCouncles();
}

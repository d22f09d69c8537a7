namespace Velundra.Parents.Family;

/// <summary>The app fills the screen, and only grown-ups find this way out of it.</summary>
public sealed class ClosesApp : Component
{
    public void Close() => Game.Quit();
}

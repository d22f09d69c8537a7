namespace Velundra.Games.Science.Maze;

/// <summary>What comes into the journey with a later play: 2, 3 or 5.</summary>
public sealed class NewIn : Component
{
    public int play = 2;

    protected override void OnCreate() => Object.ActiveSelf = Plays.Bring(play);
}

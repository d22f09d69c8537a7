namespace Velundra.Games.Science.Maze;

/// <summary>The pointing hand can be heard, too, while it is seen. Its animation says when.</summary>
public sealed class SFX_HandTutorial : Component
{
    public void playsfx()
    {
        if (Need<SpriteRenderer>().Visible)
        {
            Maze_SFXManager.Instance?.Play("MoveClick");
        }
    }
}

namespace Velundra.Games.Vehicles.Common;

/// <summary>A crossing: where its stacks stand, and how many there are.</summary>
public sealed class Level
{
    /// <summary>"Tutorial", "Easy", "Medium" or "Hard": two to five stacks.</summary>
    public string difficulty = "Tutorial";

    /// <summary>The middle of the lowest car on the left.</summary>
    public Vector2 startPos;

    public int rows = 5;
    public int columns = 2;

    /// <summary>What stands where more stacks would be, from left to right.</summary>
    public List<SceneObject> removableTile = [];

    public Level With(string newDifficulty) => new() { difficulty = newDifficulty, startPos = startPos, rows = rows, columns = columns, removableTile = removableTile };

    public void MeasureUp() => columns = difficulty switch
    {
        "Tutorial" => 2,
        "Easy" => 3,
        "Medium" => 4,
        "Hard" => 5,
        _ => columns,
    };
}

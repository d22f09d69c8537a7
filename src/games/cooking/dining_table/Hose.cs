namespace Velundra.Games.Cooking.DiningTable;

/// <summary>Hangs between the wall and the tap, and gives way wherever that is taken.</summary>
public sealed class Hose : Component
{
    private const int Pieces = 14;

    public SceneObject wall = null!;
    public SceneObject tap = null!;

    /// <summary>Where it is screwed on, from the tap's middle.</summary>
    public Vector2 inlet = new(0.6f, 1.1f);
    public float sag = 1.1f;

    private LineRenderer[] lines = [];

    protected override void OnStart()
    {
        lines = [.. Object.GetBelow<LineRenderer>()];
        foreach (var line in lines)
        {
            line.Points = new Vector2[Pieces + 1];
        }
    }

    protected override void OnLateFrame()
    {
        var (from, to) = (wall.Position, tap.ToWorld(inlet));
        for (var i = 0; i <= Pieces; i++)
        {
            var part = (float)i / Pieces;
            var place = Vector2.Lerp(from, to, part) - new Vector2(0, sag * MathF.Sin(MathF.PI * part) * (1 - part * 0.6f));
            foreach (var line in lines)
            {
                line[i] = place;
            }
        }
    }
}

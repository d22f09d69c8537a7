namespace Velundra.Games.Daily.Balloon;

/// <summary>A tape beside the airship that grows with it, and the height as a number.</summary>
public sealed class BalloonGame_Measurement : Component
{
    public Label? heightMeasureTxt;

    /// <summary>A piece of the tape.</summary>
    public SceneObject tile = null!;

    public SceneObject zeppelin = null!;

    /// <summary>Where the first piece lies.</summary>
    public SceneObject spawnPos = null!;

    /// <summary>Up to here there has to be a tape.</summary>
    public SceneObject tileTopPos = null!;

    public ButtonManager buttonManager = null!;
    public float Yoffset;

    /// <summary>How high a piece is.</summary>
    public float tileHeight = 3;

    private readonly List<SceneObject> pieces = [];

    [NotInScene]
    public float tileTopY { get; private set; }

    /// <summary>In metres.</summary>
    public int Height => (int)MathF.Round(zeppelin.Position.Y * 10, MidpointRounding.ToEven);

    public void SpawnMeasureTile() => Lay(tileTopY + Yoffset + tileHeight / 2);

    public void ResetMeasure()
    {
        foreach (var piece in pieces)
        {
            piece.Destroy();
        }
        pieces.Clear();
        Lay(spawnPos.Position.Y);
    }

    protected override void OnStart() => ResetMeasure();

    protected override void OnFrame()
    {
        if (tileTopPos.Position.Y > tileTopY)
        {
            SpawnMeasureTile();
        }
        if (!buttonManager.gameOver)
        {
            heightMeasureTxt?.Text = $"{Height}";
        }
    }

    private void Lay(float y)
    {
        pieces.Add(tile.Copy(null, new Vector2(spawnPos.Position.X, y)));
        tileTopY = y + tileHeight / 2;
    }
}

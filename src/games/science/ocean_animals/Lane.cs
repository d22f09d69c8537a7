namespace Velundra.Games.Science.OceanAnimals;

/// <summary>The open water between two reefs, as wide as the window allows. What stands in it keeps its share of the way to the side.</summary>
public sealed class Lane : Component
{
    /// <summary>What the reefs take of the view.</summary>
    private const float Reef = 0.19f;

    /// <summary>From the edge of a reef to the middle of its picture.</summary>
    private const float Thick = 0.5f;
    private const float Piece = 5.4f;

    /// <summary>From the middle of its picture to where that ends: nobody sees it cut off, however wide the window is.</summary>
    private const float Cut = 1.7f;

    public SceneObject wall = null!;
    public Picture[] looks = [];
    public float bottom = -42;

    private readonly List<SceneObject> reefs = [];

    /// <summary>From its middle to either side.</summary>
    public static float Half => Math.Clamp(Camera.Main.HalfWidth * (1 - Reef), 3.6f, 8);

    /// <param name="share">-1 is the left side, 1 the right one.</param>
    /// <param name="y">How deep.</param>
    public static Vector2 At(float share, float y) => new(share * Half, y);

    private static float ReefAt => Math.Max(Half + Thick, Camera.Main.HalfWidth - Cut);

    protected override void OnStart()
    {
        var number = 0;
        for (var y = 6f; y > bottom; y -= Piece)
        {
            foreach (var side in new[] { -1, 1 })
            {
                var piece = wall.Copy<SpriteRenderer>(Object, new Vector2(side * ReefAt, y + side * 1.2f));
                piece.Picture = looks[number++ % looks.Length];
                piece.FlipX = side > 0;
                reefs.Add(piece.Object);
            }
        }
    }

    /// <summary>The window may get another shape at any time.</summary>
    protected override void OnLateFrame()
    {
        if (reefs.Count > 0 && MathF.Abs(reefs[0].LocalPosition.X) != ReefAt)
        {
            reefs.ForEach(piece => piece.LocalPosition = piece.LocalPosition with { X = MathF.CopySign(ReefAt, piece.LocalPosition.X) });
        }
    }
}

/// <summary>Stands in the <see cref="Lane"/>: its x is a share of the way to the side.</summary>
public sealed class InLane : Component
{
    public float share;

    protected override void OnCreate() => LocalPosition = Lane.At(share, LocalPosition.Y);
}

namespace Velundra.Games.Vehicles.RollerCoaster;

/// <summary>
/// What is seen of the track: the rail, and posts that carry it, down to the ground. It is built in pieces, so that only those in
/// view are drawn. Loops stand on their own feet.
/// </summary>
public sealed class Scaffold : Component
{
    private const float Piece = 9, Step = 0.18f;

    /// <summary>Shorter posts aren't worth one.</summary>
    private const float Shortest = 0.5f;

    public Track track = null!;

    /// <summary>Laid along the rail, again and again.</summary>
    public Picture? rail;

    /// <summary>A lamp where two pieces meet.</summary>
    public Picture? joint;
    public float width = 0.31f;
    public float pictureLength = 1.111f;
    public Color posts = new(0.45f, 0.13f, 0.32f);
    public float apart = 2.6f;
    public float ground = -4.9f;

    protected override void OnStart()
    {
        for (var from = 0f; from < track.Length; from += Piece)
        {
            LayRail(from, Math.Min(track.Length, from + Piece));
        }
        var farthest = float.MinValue;
        for (var way = 0f; way < track.Length; way += 0.2f)
        {
            var (place, angle) = track.At(way);
            if (place.X >= farthest + apart && Math.Abs(angle) <= 60 && place.Y >= ground + Shortest)
            {
                farthest = place.X;
                var post = new SceneObject("Post", Object).Add<LineRenderer>();
                (post.Width, post.Colors, post.Order, post.Points) = (0.15f, [posts], -1, [place, place with { Y = ground }]);
            }
        }
    }

    private void LayRail(float from, float to)
    {
        var points = new List<Vector2>();
        for (var way = from; way < to; way += Step)
        {
            points.Add(track.At(way).Place);
        }
        points.Add(track.At(to).Place);
        var piece = new SceneObject("Rail", Object).Add<LineRenderer>();
        (piece.Width, piece.Picture, piece.PictureLength, piece.PictureOffset) = (width, rail, pictureLength, -from / pictureLength);
        (piece.Order, piece.Points) = (8, [.. points]);
        var lamp = new SceneObject("Joint", Object) { Position = points[0] }.Add<SpriteRenderer>();
        (lamp.Picture, lamp.Order) = (joint, 9);
    }
}

namespace Velundra.Games.Vehicles.RollerCoaster;

/// <summary>Carry the track: one under every few units of it, down to the ground. Loops stand on their own feet.</summary>
public sealed class Posts : Component
{
    private const float LongEnough = 0.5f;

    public Track track = null!;
    public Color color = new(0.45f, 0.13f, 0.32f);
    public float apart = 2.6f;
    public float ground = -4.9f;

    protected override void OnStart()
    {
        var farthest = float.MinValue;
        for (var way = 0f; way < track.Length; way += 0.2f)
        {
            var (place, angle) = track.At(way);
            if (place.X < farthest + apart || Math.Abs(angle) > 60 || place.Y < ground + LongEnough)
            {
                continue;
            }
            farthest = place.X;
            var post = new SceneObject("Post", Object).Add<LineRenderer>();
            (post.Width, post.Colors, post.Order, post.Points) = (0.15f, [color], -1, [place, place with { Y = ground }]);
        }
    }
}

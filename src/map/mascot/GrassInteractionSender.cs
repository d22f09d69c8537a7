/*
 * Keeps a short trail of where the mascot's feet have been in static arrays, from which each piece
 * of grass works out its own angle. Every frame the sender ages the points, drops a new one once
 * the foot is far enough from the last, and pins the first to the foot. BendingGrass adds up the
 * push of the points in reach and eases towards that angle. There is one trail for all senders, so
 * a second one would write over it.
 */
namespace Velundra.Map;

/// <summary>Tells the high grass where the mascot walks and has just walked, so that it bends there and rises again.</summary>
public sealed class GrassInteractionSender : Component
{
    public const int TrailCount = 4;

    public SceneObject? footPoint;
    public float moveThreshold = 0.01f;
    public float strengthSmoothSpeed = 8;
    public float trailLifetime = 0.35f;
    public float minPointDistance = 0.12f;

    private static readonly Vector2[] trailPositions = new Vector2[TrailCount];

    /// <summary>Age and strength of each point, from 0 to 1.</summary>
    private static readonly Vector2[] trailData = new Vector2[TrailCount];

    private Vector2 lastPosition;

    /// <summary>How much it is moving, from 0 to 1.</summary>
    public static float PlayerMoveStrength { get; private set; }

    /// <summary>The newest first.</summary>
    public static ReadOnlySpan<Vector2> PlayerTrail => trailPositions;

    public static ReadOnlySpan<Vector2> PlayerTrailData => trailData;

    private Vector2 Foot => footPoint?.Position ?? Position;

    protected override void OnStart()
    {
        lastPosition = Foot;
        Array.Fill(trailPositions, lastPosition);
        // Fully aged and without strength, so that at first grass bends only for the foot itself.
        Array.Fill(trailData, new Vector2(1, 0));
        PlayerMoveStrength = 0;
    }

    protected override void OnFrame()
    {
        var foot = Foot;
        // From the last dropped point, not from the last frame, so that slow steps add up to a new
        // point as well.
        var way = Vector2.Distance(lastPosition, foot);
        var share = Math.Clamp(Clock.Delta * strengthSmoothSpeed, 0, 1);
        PlayerMoveStrength += ((way > moveThreshold ? 1 : 0) - PlayerMoveStrength) * share;
        var step = Clock.Delta / Math.Max(trailLifetime, 0.01f);
        for (var i = 0; i < TrailCount; i++)
        {
            trailData[i] = new Vector2(Math.Min(1, trailData[i].X + step), Math.Max(0, trailData[i].Y - step));
        }
        if (way >= minPointDistance)
        {
            // From the back, so that each point is copied on before it is overwritten; the oldest
            // drops out.
            for (var i = TrailCount - 1; i > 0; i--)
            {
                (trailPositions[i], trailData[i]) = (trailPositions[i - 1], trailData[i - 1]);
            }
            trailData[0] = new Vector2(0, Math.Clamp(PlayerMoveStrength, 0, 1));
            lastPosition = foot;
        }
        trailPositions[0] = foot;
        trailData[0].Y = Math.Max(trailData[0].Y, PlayerMoveStrength);
    }
}

/// <summary>High grass: it leans away from who walks through it.</summary>
public sealed class BendingGrass : Component
{
    private const float Reach = 0.75f;
    private const float MostDegrees = 42;

    private float bend;

    protected override void OnFrame()
    {
        var wanted = 0f;
        var trail = GrassInteractionSender.PlayerTrail;
        var data = GrassInteractionSender.PlayerTrailData;
        for (var i = 0; i < trail.Length; i++)
        {
            var way = Position - trail[i];
            // Falls from 1 at the point to 0 at Reach: grass 0.3 to the right gives 0.6, so the
            // newest point alone wants -25.2 degrees. Straight above or below, the reach ends at
            // about 0.47.
            var near = 1 - new Vector2(way.X, way.Y * 1.6f).Length() / Reach;
            if (near > 0)
            {
                // The newest point is where the feet are, walking or not.
                var strength = i == 0 ? 1 : data[i].Y * (1 - data[i].X);
                wanted -= MathF.CopySign(near * strength * MostDegrees, way.X);
            }
        }
        wanted = Math.Clamp(wanted, -MostDegrees, MostDegrees);
        // Close to zero it snaps upright once, and grass at rest then sets no angle.
        if (wanted != 0 || MathF.Abs(bend) > 0.05f)
        {
            bend += (wanted - bend) * Math.Clamp(Clock.Delta * 9, 0, 1);
            Object.LocalAngle = bend;
        }
        else if (bend != 0)
        {
            Object.LocalAngle = bend = 0;
        }
    }
}

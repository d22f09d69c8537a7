/*
 * Simulates a hanging rope as a row of points that store no speed: each step of physics moves them
 * on by their last displacement plus gravity, then pulls neighbours back to a fixed distance many
 * times over. After that the balloon is tugged towards the rope's end and blown about by noise.
 * The points are laid out on enabling, stepping and drawing wait until both ends are set, and
 * drawing shows what the last step left.
 */
namespace Velundra.Games.Daily.Balloon;

/// <summary>A place on the rope, and where it was a step ago: the difference is its speed.</summary>
public struct RopeSegment(Vector2 place)
{
    public Vector2 posNow = place;
    public Vector2 posOld = place;
}

/// <summary>The rope that ties a full balloon to the airship: it hangs, swings, and holds the balloon back in the wind.</summary>
public sealed class RopePhysic : Component
{
    private const int Passes = 50;

    private static readonly Vector2 Gravity = new(0, -0.3f);

    public LineRenderer? lineRenderer;
    public float ropeSegLen = 0.25f;
    /// <summary>
    /// A number of points, not a length: 35 times 0.25 gives the 8.75 that HoldBalloon lets the
    /// balloon stray.
    /// </summary>
    public int segmentLength = 35;
    public float lineWidth = 0.1f;
    public SceneObject? startPoint;
    public SceneObject? endPoint;
    public Body? balloonRb;
    public float ropeForce = 50;
    public float airStrength = 1.5f;
    public float airSpeed = 1;

    [NotInScene]
    public float noiseSeedX;

    [NotInScene]
    public float noiseSeedY;

    [NotInScene]
    public List<RopeSegment> ropeSegments { get; } = [];

    private bool IsTied => startPoint.Exists() && endPoint.Exists() && ropeSegments.Count > 1;

    /// <summary>Unties both ends: nothing is left to see, and the balloon rests.</summary>
    public void ResetRope()
    {
        if (balloonRb.Exists())
        {
            balloonRb!.Velocity = Vector2.Zero;
            balloonRb.AngularVelocity = 0;
        }
        lineRenderer?.Clear();
        // The points stay in the list; the missing ends alone make IsTied false, and only enabling
        // lays the rope out anew.
        startPoint = endPoint = null;
        balloonRb = null;
    }

    protected override void OnStart()
    {
        noiseSeedX = Chance.Range(0f, 100f);
        noiseSeedY = Chance.Range(0f, 100f);
    }

    protected override void OnEnable()
    {
        lineRenderer ??= Get<LineRenderer>();
        Build();
    }

    protected override void OnLateFrame()
    {
        if (IsTied && lineRenderer is not null)
        {
            lineRenderer.Width = lineWidth;
            // What it ties has moved on since the last step of physics.
            lineRenderer.Points = [startPoint!.Position, .. ropeSegments[1..^1].Select(segment => segment.posNow), endPoint!.Position];
        }
    }

    protected override void OnStep()
    {
        if (!IsTied)
        {
            return;
        }
        for (var i = 0; i < ropeSegments.Count; i++)
        {
            var now = ropeSegments[i].posNow;
            // The initializer runs after the constructor, so posOld keeps the place before this
            // move.
            ropeSegments[i] = new RopeSegment(now) { posNow = now + (now - ropeSegments[i].posOld) + Gravity * Clock.FixedDelta };
        }
        for (var pass = 0; pass < Passes; pass++)
        {
            Constrain();
        }
        if (balloonRb.Exists())
        {
            HoldBalloon(balloonRb!);
        }
    }

    private void Build()
    {
        ropeSegments.Clear();
        var from = startPoint.Exists() ? startPoint!.Position : Position;
        for (var i = 0; i < segmentLength; i++)
        {
            ropeSegments.Add(new RopeSegment(from - new Vector2(0, i * ropeSegLen)));
        }
    }

    private void Constrain()
    {
        Put(0, startPoint!.Position);
        Put(ropeSegments.Count - 1, endPoint!.Position);
        for (var i = 0; i < ropeSegments.Count - 1; i++)
        {
            var (one, next) = (ropeSegments[i].posNow, ropeSegments[i + 1].posNow);
            var distance = Vector2.Distance(one, next);
            // Points 0.35 apart with links of 0.25 give a change of 0.1 towards the upper one;
            // points too close are pushed apart. Coinciding points have no direction, and dividing
            // by 0 would spread NaN.
            var change = distance <= 0.00001f ? Vector2.Zero : (one - next) / distance * (distance - ropeSegLen);
            if (i == 0)
            {
                // The first point is pinned, so the second takes the whole correction.
                Put(1, next + change);
            }
            else
            {
                Put(i, one - change / 2);
                Put(i + 1, next + change / 2);
            }
        }
    }

    /// <summary>
    /// posOld stays as it was, so a correction also counts as speed in the next step.
    /// </summary>
    private void Put(int index, Vector2 place) => ropeSegments[index] = ropeSegments[index] with { posNow = place };

    private void HoldBalloon(Body balloon)
    {
        var away = balloon.Position - ropeSegments[^1].posNow;
        var length = ropeSegLen * segmentLength;
        if (away.Length() > length)
        {
            // Pulls only beyond the full length: 10 away is 1.25 too far, a force of 62.5.
            balloon.AddForce(-Vector2.Normalize(away) * (away.Length() - length) * ropeForce);
        }
        var time = Clock.Now * airSpeed;
        balloon.AddForce(new Vector2(SoftNoise.At(noiseSeedX, time) - 0.5f, SoftNoise.At(noiseSeedY, time) - 0.5f) * airStrength);
    }
}

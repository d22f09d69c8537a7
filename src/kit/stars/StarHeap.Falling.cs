namespace Velundra.Kit;

/// <summary>How stars fall, push each other aside and come to rest.</summary>
public sealed partial class StarHeap
{
    private const float Shoulder = 14;
    private const float RoundCorner = 30;
    private const float Gravity = 1500;

    private void Step(float seconds)
    {
        foreach (var body in bodies)
        {
            body.Before = body.Place;
            body.Speed.Y -= Gravity * seconds;
            body.Place += body.Speed * seconds;
        }
        var depth = Depth;
        for (var turn = 0; turn < 5; turn++)
        {
            PushApart();
            foreach (var body in bodies)
            {
                KeepInside(body, depth);
            }
        }
        var fastest = 0f;
        foreach (var body in bodies)
        {
            var fall = body.Speed.Y;
            body.Speed = (body.Place - body.Before) / seconds * 0.97f;
            if (body.IsFalling && fall < -200 && body.Speed.Y > fall * 0.6f)
            {
                // The first touch rings, and it hops once.
                body.IsFalling = false;
                body.Speed.Y = -fall * 0.28f;
                Sounds.PlayAt(clink);
            }
            // What creeps stands still.
            if (body.Speed.LengthSquared() < 6 * 6)
            {
                body.Place = body.Before;
            }
            body.Angle -= body.Speed.X * seconds / Ball * 0.8f;
            fastest = Math.Max(fastest, body.Speed.LengthSquared());
        }
        calmFor = fastest < 14 * 14 ? calmFor + seconds : 0;
    }

    private void PushApart()
    {
        for (var i = 0; i < bodies.Count; i++)
        {
            var one = bodies[i];
            for (var j = i + 1; j < bodies.Count; j++)
            {
                var other = bodies[j];
                var way = other.Place - one.Place;
                var apart = way.LengthSquared();
                if (apart is > 0.01f and < 4 * Ball * Ball)
                {
                    apart = MathF.Sqrt(apart);
                    way *= (2 * Ball - apart) / apart * 0.5f;
                    one.Place -= way;
                    other.Place += way;
                }
            }
        }
    }

    /// <summary>Between the walls, on the floor, and within the rounded corners.</summary>
    private static void KeepInside(Body body, float depth)
    {
        ref var place = ref body.Place;
        var side = Wall - Ball - body.Shy;
        place.X = Math.Clamp(place.X, -side, side);
        place.Z = Math.Clamp(place.Z, -depth, depth);
        place.Y = Math.Max(place.Y, Floor + Ball);
        if (!body.IsFalling)
        {
            // Under the rim the glass becomes narrower.
            place.Y = Math.Min(place.Y, Ceiling);
            var narrow = side - Math.Max(0, place.Y - Shoulder) * 0.6f;
            place.X = Math.Clamp(place.X, -narrow, narrow);
        }
        var (across, up) = (Math.Abs(place.X) - (Wall - RoundCorner), Floor + RoundCorner - place.Y);
        var reach = MathF.Sqrt(across * across + up * up);
        if (across > 0 && up > 0 && reach > RoundCorner - Ball)
        {
            var back = (RoundCorner - Ball) / reach;
            place.X = MathF.CopySign(Wall - RoundCorner + across * back, place.X);
            place.Y = Floor + RoundCorner - up * back;
        }
    }

    private sealed class Body
    {
        public Vector3 Place;
        public Vector3 Speed;
        public Vector3 Before;
        public float Angle;

        /// <summary>How far it keeps off the glass, so that no row stands there like a wall.</summary>
        public readonly float Shy = Chance.Range(0f, 16f);
        public bool IsFalling;
    }
}

namespace Velundra.Kit;

/// <summary>How the stars of a jar fall, push each other aside and come to rest. Measures are design pixels from its middle.</summary>
internal sealed class StarPile
{
    private const float Ball = 22;
    private const float Wall = 98;
    private const float Floor = -122;
    private const float Ceiling = 40;
    private const float Shoulder = 14;
    private const float RoundCorner = 30;
    private const float Gravity = 1500;

    private readonly List<Star> stars = [];

    /// <summary>A star has touched the heap.</summary>
    public event Action? Rang;

    /// <summary>From the back to the front.</summary>
    public IReadOnlyList<Star> Stars => stars;

    /// <summary>Seconds since something has moved.</summary>
    public float CalmFor { get; private set; }

    /// <summary>How many stars the heap is high.</summary>
    public float Height => stars.Count == 0 ? 0 : (stars.Max(star => star.Place.Y) - Floor + Ball) / (2 * Ball);

    /// <summary>How far back and forth from the middle their middles can be.</summary>
    public float Depth => (Wall - Ball) * MathF.Pow(stars.Count / (float)StarHeap.Most, 0.65f);

    public void Add(Vector3 place, float angle)
    {
        // Now to one side, now to the other: all come through the same mouth, and no star stands on the tips of another.
        var aside = Chance.Range(70f, 130f) * (stars.Count % 2 == 0 ? 1 : -1);
        stars.Add(new Star { Place = place, Speed = new Vector3(aside, -120, 0), Angle = angle, IsFalling = true });
        CalmFor = 0;
    }

    public void RemoveUppermost()
    {
        stars.Remove(stars.MaxBy(star => star.Place.Y)!);
        CalmFor = 0;
    }

    /// <summary>All hop.</summary>
    public void Stir()
    {
        foreach (var star in stars)
        {
            star.Speed += new Vector3(Chance.Range(-170f, 170f), Chance.Range(200f, 430f), 0);
        }
        CalmFor = 0;
    }

    /// <summary>So many lie there, as they did the last time if they were as many.</summary>
    public void Settle(int count, IReadOnlyList<Star> last)
    {
        stars.AddRange(last.Take(count));
        if (stars.Count < count)
        {
            stars.Clear();
            for (var i = 0; i < count; i++)
            {
                // Steps of the golden ratio spread evenly without looking regular.
                var across = (i * 0.618034f + 0.2f) % 1 * 2 - 1;
                var deep = i * 0.754878f % 1 * 2 - 1;
                stars.Add(new Star { Place = new Vector3(across * (Wall - Ball), Floor + Ball + i * 1.6f, deep * 10), Angle = i * 2.4f });
            }
            for (var i = 0; i < 240 && CalmFor < 0.1f; i++)
            {
                Step(1 / 60f);
            }
        }
        CalmFor = 1;
    }

    public void Step(float seconds)
    {
        foreach (var star in stars)
        {
            star.Before = star.Place;
            star.Speed.Y -= Gravity * seconds;
            star.Place += star.Speed * seconds;
        }
        var depth = Depth;
        for (var turn = 0; turn < 5; turn++)
        {
            PushApart();
            foreach (var star in stars)
            {
                KeepInside(star, depth);
            }
        }
        var fastest = 0f;
        foreach (var star in stars)
        {
            var fall = star.Speed.Y;
            star.Speed = (star.Place - star.Before) / seconds * 0.97f;
            if (star.IsFalling && fall < -200 && star.Speed.Y > fall * 0.6f)
            {
                // The first touch rings, and it hops once.
                star.IsFalling = false;
                star.Speed.Y = -fall * 0.28f;
                Rang?.Invoke();
            }
            // What creeps stands still.
            if (star.Speed.LengthSquared() < 6 * 6)
            {
                star.Place = star.Before;
            }
            star.Angle -= star.Speed.X * seconds / Ball * 0.8f;
            fastest = Math.Max(fastest, star.Speed.LengthSquared());
        }
        CalmFor = fastest < 14 * 14 ? CalmFor + seconds : 0;
        stars.Sort(static (a, b) => b.Place.Z.CompareTo(a.Place.Z));
    }

    private void PushApart()
    {
        for (var i = 0; i < stars.Count; i++)
        {
            var one = stars[i];
            for (var j = i + 1; j < stars.Count; j++)
            {
                var other = stars[j];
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
    private static void KeepInside(Star star, float depth)
    {
        ref var place = ref star.Place;
        var side = Wall - Ball - star.Shy;
        place.X = Math.Clamp(place.X, -side, side);
        place.Z = Math.Clamp(place.Z, -depth, depth);
        place.Y = Math.Max(place.Y, Floor + Ball);
        if (!star.IsFalling)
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

    public sealed class Star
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

namespace Velundra.Engine;

/// <summary>
/// One leaf of a book on its way from one side to the other, seen from above: it bends around a roller that lies under a
/// slanting fold. The spine is at x 0, the leaf lies on the side given, and what its outer edge is held by is one point.
/// </summary>
internal sealed class PageCurl
{
    private const int Strips = 6;
    private const float Shade = 0.34f;

    // So far the flat parts reach under the bent ones, that no gap shows.
    private const float Overlap = 0.015f;
    private static readonly Color Dark = new(0.23f, 0.16f, 0.37f);

    private readonly TriangleSheet front = new();
    private readonly TriangleSheet back = new();
    private readonly TriangleSheet shadow = new();
    private readonly List<Vector2> part = [];
    private readonly List<Vector2> cut = [];

    // What lies flat is drawn as a plain picture, which takes the processor a quarter of the time.
    private SKPath flatFront = new();
    private SKPath flatBack = new();
    private SKPath lifted = new();
    private SKMatrix laidOver;
    private Vector2 size;
    private Vector2 faceSize;
    private Vector2 reverseSize;
    private int side;

    // The fold begins where a point's way along this direction is 0; beyond, the leaf has left the book.
    private Vector2 along;
    private Vector2 start;
    private float roller;

    /// <summary>All that has left the book, with its shadow, and the fold behind it.</summary>
    public SKRect Area { get; private set; }

    /// <param name="leaf">Its width and height.</param>
    /// <param name="from">-1 if it lay on the left, 1 on the right.</param>
    /// <param name="held">The point of its outer edge that is held.</param>
    /// <param name="to">Where that point is now, as far as the spine lets it.</param>
    public void Bend(Vector2 leaf, int from, Vector2 held, Vector2 to)
    {
        (size, side) = (leaf, from);
        var (top, bottom) = (new Vector2(0, leaf.Y / 2), new Vector2(0, leaf.Y / -2));
        for (var i = 0; i < 3; i++)
        {
            to = Tied(Tied(to, top, held), bottom, held);
        }
        var way = held - to;
        var length = way.Length();
        if (length < 0.0001f)
        {
            (along, start, roller) = (new Vector2(from, 0), held, 0.0001f);
        }
        else
        {
            along = way / length;
            // Close to the book it lies flatter, and at the spine it can't bend at all.
            var room = -Math.Max(Vector2.Dot(top - held, along), Vector2.Dot(bottom - held, along)) - length / 2;
            roller = Math.Max(0.0001f, Math.Min(leaf.X * 0.12f, Math.Min(length / MathF.PI, room * 2 / MathF.PI)));
            start = held - along * (length + MathF.PI * roller) / 2;
        }
        Build();
    }

    /// <summary>The part that still faces us.</summary>
    public void DrawFront(Painter painter, Picture? face, Color paper)
    {
        DrawFlat(painter, flatFront, face, paper, isBack: false);
        front.Draw(painter, face, repeats: false, face is null ? paper : new Color(1, 1, 1));
    }

    /// <summary>The part that we see from behind, over its shadow.</summary>
    public void DrawBack(Painter painter, Picture? reverse, Color paper)
    {
        painter.Canvas.DrawPath(lifted, painter.Filled(Dark.WithAlpha(Shade)));
        shadow.Draw(painter, null, repeats: false, new Color(1, 1, 1));
        back.Draw(painter, reverse, repeats: false, reverse is null ? paper : new Color(1, 1, 1));
        DrawFlat(painter, flatBack, reverse, paper, isBack: true);
    }

    public void SetPictures(Picture? face, Picture? reverse) =>
        (faceSize, reverseSize) = (SizeOf(face), SizeOf(reverse));

    public void Free()
    {
        front.Free();
        back.Free();
        shadow.Free();
        flatFront.Dispose();
        flatBack.Dispose();
        lifted.Dispose();
    }

    private static Vector2 SizeOf(Picture? picture) => picture is null ? Vector2.One : new Vector2(picture.Width, picture.Height);

    /// <summary>Paper doesn't stretch: no point gets farther from the spine than it was.</summary>
    private static Vector2 Tied(Vector2 place, Vector2 spine, Vector2 held)
    {
        var (most, now) = (Vector2.Distance(held, spine), Vector2.Distance(place, spine));
        return now <= most ? place : spine + (place - spine) * (most / now);
    }

    private void Build()
    {
        front.Clear();
        back.Clear();
        shadow.Clear();
        var half = MathF.PI / 2 * roller;
        Cut(float.MinValue, Overlap);
        Outline(ref flatFront, Vector2.Zero);
        for (var i = 0; i < Strips; i++)
        {
            Add(front, half * i / Strips, half * (i + 1) / Strips, isBack: false);
        }
        for (var i = 0; i < Strips; i++)
        {
            Add(back, half + half * i / Strips, half + half * (i + 1) / Strips, isBack: true);
        }
        Cut(half * 2 - Math.Min(Overlap, half), float.MaxValue);
        Outline(ref flatBack, Vector2.Zero);
        var (a, shift) = (along, along * (2 * Vector2.Dot(along, start) + MathF.PI * roller));
        laidOver = new SKMatrix(1 - 2 * a.X * a.X, -2 * a.X * a.Y, shift.X, -2 * a.X * a.Y, 1 - 2 * a.Y * a.Y, shift.Y, 0, 0, 1);
        Cut(half, float.MaxValue);
        if (part.Count > 2)
        {
            ShadeAround();
        }
        else
        {
            // Nobody has lifted it yet: no shadow falls where the last one lay.
            Outline(ref lifted, Vector2.Zero);
        }
        Area = SKRect.Union(SKRect.Union(front.Area, back.Area), shadow.Area);
    }

    private void DrawFlat(Painter painter, SKPath outline, Picture? picture, Color paper, bool isBack)
    {
        if (outline.IsEmpty)
        {
            return;
        }
        var canvas = painter.Canvas;
        canvas.Save();
        if (isBack)
        {
            canvas.Concat(laidOver);
        }
        canvas.ClipPath(outline, SKClipOperation.Intersect, antialias: true);
        if (isBack)
        {
            canvas.Translate(side * size.X, 0);
            canvas.Scale(-1, 1);
        }
        var place = new SKRect(side < 0 ? -size.X : 0, size.Y / -2, side < 0 ? 0 : size.X, size.Y / 2);
        if (picture is null)
        {
            canvas.DrawRect(place, painter.Filled(paper));
        }
        else
        {
            painter.DrawPicture(picture, place, new Color(1, 1, 1));
        }
        canvas.Restore();
    }

    private void Outline(ref SKPath path, Vector2 shift)
    {
        path.Dispose();
        using var builder = new SKPathBuilder();
        for (var i = 0; i < part.Count; i++)
        {
            var point = new SKPoint(part[i].X + shift.X, part[i].Y + shift.Y);
            if (i == 0)
            {
                builder.MoveTo(point);
            }
            else
            {
                builder.LineTo(point);
            }
        }
        path = builder.Detach();
    }

    /// <summary>The strip of the leaf between two ways from the fold.</summary>
    private void Add(TriangleSheet sheet, float least, float most, bool isBack)
    {
        Cut(least, most);
        var first = -1;
        for (var i = 0; i < part.Count; i++)
        {
            var point = part[i];
            var across = point.X * side / size.X;
            // Left pages begin at their outer edge, right ones at the spine; behind it is the other way round.
            var u = side < 0 == isBack ? across : 1 - across;
            var v = 0.5f - point.Y / size.Y;
            var index = sheet.Add(Lifted(point), new Vector2(u, v) * (isBack ? reverseSize : faceSize), LightAt(point, isBack));
            first = first < 0 ? index : first;
            if (i > 1)
            {
                sheet.Triangle(first, index - 1, index);
            }
        }
    }

    private Vector2 Lifted(Vector2 point)
    {
        var way = Vector2.Dot(point - start, along);
        if (way <= 0)
        {
            return point;
        }
        var now = way < MathF.PI * roller ? roller * MathF.Sin(way / roller) : MathF.PI * roller - way;
        return point + along * (now - way);
    }

    private Color LightAt(Vector2 point, bool isBack)
    {
        var turn = Math.Clamp(Vector2.Dot(point - start, along) / roller, 0, MathF.PI);
        var light = isBack ? 0.8f + 0.2f * MathF.Pow(MathF.Sin(turn - MathF.PI / 2), 0.7f) : 1 - 0.2f * MathF.Sin(turn);
        return new Color(light, light, Math.Min(1, light + 0.02f));
    }

    /// <summary>Leaves in <see cref="part"/> what of the leaf lies between two ways from the fold.</summary>
    private void Cut(float least, float most)
    {
        part.Clear();
        part.Add(new Vector2(0, size.Y / 2));
        part.Add(new Vector2(side * size.X, size.Y / 2));
        part.Add(new Vector2(side * size.X, size.Y / -2));
        part.Add(new Vector2(0, size.Y / -2));
        if (least > float.MinValue)
        {
            Keep(least, 1);
        }
        if (most < float.MaxValue)
        {
            Keep(most, -1);
        }
    }

    private void Keep(float limit, int sign)
    {
        cut.Clear();
        for (var i = 0; i < part.Count; i++)
        {
            var (a, b) = (part[i], part[(i + 1) % part.Count]);
            var (wayA, wayB) = ((Vector2.Dot(a - start, along) - limit) * sign, (Vector2.Dot(b - start, along) - limit) * sign);
            if (wayA >= 0)
            {
                cut.Add(a);
            }
            if (wayA * wayB < 0)
            {
                cut.Add(Vector2.Lerp(a, b, wayA / (wayA - wayB)));
            }
        }
        part.Clear();
        part.AddRange(cut);
    }

    /// <summary>A soft rim around what has been lifted, wider the higher it is.</summary>
    private void ShadeAround()
    {
        var middle = Vector2.Zero;
        for (var i = 0; i < part.Count; i++)
        {
            part[i] = Lifted(part[i]);
            middle += part[i] / part.Count;
        }
        var width = size.X * 0.02f + roller * 0.9f;
        var (near, far) = (Dark.WithAlpha(Shade), Dark.WithAlpha(0));
        var mid = Dark.WithAlpha(0.11f);
        var shift = new Vector2(0.12f, -0.16f) * width;
        Outline(ref lifted, shift);
        for (var i = 0; i < part.Count; i++)
        {
            var (a, b) = (part[i], part[(i + 1) % part.Count]);
            if (Vector2.DistanceSquared(a, b) < 0.000001f)
            {
                continue;
            }
            var edge = Vector2.Normalize(b - a);
            var outwards = new Vector2(edge.Y, -edge.X);
            outwards = Vector2.Dot(outwards, (a + b) / 2 - middle) < 0 ? -outwards : outwards;
            Rim(a + shift, b + shift, outwards);
            var next = part[(i + 2) % part.Count];
            if (Vector2.DistanceSquared(b, next) > 0.000001f)
            {
                var after = Vector2.Normalize(next - b);
                var turned = new Vector2(after.Y, -after.X);
                turned = Vector2.Dot(turned, (b + next) / 2 - middle) < 0 ? -turned : turned;
                Corner(b + shift, outwards, turned);
            }
        }

        void Rim(Vector2 a, Vector2 b, Vector2 outwards)
        {
            var first = shadow.Add(a, default, near);
            shadow.Add(b, default, near);
            shadow.Add(a + outwards * width * 0.4f, default, mid);
            shadow.Add(b + outwards * width * 0.4f, default, mid);
            shadow.Add(a + outwards * width, default, far);
            shadow.Add(b + outwards * width, default, far);
            for (var i = first; i < first + 4; i += 2)
            {
                shadow.Triangle(i, i + 1, i + 2);
                shadow.Triangle(i + 1, i + 2, i + 3);
            }
        }

        void Corner(Vector2 at, Vector2 from, Vector2 to)
        {
            const int Steps = 4;
            var previous = from;
            for (var i = 1; i <= Steps; i++)
            {
                var now = Vector2.Normalize(Vector2.Lerp(from, to, (float)i / Steps) + from * 0.0001f);
                var first = shadow.Add(at, default, near);
                shadow.Add(at + previous * width * 0.4f, default, mid);
                shadow.Add(at + now * width * 0.4f, default, mid);
                shadow.Add(at + previous * width, default, far);
                shadow.Add(at + now * width, default, far);
                shadow.Triangle(first, first + 1, first + 2);
                shadow.Triangle(first + 1, first + 2, first + 3);
                shadow.Triangle(first + 2, first + 3, first + 4);
                previous = now;
            }
        }
    }
}

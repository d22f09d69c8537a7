using nkast.Aether.Physics2D.Collision.Shapes;
using nkast.Aether.Physics2D.Dynamics;
using Rigid = nkast.Aether.Physics2D.Dynamics.Body;
using Vertices = nkast.Aether.Physics2D.Common.Vertices;

namespace Velundra.Engine;

/// <summary>A solid collider as the simulation knows it: part of its carrier's body, or a piece of ground.</summary>
internal sealed class Solid(Collider collider)
{
    public const float GroundFriction = 0.4f;

    /// <summary>Forms stay this far apart, less what the simulation lets them sink in: to the eye they touch.</summary>
    private const float Skin = 0.005f;

    /// <summary>What is just growing out of nothing can't carry anything yet.</summary>
    private const float Smallest = 0.02f;
    private const float Tolerance = 0.0005f;

    private List<Vector3> outline = [];
    private List<Vector3> fresh = [];
    private Body? holder;
    private Rigid? rigid;
    private Rigid? ground;
    private (Vector2 Position, float Angle) groundPlace;
    private (int Layer, int Version) layers;

    private bool IsSolid
    {
        get
        {
            var size = collider.Bounds.Size;
            return !collider.IsTrigger && collider.Forms.Length > 0
                && (collider is EdgeCollider ? Math.Max(size.X, size.Y) : Math.Min(size.X, size.Y)) > Smallest;
        }
    }

    public void Update(World world)
    {
        if (!IsSolid)
        {
            Drop();
            return;
        }
        var carrier = collider.Carrier;
        var thing = carrier?.Object ?? collider.Object;
        var place = (thing.Position, thing.Angle);
        Trace(place.Position, place.Angle);
        var standing = (collider.Object.Layer, Layers.Version);
        if (rigid is null || rigid != (carrier?.Rigid ?? ground) || standing != layers || !HasSameParts())
        {
            Drop();
            layers = standing;
            holder = carrier;
            rigid = carrier?.Rigid ?? MakeGround(world, place);
            Build();
            Changed(carrier);
            (outline, fresh) = (fresh, outline);
        }
        else if (!IsSame())
        {
            Reshape();
            Changed(carrier);
            (outline, fresh) = (fresh, outline);
        }
        if (carrier is null && place != groundPlace)
        {
            PutGround(place);
        }
    }

    /// <summary>What lay on it falls.</summary>
    public void Drop()
    {
        if (rigid is null)
        {
            return;
        }
        rigid.WakeNeighbours();
        if (ground is not null)
        {
            ground.World?.Remove(ground);
        }
        else
        {
            RemoveParts();
            holder!.IsWeighed = false;
        }
        (rigid, ground, holder) = (null, null, null);
    }

    private Rigid MakeGround(World world, (Vector2 Position, float Angle) place)
    {
        ground = new Rigid();
        world.Add(ground);
        PutGround(place);
        return ground;
    }

    private void PutGround((Vector2 Position, float Angle) place)
    {
        groundPlace = place;
        ground!.SetTransform(place.Position.ToSimulation(), place.Angle * MathF.PI / 180);
        ground.WakeNeighbours();
    }

    private void Changed(Body? carrier)
    {
        if (carrier is not null)
        {
            carrier.IsWeighed = false;
        }
        // Tells the simulation's map that the forms cover another area.
        rigid!.SetTransform(rigid.Position, rigid.Rotation);
        rigid.Awake = true;
        rigid.WakeNeighbours();
    }

    /// <summary>All corners in the space of the body, unscaled; each form ends with its radius and its corners' count.</summary>
    private void Trace(Vector2 position, float angle)
    {
        fresh.Clear();
        var turn = Matrix3x2.CreateRotation(-angle * MathF.PI / 180);
        foreach (var form in collider.Forms)
        {
            foreach (var point in form.Points)
            {
                fresh.Add(new Vector3(Vector2.Transform(point - position, turn), 0));
            }
            fresh.Add(new Vector3(form.Radius, 0, form.Points.Length));
        }
    }

    private bool HasSameParts()
    {
        var isSame = fresh.Count == outline.Count;
        for (var i = 0; i < fresh.Count && isSame; i++)
        {
            isSame = fresh[i].Z == outline[i].Z;
        }
        return isSame;
    }

    private bool IsSame()
    {
        for (var i = 0; i < fresh.Count; i++)
        {
            if (Math.Abs(fresh[i].X - outline[i].X) > Tolerance || Math.Abs(fresh[i].Y - outline[i].Y) > Tolerance)
            {
                return false;
            }
        }
        return true;
    }

    private void Build()
    {
        var friction = collider.Carrier?.Friction ?? GroundFriction;
        foreach (var shape in Shapes())
        {
            rigid!.Add(new Fixture(shape) { Tag = collider, Friction = friction, Restitution = collider.Carrier?.Bounce ?? 0 });
        }
    }

    /// <summary>A form that grows or is squashed keeps its contacts: a tower stands through it.</summary>
    private void Reshape()
    {
        var shapes = Shapes().GetEnumerator();
        foreach (var fixture in rigid!.FixtureList)
        {
            if (fixture.Tag != collider || !shapes.MoveNext())
            {
                continue;
            }
            switch (fixture.Shape, shapes.Current)
            {
                case (PolygonShape old, PolygonShape polygon):
                    old.Radius = polygon.Radius;
                    old.Vertices = polygon.Vertices;
                    break;
                case (CircleShape old, CircleShape circle):
                    old.Radius = circle.Radius;
                    old.Position = circle.Position;
                    break;
                default:
                    RemoveParts();
                    Build();
                    return;
            }
        }
    }

    private void RemoveParts()
    {
        for (var i = rigid!.FixtureList.Count - 1; i >= 0; i--)
        {
            if (rigid.FixtureList[i].Tag == collider)
            {
                rigid.Remove(rigid.FixtureList[i]);
            }
        }
    }

    private IEnumerable<Shape> Shapes()
    {
        if (collider is EdgeCollider { EdgeRadius: 0 })
        {
            if (Line() is { Count: > 1 } line)
            {
                yield return new ChainShape(line);
            }
            yield break;
        }
        var corners = new Vertices();
        foreach (var corner in fresh)
        {
            if (corner.Z == 0)
            {
                corners.Add(new(corner.X, corner.Y));
                continue;
            }
            var radius = corner.X;
            if (corners.Count > 2)
            {
                yield return Polygon(radius > 0 ? Rounded(corners, radius) : corners);
            }
            else
            {
                foreach (var end in corners)
                {
                    yield return new CircleShape(radius, 1) { Position = end };
                }
                if (corners.Count == 2)
                {
                    yield return Polygon(Stick(corners[0].ToVector(), corners[1].ToVector(), radius));
                }
            }
            corners = [];
        }
    }

    /// <summary>One line in place of single edges, so that nothing stumbles where two of them join.</summary>
    private Vertices Line()
    {
        var line = new Vertices();
        foreach (var corner in fresh)
        {
            var point = new Vector2(corner.X, corner.Y);
            if (corner.Z == 0 && (line.Count == 0 || Vector2.Distance(line[^1].ToVector(), point) > 2 * Skin))
            {
                line.Add(point.ToSimulation());
            }
        }
        return line;
    }

    private static PolygonShape Polygon(Vertices corners) => new(corners, 1) { Radius = Skin };

    private static Vertices Stick(Vector2 start, Vector2 end, float radius)
    {
        var along = Vector2.Normalize(end - start) * Math.Max(radius, Skin);
        var across = new Vector2(along.Y, -along.X).ToSimulation();
        var (from, to) = (start.ToSimulation(), end.ToSimulation());
        return [from + across, to + across, to - across, from - across];
    }

    /// <summary>The sides move out by the radius; each corner becomes a short slope.</summary>
    private static Vertices Rounded(Vertices corners, float radius)
    {
        var round = new Vertices(corners.Count * 2);
        for (var i = 0; i < corners.Count; i++)
        {
            var (start, end) = (corners[i], corners[(i + 1) % corners.Count]);
            var along = Vector2.Normalize((end - start).ToVector()) * radius;
            var outwards = new Vector2(along.Y, -along.X).ToSimulation();
            round.Add(start + outwards);
            round.Add(end + outwards);
        }
        return round;
    }
}

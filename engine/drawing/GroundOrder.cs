namespace Velundra.Engine;

/// <summary>
/// A ground on which things stand and walk. Each object directly below is one thing, its place where it touches the
/// ground: whatever stands lower is nearer and covers what stands higher.
/// </summary>
[InBundles]
public sealed class GroundOrder : Component
{
    private static readonly List<GroundOrder> Grounds = [];
    private static readonly Comparison<(float Height, int Index, SceneObject Thing)> FarFirst =
        (a, b) => a.Height != b.Height ? b.Height.CompareTo(a.Height) : a.Index.CompareTo(b.Index);

    private readonly List<(float Height, int Index, SceneObject Thing)> things = [];

    /// <summary>Whether somewhere a thing has passed another since they were last put in order.</summary>
    internal static bool HasChanged
    {
        get
        {
            foreach (var ground in Grounds)
            {
                for (var i = 1; i < ground.things.Count; i++)
                {
                    if (ground.things[i].Thing.Position.Y > ground.things[i - 1].Thing.Position.Y)
                    {
                        return true;
                    }
                }
            }
            return false;
        }
    }

    /// <summary>From the farthest to the nearest.</summary>
    internal List<(float Height, int Index, SceneObject Thing)> PutInOrder()
    {
        things.Clear();
        foreach (var thing in Object.Children)
        {
            things.Add((thing.Position.Y, things.Count, thing));
        }
        things.Sort(FarFirst);
        return things;
    }

    internal override void Enter()
    {
        Grounds.Add(this);
        DrawOrder.Changed();
    }

    internal override void Leave()
    {
        Grounds.Remove(this);
        DrawOrder.Changed();
    }
}

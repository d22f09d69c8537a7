namespace Velundra.Games.Vehicles.Common;

/// <summary>Its children stand beside the road by turns right and left, come nearer, and begin again behind the horizon.</summary>
public sealed class Roadside : Component
{
    /// <summary>From the middle of the road, where it is nearest.</summary>
    public float aside = 6.5f;

    /// <summary>The depth at which they leave the picture.</summary>
    public float nearest = 0.55f;

    /// <summary>Share of the road's speed.</summary>
    public float objectSpeed = 0.25f;

    /// <summary>How far below the horizon they are for each unit of depth beyond it.</summary>
    public float rise = 2;

    protected override void OnLateFrame()
    {
        if (PseudoRoad.Main is not { } road)
        {
            return;
        }
        var (children, length) = (Object.Children, road.MaxDepth * 1.25f - nearest);
        for (var i = 0; i < children.Count; i++)
        {
            var ahead = (i * length / children.Count - PseudoRoad.Distance * objectSpeed) % length;
            var depth = nearest + (ahead < 0 ? ahead + length : ahead);
            PseudoRoad.GetPerspective(depth, out var t, out var scale);
            var side = i % 2 == 0 ? 1 : -1;
            var thing = children[i];
            var beyond = MathF.Max(0, depth - road.MaxDepth);
            thing.LocalPosition = new Vector2(side * (aside + i % 3) * scale, road.RoadY(Math.Min(t, 1)) - beyond * rise);
            thing.LocalScale = new Vector2(scale);
            // It comes up behind the land, then stands on it.
            thing.Get<SpriteRenderer>()!.Order = beyond > 0 ? 3 : 1000 - (int)(depth * 200);
        }
    }
}

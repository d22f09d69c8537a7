using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.RoadWorld;

/// <summary>
/// Whatever stands beside the road: it rises from behind the horizon, comes nearer and larger, and goes back to its pool when
/// it has passed. Another theme is seen from the horizon on; what stands there already stays.
/// </summary>
public sealed class RoadSideSpawner : Component
{
    private const int AtOnce = 8, AtFirst = 200;

    public RoadTheme? normalTheme;

    /// <summary>Instead of it where the road is dirt.</summary>
    public RoadTheme? dirtTheme;

    /// <summary>Stands where another surface begins.</summary>
    public RoadChunk? transitionChunk;

    /// <summary>The heights where things begin to rise, where the horizon is, and where they have their full size.</summary>
    public SceneObject? spawnPoint;
    public SceneObject? horizonLine;
    public SceneObject? maxScaleLine;
    public float riseDistance = 1.5f;
    public float behindWidthRatio = 0.9f;
    public float baseScale = 1;

    /// <summary>Sizes at the beginning of the rise, at the line of the full size, and at the lower edge.</summary>
    public float startScale = 0.3f;
    public float endScale = 1.2f;
    public float bottomScale = 1.8f;
    public float heightSquash = 0.85f;

    /// <summary>From the edge of the road.</summary>
    public float spreadMin = 0.5f;
    public float spreadMax = 3;
    public float spread = 1;

    /// <summary>Share of the road's speed.</summary>
    public float objectSpeed = 0.5f;
    public float minGap;
    public float maxGap = 0.2f;
    public float jitterDepth = 0.5f;
    public bool randomFlip = true;

    /// <summary>Nearer than this it has passed.</summary>
    public float despawnWidthScale = 2.5f;
    public float minItemSpacing = 0.4f;
    public float yOffset;
    public float XOffset;

    /// <summary>Orders of drawing behind the horizon, and from there to the lower edge.</summary>
    public int behindMin = 10;
    public int behindMax = 400;
    public int baseSortingOrder = 600;
    public int frontRange = 300;
    public int partStride = 4;

    private readonly List<Item> items = [];
    private readonly Dictionary<SceneObject, Stack<Item>> pools = [];
    private float nextL;
    private float nextR;
    private float objDist;
    private bool started;

    /// <summary>What a new thing needs from its beginning to the horizon.</summary>
    public float SecondsToHorizon { get; private set; }

    public void SetTheme(RoadTheme? theme) => (normalTheme, dirtTheme) = (theme, null);

    protected override void OnEnable() => PseudoRoad.BoundarySet += OnBoundary;

    protected override void OnDisable() => PseudoRoad.BoundarySet -= OnBoundary;

    protected override void OnLateFrame()
    {
        if (PseudoRoad.Main is not { } road)
        {
            return;
        }
        var speed = road.speed * objectSpeed;
        objDist += speed * Clock.Delta;
        var view = Measure(road);
        SecondsToHorizon = (view.Far - view.Horizon) / MathF.Max(speed, 0.0001f);
        var cap = started ? AtOnce : AtFirst;
        if (!started)
        {
            started = true;
            nextL = objDist + road.uvDepthScale;
            nextR = nextL + (minGap + maxGap) / 2 + 0.5f;
        }
        for (var i = 0; i < cap && nextL - objDist <= view.Far; i++)
        {
            nextL = SpawnNext(road, nextL, ChunkSide.Left);
        }
        for (var i = 0; i < cap && nextR - objDist <= view.Far; i++)
        {
            nextR = SpawnNext(road, nextR, ChunkSide.Right);
        }
        for (var i = items.Count - 1; i >= 0; i--)
        {
            if (!Place(road, view, items[i]))
            {
                items[i].Thing.ActiveSelf = false;
                pools[items[i].Source].Push(items[i]);
                items.RemoveAt(i);
            }
        }
    }

    private static float Eased(float share) => Math.Clamp(Ease.InOutSine.At(Math.Clamp(share, 0, 1)), 0, 1);

    private static float Between(float from, float to, float share) => from + (to - from) * share;

    private static float Share(float value, float from, float to) => from == to ? 0 : Math.Clamp((value - from) / (to - from), 0, 1);

    private View Measure(PseudoRoad road)
    {
        var t = horizonLine is null ? 0.9f : Math.Clamp(TFromWorldY(road, horizonLine), 0.05f, 1);
        var y = road.RoadY(t);
        var low = spawnPoint is null ? y - 1 : WorldToRoadLocalY(road, spawnPoint);
        var peak = maxScaleLine is null ? road.RoadY(0.35f) : WorldToRoadLocalY(road, maxScaleLine);
        var horizon = road.uvDepthScale / road.WidthAt(t);
        return new(t, y, Math.Min(low, y - 0.01f), Math.Min(peak, y - 0.01f), horizon, horizon + MathF.Max(riseDistance, 0.05f));
    }

    private float WorldToRoadLocalY(PseudoRoad road, SceneObject marker) => road.Object.ToLocal(new Vector2(0, marker.Position.Y - yOffset)).Y;

    /// <summary>Where on the road a marker's height is.</summary>
    private float TFromWorldY(PseudoRoad road, SceneObject marker)
    {
        var (wanted, nearest) = (WorldToRoadLocalY(road, marker), 0f);
        for (var i = 1; i <= 100; i++)
        {
            if (Math.Abs(road.RoadY(i / 100f) - wanted) < Math.Abs(road.RoadY(nearest) - wanted))
            {
                nearest = i / 100f;
            }
        }
        return nearest;
    }

    /// <returns>Whether it is still on its way.</returns>
    private bool Place(PseudoRoad road, in View view, Item item)
    {
        var z = item.WorldZ - objDist;
        if (z > view.Far)
        {
            item.Thing.ActiveSelf = false;
            return true;
        }
        float y, scale, across;
        int order;
        var span = MathF.Max(view.Y - view.Low + view.Y - view.Peak, 0.0001f);
        if (z > view.Horizon)
        {
            var k = Share(z, view.Far, view.Horizon);
            y = Between(view.Low, view.Y, k);
            scale = Between(startScale, endScale, Eased((y - view.Low) / span));
            across = road.WidthAt(view.T) * Between(behindWidthRatio, 1, k);
            order = Slot(behindMin, behindMax, k);
        }
        else
        {
            if (!PseudoRoad.GetPerspective(z, out var t, out across) || across > despawnWidthScale)
            {
                return false;
            }
            y = road.RoadY(t);
            scale = y > view.Peak
                ? Between(startScale, endScale, Eased((view.Y - view.Low + view.Y - y) / span))
                : Between(endScale, bottomScale, Share(y, view.Peak, road.RoadY(0)));
            order = Slot(baseSortingOrder, baseSortingOrder + frontRange, Share(t, view.T, 0));
        }
        var size = scale * baseScale * item.Scale;
        var place = new Vector2(across * item.Sign * (road.bottomWidth / 2 + item.OutDist * spread), y + heightSquash * size * item.PivotY);
        item.Thing.Position = road.Object.ToWorld(place) + new Vector2(XOffset, yOffset);
        item.Thing.LocalScale = new Vector2(size * item.Flip, heightSquash * size);
        // Nobody answers through the hill: a touch on the meadow isn't meant for whoever still comes up behind it.
        item.Touch?.Enabled = z <= view.Horizon || place.Y > view.Y;
        for (var i = 0; i < item.Shown.Length; i++)
        {
            item.Shown[i].Order = order + item.OrderOffset[i];
        }
        item.Thing.ActiveSelf = true;
        return true;
    }

    private int Slot(int min, int max, float share)
    {
        var stride = Math.Max(partStride, 1);
        return min + stride * (int)MathF.Round(Math.Clamp(share, 0, 1) * Math.Max((max - min) / stride, 1));
    }

    private float SpawnNext(PseudoRoad road, float z, ChunkSide side)
    {
        var isDirt = PseudoRoad.SurfaceAt(PseudoRoad.Distance + road.MaxDepth) == PseudoRoad.Surface.Dirt;
        var theme = isDirt && dirtTheme is not null ? dirtTheme : normalTheme;
        var other = side == ChunkSide.Left ? ChunkSide.Right : ChunkSide.Left;
        var chunk = theme?.PickChunk(side) ?? theme?.PickChunk(other) ?? theme?.PickChunk(ChunkSide.Both);
        return chunk is null ? z + 1 : Spawn(chunk, z, side == ChunkSide.Left ? -1 : 1);
    }

    /// <returns>Where the next one may begin.</returns>
    private float Spawn(RoadChunk chunk, float startZ, int forcedSign)
    {
        var extent = minItemSpacing;
        foreach (var data in chunk.GetItems())
        {
            var item = Take(data.Template);
            item.Flip = randomFlip && Chance.OneIn(2) ? -1 : 1;
            item.WorldZ = startZ + data.Depth + Chance.Range(-jitterDepth, jitterDepth);
            item.Sign = forcedSign != 0 ? forcedSign : chunk.side == ChunkSide.Left || (chunk.side == ChunkSide.Both && data.X < 0) ? -1 : 1;
            item.OutDist = Chance.Range(Math.Min(spreadMin, spreadMax), Math.Max(spreadMin, spreadMax));
            (item.Scale, item.PivotY) = (data.Scale, data.PivotY);
            items.Add(item);
            extent = MathF.Max(extent, data.Depth);
        }
        return startZ + extent + Chance.Range(minGap, maxGap);
    }

    private Item Take(SceneObject template)
    {
        if (!pools.TryGetValue(template, out var pool))
        {
            pools[template] = pool = new Stack<Item>();
        }
        return pool.Count > 0 ? pool.Pop() : new Item(template, Object);
    }

    private void OnBoundary(float roadBoundaryZ)
    {
        if (transitionChunk is not null)
        {
            nextL = Spawn(transitionChunk, MathF.Max(nextL, nextR), 0);
            nextR = nextL + 0.5f;
        }
    }

    /// <param name="T">The horizon's share of the road's height.</param>
    /// <param name="Y">Its height.</param>
    /// <param name="Low">Where things begin to rise.</param>
    /// <param name="Peak">Where they have their full size.</param>
    /// <param name="Horizon">How far the horizon is.</param>
    /// <param name="Far">How far away things begin.</param>
    private readonly record struct View(float T, float Y, float Low, float Peak, float Horizon, float Far);

    private sealed class Item
    {
        public Item(SceneObject source, SceneObject below)
        {
            (Source, Thing) = (source, source.Copy(below));
            Thing.Name = "SideObj";
            Thing.ActiveSelf = false;
            Touch = Thing.Get<Collider>();
            Shown = [.. Thing.GetBelow<SpriteRenderer>(inactive: true)];
            var (low, high) = (Shown.Min(shown => shown.Order), Shown.Max(shown => shown.Order));
            OrderOffset = [.. Shown.Select((shown, i) => low == high ? i : shown.Order - low)];
        }

        public SceneObject Source { get; }

        public SceneObject Thing { get; }

        public Collider? Touch { get; }

        public SpriteRenderer[] Shown { get; }

        public int[] OrderOffset { get; }

        public float WorldZ { get; set; }

        public int Sign { get; set; }

        public int Flip { get; set; }

        public float OutDist { get; set; }

        public float Scale { get; set; }

        public float PivotY { get; set; }
    }
}

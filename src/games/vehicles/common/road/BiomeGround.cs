namespace Velundra.Games.Vehicles.Common;

/// <summary>
/// The land on both sides of the road, a picture from the lower edge to the horizon. A new one sweeps in from there behind a
/// band. Only then is it a mesh, which costs the processor three times as much as a sprite.
/// </summary>
public sealed class BiomeGround : Component
{
    /// <summary>Shows the land while nothing changes.</summary>
    public SpriteRenderer still = null!;

    public int rows = 160;

    /// <summary>How deep the band is.</summary>
    public float transitionLength = 2;

    /// <summary>Share of the road's speed.</summary>
    public float sweepSpeed = 0.5f;

    private MeshRenderer renderer = null!;
    private RowMesh mesh = null!;
    private Picture? band;
    private bool flip;

    /// <summary>How far it has come, in depth.</summary>
    private float gDist;
    private float boundary = float.MaxValue;

    /// <summary>A new land is on its way.</summary>
    public bool IsBusy => boundary < float.MaxValue;

    public void SetInstant(Picture? tile)
    {
        if (tile is not null)
        {
            (still.Picture, boundary) = (tile, float.MaxValue);
            Show();
        }
    }

    /// <param name="newTile">The land that comes.</param>
    /// <param name="transition">Lies between both; without it they meet at an edge. It ends in their colours.</param>
    /// <param name="flipTransition">The band was drawn for the other way.</param>
    public void StartSweep(Picture? newTile, Picture? transition, bool flipTransition)
    {
        if (PseudoRoad.Main is { } road && newTile is not null)
        {
            (mesh[0], mesh[1], mesh[2]) = (still.Picture, transition, newTile);
            (band, flip, boundary) = (transition, flipTransition, gDist + road.MaxDepth);
            Show();
        }
    }

    protected override void OnCreate()
    {
        renderer = Need<MeshRenderer>();
        mesh = new RowMesh(renderer, Math.Max(rows, 4), null, null, null);
        renderer.Visible = false;
    }

    protected override void OnLateFrame()
    {
        if (!IsBusy || PseudoRoad.Main is not { } road)
        {
            return;
        }
        gDist += road.speed * sweepSpeed * Clock.Delta;
        if (gDist > boundary + transitionLength - road.uvDepthScale + 0.1f)
        {
            (still.Picture, boundary) = (mesh[2], float.MaxValue);
        }
        Show();
    }

    private void Show()
    {
        (renderer.Visible, still.Visible) = (IsBusy, !IsBusy);
        if (IsBusy && PseudoRoad.Main is { } road)
        {
            Draw(road);
        }
    }

    private void Draw(PseudoRoad road)
    {
        // The mesh shows each land just where its picture lies.
        var (width, height) = (still.Picture!.Width / Screen.PixelsPerUnit, still.Picture.Height / Screen.PixelsPerUnit);
        var foot = still.Position.Y - height / 2;
        var across = band is null ? 1 : width / 2 / (band.Width / Screen.PixelsPerUnit);
        for (var row = 0; row < rows; row++)
        {
            var (near, far) = ((float)row / rows, (row + 1f) / rows);
            var (from, to) = (road.uvDepthScale / road.WidthAt(near) + gDist, road.uvDepthScale / road.WidthAt(far) + gDist);
            var part = PickSub((from + to) / 2);
            // The lowest row reaches below the road's foot.
            var (low, high) = (row == 0 ? foot : road.RoadY(near), road.RoadY(far));
            mesh.Set(
                row,
                part,
                part == 1 ? new(low, width / 2, -across, across, Along(from)) : new(low, width / 2, 0, 1, (low - foot) / height),
                part == 1 ? new(high, width / 2, -across, across, Along(to)) : new(high, width / 2, 0, 1, (high - foot) / height));
        }
        mesh.Show();
    }

    /// <summary>0 the old land, 1 the band, 2 the new land.</summary>
    private int PickSub(float depth)
    {
        var share = (depth - boundary) / transitionLength;
        return share < 0 ? 0 : share > 1 ? 2 : band is not null ? 1 : share < 0.5f ? 0 : 2;
    }

    private float Along(float depth)
    {
        var share = (depth - boundary) / transitionLength;
        return flip ? 1 - share : share;
    }
}

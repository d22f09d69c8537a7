using SkiaSharp;

namespace Velundra.Games.Science.Maze;

/// <summary>
/// The cloud that climbs into the maze. Around Zumi it lifts, and what he has seen stays clear. It is soft, so it is drawn small
/// and enlarged: hundreds of puffs cost next to nothing.
/// </summary>
public sealed class GridFogController : Renderer
{
    private const float FadeIn = 0.3f;
    private const float FadeOut = 0.5f;

    /// <summary>Pixels of the small picture in a unit.</summary>
    private const int Fine = 14;

    public FogTilemap fogTilemapA = null!;
    public FogTilemap fogTilemapB = null!;
    public Picture[] fogTiles = [];
    public Vector2 scaleRange = new(0.8f, 1.5f);
    public float idleMoveAmount = 0.05f;
    public float idleSpeedMin = 0.5f;
    public float idleSpeedMax = 1.5f;
    public SceneObject? player;
    public int revealRadius = 2;
    public float fogMoveDuration = 3;

    /// <summary>Where the second layer comes to lie, so that its puffs cover the gaps of the first.</summary>
    public Vector2 aside = new(0.45f, 0.4f);

    private SKSurface? surface;
    private SKImage? drawn;
    private Cell previousPlayerCellA, previousPlayerCellB;
    private Vector2 reach;
    private float shownAlpha = 1;

    /// <summary>The cloud has come: now it lifts around him.</summary>
    [NotInScene]
    public bool isFogActive { get; private set; }

    protected override bool IsInWorldSpace => true;

    protected override int? Look => Changes;

    /// <param name="delayPerTile">Seconds from one puff to the next; 0 lets all come while the cloud drifts in.</param>
    public void EnableFogGradually(float delayPerTile)
    {
        if (Find.First<MazeStageController>() is { } stage)
        {
            reach = new Vector2(stage.layout.Width + 5, stage.layout.Height + 5) / 2;
        }
        var far = new Vector2(2 * reach.X, 1.5f);
        Come(fogTilemapA, -far, Vector2.Zero);
        Come(fogTilemapB, far, aside);
        Run(Fill(delayPerTile));
    }

    public void ClearFogCompletely()
    {
        StopAll();
        isFogActive = false;
        this.Change(1, 0, fogMoveDuration / 2, alpha => shownAlpha = alpha).Then(() =>
        {
            fogTilemapA.Clear();
            fogTilemapB.Clear();
        });
        fogTilemapA.Object.MoveTo(new Vector2(-reach.X, 1), fogMoveDuration).Ease(Ease.InOutSine);
        fogTilemapB.Object.MoveTo(new Vector2(reach.X, 1), fogMoveDuration).Ease(Ease.InOutSine);
    }

    public override void Draw(Painter painter)
    {
        if (fogTilemapA.Puffs.Count + fogTilemapB.Puffs.Count == 0)
        {
            return;
        }
        var camera = Camera.Main;
        var half = new Vector2(camera.HalfWidth, camera.HalfHeightSeen) + Vector2.One;
        var size = new SKSizeI((int)(2 * half.X * Fine) + 1, (int)(2 * half.Y * Fine) + 1);
        if (surface is null || surface.Canvas.DeviceClipBounds.Size != size)
        {
            surface?.Dispose();
            surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        }
        // Whole pixels of the small picture, or the cloud would tremble when the view moves.
        var corner = new Vector2(MathF.Floor((camera.Position.X - half.X) * Fine), MathF.Floor((camera.Position.Y - half.Y) * Fine)) / Fine;
        surface.Canvas.Clear();
        DrawLayer(painter, surface.Canvas, fogTilemapB, corner, size.Height);
        DrawLayer(painter, surface.Canvas, fogTilemapA, corner, size.Height);
        drawn?.Dispose();
        drawn = surface.Snapshot();
        painter.Canvas.Save();
        painter.Canvas.Scale(1, -1);
        painter.SetTint(new Color(1, 1, 1, shownAlpha));
        painter.Canvas.DrawImage(drawn, SKRect.Create(corner.X, -corner.Y - size.Height / (float)Fine, size.Width / (float)Fine, size.Height / (float)Fine), new SKSamplingOptions(SKFilterMode.Linear), painter.Paint);
        painter.ClearTint();
        painter.Canvas.Restore();
    }

    protected override void OnFrame()
    {
        if (fogTilemapA.Puffs.Count + fogTilemapB.Puffs.Count == 0)
        {
            return;
        }
        fogTilemapA.Live(Clock.Delta, FadeIn, FadeOut);
        fogTilemapB.Live(Clock.Delta, FadeIn, FadeOut);
        Changes++;
        if (isFogActive && player.Exists())
        {
            Reveal(fogTilemapA, ref previousPlayerCellA);
            Reveal(fogTilemapB, ref previousPlayerCellB);
        }
    }

    protected override void OnDestroy()
    {
        drawn?.Dispose();
        surface?.Dispose();
    }

    private void Come(FogTilemap layer, Vector2 from, Vector2 to)
    {
        layer.Position = from;
        layer.Object.MoveTo(to, fogMoveDuration).Ease(Ease.InOutSine);
    }

    /// <summary>All in no order, and done when the cloud has arrived: then the child can steer.</summary>
    private IEnumerator<Wait> Fill(float delayPerTile)
    {
        var cells = new List<Cell>();
        for (var x = -(int)reach.X; x <= reach.X; x++)
        {
            for (var y = -(int)reach.Y; y <= reach.Y; y++)
            {
                cells.Add(new Cell(x, y));
            }
        }
        Chance.Shuffle(cells);
        var each = delayPerTile > 0 ? delayPerTile : (fogMoveDuration - FadeIn) / cells.Count;
        var begun = Clock.Now;
        for (var i = 0; i < cells.Count; i++)
        {
            if ((Clock.Now - begun) < i * each)
            {
                yield return Wait.Frame;
            }
            fogTilemapA.Put(cells[i], NewPuff(cells[i]));
            fogTilemapB.Put(cells[^(i + 1)], NewPuff(cells[^(i + 1)]));
        }
        yield return Wait.Seconds(FadeIn);
        isFogActive = true;
        previousPlayerCellA = previousPlayerCellB = new Cell(int.MinValue, 0);
    }

    private FogTilemap.Puff NewPuff(Cell cell) => new(
        cell,
        Chance.Range(0, fogTiles.Length),
        Chance.Range(scaleRange.X, scaleRange.Y),
        new Vector2(Chance.Range(0, MathF.Tau), Chance.Range(0, MathF.Tau)),
        Chance.Range(idleSpeedMin, idleSpeedMax));

    private void Reveal(FogTilemap layer, ref Cell previous)
    {
        var middle = layer.CellAt(player!.Position);
        if (middle == previous)
        {
            return;
        }
        previous = middle;
        for (var x = -revealRadius; x <= revealRadius; x++)
        {
            for (var y = -revealRadius; y <= revealRadius; y++)
            {
                if (x * x + y * y <= revealRadius * revealRadius)
                {
                    layer.Lift(middle + new Cell(x, y));
                }
            }
        }
    }

    private void DrawLayer(Painter painter, SKCanvas canvas, FogTilemap layer, Vector2 corner, int height)
    {
        foreach (var puff in layer.Puffs)
        {
            var place = (layer.Position + puff.PlaceAt(Clock.Now, idleMoveAmount) - corner) * Fine;
            var half = puff.Size * Fine;
            painter.SetTint(new Color(1, 1, 1, puff.Alpha));
            canvas.DrawImage(fogTiles[puff.Design].Image, SKRect.Create(place.X - half, height - place.Y - half, 2 * half, 2 * half), new SKSamplingOptions(SKFilterMode.Linear), painter.Paint);
        }
        painter.ClearTint();
    }
}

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
    private const int Fine = 10;

    /// <summary>Clouds have time: so many seconds pass between two of their pictures, while some lift and while all rest.</summary>
    private const float Pace = 0.06f;
    private const float CalmPace = 0.25f;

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
    private Vector2 placeA, placeB;
    private float shownAt, sinceChange;
    private float alpha = 1, shownAlpha = 1;
    private int drawnFor = -1;
    private bool isCalm;

    /// <summary>The cloud has come: now it lifts around him.</summary>
    [NotInScene]
    public bool isFogActive { get; private set; }

    protected override bool IsInWorldSpace => true;

    protected override SKRect? Bounds => IsClear ? SKRect.Empty : new SKRect(-Half.X, -Half.Y, Half.X, Half.Y);

    protected override int? Look => Changes;

    private bool IsClear => fogTilemapA.Puffs.Count + fogTilemapB.Puffs.Count == 0;

    /// <summary>From the middle of the world to where the last puff ends.</summary>
    private Vector2 Half => reach + new Vector2(2);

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
        this.Change(1, 0, fogMoveDuration / 2, now => alpha = now).Then(() =>
        {
            fogTilemapA.Clear();
            fogTilemapB.Clear();
        });
        fogTilemapA.Object.MoveTo(new Vector2(-reach.X, 1), fogMoveDuration).Ease(Ease.InOutSine);
        fogTilemapB.Object.MoveTo(new Vector2(reach.X, 1), fogMoveDuration).Ease(Ease.InOutSine);
    }

    public override void Draw(Painter painter)
    {
        if (IsClear)
        {
            return;
        }
        if (drawnFor != Changes || drawn is null)
        {
            drawnFor = Changes;
            DrawSmall(painter);
        }
        painter.Canvas.Save();
        painter.Canvas.Scale(1, -1);
        painter.SetTint(new Color(1, 1, 1, shownAlpha));
        painter.Canvas.DrawImage(drawn, SKRect.Create(-Half.X, -Half.Y, 2 * Half.X, 2 * Half.Y), new SKSamplingOptions(SKFilterMode.Linear), painter.Paint);
        painter.ClearTint();
        painter.Canvas.Restore();
    }

    protected override void OnFrame()
    {
        if (IsClear)
        {
            return;
        }
        if (isFogActive && player.Exists())
        {
            Reveal(fogTilemapA, ref previousPlayerCellA);
            Reveal(fogTilemapB, ref previousPlayerCellB);
        }
        sinceChange += Clock.Delta;
        if (sinceChange >= (isCalm ? CalmPace : Pace))
        {
            isCalm = !(fogTilemapA.Live(sinceChange, FadeIn, FadeOut) | fogTilemapB.Live(sinceChange, FadeIn, FadeOut)) && isFogActive;
            (sinceChange, shownAt, shownAlpha) = (0, Clock.Now, alpha);
            (placeA, placeB) = (fogTilemapA.Position, fogTilemapB.Position);
            Changes++;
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

    private FogTilemap.FogTileData NewPuff(Cell cell) => new(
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
        isCalm = false;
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

    private void DrawSmall(Painter painter)
    {
        var size = new SKSizeI((int)(2 * Half.X * Fine), (int)(2 * Half.Y * Fine));
        surface ??= SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        surface.Canvas.Clear();
        DrawLayer(painter, surface.Canvas, fogTilemapB, placeB);
        DrawLayer(painter, surface.Canvas, fogTilemapA, placeA);
        drawn?.Dispose();
        drawn = surface.Snapshot();
    }

    private void DrawLayer(Painter painter, SKCanvas canvas, FogTilemap layer, Vector2 at)
    {
        foreach (var puff in layer.Puffs)
        {
            var place = at + puff.PlaceAt(shownAt, idleMoveAmount);
            var (x, y, half) = ((place.X + Half.X) * Fine, (Half.Y - place.Y) * Fine, puff.Size * Fine);
            painter.SetTint(new Color(1, 1, 1, puff.Alpha));
            canvas.DrawImage(fogTiles[puff.Design].Image, SKRect.Create(x - half, y - half, 2 * half, 2 * half), new SKSamplingOptions(SKFilterMode.Linear), painter.Paint);
        }
        painter.ClearTint();
    }
}

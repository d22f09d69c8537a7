/*
 * Hides the maze under two layers of puffs, painted into one small picture that is stretched over
 * the world. EnableFogGradually slides the layers in from opposite sides while Fill puts a puff
 * into each cell; only when it ends does isFogActive let OnFrame lift puffs around the player.
 * OnFrame also ages the puffs at a slow beat, freezes time, opacity and layer places for the
 * painter, and raises Changes. Draw repaints the small picture only after such a beat.
 * ClearFogCompletely fades and drifts everything away, then empties the layers, after which
 * nothing is drawn.
 */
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

    /// <summary>The morning sun lies on it from the upper left.</summary>
    public Color sunny = new(1, 1, 1);
    public Color shady = new(1, 1, 1);

    /// <summary>What stands in it shows on it in this colour: the child guesses what it is.</summary>
    public Color shapes = new(0.36f, 0.27f, 0.62f, 0.55f);

    /// <summary>
    /// Kept between pictures so that sorting the puffs needs no new list each time.
    /// </summary>
    private readonly List<(FogTilemap.FogTileData Puff, Vector2 Place, float Depth)> heap = [];

    private SKSurface? surface;
    private SKImage? drawn;
    /// <summary>
    /// One for each layer: they lie shifted against each other, so he crosses their cell borders at
    /// different moments.
    /// </summary>
    private Cell previousPlayerCellA, previousPlayerCellB;
    private Vector2 reach;
    /// <summary>
    /// Taken at the last beat together with shownAt, so that all puffs of a picture belong to the
    /// same moment.
    /// </summary>
    private Vector2 placeA, placeB;
    private double shownAt;
    private float alpha = 1, shownAlpha = 1, sinceChange;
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
            // Half the maze and a margin: 15 cells give (15 + 5) / 2 = 10 units from the middle to
            // the side.
            reach = new Vector2(stage.layout.Width + 5, stage.layout.Height + 5) / 2;
        }
        var far = new Vector2(2 * reach.X, 1.5f);
        Come(fogTilemapA, -far, Vector2.Zero);
        Come(fogTilemapB, far, aside);
        Run(Fill(delayPerTile));
    }

    public void ClearFogCompletely()
    {
        // Comes first, so that a Fill still under way cannot add puffs or set isFogActive again.
        StopAll();
        isFogActive = false;
        // The fade takes half as long as the drift, so the layers are emptied while they still
        // move. Until then IsClear is false and OnFrame goes on passing alpha to the picture.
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
        // OnSmall has already turned Y downwards for the picture's rows; this flip keeps the
        // picture upright in a world where Y points up.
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
            // The single | makes both layers live on each beat; with || a busy first layer would
            // hold up the second. Until isFogActive is set it never counts as calm, so the filling
            // cloud keeps the quick pace.
            isCalm = !(fogTilemapA.Live(sinceChange, FadeIn, FadeOut) | fogTilemapB.Live(sinceChange, FadeIn, FadeOut)) && isFogActive;
            (sinceChange, shownAt, shownAlpha) = (0, Clock.Now, alpha);
            (placeA, placeB) = (fogTilemapA.Position, fogTilemapB.Position);
            // Draw compares this with drawnFor; without it the old picture would stay.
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
        // Without a delay the puffs share the drift less one fade. For reach 10 both ways that is
        // 21 * 21 = 441 cells in 2.7 seconds, about 0.006 each, so the last is opaque as the cloud
        // arrives.
        var each = delayPerTile > 0 ? delayPerTile : (fogMoveDuration - FadeIn) / cells.Count;
        var begun = Clock.Now;
        for (var i = 0; i < cells.Count; i++)
        {
            // A puff whose time has come goes in without waiting, so several can appear in one
            // frame.
            if ((Clock.Now - begun) < i * each)
            {
                yield return Wait.Frame;
            }
            fogTilemapA.Put(cells[i], NewPuff(cells[i]));
            // The second layer takes the cells from the other end, so the two puffs of a cell
            // mostly come at different times.
            fogTilemapB.Put(cells[^(i + 1)], NewPuff(cells[^(i + 1)]));
        }
        yield return Wait.Seconds(FadeIn);
        isFogActive = true;
        // No real cell is equal to this one, so the first Reveal lifts at once, even if he stands
        // still.
        previousPlayerCellA = previousPlayerCellB = new Cell(int.MinValue, 0);
    }

    /// <summary>
    /// The random offset serves twice: as the phase of the wobble, and to shift the puff's home by
    /// up to 0.35 units on each axis.
    /// </summary>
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
        // Back to the quick pace at once, or the lifting would start in steps of a quarter second.
        isCalm = false;
        for (var x = -revealRadius; x <= revealRadius; x++)
        {
            for (var y = -revealRadius; y <= revealRadius; y++)
            {
                // A disc, not a square: with radius 2 the cell (2, 0) lifts, but (2, 1) stays
                // since 5 > 4. That makes 13 of 25 cells.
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
        // The order counts: light and shapes blend with what is already there, so the puffs must
        // come first.
        DrawPuffs(painter, surface.Canvas);
        DrawLight(surface.Canvas, size);
        DrawShapes(surface.Canvas);
        // Snapshots hold native memory, so the old one goes before the new one takes its place.
        drawn?.Dispose();
        drawn = surface.Snapshot();
    }

    /// <summary>The near ones roll over the far ones.</summary>
    private void DrawPuffs(Painter painter, SKCanvas canvas)
    {
        heap.Clear();
        heap.AddRange(fogTilemapA.Puffs.Select(puff => (puff, placeA, placeA.Y + puff.Home.Y)));
        heap.AddRange(fogTilemapB.Puffs.Select(puff => (puff, placeB, placeB.Y + puff.Home.Y)));
        // Both layers are sorted as one, highest Y first, so that lower puffs cover higher ones
        // whichever layer they are in.
        heap.Sort((one, other) => other.Depth.CompareTo(one.Depth));
        foreach (var (puff, at, _) in heap)
        {
            var (x, y) = OnSmall(at + puff.PlaceAt(shownAt, idleMoveAmount));
            // Half the width, so a puff of size 1 is two units wide, 28 pixels, and overlaps its
            // neighbours.
            var half = puff.Size * Fine;
            painter.SetTint(new Color(1, 1, 1, puff.Alpha));
            canvas.DrawImage(fogTiles[puff.Design].Image, SKRect.Create(x - half, y - half, 2 * half, 2 * half), new SKSamplingOptions(SKFilterMode.Linear), painter.Paint);
        }
        painter.ClearTint();
    }

    private void DrawLight(SKCanvas canvas, SKSizeI size)
    {
        using var shader = SKShader.CreateLinearGradient(new SKPoint(size.Width * 0.2f, 0), new SKPoint(size.Width * 0.8f, size.Height), [(SKColor)sunny, (SKColor)shady], SKShaderTileMode.Clamp);
        // Modulate multiplies, so clear pixels stay clear and only the cloud takes the colour.
        using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.Modulate };
        canvas.DrawPaint(paint);
    }

    /// <summary>Shadows on the cloud of all that it hides.</summary>
    private void DrawShapes(SKCanvas canvas)
    {
        // SrcIn keeps only the outline of a picture and fills it with the one colour. Its alpha is
        // 1 here because the paint below brings the strength.
        using var filter = SKColorFilter.CreateBlendMode((SKColor)shapes.WithAlpha(1), SKBlendMode.SrcIn);
        using var halo = SKImageFilter.CreateDropShadow(0, 0, 0.35f * Fine, 0.35f * Fine, (SKColor)shapes);
        // SrcATop paints only where there is cloud, so no shadow hangs over cleared ground.
        using var paint = new SKPaint { ColorF = new Color(1, 1, 1, shapes.Alpha), ColorFilter = filter, ImageFilter = halo, BlendMode = SKBlendMode.SrcATop };
        var things = Find.All<MandatoryPoint>().Select(sight => sight.Object).Concat(Find.All<Gate>().Select(gate => gate.Object));
        // Only the first layer decides, and a lifting puff no longer counts: the shadow goes as
        // soon as the lifting begins.
        foreach (var sprite in things.Where(thing => fogTilemapA.IsFogged(thing.Position)).SelectMany(thing => thing.GetBelow<SpriteRenderer>()))
        {
            if (sprite.Picture is { } picture)
            {
                var (x, y) = OnSmall(sprite.Position);
                var size = new Vector2(picture.Width, picture.Height) * (sprite.Object.LocalScale.X * Fine / Screen.PixelsPerUnit);
                // The pivot is measured from below but the rows run from above, hence 1 - Pivot.Y.
                canvas.DrawImage(picture.Image, SKRect.Create(x - sprite.Pivot.X * size.X, y - (1 - sprite.Pivot.Y) * size.Y, size.X, size.Y), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
            }
        }
    }

    /// <summary>
    /// From the world's middle, Y up, to pixels from the upper left, Y down: with Half at (12, 12)
    /// the middle lands on (168, 168) and (-12, 12) on (0, 0).
    /// </summary>
    private (float X, float Y) OnSmall(Vector2 place) => ((place.X + Half.X) * Fine, (Half.Y - place.Y) * Fine);
}

namespace Velundra.Games.Science.Maze;

/// <summary>
/// How a maze looks: ground that never ends, walls put together from sixteen pieces by what stands beside them, their shadows,
/// and small things strewn about. It is painted once, as fine as the window shows it, and then it is one picture. That takes a moment, in which Zumi sets out.
/// </summary>
public sealed class MazePicture : Component
{
    /// <summary>Pixels of a unit at the most, as the pieces are drawn.</summary>
    private const int Finest = 160;
    private const int Coarsest = 60;

    /// <summary>Units of ground around the maze that are in the picture.</summary>
    private const float Margin = 3;

    private const int ShadowSteps = 8;

    /// <summary>Ground that repeats itself, so many units wide and high.</summary>
    public Picture ground = null!;
    public float groundCells = 8;

    /// <summary>Four by four walls: those with a neighbour above count 1, on the right 2, below 4, on the left 8.</summary>
    public Picture walls = null!;
    public Color shadow = new(0.2f, 0.1f, 0.35f, 0.3f);

    /// <summary>From a wall to the end of its shadow.</summary>
    public Vector2 shadowFalls = new(0.26f, -0.2f);

    /// <summary>Lies on roads, stands on walls, and stands around the maze, here and there.</summary>
    public Picture[] strewn = [], grown = [], around = [];

    /// <summary>The ground beyond the picture.</summary>
    public TileMap? beyond;

    private SpriteRenderer shown = null!;
    private Task<SKImage>? painting;
    private Vector2 size;

    /// <param name="layout">The maze.</param>
    /// <param name="closest">Half of the height of the nearest view on it.</param>
    public void Paint(MazeLayout layout, float closest)
    {
        var fineness = Screen.Fineness * Camera.Main.HalfHeight / closest;
        var pixels = Math.Clamp((int)MathF.Round(fineness), Coarsest, Finest);
        size = new Vector2(layout.Width + 2 * Margin, layout.Height + 2 * Margin);
        shown.Object.LocalScale = new Vector2(Screen.PixelsPerUnit / pixels);
        painting = Task.Run(() => Painted(layout, pixels));
    }

    /// <summary>From now on it has to be there.</summary>
    public void Finish()
    {
        painting?.Wait();
        TakePainting();
    }

    private SKImage Painted(MazeLayout layout, int pixels)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)(size.X * pixels), (int)(size.Y * pixels), SKImageInfo.PlatformColorType, SKAlphaType.Opaque));
        var canvas = surface.Canvas;
        PaintGround(canvas, pixels);
        Strew(canvas, layout, pixels);
        PaintShadows(canvas, layout, pixels);
        PaintWalls(canvas, layout, pixels);
        Grow(canvas, layout, pixels);
        return surface.Snapshot();
    }

    private void TakePainting()
    {
        if (painting is { IsCompleted: true })
        {
            shown.Picture = Content.MakePicture(painting.GetAwaiter().GetResult(), "maze");
            painting = null;
        }
    }

    protected override void OnCreate()
    {
        shown = new SceneObject("MazePicture", Object).Add<SpriteRenderer>();
        shown.SortingLayer = "Background";
        shown.Order = 1;
    }

    /// <summary>What lies behind the picture needn't be drawn.</summary>
    protected override void OnLateFrame()
    {
        TakePainting();
        var camera = Camera.Main;
        var far = Vector2.Abs(camera.Position) + new Vector2(camera.HalfWidth, camera.HalfHeightSeen);
        beyond?.Object.ActiveSelf = shown.Picture is null || far.X > size.X / 2 || far.Y > size.Y / 2;
    }

    /// <summary>It meets the ground beyond without a seam: both begin in the middle of the world.</summary>
    private void PaintGround(SKCanvas canvas, int pixels)
    {
        var tile = groundCells * pixels;
        var (middleX, middleY) = (size.X / 2 * pixels, size.Y / 2 * pixels);
        for (var x = middleX - MathF.Ceiling(middleX / tile) * tile; x < size.X * pixels; x += tile)
        {
            for (var y = middleY - MathF.Ceiling(middleY / tile) * tile; y < size.Y * pixels; y += tile)
            {
                canvas.DrawImage(ground.Image, SKRect.Create(x, y, tile, tile), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            }
        }
    }

    private void PaintWalls(SKCanvas canvas, MazeLayout layout, int pixels)
    {
        var piece = walls.Image.Width / 4f;
        for (var y = layout.Height - 1; y >= 0; y--)
        {
            for (var x = 0; x < layout.Width; x++)
            {
                var cell = new Cell(x, y);
                if (layout[cell] == MazeLayout.Wall)
                {
                    var kind = layout.WallsAround(cell);
                    var place = PlaceOf(layout, cell);
                    var corner = new Vector2(MathF.Round((place.X - 0.5f) * pixels), MathF.Round((place.Y - 0.5f) * pixels));
                    canvas.DrawImage(walls.Image, SKRect.Create(kind % 4 * piece, kind / 4 * piece, piece, piece), SKRect.Create(corner.X, corner.Y, pixels, pixels), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
                }
            }
        }
    }

    /// <summary>Many shadows side by side are one long one, nowhere darker than elsewhere. The walls are put together for them only once.</summary>
    private void PaintShadows(SKCanvas canvas, MazeLayout layout, int pixels)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)(size.X * pixels), (int)(size.Y * pixels), SKColorType.Alpha8, SKAlphaType.Premul));
        PaintWalls(surface.Canvas, layout, pixels);
        using var shape = surface.Snapshot();
        using var dark = new SKPaint { ColorF = shadow.WithAlpha(1) };
        using var thin = new SKPaint { ColorF = new Color(0, 0, 0, shadow.Alpha) };
        canvas.SaveLayer(thin);
        for (var i = 1; i <= ShadowSteps; i++)
        {
            var aside = shadowFalls * i / ShadowSteps * pixels;
            canvas.DrawImage(shape, MathF.Round(aside.X), MathF.Round(-aside.Y), new SKSamplingOptions(SKFilterMode.Nearest), dark);
        }
        canvas.Restore();
    }

    private void Strew(SKCanvas canvas, MazeLayout layout, int pixels)
    {
        for (var x = 1 - (int)Margin; x < layout.Width + Margin - 1; x++)
        {
            for (var y = layout.Height + (int)Margin - 2; y > -(int)Margin; y--)
            {
                var (cell, luck) = (new Cell(x, y), LuckOf(layout, x, y));
                var isInside = x >= -1 && x <= layout.Width && y >= -1 && y <= layout.Height;
                var things = isInside ? strewn : around;
                if (layout[cell] != MazeLayout.Wall && luck % 3 == 0 && things.Length > 0)
                {
                    Put(canvas, things[luck / 3 % things.Length], PlaceOf(layout, cell) + new Vector2(luck % 7 - 3, luck % 5 - 2) * 0.09f, pixels);
                }
            }
        }
    }

    private void Grow(SKCanvas canvas, MazeLayout layout, int pixels)
    {
        for (var y = layout.Height - 1; y >= 0; y--)
        {
            for (var x = 0; x < layout.Width; x++)
            {
                var luck = LuckOf(layout, x, y);
                if (layout[new Cell(x, y)] == MazeLayout.Wall && luck % 5 < 2 && grown.Length > 0)
                {
                    Put(canvas, grown[luck / 5 % grown.Length], PlaceOf(layout, new Cell(x, y)) + new Vector2((luck % 9 - 4) * 0.05f, -0.16f), pixels);
                }
            }
        }
    }

    /// <summary>The same maze always has the same pebbles.</summary>
    private static int LuckOf(MazeLayout layout, int x, int y)
    {
        var luck = (uint)(x * 374761393 + y * 668265263 + layout.Width * 974711);
        luck = (luck ^ (luck >> 13)) * 1274126177;
        return (int)((luck ^ (luck >> 16)) % 9973);
    }

    /// <summary>They are drawn as fine as the walls.</summary>
    private static void Put(SKCanvas canvas, Picture thing, Vector2 place, int pixels)
    {
        var (middle, half) = (place * pixels, new Vector2(thing.Width, thing.Height) / 2 / Finest * pixels);
        canvas.DrawImage(thing.Image, new SKRect(middle.X - half.X, middle.Y - half.Y, middle.X + half.X, middle.Y + half.Y), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    /// <summary>The middle of a cell, in units from the picture's upper left.</summary>
    private static Vector2 PlaceOf(MazeLayout layout, Cell cell) => new(Margin + cell.X + 0.5f, Margin + layout.Height - cell.Y - 0.5f);
}

namespace Velundra.Engine;

/// <summary>Shows a picture in its natural size, with its middle on the object's place.</summary>
[InBundles]
public sealed class SpriteRenderer : Renderer, ITintable
{
    /// <summary>Frames after which a light is there to stay.</summary>
    private const int Calm = 60;

    private (Vector2 Scale, long Since) sized;
    private (SKColor Light, long Since) lit;
    private bool standsOnPixels;
    private bool moves;

    public Picture? Picture { get; set => Change(ref field, value); }

    /// <summary>Multiplied with the picture; may leave the range from 0 to 1.</summary>
    public Color Tint { get; set => ChangeColor(ref field, value); } = new(1, 1, 1);

    /// <summary>Which point of the picture stands on the object's place: 0 0 is the lower left.</summary>
    public Vector2 Pivot { get; set => Change(ref field, value); } = new(0.5f);

    public bool FlipX { get; set => Change(ref field, value); }

    public bool FlipY { get; set => Change(ref field, value); }

    [NotInScene]
    public float Alpha
    {
        get => Tint.Alpha;
        set => Tint = Tint.WithAlpha(value);
    }

    /// <summary>As it looks in the window, where the processor draws that.</summary>
    internal Print Print => field ??= new Print();

    /// <summary>The copy from which it was drawn last.</summary>
    internal FittedPictures.Key Fitted { get; set; }

    protected internal override SKRect? Bounds => Picture is null ? SKRect.Empty : Area(Picture, Pivot);

    protected internal override int? Look => HashCode.Combine(Changes, Picture?.Look);

    internal override float OwnAlpha => Tint.Alpha;

    internal override bool StandsOnPixels => standsOnPixels;

    public override void Draw(Painter painter)
    {
        if (Picture is null)
        {
            return;
        }
        var isOnPixels = false;
        var isDrawn = FittedPictures.Shown?.Draw(painter, this, out isOnPixels) == true;
        standsOnPixels = painter.IsTraced ? isOnPixels : standsOnPixels;
        if (isDrawn)
        {
            return;
        }
        if (FlipX || FlipY)
        {
            painter.Canvas.Scale(FlipX ? -1 : 1, FlipY ? -1 : 1);
        }
        painter.DrawPicture(painter.IsBeside ? Picture.Beside : Picture, Area(Picture, Pivot), Tint, Print);
    }

    /// <summary>While it was seen, it has come to another place in the window.</summary>
    internal bool HasMoved { get; private set; }

    /// <summary>Where anything shows of the picture, from 0 to 1; null for all of it, and where nobody keeps the pixels that would tell.</summary>
    private SKRect? Ink => FittedPictures.Shown is { } fitted ? fitted.InkOf(this)
        : !Pictures.AreOnCard && Picture is { Ink: { } ink } picture ? VisiblePart.Within(SKRect.Create(1, 1), ink, new SKSizeI(picture.Width, picture.Height))
        : null;

    /// <summary>Whether it is as large as in an earlier frame; in one frame it can be drawn for several parts of the window.</summary>
    internal bool KeepsSize()
    {
        var scale = new Vector2(Object.World.M11, Object.World.M22);
        if (scale != sized.Scale)
        {
            sized = (scale, Clock.Frame);
        }
        return Clock.Frame > sized.Since;
    }

    /// <summary>Whether it has long been in the same light; the first that it is seen in counts as such.</summary>
    internal bool KeepsLight()
    {
        var light = (SKColor)Tint.WithAlpha(1);
        if (light != lit.Light)
        {
            lit = (light, lit.Light == default ? -Calm : Clock.Frame);
        }
        return Clock.Frame - lit.Since >= Calm;
    }

    protected internal override void Expect(float fineness)
    {
        if (Scenes.Active.IsSpread && !Pictures.AreOnCard)
        {
            Scenes.Active.Fitted ??= new FittedPictures(fineness);
            Scenes.Active.Fitted.Prepare(this);
        }
    }

    internal override bool Summon() => Picture?.Summon() == true;

    /// <summary>What moves leaves alone what lies behind its clear margins.</summary>
    internal override void Spoil(Stale stale, in Trace before, in Trace now)
    {
        moves = !before.Area.IsEmpty && !now.Area.IsEmpty;
        HasMoved |= moves && before.Place != now.Place;
        base.Spoil(stale, before, now);
    }

    protected internal override void AddPieces(List<SKRect> pieces)
    {
        if (moves && Ink is { } ink)
        {
            var (all, unit) = (Area(Picture!, Pivot), Screen.PixelsPerUnit);
            // The picture's rows go down, the world's y goes up.
            var seen = new SKRect(all.Left + ink.Left * all.Width, all.Bottom - ink.Bottom * all.Height, all.Left + ink.Right * all.Width, all.Bottom - ink.Top * all.Height);
            // Drawn larger, its last pixels are mixed into the next.
            seen.Inflate(1 / unit, 1 / unit);
            pieces.Add(new SKRect(
                FlipX ? -seen.Right : seen.Left, FlipY ? -seen.Bottom : seen.Top, FlipX ? -seen.Left : seen.Right, FlipY ? -seen.Top : seen.Bottom));
        }
    }

    internal override void Enter()
    {
        base.Enter();
        if (Scenes.Active.Fitted is { } fitted)
        {
            fitted.Prepare(this);
        }
        else
        {
            Picture?.Expect();
        }
    }

    internal static SKRect Area(Picture picture, Vector2 pivot)
    {
        var size = new Vector2(picture.Width, picture.Height) / Screen.PixelsPerUnit;
        var corner = -size * pivot;
        return new SKRect(corner.X, corner.Y, corner.X + size.X, corner.Y + size.Y);
    }
}

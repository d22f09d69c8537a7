namespace Velundra.Engine;

/// <summary>
/// An open book whose leaves turn under the finger, or by <see cref="TurnForward"/>. It is read from the right as Persian
/// is: going on, the left page is laid over to the right. A tap on a page turns it, too.
/// </summary>
[InBundles]
public sealed class PageBook : Renderer
{
    // What a hand moves less is a tap.
    private const float TapReach = 0.45f;
    private const float Pull = 0.25f;

    /// <summary>So far what lies under a page is still drawn: more than a pixel in any window.</summary>
    private const float Rim = 0.1f;

    /// <summary>How far the shade at the spine reaches, in leaves.</summary>
    private const float GutterLeft = -0.14f, GutterRight = 0.1f;
    private static readonly Color Dark = new(0.23f, 0.16f, 0.37f);
    private static readonly Color Edge = new(0.89f, 0.78f, 0.63f);
    private static SKImage? gutter;

    private readonly PageCurl curl = new();
    private int paper = -1;
    private int side;
    private long finger = -1;
    private int pulledFrom;
    private bool isPulled;
    private Vector2 pressedAt;
    private Vector2 held;
    private Vector2 now;
    private Glide? glide;
    private int bends;

    // How the last picture shows it.
    private (int Paper, int Side, int Dress) shown;
    private SKRect shownLeaf;
    private float shownLies;

    /// <summary>As they are read: the first lies on the left at the beginning, the second on its back.</summary>
    public List<Picture> Pages { get; set => Change(ref field, value); } = [];

    /// <summary>Of one page, in design pixels.</summary>
    public Vector2 PageSize { get; init; } = new(700, 900);

    public Color Cover { get; set => Change(ref field, value); } = new(0.11f, 0.69f, 0.67f);

    public Color Paper { get; set => Change(ref field, value); } = new(1, 0.98f, 0.93f);

    /// <summary>On the inside of the cover, seen before the first page and after the last; without it, it is plain.</summary>
    public Picture? Lining { get; set => Change(ref field, value); }

    /// <summary>The share of a page, from its outer edge, where a tap turns it. Elsewhere it has to be pulled, so that small hands don't leaf on by chance.</summary>
    public float TapShare { get; set; } = 1;

    /// <summary>Whether fingers turn the leaves.</summary>
    public bool TakesFingers { get; set; } = true;

    /// <summary>Seconds that a leaf takes by itself.</summary>
    public float TurnTime { get; set; } = 0.9f;

    public SoundClip? Rustle { get; set; }

    /// <summary>A leaf has come to lie on the other side, however it was turned.</summary>
    public event Action? Turned;

    public int PaperCount => (Pages.Count + 1) / 2;

    /// <summary>Leaves that are still to be turned: it counts down to 0 while the story goes on.</summary>
    [NotInScene]
    public int CurrentPaper
    {
        get => paper < 0 ? PaperCount : paper;
        set
        {
            LetGo();
            paper = Math.Clamp(value, 0, PaperCount);
            Changes++;
        }
    }

    public bool IsTurning => side != 0;

    protected internal override SKRect? Bounds
    {
        get
        {
            // The leaf rises over the edge while it turns.
            var half = new Vector2(PageSize.X * 1.06f, PageSize.Y * (IsTurning ? 0.76f : 0.54f)) / Screen.PixelsPerUnit;
            return new SKRect(-half.X, -half.Y, half.X, half.Y);
        }
    }

    protected internal override int? Look => Changes;

    private static SKImage Gutter => gutter ??= DrawGutterLine();

    private Vector2 Leaf => PageSize / Screen.PixelsPerUnit;

    private SKRect GutterPlace => new(GutterLeft * Leaf.X, Leaf.Y / -2, GutterRight * Leaf.X, Leaf.Y / 2);

    /// <summary>What is lifted off has no shade at the spine, until it comes to lie.</summary>
    private float Lies => side == 0 ? 1 : Math.Clamp(now.X * -side / Leaf.X * 2.5f - 1.5f, 0, 1);

    /// <summary>On in the story. False during another turn and behind the last leaf; then nothing happens.</summary>
    public bool TurnForward(Action? done = null, float seconds = 0) => Turn(-1, done, seconds);

    public bool TurnBack(Action? done = null, float seconds = 0) => Turn(1, done, seconds);

    public override void Draw(Painter painter)
    {
        var (leaf, paper) = (Leaf, CurrentPaper);
        // The leaf on its way uncovers the page below it.
        var (onLeft, onRight) = (side < 0 ? paper - 1 : paper, side > 0 ? paper + 1 : paper);
        painter.Canvas.Save();
        LeaveOut(painter, -1, onLeft);
        LeaveOut(painter, 1, onRight);
        DrawCover(painter, leaf);
        DrawPapers(painter, -1, onLeft);
        DrawPapers(painter, 1, onRight);
        painter.Canvas.Restore();
        DrawPage(painter, -1, onLeft);
        DrawPage(painter, 1, onRight);
        if (side != 0)
        {
            var turned = side < 0 ? paper - 1 : paper;
            var (left, right) = (PageOf(turned, -1), PageOf(turned, 1));
            var (face, reverse) = side < 0 ? (left, right) : (right, left);
            curl.DrawFront(painter, face, Paper);
            DrawGutter(painter, 1);
            curl.DrawBack(painter, reverse, Paper);
        }
        DrawGutter(painter, Lies);
    }

    protected internal override void OnFrame()
    {
        if (glide is not null)
        {
            GoOn();
        }
        if (!TakesFingers)
        {
            return;
        }
        foreach (var touch in Touches.All)
        {
            if (touch.Phase == TouchPhase.Began && !IsTurning)
            {
                Take(touch);
            }
            else if (touch.Id == finger)
            {
                Follow(touch);
            }
        }
    }

    /// <summary>While a leaf turns, the rest of the book stays as it is.</summary>
    internal override void Spoil(Stale stale, in Trace before, in Trace now)
    {
        var leaf = IsTurning ? curl.Area : SKRect.Empty;
        if (IsTurning && shown == Dressed && before with { Look = now.Look } == now)
        {
            stale.Add(now.AreaOf(SKRect.Union(leaf, shownLeaf)));
            if (Lies != shownLies)
            {
                stale.Add(now.AreaOf(GutterPlace));
            }
        }
        else
        {
            base.Spoil(stale, before, now);
        }
        (shown, shownLeaf, shownLies) = (Dressed, leaf, Lies);
    }

    /// <summary>The same as long as no more than the leaf's bend has changed.</summary>
    private (int Paper, int Side, int Dress) Dressed => (CurrentPaper, side, Changes - bends);

    protected internal override void OnDisable() => LetGo();

    protected internal override void OnDestroy() => curl.Free();

    private bool CanTurn(int from) => !IsTurning && (from < 0 ? CurrentPaper > 0 : CurrentPaper < PaperCount);

    private bool Turn(int from, Action? done, float seconds)
    {
        if (!CanTurn(from))
        {
            return false;
        }
        Begin(from, Leaf.Y * -0.36f);
        GlideOver(completes: true, seconds > 0 ? seconds : TurnTime, done);
        return true;
    }

    private void Begin(int from, float height)
    {
        side = from;
        held = now = new Vector2(from * Leaf.X, height);
        var turned = from < 0 ? CurrentPaper - 1 : CurrentPaper;
        var (left, right) = (PageOf(turned, -1), PageOf(turned, 1));
        curl.SetPictures(from < 0 ? left : right, from < 0 ? right : left);
        Bend(now);
        Get<AudioSource>()?.PlayOneShot(Rustle);
    }

    private void Bend(Vector2 to)
    {
        now = to;
        curl.Bend(Leaf, side, held, to);
        bends++;
        Changes++;
    }

    private void Take(Touch touch)
    {
        var at = Object.ToLocal(touch.World);
        var from = Math.Sign(at.X);
        if (from == 0 || Math.Abs(at.X) > Leaf.X || Math.Abs(at.Y) > Leaf.Y / 2 || !CanTurn(from) || Touches.IsOverInterface(touch.Id))
        {
            return;
        }
        (finger, pressedAt, pulledFrom) = (touch.Id, at, from);
        // What lies on the page takes the tap for itself.
        if (IsAtEdge(at) && Touches.HeldBy(touch.Id) is null)
        {
            Seize();
        }
    }

    private bool IsAtEdge(Vector2 at) => Math.Abs(at.X) >= Leaf.X * (1 - TapShare);

    private void Seize()
    {
        Begin(pulledFrom, pressedAt.Y);
        isPulled = true;
    }

    private void Follow(Touch touch)
    {
        var moved = Object.ToLocal(touch.World) - pressedAt;
        if (!isPulled)
        {
            if (touch.IsOver)
            {
                finger = -1;
            }
            else if (moved.X * -pulledFrom > Pull && CanTurn(pulledFrom))
            {
                Seize();
            }
            return;
        }
        // A finger that begins in the middle of the page still gets the leaf across.
        var reach = Math.Max(1, 2 * Leaf.X / (Leaf.X + Math.Abs(pressedAt.X)));
        if (!touch.IsOver)
        {
            Bend(held + moved * new Vector2(reach, 1));
            return;
        }
        finger = -1;
        var isTap = moved.Length() < TapReach && IsAtEdge(pressedAt);
        var isFar = now.X * side < Leaf.X * 0.45f;
        var isThrown = touch.Delta.X * side < -12;
        var completes = touch.Phase == TouchPhase.Ended && (isTap || isFar || isThrown);
        var left = Math.Abs(now.X - (completes ? -held.X : held.X)) / (2 * Leaf.X);
        GlideOver(completes, TurnTime * Math.Max(0.25f, left), null);
    }

    private void GlideOver(bool completes, float seconds, Action? done) => glide = new Glide(now, completes, seconds, done);

    private void GoOn()
    {
        var way = glide!;
        way.Passed += Clock.Delta;
        var t = Math.Min(1, way.Passed / way.Seconds);
        var goal = way.Completes ? held with { X = -held.X } : held;
        var share = Ease.InOutSine.At(t);
        // A leaf is lifted by its corner.
        var lift = way.Completes ? Leaf.Y * 0.2f * MathF.Sin(share * MathF.PI) * Math.Abs(goal.X - way.From.X) / (2 * Leaf.X) : 0;
        Bend(Vector2.Lerp(way.From, goal, share) + new Vector2(0, lift));
        if (t < 1)
        {
            return;
        }
        if (way.Completes)
        {
            paper = CurrentPaper + side;
        }
        LetGo();
        if (way.Completes)
        {
            way.Done?.Invoke();
            Turned?.Invoke();
        }
    }

    private void LetGo()
    {
        (side, finger, glide, isPulled) = (0, -1, null, false);
        Changes++;
    }

    /// <summary>What shows on that side of a leaf; leaves are counted from the end of the story.</summary>
    private Picture? PageOf(int leaf, int onSide)
    {
        var page = (PaperCount - 1 - leaf) * 2 + (onSide < 0 ? 0 : 1);
        return page >= 0 && page < Pages.Count ? Pages[page] : null;
    }

    private SKRect PlaceOf(int onSide) => new(onSide < 0 ? -Leaf.X : 0, Leaf.Y / -2, onSide < 0 ? 0 : Leaf.X, Leaf.Y / 2);

    /// <summary>What lies under a page is drawn only where it looks out.</summary>
    private void LeaveOut(Painter painter, int onSide, int papers)
    {
        if (TopOf(onSide, papers)?.Image is { AlphaType: SKAlphaType.Opaque })
        {
            var hidden = PlaceOf(onSide);
            hidden.Inflate(-Rim, -Rim);
            painter.Canvas.ClipRect(hidden, SKClipOperation.Difference);
        }
    }

    /// <param name="papers">How many leaves lie on the left.</param>
    private Picture? TopOf(int onSide, int papers) => PageOf(onSide < 0 ? papers - 1 : papers, onSide);

    private void DrawPapers(Painter painter, int onSide, int papers)
    {
        var count = onSide < 0 ? papers : PaperCount - papers;
        if (count <= 0)
        {
            return;
        }
        var step = 4 / Screen.PixelsPerUnit;
        var place = PlaceOf(onSide);
        for (var i = Math.Min(4, count - 1); i > 0; i--)
        {
            var below = place;
            below.Offset(onSide * step * i, 0);
            painter.Canvas.DrawRect(below, painter.Filled(i % 2 == 0 ? Paper : Edge));
        }
        painter.Canvas.DrawRect(place, painter.Filled(Paper));
    }

    private void DrawPage(Painter painter, int onSide, int papers)
    {
        if (TopOf(onSide, papers) is { } picture)
        {
            painter.DrawPicture(picture, PlaceOf(onSide), new Color(1, 1, 1));
        }
    }

    private void DrawCover(Painter painter, Vector2 leaf)
    {
        var (rim, round) = (0.22f, 0.24f);
        var board = new SKRect(-leaf.X - rim, leaf.Y / -2 - rim, leaf.X + rim, leaf.Y / 2 + rim);
        painter.Canvas.DrawRoundRect(board, round, round, painter.Filled(Cover));
        board.Inflate(-0.07f, -0.07f);
        painter.Canvas.DrawRoundRect(board, round, round, painter.Filled(Dark.WithAlpha(0.14f)));
        if (Lining is null)
        {
            board = new SKRect(-leaf.X, leaf.Y / -2, leaf.X, leaf.Y / 2);
            painter.Canvas.DrawRect(board, painter.Filled(Cover));
            painter.Canvas.DrawRect(board, painter.Filled(Paper.WithAlpha(0.62f)));
            return;
        }
        foreach (var left in (ReadOnlySpan<float>)[-leaf.X, 0])
        {
            painter.DrawPicture(Lining, new SKRect(left, leaf.Y / -2, left + leaf.X, leaf.Y / 2), new Color(1, 1, 1));
        }
    }

    /// <summary>Towards the spine, the pages bend down into the shade.</summary>
    private void DrawGutter(Painter painter, float depth)
    {
        painter.SetTint(new Color(1, 1, 1, depth));
        painter.Canvas.DrawImage(Gutter, GutterPlace, new SKSamplingOptions(SKFilterMode.Linear), painter.Paint);
        painter.ClearTint();
    }

    /// <summary>Stretched, a line of pixels takes the processor a fraction of what a gradient does.</summary>
    private static SKImage DrawGutterLine()
    {
        const int Length = 128;
        using var surface = SKSurface.Create(new SKImageInfo(Length, 1));
        var shades = new[] { 0, 0.07f, 0.26f, 0.08f, 0 }.Select(shade => (SKColor)Dark.WithAlpha(shade)).ToArray();
        using var shader = SKShader.CreateLinearGradient(default, new SKPoint(Length, 0), shades, [0, 0.375f, 0.583f, 0.729f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        surface.Canvas.DrawPaint(paint);
        return surface.Snapshot();
    }

    private sealed record Glide(Vector2 From, bool Completes, float Seconds, Action? Done)
    {
        public float Passed { get; set; }
    }
}

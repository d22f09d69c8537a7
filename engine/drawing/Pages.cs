namespace Velundra.Engine;

/// <summary>
/// What comes over the whole scene, such as the question what to play next, ends with the view. Around that its own background
/// goes on, before all that the scene shows there, and comes and goes as the page does.
/// </summary>
internal sealed class Pages
{
    private readonly List<Page> all = [];
    private SKRectI window, view;

    public bool AreThere => all.Count > 0;

    /// <summary>Whether one hides all that lies behind it.</summary>
    public bool Hide => all.Exists(static page => page.Around is not null && page.Ground.Trace.Alpha >= 1);

    /// <summary>So many renderers, from the back, lie behind every page.</summary>
    public int Behind { get; private set; }

    /// <summary>Another picture of the window begins.</summary>
    /// <param name="count">Of all renderers.</param>
    public void Begin(SKSizeI size, int count)
    {
        (window, view, Behind) = (SKRectI.Create(size), SKRectI.Round(Screen.Place), count);
        all.ForEach(static page => page.Rank = -1);
    }

    /// <summary>How something shows: what a page lies on does so all over the window.</summary>
    /// <param name="rank">How many lie behind it.</param>
    public Trace Spread(Renderer renderer, int rank, in Trace now)
    {
        if (view == window || renderer is not Graphic { Beside: Beside.GoesOn, OwnAlpha: >= 1 }
            || !now.Area.Contains(SKRectI.Inflate(view, -1, -1)))
        {
            return now;
        }
        var page = Of(renderer);
        if (page is null)
        {
            all.Add(page = new Page(renderer));
        }
        page.Rank = rank;
        Behind = Math.Min(Behind, rank);
        return now with { Area = window, Look = HashCode.Combine(now.Look, page.Look) };
    }

    /// <summary>Paints what goes on around a page that has just come, as it will be when it has faded in.</summary>
    /// <param name="place">From the world to the window.</param>
    public void Follow(SKCanvas canvas, Painter painter, Matrix3x2 place, ReadOnlySpan<Renderer> renderers, Color ground, Latecomers latecomers)
    {
        for (var i = all.Count - 1; i >= 0; i--)
        {
            var page = all[i];
            if (page.Rank < 0)
            {
                page.Around?.Dispose();
                all.RemoveAt(i);
                continue;
            }
            var members = renderers[page.Rank..EndOf(page, renderers.Length)];
            var look = LookOf(members);
            if (look == page.Look || latecomers.Has(page.Ground))
            {
                continue;
            }
            using var sheet = new Sheet(canvas, window.Size);
            painter.IsPage = true;
            Beyond.Draw(sheet.Canvas, painter, place, members, window.Size, view, ground);
            painter.IsPage = false;
            page.Around?.Dispose();
            (page.Around, page.Look) = (sheet.Snapshot(), look);
        }
    }

    /// <summary>It has left the scene.</summary>
    public void Forget(Renderer renderer)
    {
        if (Of(renderer) is { } page)
        {
            page.Around?.Dispose();
            all.Remove(page);
        }
    }

    /// <summary>The window is another one: all has to be painted anew.</summary>
    public void Drop()
    {
        foreach (var page in all)
        {
            page.Around?.Dispose();
            (page.Around, page.Look) = (null, 0);
        }
    }

    /// <summary>Draws something, and if a page lies on it, also what goes on around that.</summary>
    public void Draw(Painter painter, Renderer renderer)
    {
        if (Of(renderer)?.Around is not { } around)
        {
            renderer.Draw(painter);
            return;
        }
        var (canvas, place) = (painter.Canvas, painter.Canvas.TotalMatrix);
        canvas.Save();
        canvas.ResetMatrix();
        canvas.ClipRect(view);
        canvas.SetMatrix(place);
        renderer.Draw(painter);
        canvas.Restore();
        canvas.Save();
        canvas.ResetMatrix();
        canvas.ClipRect(view, SKClipOperation.Difference);
        canvas.DrawImage(around, 0, 0, SKSamplingOptions.Default, painter.Filled(new Color(0, 0, 0)));
        canvas.Restore();
        painter.ClearTint();
    }

    /// <summary>Whether a page lies on it.</summary>
    public bool Has(Renderer renderer) => Of(renderer) is not null;

    private Page? Of(Renderer renderer)
    {
        foreach (var page in all)
        {
            if (page.Ground == renderer)
            {
                return page;
            }
        }
        return null;
    }

    /// <summary>Where the next page begins.</summary>
    private int EndOf(Page page, int end)
    {
        foreach (var other in all)
        {
            end = other.Rank > page.Rank ? Math.Min(end, other.Rank) : end;
        }
        return end;
    }

    /// <summary>Another number when something else would go on around it; a page that fades keeps its own.</summary>
    private int LookOf(ReadOnlySpan<Renderer> members)
    {
        var look = default(HashCode);
        foreach (var member in members)
        {
            if (Beyond.GoesOn(member, view))
            {
                look.Add(member.Trace.Place);
                look.Add(member.Look);
            }
        }
        return look.ToHashCode();
    }

    private sealed class Page(Renderer ground)
    {
        public Renderer Ground => ground;

        public int Rank { get; set; }

        public SKImage? Around { get; set; }

        public int Look { get; set; }
    }
}

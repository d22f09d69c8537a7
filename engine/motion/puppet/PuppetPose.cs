namespace Velundra.Engine;

/// <summary>
/// The pieces of a figure in the places where they are seen. They follow the figure in steps too small for the eye, and what has
/// changed since the window last showed it is known: a blink leaves the rest as it is.
/// </summary>
internal sealed class PuppetPose
{
    private bool isChanged;

    /// <summary>Where they are by now; to be filled before <see cref="Follow"/>.</summary>
    public List<PosedPiece> Next { get; private set; } = [];

    public List<PosedPiece> Shown { get; private set; } = [];

    /// <summary>Parts of the figure that look different since the window last showed it; none where all of it does.</summary>
    public List<SKRect> Changed { get; } = [];

    /// <summary>How high the figure is off the ground, in drawing units.</summary>
    public float Rise { get; private set; }

    public SKRect Bounds { get; private set; }

    /// <summary>Another number whenever it looks different; 0 before it was ever seen.</summary>
    public int Version { get; set; }

    /// <param name="rise">See <see cref="Rise"/>.</param>
    /// <param name="unit">The size of a drawing unit.</param>
    /// <param name="foot">Half the width of its shadow.</param>
    /// <param name="least">A shorter way isn't seen.</param>
    public void Follow(float rise, float unit, float foot, float least)
    {
        var isFirst = Version == 0;
        if (isFirst || Shown.Count != Next.Count || Math.Abs(rise - Rise) * unit > least)
        {
            (Shown, Next, Rise) = (Next, Shown, rise);
            Change(null);
            Bounds = BoundsOf(foot);
            return;
        }
        var last = Version;
        for (var i = 0; i < Next.Count; i++)
        {
            var (before, now) = (Shown[i], Next[i]);
            if (before.Piece != now.Piece || Painter.WayBetween(before.Place, now.Place, now.Piece.Box) > least)
            {
                Shown[i] = now;
                Change(SKRect.Union(before.Area, now.Area));
            }
        }
        if (Version != last)
        {
            Bounds = BoundsOf(foot);
        }
    }

    /// <summary>The window shows it.</summary>
    public void Forget()
    {
        Changed.Clear();
        isChanged = false;
    }

    private void Change(SKRect? part)
    {
        if (part is { } area && !(isChanged && Changed.Count == 0) && Changed.Count < Shown.Count)
        {
            Changed.Add(area);
        }
        else
        {
            Changed.Clear();
        }
        isChanged = true;
        Version++;
    }

    private SKRect BoundsOf(float foot)
    {
        // Room for the shadow.
        var (low, high) = (new Vector2(-1.19f, -0.22f) * foot, new Vector2(1.19f, 0.22f) * foot);
        var bounds = new SKRect(low.X, low.Y, high.X, high.Y);
        foreach (var piece in Shown)
        {
            bounds.Union(piece.Area);
        }
        return bounds;
    }
}

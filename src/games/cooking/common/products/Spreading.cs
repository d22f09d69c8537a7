namespace Velundra.Games.Cooking.Common.Products;

/// <summary>
/// Cream, sauce or sprinkles come where a finger spreads them. Whoever has enough, or does something else, finds the rest done.
/// </summary>
public sealed class Spreading : Renderer
{
    /// <summary>Before the first touch, and after the last one.</summary>
    private const float FirstPatience = 2.6f;
    private const float Patience = 0.9f;
    private const float Brush = 0.62f;
    private const float Growth = 3.5f;
    private const float Whole = 2.6f;

    /// <summary>So many dabs of a hand are enough.</summary>
    private const int Enough = 16;

    private readonly SKPathBuilder form = new();
    private readonly List<Vector2> dabs = [];
    private SpriteRenderer whole = null!;
    private float quiet;
    private float grown;

    /// <summary>Hides a part of a product and lets it come bit by bit.</summary>
    public static Spreading Begin(SceneObject part, Vector2 first)
    {
        var spreading = part.Add<Spreading>();
        spreading.whole = part.Need<SpriteRenderer>();
        spreading.whole.Visible = false;
        spreading.Order = spreading.whole.Order;
        spreading.dabs.Add(first);
        return spreading;
    }

    /// <param name="place">In the part's own space.</param>
    public void Dab(Vector2 place)
    {
        if (Vector2.Distance(place, dabs[^1]) > Brush / 3)
        {
            dabs.Add(place);
        }
        else
        {
            // More on the same spot runs apart.
            grown += Brush * 0.6f;
        }
        quiet = 0;
    }

    public override void Draw(Painter painter)
    {
        foreach (var dab in dabs)
        {
            form.AddCircle(dab.X, dab.Y, Brush + grown);
        }
        using var clip = form.Detach();
        painter.Canvas.Save();
        painter.Canvas.ClipPath(clip, SKClipOperation.Intersect, antialias: true);
        var half = new Vector2(whole.Picture!.Width, whole.Picture.Height) / Screen.PixelsPerUnit / 2;
        painter.DrawPicture(whole.Picture, new SKRect(-half.X, -half.Y, half.X, half.Y), new Color(1, 1, 1));
        painter.Canvas.Restore();
    }

    protected override void OnFrame()
    {
        quiet += Clock.Delta;
        if (quiet > (dabs.Count > 1 ? Patience : FirstPatience) || dabs.Count > Enough)
        {
            grown += Growth * Clock.Delta;
        }
        if (grown > Whole)
        {
            whole.Visible = true;
            Destroy();
        }
    }
}

namespace Velundra.Games.Cooking.Salad;

/// <summary>The child draws on its salad with sauce. A tap lets the bottle draw a wave by itself.</summary>
public sealed class SauceLine : Component
{
    /// <summary>Sauce enough, in pixels of the line.</summary>
    private const float Enough = 380;

    public float reach = 268;
    public Color[] colors = [];

    private readonly Grip grip = new(Grip.AllFingers);
    private PaintSurface surface = null!;
    private float length;

    /// <summary>Goes along with the finger, its tip on the line.</summary>
    [NotInScene]
    public SceneObject? Bottle { get; set; }

    /// <summary>Which sauce, or -1 before one is chosen.</summary>
    [NotInScene]
    public int Sauce { get; set; } = -1;

    public bool IsEnough => length > Enough;

    /// <summary>It stays as it is, and the bottle is free.</summary>
    public void Finish()
    {
        (Enabled, Sauce, Bottle) = (false, -1, null);
        Need<Collider>().Enabled = false;
    }

    protected override void OnCreate() => surface = Need<PaintSurface>();

    protected override void OnPress(Touch touch)
    {
        if (Sauce >= 0)
        {
            grip.Take(touch);
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (grip.Stroke(touch, out var last, least: 0.035f))
        {
            Draw(Within(surface.ToPixels(last)), surface.ToPixels(touch.World));
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (grip.Release(touch, out var isTap) && isTap)
        {
            Run(Wave(Within(surface.ToPixels(touch.World))));
        }
    }

    private IEnumerator<Wait> Wave(Vector2 at)
    {
        var left = surface.Size.X / 2 - reach * 0.8f;
        var last = new Vector2(left, at.Y);
        // The button may end it on the way.
        for (var way = 0f; way < 1 && Sauce >= 0; way += Clock.Delta / 0.7f)
        {
            last = Draw(last, new Vector2(left + way * reach * 1.6f, at.Y + 46 * MathF.Sin(way * 22)));
            yield return Wait.Frame;
        }
    }

    private Vector2 Draw(Vector2 last, Vector2 at)
    {
        at = Within(at);
        if (Sauce < 0 || Vector2.Distance(last, at) < 3)
        {
            return last;
        }
        var color = colors[Sauce];
        surface.Stroke(last, at, new PaintBrush(27, new Color(color.Red * 0.78f, color.Green * 0.74f, color.Blue * 0.7f)));
        surface.Stroke(last + new Vector2(0, 2), at + new Vector2(0, 2), new PaintBrush(22, color));
        surface.Stroke(last + new Vector2(-3, 6), at + new Vector2(-3, 6), new PaintBrush(5, new Color(1, 1, 1, 0.65f)));
        length += Vector2.Distance(last, at);
        if (Bottle is { } bottle)
        {
            bottle.StopTweens();
            bottle.Position = surface.ToWorld(at) + new Vector2(0.75f, 1.05f);
            bottle.LocalAngle = 145;
        }
        return at;
    }

    private Vector2 Within(Vector2 at)
    {
        var middle = surface.Size / 2;
        return Vector2.Distance(at, middle) > reach ? middle + Vector2.Normalize(at - middle) * reach : at;
    }
}

namespace Velundra.Kit;

/// <summary>
/// What covers a thing comes off under a rubbing finger: mud, a peel, the bare dough where sauce is smeared. It lies on the
/// object of a <see cref="PaintSurface"/> with a collider. A tap rubs as well, where most is left. With <see cref="lays"/>
/// it is the other way round: foam, paint or cream comes onto the thing.
/// </summary>
[InBundles]
public sealed class RubOff : Component
{
    private const int StrokesOfTap = 4;
    private const int Samples = 18;

    /// <summary>How wide a finger rubs, in pixels of the surface.</summary>
    public float size = 110;

    public float softness = 0.25f;

    /// <summary>Nothing comes off: this colour is rubbed on, wherever the collider is.</summary>
    public Color? lays;

    /// <summary>So far from the middle nothing comes off, in pixels; 0 lets all come off.</summary>
    public float reach;

    /// <summary>The share after which it is done.</summary>
    public float enough = 0.86f;

    /// <summary>What is left then goes by itself.</summary>
    public bool vanishes;

    /// <summary>Goes along with the finger, and home in the end: a ladle, a peeler.</summary>
    public SceneObject? tool;

    public SoundClip? sound;
    public ParticleSystem? crumbs;

    /// <summary>Always where something is left, and away from each other: for the hint hand.</summary>
    public SceneObject? from;
    public SceneObject? to;

    private readonly Grip grip = new(Grip.AllFingers);
    private readonly List<Vector2> left = [];
    private PaintSurface surface = null!;
    private Vector2 toolHome;
    private double heardAt;
    private int all;

    public event Action? Done;

    [NotInScene]
    public bool IsDone { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float Share => all == 0 ? 0 : 1 - (float)left.Count / all;

    private PaintBrush Brush => new(size, lays ?? new Color(1, 1, 1)) { Softness = softness, Erases = lays is null };

    /// <summary>From now on it can be rubbed; what is on the surface now is all there is to rub off, or what is bare to rub on.</summary>
    public void Begin()
    {
        left.Clear();
        for (var i = 0; i < Samples * Samples; i++)
        {
            var at = new Vector2(i % Samples + 0.5f, i / Samples + 0.5f) / Samples * surface.Size;
            if (IsToDo(at) && (reach == 0 || Vector2.Distance(at, surface.Size / 2) < reach - size * 0.12f))
            {
                left.Add(at);
            }
        }
        all = left.Count;
        (Enabled, IsDone) = (true, false);
        Need<Collider>().Enabled = true;
        toolHome = tool?.Position ?? default;
        Aim();
    }

    /// <summary>Shows the hint hand where something is left.</summary>
    public void Aim()
    {
        if (left.Count > 0 && from is not null && to is not null)
        {
            var start = left[left.Count / 2];
            from.Position = surface.ToWorld(start);
            to.Position = surface.ToWorld(left.MaxBy(place => Vector2.Distance(place, start)));
        }
    }

    protected override void OnCreate() => surface = Need<PaintSurface>();

    protected override void OnPress(Touch touch)
    {
        if (Enabled && !IsDone && grip.Take(touch))
        {
            var at = surface.ToPixels(touch.World);
            Rub(at, at);
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (grip.Stroke(touch, out var last))
        {
            Rub(surface.ToPixels(last), surface.ToPixels(touch.World));
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (grip.Release(touch, out var isTap) && isTap && !IsDone)
        {
            Run(RubByItself(surface.ToPixels(touch.World)));
        }
    }

    private IEnumerator<Wait> RubByItself(Vector2 at)
    {
        for (var stroke = 0; stroke < StrokesOfTap && left.Count > 0 && !IsDone; stroke++)
        {
            var (start, goal) = (at, left.MaxBy(place => Vector2.Distance(place, at)));
            for (var part = 0f; part < 1 && !IsDone;)
            {
                part = Math.Min(1, part + Clock.Delta / 0.12f);
                var next = Vector2.Lerp(start, goal, part);
                Rub(at, next);
                at = next;
                yield return Wait.Frame;
            }
        }
    }

    private void Rub(Vector2 last, Vector2 at)
    {
        tool?.Position = surface.ToWorld(at);
        if (!surface.Has(last) && !surface.Has(at))
        {
            // The tool is still on its way.
            return;
        }
        (last, at) = (Within(last), Within(at));
        surface.Stroke(last, at, Brush);
        var way = at - last;
        var rubbed = left.RemoveAll(place =>
        {
            var part = way == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(place - last, way) / way.LengthSquared(), 0, 1);
            return Vector2.Distance(place, last + way * part) < size * 0.45f;
        });
        if (rubbed > 0)
        {
            HandTutorial.Here?.Succeed();
        }
        if (crumbs is not null)
        {
            crumbs.Position = surface.ToWorld(at);
            crumbs.Play();
        }
        if (Clock.Now > heardAt)
        {
            heardAt = Clock.Now + 0.32;
            GameSounds.Effects?.PlayOneShot(sound);
        }
        Aim();
        if (Share >= enough)
        {
            Finish();
        }
    }

    private void Finish()
    {
        (IsDone, Enabled) = (true, false);
        grip.LetGo();
        crumbs?.Stop();
        tool?.MoveTo(toolHome, 0.4f).Ease(Ease.OutCubic);
        surface.EndStep();
        if (vanishes)
        {
            surface.FadeTo(0, 0.3f).Then(() => Object.ActiveSelf = false);
        }
        Done?.Invoke();
    }

    private bool IsToDo(Vector2 at)
    {
        var isCovered = surface.ColorAt(at).Alpha > 0.5f;
        return lays is null ? isCovered : !isCovered && Need<Collider>().Contains(surface.ToWorld(at));
    }

    /// <summary>A finger beyond the edge rubs along it.</summary>
    private Vector2 Within(Vector2 at)
    {
        var (middle, far) = (surface.Size / 2, reach - size / 2);
        return reach > 0 && Vector2.Distance(at, middle) > far ? middle + Vector2.Normalize(at - middle) * far : at;
    }
}

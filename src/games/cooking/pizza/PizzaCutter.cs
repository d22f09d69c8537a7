namespace Velundra.Games.Cooking.Pizza;

/// <summary>
/// A wheel that cuts the pizza where the finger goes, twice. A dashed line shows a good way; the child's own way counts, as
/// long as it leaves four pieces that four can eat. A tap lets the wheel roll along the dashes.
/// </summary>
public sealed class PizzaCutter : Component
{
    /// <summary>So near the middle each cut goes, as a share of the radius.</summary>
    private const float Aside = 0.2f;

    /// <summary>In radii: a stroke that is a cut, and one that needs no more.</summary>
    private const float Short = 0.7f;
    private const float Long = 1.7f;

    /// <summary>The sine of the angle by which the second cut has to differ from the first.</summary>
    private const float Differs = 0.64f;

    private const float Spin = 170;

    /// <summary>Units of its way for which the crust crunches once.</summary>
    private const float Crunch = 0.5f;

    public PizzaGame_PizzaSlicer slicer = null!;
    public SceneObject cutterParent = null!;

    /// <summary>Held by it, the wheel cuts where its blade is.</summary>
    public Collider handle = null!;
    public SceneObject bladeChild = null!;
    public LineRenderer activeLine = null!;
    public SceneObject dashedLine = null!;
    public float radius = 3;

    /// <summary>The ends of the dashed line: for the hint hand.</summary>
    public SceneObject from = null!;
    public SceneObject to = null!;

    private readonly Grip grip = new() { MaySlip = true };
    private Vector2 guide = Vector2.Normalize(new Vector2(-1, -1));
    private Vector2 first;
    private Vector2 start;
    private bool rolls;
    private float uncrunched;

    public event Action<int>? HasCut;

    [NotInScene]
    public int cutStage { get; private set; }

    public void Begin()
    {
        Enabled = true;
        ShowGuide();
        cutterParent.Position = from.Position;
    }

    protected override void OnPress(Touch touch)
    {
        var blade = handle.Contains(touch.World) ? cutterParent.Position : touch.World;
        if (!Enabled || rolls || cutStage > 1 || !grip.Take(touch, blade))
        {
            return;
        }
        start = blade;
        GameSounds.Effects?.PlayOneShot(Content.Sound("effects/pick"));
    }

    protected override void OnDrag(Touch touch)
    {
        if (!grip.Drag(touch, out var blade))
        {
            return;
        }
        UpdateCutterTransform(blade);
        activeLine.Clear();
        if (grip.HasMoved(touch))
        {
            activeLine.Add(start);
            activeLine.Add(blade);
        }
        if (Vector2.Distance(start, blade) > Long * radius)
        {
            FinishCut(blade);
        }
    }

    protected override void OnRelease(Touch touch)
    {
        grip.Drag(touch, out var blade);
        if (!grip.Release(touch, out var isTap))
        {
            return;
        }
        if (isTap)
        {
            Run(RollByItself());
        }
        else if (Vector2.Distance(start, blade) > Short * radius)
        {
            FinishCut(blade);
        }
        else
        {
            activeLine.Clear();
        }
    }

    protected override void OnFrame()
    {
        if (!grip.IsHeld && !rolls && cutStage < 2)
        {
            cutterParent.Position += (from.Position - cutterParent.Position) * Math.Min(1, 10 * Clock.Delta);
        }
    }

    private IEnumerator<Wait> RollByItself()
    {
        rolls = true;
        start = from.Position;
        for (var part = 0f; part < 1; part += Clock.Delta / 0.6f)
        {
            UpdateCutterTransform(Vector2.Lerp(from.Position, to.Position, part));
            activeLine.Clear();
            activeLine.Add(from.Position);
            activeLine.Add(cutterParent.Position);
            yield return Wait.Frame;
        }
        rolls = false;
        FinishCut(to.Position);
    }

    private void UpdateCutterTransform(Vector2 place)
    {
        var way = Vector2.Distance(place, cutterParent.Position);
        bladeChild.LocalAngle -= way * Spin;
        cutterParent.Position = place;
        uncrunched += way;
        if (uncrunched > Crunch)
        {
            uncrunched = 0;
            GameSounds.Effects?.PlayOneShot(Content.Sound("pizza/roll"));
        }
    }

    private void FinishCut(Vector2 end)
    {
        grip.LetGo();
        activeLine.Clear();
        var along = Vector2.Normalize(end - start);
        var across = new Vector2(-along.Y, along.X);
        var through = across * Math.Clamp(Vector2.Dot(start - Position, across), -Aside * radius, Aside * radius);
        if (cutStage == 0)
        {
            first = along;
            guide = across.Y > 0 ? -across : across;
        }
        else if (Math.Abs(Vector2.Dot(first, across)) < Differs)
        {
            // Nearly the same cut again would leave two slivers.
            (along, through) = (guide, Vector2.Zero);
        }
        slicer.Cut(through, along);
        GameSounds.Effects?.PlayOneShot(Content.Sound("effects/cut"));
        cutStage++;
        if (cutStage > 1)
        {
            dashedLine.ActiveSelf = false;
            cutterParent.MoveTo(Position + new Vector2(3, 12), 1.2f).Ease(Ease.InCubic);
        }
        else
        {
            ShowGuide();
        }
        HasCut?.Invoke(cutStage);
    }

    private void ShowGuide()
    {
        dashedLine.ActiveSelf = true;
        dashedLine.LocalAngle = MathF.Atan2(guide.Y, guide.X) * 180 / MathF.PI;
        from.Position = Position - guide * radius;
        to.Position = Position + guide * radius;
    }
}

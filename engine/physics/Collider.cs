namespace Velundra.Engine;

/// <summary>
/// A form that can be touched and that notices other forms. It is always where its object is at this very moment; a
/// flat object (scale 0) has none.
/// </summary>
public abstract class Collider : Component
{
    private Form[] forms = [];
    private Matrix3x2 place;
    private SKRect picture;
    private Bounds bounds;
    private bool isOld = true;
    private bool isFlat;

    /// <summary>Others pass through it; it only notices them.</summary>
    public bool IsTrigger { get; set; }

    /// <summary>From the object's place, in its own space.</summary>
    public Vector2 Offset
    {
        get;
        set => Change(ref field, value);
    }

    public Bounds Bounds
    {
        get
        {
            Refresh();
            return bounds;
        }
    }

    /// <summary>The body that carries this form: on its object or above it.</summary>
    internal Body? Carrier { get; set; }

    /// <summary>Somebody wants to know what it touches.</summary>
    internal bool IsHeard { get; set; }

    /// <summary>Where it was when this step looked.</summary>
    internal Bounds Seen { get; set; }

    /// <summary>New every time it is switched on, so that it enters again what it already touches.</summary>
    internal int Number { get; set; }

    internal Solid? Solid { get; set; }

    internal ReadOnlySpan<Form> Forms
    {
        get
        {
            Refresh();
            return isFlat ? [] : forms;
        }
    }

    /// <summary>It has no size of its own and takes that of its object's picture.</summary>
    protected virtual bool TakesPicture => false;

    public bool Contains(Vector2 world) => Bounds.Contains(world) && GapTo(Probe.At(world), 0).Distance <= 0;

    /// <summary>The point of this form that is nearest; a point inside is its own nearest.</summary>
    public Vector2 ClosestPoint(Vector2 world)
    {
        var gap = GapTo(Probe.At(world));
        return gap.Distance <= 0 || float.IsInfinity(gap.Distance) ? world : gap.Point;
    }

    /// <summary>Less than 0 where they overlap: how far one must move to get free.</summary>
    public float DistanceTo(Collider other)
    {
        var shortest = float.PositiveInfinity;
        foreach (var form in other.Forms)
        {
            shortest = Math.Min(shortest, GapTo(form).Distance);
        }
        return shortest;
    }

    /// <summary>From the given form's side: the normal points from this collider to it.</summary>
    internal Gap GapTo(Form form, float limit = float.PositiveInfinity)
    {
        var nearest = Gap.Endless;
        foreach (var own in Forms)
        {
            if (float.IsInfinity(limit) || own.Bounds.Meets(form.Bounds, limit))
            {
                var gap = Gap.Between(form, own, Math.Min(limit, nearest.Distance));
                nearest = gap.Distance < nearest.Distance ? gap : nearest;
            }
        }
        return nearest;
    }

    internal override void Enter() => Colliders.Add(this);

    internal override void Leave() => Colliders.Remove(this);

    /// <param name="picture">What the object's picture covers, where <see cref="TakesPicture"/> says so.</param>
    internal abstract Form[] Build(SKRect picture);

    /// <summary>How much the object's scale widens a radius.</summary>
    internal virtual float RadiusScale(float across, float up) => Math.Min(across, up);

    protected void Change<T>(ref T field, T value)
    {
        field = value;
        isOld = true;
    }

    private void Refresh()
    {
        var now = Object.World;
        var area = TakesPicture ? Object.Get<Renderer>()?.Bounds ?? SKRect.Empty : SKRect.Empty;
        if (!isOld && now == place && area == picture)
        {
            return;
        }
        if (isOld || area != picture)
        {
            forms = Build(area);
        }
        (isOld, place, picture) = (false, now, area);
        var across = new Vector2(now.M11, now.M12).Length();
        var up = new Vector2(now.M21, now.M22).Length();
        isFlat = forms.Length == 0 || across < 0.0001f || up < 0.0001f;
        bounds = new Bounds(now.Translation, now.Translation);
        if (isFlat)
        {
            return;
        }
        for (var i = 0; i < forms.Length; i++)
        {
            forms[i].Place(now, RadiusScale(across, up));
            bounds = i == 0 ? forms[i].Bounds : Bounds.Around(bounds, forms[i].Bounds);
        }
    }
}

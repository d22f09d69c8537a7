namespace Velundra.Map;

/// <summary>The light of the hour lies on the whole town, as at home. In the evening its lamps and windows come on.</summary>
public sealed class TownLight : Component
{
    private static readonly Dictionary<string, Color> Lights = new()
    {
        ["morning"] = new Color(1, 0.95f, 0.9f),
        ["evening"] = new Color(1, 0.8f, 0.76f),
        ["night"] = new Color(0.5f, 0.56f, 0.92f),
    };

    /// <summary>What belongs to the child rather than to the town, such as the hand that shows how to walk. Named first.</summary>
    public SceneObject? unlit;

    /// <summary>
    /// Everything below them is lit, as soon as it is named here: so its pictures are made ready in the right light before
    /// the town opens.
    /// </summary>
    public List<SceneObject> lit
    {
        get;
        set
        {
            field = value;
            Shine();
        }
    } = [];

    /// <summary>Templates of the glow about a lamp, and of a lit window's.</summary>
    public SceneObject lampGlow = null!;
    public SceneObject windowGlow = null!;

    protected override void OnStart()
    {
        // Much has come since.
        Shine();
        if (Landscape.Hour is "evening" or "night")
        {
            SwitchOn();
        }
    }

    private void Shine() => ShineOn(lit.SelectMany(root => root.GetBelow<ITintable>(inactive: true)).Except(unlit?.GetBelow<ITintable>(inactive: true) ?? []));

    /// <summary>For whoever comes later.</summary>
    public void ShineOn(IEnumerable<ITintable> shown)
    {
        if (Lights.TryGetValue(Landscape.Hour, out var light))
        {
            foreach (var one in shown)
            {
                one.Tint = new Color(light.Red, light.Green, light.Blue, one.Tint.Alpha);
            }
        }
    }

    private void SwitchOn()
    {
        foreach (var thing in lit.SelectMany(root => root.Children).ToArray())
        {
            if (thing.Name == "lamp")
            {
                lampGlow.Copy(thing).LocalPosition = new Vector2(0, 0.96f);
            }
            else if (thing.Get<StructureTarget>() is not null || thing.Get<MapBtnScroller>() is not null)
            {
                // Two windows in each wall.
                foreach (var place in (ReadOnlySpan<Vector2>)[new(-1.4f, 0.35f), new(-0.45f, -0.2f), new(0.6f, -0.05f), new(1.35f, 0.4f)])
                {
                    var glow = windowGlow.Copy<SpriteRenderer>(thing);
                    (glow.Object.LocalPosition, glow.Order) = (place, thing.Get<SpriteRenderer>()?.Order ?? 0);
                }
            }
        }
    }
}

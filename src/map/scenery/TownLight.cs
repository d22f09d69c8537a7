namespace Velundra.Map;

/// <summary>
/// The light of the hour lies on the whole town, as at home. In the evening its lamps and windows come on. Who stays sees the
/// hours change.
/// </summary>
public sealed class TownLight : Component
{
    private const float Dusk = 3;

    /// <summary>How much of the town the next light covers before it is there.</summary>
    private const float Deepest = 0.55f;

    private static readonly Color Day = new(1, 1, 1);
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

    /// <summary>Lies over the whole view while the hours change.</summary>
    public Graphic? dusk;

    private readonly List<SceneObject> glows = [];
    private bool hasChanged;
    private string hour = "";

    protected override void OnStart()
    {
        // Much has come since.
        Change();
        CallEvery(Look, 1, 1);
    }

    private void Look()
    {
        if (hour != Landscape.Hour)
        {
            hour = Landscape.Hour;
            Run(Darken());
        }
    }

    private IEnumerator<Wait> Darken()
    {
        hasChanged = true;
        var next = Lights.GetValueOrDefault(hour, Day);
        dusk?.Color = new Color(next.Red * 0.45f, next.Green * 0.45f, next.Blue * 0.45f, 0);
        dusk?.Object.ActiveSelf = true;
        yield return Wait.On(dusk?.FadeTo(Deepest, Dusk).Ease(Ease.InOutSine));
        Change();
        yield return Wait.On(dusk?.FadeTo(0, Dusk / 3).Ease(Ease.InOutSine));
        dusk?.Object.ActiveSelf = false;
    }

    private void Change()
    {
        hour = Landscape.Hour;
        Shine();
        glows.ForEach(glow => glow.Destroy());
        glows.Clear();
        if (hour is "evening" or "night")
        {
            SwitchOn();
        }
        foreach (var sleeper in Find.All<AwakeAt>(inactive: true))
        {
            sleeper.Look();
        }
    }

    private void Shine() => ShineOn(lit.SelectMany(root => root.GetBelow<ITintable>(inactive: true)).Except(unlit?.GetBelow<ITintable>(inactive: true) ?? []));

    /// <summary>For whoever comes later.</summary>
    public void ShineOn(IEnumerable<ITintable> shown)
    {
        var light = Lights.GetValueOrDefault(Landscape.Hour, Day);
        foreach (var one in light != Day || hasChanged ? shown : [])
        {
            one.Tint = light.WithAlpha(one.Tint.Alpha);
        }
    }

    private void SwitchOn()
    {
        foreach (var thing in lit.SelectMany(root => root.Children).ToArray())
        {
            if (thing.Name == "lamp")
            {
                var glow = lampGlow.Copy(thing);
                glow.LocalPosition = new Vector2(0, 0.96f);
                glows.Add(glow);
            }
            else if (thing.Get<StructureTarget>() is not null || thing.Get<MapBtnScroller>() is not null)
            {
                // Two windows in each wall.
                foreach (var place in (ReadOnlySpan<Vector2>)[new(-1.4f, 0.35f), new(-0.45f, -0.2f), new(0.6f, -0.05f), new(1.35f, 0.4f)])
                {
                    var glow = windowGlow.Copy<SpriteRenderer>(thing);
                    (glow.Object.LocalPosition, glow.Order) = (place, thing.Get<SpriteRenderer>()?.Order ?? 0);
                    glows.Add(glow.Object);
                }
            }
        }
    }
}

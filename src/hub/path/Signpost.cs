namespace Velundra.Hub;

/// <summary>One activity of the day on its post beside the trail: won ones bear their star, the next one breathes.</summary>
public sealed class Signpost : Component
{
    private const float BreathTime = 1.6f;

    private static readonly string[] Colours = ["red", "violet", "turquoise", "blue", "saffron", "green"];

    /// <summary>From the foot of the post to the middle of its disc, in design pixels.</summary>
    internal const float Height = 148;

    private Vector2 scale;

    public ImageView disc = null!;
    public ImageView thing = null!;
    public SceneObject? halo;

    /// <summary>Arrives here when the activity was won.</summary>
    public SceneObject star = null!;

    /// <summary>Waits here until it is won.</summary>
    public StarIdleController? idle;

    [NotInScene]
    public HubManager? Hub { get; set; }

    /// <summary>0 is where the path begins.</summary>
    [NotInScene]
    public int Number { get; set; }

    [NotInScene]
    public bool IsWon { get; private set; }

    [NotInScene]
    public bool IsNext { get; private set; }

    public void Show(bool isWon, bool isNext)
    {
        (IsWon, IsNext) = (isWon, isNext);
        var later = !isWon && !isNext ? "-soon" : "";
        disc.Picture = Content.Picture($"look/tile-{Colours[Number % Colours.Length]}{later}");
        thing.Alpha = later.Length > 0 ? 0.62f : 1;
        star.ActiveSelf = isWon;
        idle?.Object.ActiveSelf = !isWon;
        halo.Switch(isNext);
        scale = new Vector2(Trail.At(Number).Size * (isNext ? 1.18f : 1));
        Object.LocalScale = scale;
    }

    protected override void OnStart()
    {
        if (idle is { Object.IsActive: true })
        {
            idle.idleMode = IdleMode.On;
            idle.angleOffset = Number;
            idle.StartIdle(smoothScaleUp: false);
        }
    }

    protected override void OnFrame()
    {
        if (IsNext && halo is not null)
        {
            // A gift that waits is the only thing that shines.
            halo.ActiveSelf = Hub is not { ShowsGift: true };
            var breath = 0.5f - 0.5f * (float)Math.Cos(Clock.Now * MathF.Tau / BreathTime);
            Object.LocalScale = scale * (1 + 0.04f * breath);
            halo.LocalScale = new Vector2(1 + 0.07f * breath);
        }
    }
}

/// <summary>The trail of the day as the meadow shows it, in places of the design drawing. In an upright view it winds up the hill.</summary>
internal static class Trail
{
    private const float Length = 1920;

    /// <summary>The height of the design drawing at which the list of the path has its middle.</summary>
    private const float PathMiddle = 650;

    /// <summary>Room beyond the last activity.</summary>
    private const float Margin = 230;

    private static readonly Vector2[] Upright = [new(430, 1450), new(240, 1215), new(600, 1095), new(300, 945), new(660, 845), new(420, 745)];

    private static bool IsUpright => Screen.Height > Screen.Width;

    /// <summary>The first activity stands near Zumi; the others follow to the left.</summary>
    public static float X(int number) => 1365 - 270 * number;

    /// <summary>Where a post stands, seen from the right edge of the path's middle, and its size.</summary>
    public static (Vector2 Disc, float Size) At(int number)
    {
        if (!IsUpright)
        {
            var x = X(number);
            return (new Vector2(x - Length, PathMiddle - Y(x) + Signpost.Height * ScaleAt(x)), ScaleAt(x));
        }
        var foot = Upright[Math.Min(number, Upright.Length - 1)];
        var size = 0.5f + (foot.Y - 600) / 1250;
        return (new Vector2(foot.X - Screen.Width, Screen.Height / 2 - foot.Y + Signpost.Height * size), size);
    }

    /// <summary>So many design pixels of a path lie beyond the view, and have to be scrolled.</summary>
    public static float Hidden(int last) => IsUpright ? 0 : Math.Max(0, Margin - X(last));

    private static float Y(float x) => 750 + 95 * MathF.Cos((x - 1150) * MathF.Tau / Length);

    /// <summary>Farther away things are smaller.</summary>
    private static float ScaleAt(float x) => 0.68f + (Y(x) - 655) / 1100;
}

/// <summary>Scrolls the ground under a path that is longer than the view.</summary>
public sealed class GroundFollows : Component
{
    private float start;

    public ScrollView path = null!;
    public Panorama ground = null!;

    /// <summary>What lives on it.</summary>
    public SceneObject? alongside;

    protected override void OnStart() => start = path.Content?.LocalPosition.X ?? 0;

    protected override void OnLateFrame()
    {
        ground.Shift = (path.Content?.LocalPosition.X ?? start) - start;
        alongside?.LocalPosition = new Vector2(ground.Shift / Screen.PixelsPerUnit, 0);
    }
}

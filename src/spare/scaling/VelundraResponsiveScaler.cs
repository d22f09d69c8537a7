namespace Velundra.Spare;

/// <summary>Chooses how a canvas fits by the size and the density of the screen, whenever they change.</summary>
[InBundles]
public sealed class VelundraResponsiveScaler : Component
{
    public float smallPhoneMatch = 0.67f;
    public float normalPhoneMatch = 0.6f;
    public float tabletMatch = 0.811f;

    private CanvasScaler? scaler;
    private Vector2 last;

    public void UpdateScaler()
    {
        last = Screen.Size;
        if (scaler is not null)
        {
            scaler.Match = MatchFor(last, Screen.Dpi);
            Log.Info($"[Velundra Responsive] {last.X}x{last.Y}, DPI:{Screen.Dpi}, Aspect:{last.X / last.Y}, Match:{scaler.Match}");
        }
    }

    public float MatchFor(Vector2 screen, float dpi) => Math.Min(screen.X, screen.Y) switch
    {
        < 720 => smallPhoneMatch,
        _ when dpi < 280 => smallPhoneMatch,
        <= 1440 => normalPhoneMatch,
        _ => tabletMatch,
    };

    protected override void OnCreate()
    {
        scaler = Get<CanvasScaler>();
        UpdateScaler();
    }

    protected override void OnFrame()
    {
        if (Screen.Size != last)
        {
            UpdateScaler();
        }
    }
}

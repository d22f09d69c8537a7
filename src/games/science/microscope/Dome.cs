namespace Velundra.Games.Science.Microscope;

/// <summary>The round glass under the roof: it shows, huge, what lies under the lens.</summary>
public sealed class Dome : Component
{
    /// <summary>What is blurred needs no fine picture: it is baked so much smaller.</summary>
    public const float SoftScale = 5;

    private const float Breath = 0.05f;

    public SpriteRenderer sharp = null!;

    /// <summary>The same picture out of focus, under the sharp one.</summary>
    public SpriteRenderer soft = null!;

    private float blur;

    /// <summary>From 0, where every line can be seen, to 1.</summary>
    public float Blur
    {
        get => blur;
        set => blur = Math.Clamp(value, 0, 1);
    }

    [NotInScene]
    public string Shown { get; private set; } = "";

    /// <param name="thing">As its pictures are named; none leaves the glass dark.</param>
    /// <param name="near">So much nearer than usual: 1 shows all, more only a part.</param>
    public void Show(string thing, float near = 1)
    {
        Shown = thing;
        sharp.Picture = thing == "" ? null : Content.Picture($"microscope/seen-{thing}");
        soft.Picture = thing == "" ? null : Content.Picture($"microscope/seen-{thing}-soft");
        foreach (var view in new[] { sharp, soft })
        {
            view.Object.LocalScale = new Vector2(view == soft ? near * SoftScale : near);
            view.Object.LocalPosition = near > 1 ? new Vector2(0.9f, -0.9f) * (near - 1) : Vector2.Zero;
        }
    }

    protected override void OnFrame()
    {
        // Out of focus it breathes.
        var now = Math.Clamp(blur + (blur > 0.02f ? Breath * (float)Math.Sin(Clock.Now * 3) : 0), 0, 1);
        sharp.Alpha = 1 - now;
    }
}

namespace Velundra.Games.Daily.Bathroom;

/// <summary>A place that can be dirty, full of foam, and clean. Foam grows to a quarter of its picture.</summary>
public sealed class FoamPatch : Component
{
    public const float Full = 0.25f;

    /// <summary>From here on nobody sees that foam is missing.</summary>
    private const float Enough = 0.225f;

    /// <summary>So little runs off by itself.</summary>
    private const float Rest = 0.1f;

    /// <summary>Whose places belong together: ears, tummy, top, bottom.</summary>
    public string region = "";

    public SceneObject foam = null!;
    public SpriteRenderer? dirt;

    private Vector2 home;

    public bool IsFoamy => Size >= Enough;

    public bool IsRinsed => Size <= Rest;

    /// <summary>From 0 to 1.</summary>
    public float Foaminess => Math.Min(1, Size / Enough);

    public float Size => foam.LocalScale.X;

    /// <summary>Where its foam is now; water moves it.</summary>
    public Vector2 Place => foam.Position;

    /// <param name="color">That of the dirt.</param>
    /// <param name="isDirty">Whether there is any; nothing leaves it as it is.</param>
    public void Soil(Color color, bool? isDirty = null)
    {
        dirt?.Tint = color;
        if (isDirty is { } soiled)
        {
            dirt?.Object.LocalScale = new Vector2(soiled ? 0.85f : 0);
        }
    }

    public void Lather(float by)
    {
        foam.LocalScale = new Vector2(Math.Clamp(Size + by, 0, Full));
        if (dirt is not null)
        {
            dirt.Object.LocalScale = new Vector2(Math.Clamp(dirt.Object.LocalScale.X - by * 4, 0, 1));
        }
    }

    /// <summary>Under running water it melts and slides down.</summary>
    public void Rinse(float rate, float down)
    {
        foam.LocalScale *= 1 - FrameConsistentSmoothnes.Smoothness(rate);
        foam.LocalPosition -= new Vector2(0, down * Clock.Delta);
    }

    public void Clean()
    {
        foam.LocalScale = Vector2.Zero;
        foam.LocalPosition = home;
        dirt?.Object.LocalScale = Vector2.Zero;
    }

    protected override void OnCreate()
    {
        home = foam.LocalPosition;
        foam.LocalScale = Vector2.Zero;
    }
}

namespace Velundra.Spare;

/// <summary>Lets a canvas that was drawn for another screen fill this one.</summary>
[InBundles]
public sealed class CanvasScaler : Component
{
    private Vector2 referenceResolution;
    private float match;

    /// <summary>The screen it was drawn for; none leaves the canvas as it is.</summary>
    public Vector2 ReferenceResolution
    {
        get => referenceResolution;
        set
        {
            referenceResolution = value;
            Apply();
        }
    }

    /// <summary>0 keeps the width that was drawn, 1 the height; between them, something of both.</summary>
    public float Match
    {
        get => match;
        set
        {
            match = value;
            Apply();
        }
    }

    /// <summary>How large a drawn pixel becomes.</summary>
    public static float ScaleFor(Vector2 screen, Vector2 reference, float match) =>
        MathF.Pow(screen.X / reference.X, 1 - match) * MathF.Pow(screen.Y / reference.Y, match);

    protected override void OnCreate() => Apply();

    private void Apply()
    {
        Object?.Get<Canvas>()?.Zoom = referenceResolution is { X: > 0, Y: > 0 } ? ScaleFor(Screen.Size, referenceResolution, match) : 1;
    }
}

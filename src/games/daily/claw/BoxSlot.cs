namespace Velundra.Games.Daily.Claw;

/// <summary>A place on the sorting table; the parcel that belongs here comes, wherever it is.</summary>
public sealed class BoxSlot : Component
{
    public SceneObject? box;

    /// <summary>How far above the table it floats.</summary>
    public Vector2 offset;

    /// <summary>How fast it comes.</summary>
    public float smoothness = 11;

    protected override void OnFrame()
    {
        if (box is not null)
        {
            box.Position += (Position + offset - box.Position) * FrameConsistentSmoothnes.Smoothness(smoothness);
        }
    }
}

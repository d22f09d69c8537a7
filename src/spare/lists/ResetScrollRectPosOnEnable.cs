namespace Velundra.Spare;

/// <summary>A list that begins at its top whenever it is opened.</summary>
public sealed class ResetScrollRectPosOnEnable : Component
{
    public ScrollView? r;

    protected override void OnEnable()
    {
        if (r.Exists())
        {
            r.Velocity = Vector2.Zero;
            r.VerticalPosition = 1;
        }
    }
}

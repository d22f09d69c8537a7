namespace Velundra.Games.Cooking.Cake;

/// <summary>There was too much yeast in it: the dough swells out of the oven, until the child has pushed it back often enough.</summary>
public sealed class RisingDough : FewTouches
{
    /// <summary>Its size swells by so much a second, up to this; a push takes so much of it.</summary>
    private const float Growth = 0.5f;
    private const float Largest = 1.9f;
    private const float Push = 0.4f;

    private float size;

    public void Begin(Color color)
    {
        Begin();
        Object.ActiveSelf = true;
        Need<SpriteRenderer>().Tint = color;
        size = 0.9f;
    }

    protected override void Answer()
    {
        size = Math.Max(0.8f, size - Push);
        if (!IsAwaited)
        {
            Object.ScaleTo(0, 0.35f).Ease(Ease.InBack).Then(() => Object.ActiveSelf = false);
        }
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (IsAwaited)
        {
            size = Math.Min(Largest, size + Growth * Clock.Delta);
            var wobble = 0.05f * (float)Math.Sin(Clock.Now * 7);
            Object.LocalScale = new Vector2(size * (1 + wobble), size * (1 - wobble));
        }
    }
}

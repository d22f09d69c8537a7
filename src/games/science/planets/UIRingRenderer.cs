/*
 * Draws a circle as a line with a trigger along the same points; a press sounds the hum and makes
 * the line swell and settle. OnCreate must come before SetRadius, which fills what it made.
 */
namespace Velundra.Games.Science.Planets;

/// <summary>A golden ring that hums and trembles like a string when a finger touches it.</summary>
public sealed class UIRingRenderer : Component
{
    private const float FingerReach = 0.3f;

    public float radius;
    public float thickness = 0.04f;
    public int segments = 128;
    public Color color = new(1, 1, 1);
    public SoundClip? hum;
    public float pitch = 1;

    private LineRenderer line = null!;
    private EdgeCollider touch = null!;
    private Tween? trembling;

    public void SetRadius(float newRadius)
    {
        radius = newRadius;
        // One point more than segments, so the last meets the first and closes the ring. Zero
        // segments would give the angle 0 / 0.
        var points = new Vector2[segments + 1];
        for (var i = 0; i <= segments; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / segments);
            points[i] = new Vector2(cos, sin) * radius;
        }
        (line.Points, line.Width, line.Colors, line.Order) = (points, thickness, [color], -5);
        touch.Points = points;
    }

    protected override void OnCreate()
    {
        line = Object.Add<LineRenderer>();
        line.Beside = Beside.Whole;
        touch = Object.Add<EdgeCollider>();
        (touch.IsTrigger, touch.EdgeRadius) = (true, FingerReach);
    }

    protected override void OnPress(Touch touch)
    {
        Sounds.PlayAt(hum, touch.World, 0.8f, pitch);
        trembling?.Stop();
        // As left falls from 1 to 0 the sine makes about seven swells, 22 / π, ever weaker, and
        // the width ends at thickness exactly.
        trembling = this.Change(1, 0, 1.1f, left => line.Width = thickness * (1 + 3 * left * MathF.Abs(MathF.Sin(left * 22)))).Ease(Ease.OutQuad);
    }
}

/*
 * Builds a steady load for Bench.MeasureCrowd: Fill lays out sprites that share one picture, and
 * the Dancer on each circles around its place, the first ones also running a blinking routine.
 */
namespace Velundra.Engine;

/// <summary>A scene of the workbench: many sprites that move and many routines that wait, all the time.</summary>
internal static class Crowd
{
    /// <summary>
    /// Must not fall below Routines, because the routines are handed out within the loop over the
    /// sprites.
    /// </summary>
    public const int Sprites = 2000;
    public const int Routines = 500;

    public static void Fill()
    {
        var picture = Content.MakePicture(Dot());
        for (var i = 0; i < Sprites; i++)
        {
            // Fifty columns and forty rows around the origin: the first lies at -8.33,-4.68, the
            // last at 8.33,4.68.
            var dancer = new SceneObject("Dancer") { Position = new Vector2(i % 50 - 24.5f, i / 50 - 19.5f) * new Vector2(0.34f, 0.24f) };
            dancer.Add<SpriteRenderer>().Picture = picture;
            dancer.Add(new Dancer { Phase = i * 0.1f, Blinks = i < Routines });
        }
    }

    private static SKImage Dot()
    {
        using var surface = SKSurface.Create(new SKImageInfo(24, 24));
        using var paint = new SKPaint { Color = SKColors.Orange, IsAntialias = true };
        surface.Canvas.DrawCircle(12, 12, 11, paint);
        return surface.Snapshot();
    }

    private sealed class Dancer : Component
    {
        private Vector2 home;

        public float Phase { get; set; }

        public bool Blinks { get; set; }

        protected internal override void OnStart()
        {
            home = LocalPosition;
            if (Blinks)
            {
                Run(Blink());
            }
        }

        protected internal override void OnFrame()
        {
            Phase += Clock.Delta * 3;
            // Reckoned from home afresh, so rounding errors in the position don't add up.
            LocalPosition = home + new Vector2(MathF.Cos(Phase), MathF.Sin(Phase)) * 0.1f;
            Object.LocalAngle += 1;
        }

        private IEnumerator<Wait> Blink()
        {
            var sprite = Need<SpriteRenderer>();
            // Never ends by itself, which keeps the number of waiting routines steady.
            while (true)
            {
                yield return Wait.Seconds(0.1f);
                sprite.Alpha = 0.5f;
                yield return Wait.Frame;
                sprite.Alpha = 1;
            }
        }
    }
}

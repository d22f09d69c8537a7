namespace Velundra.Games.Vehicles.Wagon;

/// <summary>Turns in the wind, each at its own pace; a finger gives it a push.</summary>
public sealed class WagonGame_WheelSpinner : Component
{
    private const float Push = 500;

    /// <summary>When nobody has touched anything for so long, the wind goes down.</summary>
    private const float Patience = 12;

    private float speed;
    private float pushed;
    private float alone;
    private float wind = 1;

    protected override void OnStart()
    {
        Object.LocalAngle = Chance.Range(0, 360f);
        speed = Chance.Range(30, 90f);
    }

    protected override void OnFrame()
    {
        alone = Touches.AreAtRest ? alone + Clock.Delta : 0;
        wind = Math.Clamp(wind + (alone < Patience ? 1 : -0.4f) * Clock.Delta, 0, 1);
        pushed = pushed < 1 ? 0 : pushed * MathF.Exp(-1.2f * Clock.Delta);
        if (wind + pushed > 0)
        {
            Object.LocalAngle -= (speed * wind + pushed) * Clock.Delta;
        }
    }

    protected override void OnPress(Touch touch) => pushed = Push;
}

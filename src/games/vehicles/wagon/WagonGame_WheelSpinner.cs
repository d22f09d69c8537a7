namespace Velundra.Games.Vehicles.Wagon;

/// <summary>Turns in the wind, each at its own pace; a finger gives it a push.</summary>
public sealed class WagonGame_WheelSpinner : Component
{
    private const float Push = 500;

    private float speed;
    private float pushed;

    protected override void OnStart()
    {
        Object.LocalAngle = Chance.Range(0, 360f);
        speed = Chance.Range(30, 90f);
    }

    protected override void OnFrame()
    {
        pushed *= MathF.Exp(-1.2f * Clock.Delta);
        Object.LocalAngle -= (speed + pushed) * Clock.Delta;
    }

    protected override void OnPress(Touch touch) => pushed = Push;
}

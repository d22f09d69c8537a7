namespace Velundra.Games.Vehicles.CarStacking;

/// <summary>Lies far behind: when the camera rises, it rises along by its share.</summary>
public sealed class Faraway : Component
{
    public float share = 0.5f;

    private float home;
    private float cameraHome;

    protected override void OnStart() => (home, cameraHome) = (Position.Y, Camera.Main.Position.Y);

    protected override void OnLateFrame() =>
        Position = new Vector2(Position.X, home + share * (Camera.Main.Position.Y - cameraHome));
}

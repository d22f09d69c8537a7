namespace Velundra.Games.Vehicles.HillDrive;

/// <summary>Stands on the quilt as soon as there is ground at its place.</summary>
public sealed class OnTheGround : Component
{
    public GroundManager ground = null!;

    /// <summary>How deep it lies in the fold.</summary>
    public float depth;

    protected override void OnFrame()
    {
        if (ground.End > Position.X + 8)
        {
            Position = new Vector2(Position.X, ground.HeightAt(Position.X) - depth);
            Enabled = false;
        }
    }
}

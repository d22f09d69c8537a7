namespace Velundra.Games.Vehicles.HillDrive;

/// <summary>The foot of the bed, for whoever comes so far: the bear that sits there is glad, and it is time to sleep.</summary>
public sealed class Arrival : Component
{
    public CarGameManager game = null!;
    public SceneObject bear = null!;
    public SoundClip? welcome;

    protected override void OnEnable()
    {
        bear.Hop(0.3f);
        Sounds.PlayAt(welcome);
        game.Loss();
    }
}

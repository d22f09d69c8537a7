namespace Velundra.Games.Science.OceanAnimals;

/// <summary>The mouth of the cave: whoever comes here swims in by himself.</summary>
public sealed class LevelEndTrigger : Component
{
    public SceneObject finalDestination = null!;

    protected override void OnContactEnter(Collider other)
    {
        if (other.Object.Tag == "Player")
        {
            other.Object.Get<UnderwaterPlayerMovement>()?.StartEndSequence(finalDestination);
        }
    }
}

namespace Velundra.Games.Science.OceanAnimals;

/// <summary>The mouth of the cave: whoever comes here swims in by himself, unless he has forgotten somebody.</summary>
public sealed class LevelEndTrigger : Component
{
    public SceneObject finalDestination = null!;

    protected override void OnContactEnter(Collider other)
    {
        if (other.Object.Get<UnderwaterPlayerMovement>() is { } zumi && !zumi.game.GoBackFor())
        {
            zumi.StartEndSequence(finalDestination);
        }
    }
}

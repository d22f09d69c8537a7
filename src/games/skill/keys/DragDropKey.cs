namespace Velundra.Games.Skill.Keys;

/// <summary>
/// A key the child carries to its chest. In the hand it turns, so that its bit leads the way. From a strange chest it floats
/// home on a balloon.
/// </summary>
public sealed class DragDropKey : ReturningItem
{
    public float targetRotation = -90;

    /// <summary>Seconds of a turn.</summary>
    public float rotationTime = 0.3f;

    /// <summary>By which it hangs; not to be seen while it is held.</summary>
    public SpriteRenderer? loop;

    public SceneObject? balloon;

    private Tween? turning;

    protected override void PickUp()
    {
        base.PickUp();
        loop?.FadeTo(0, 0.1f);
        Turn(targetRotation);
    }

    protected override void PutDown()
    {
        base.PutDown();
        loop?.FadeTo(1, 0.3f);
        Turn(0);
    }

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        place.Get<TreasureChest>()?.Open(Object);
        Object.Destroy();
        place.Object.Destroy();
    }

    protected override void BeRefused(DropPlace place)
    {
        base.BeRefused(place);
        balloon.Switch(true);
        CallLater(() => balloon?.Get<Cover>()?.Break(), refusedFor);
    }

    private void Turn(float angle)
    {
        turning?.Stop();
        turning = Object.TurnTo(angle, rotationTime).Ease(Ease.OutCubic);
    }
}

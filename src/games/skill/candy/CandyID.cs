namespace Velundra.Games.Skill.Candy;

/// <summary>A part of a sweet. It may lie askew, and straightens in the hand.</summary>
public sealed class CandyID : ReturningItem
{
    /// <summary>Seconds in which it slips into the gap.</summary>
    public const float Fitting = 0.12f;

    /// <summary>That of the sweet which it completes.</summary>
    public string candyID = "";

    public SceneObject? wrapper;

    public void Wrap() => wrapper.Switch(true);

    protected override void PickUp()
    {
        base.PickUp();
        Object.TurnShortTo(0, 0.2f);
    }

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        Object.MoveTo(place.Position, Fitting).Then(() => Object.Destroy());
    }
}

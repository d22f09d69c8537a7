/*
 * Adds to a thing that can be carried what sorting needs: it is named when picked up, trembles
 * near the iron box, and flies into the box that takes it. OnSorted fires only after that flight,
 * just before the object is destroyed, and the table counts by it. A wrong box makes the table
 * tickle, which may lay an earlier thing back at its Home.
 */
namespace Velundra.Games.Science.MagnetLab;

public enum SortableType
{
    /// <summary>Iron.</summary>
    TypeA,

    /// <summary>All that a magnet leaves.</summary>
    TypeB,
}

/// <summary>A thing to be sorted. Near the box with the magnet, iron trembles: whoever tries knows.</summary>
public sealed class SortableItem : ReturningItem
{
    private const float Feels = 2.6f;

    public float collectDuration = 0.25f;

    private float trembling;
    private bool hasPlace;

    [NotInScene]
    public LabThing Thing { get; set; } = null!;

    /// <summary>Where it lies on the table.</summary>
    public Vector2 Home => StartPosition;

    public SortableType ItemType => Thing.IsIron ? SortableType.TypeA : SortableType.TypeB;

    public event Action<SortableItem>? OnSorted;

    /// <summary>The table has tipped: it lies somewhere else now.</summary>
    public void SlideTo(Vector2 place)
    {
        // One in a hand or already taken doesn't jump; just its home changes.
        if (!IsAtHome && !IsHeld)
        {
            Object.JumpTo(place, 0.5f, 0.7f);
        }
        StartPosition = place;
        hasPlace = true;
    }

    protected override void OnStart()
    {
        var place = StartPosition;
        base.OnStart();
        // SlideTo may have come before the start, and its place must outlast the base start.
        StartPosition = hasPlace ? place : StartPosition;
    }

    protected override void PickUp()
    {
        base.PickUp();
        Find.First<MagnetGameManager>()?.Tell(Thing);
    }

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        var box = place.Need<SortingBox>();
        box.PlaySuccessFeedback();
        Object.Angle = 0;
        Object.MoveTo(box.ItemTarget.Position, collectDuration).Ease(Ease.InQuad);
        // Both tweens last equally long, so Finish comes when it has arrived and shrunk to
        // nothing.
        Object.ScaleTo(0, collectDuration).Ease(Ease.InBack).Then(Finish);
    }

    protected override void BeRefused(DropPlace place)
    {
        base.BeRefused(place);
        Find.First<SortingDragManager>()?.Tickle(this, place.Need<SortingBox>());
        Find.First<MagnetGameManager>()?.Laugh(Thing);
    }

    protected override void OnFrame()
    {
        var near = IsHeld && Thing.IsIron && SortingBox.Iron is { } box && Vector2.Distance(box.Position, Position) < Feels;
        // Back to 0 as soon as it is out of reach, so the next trembling begins almost upright.
        trembling = near ? trembling + Clock.Delta : 0;
        if (IsHeld)
        {
            Object.Angle = near ? 9 * MathF.Sin(trembling * 60) : 0;
        }
    }

    private void Finish()
    {
        OnSorted?.Invoke(this);
        Object.Destroy();
    }
}

namespace Velundra.Games.Vehicles.Common;

/// <summary>
/// Knows from how the cars lie what to do next. The hand shows it; and who has moved three cars in vain is helped by the cars
/// themselves until the crossing is done: what lies wrong hops back, and every third time a friend finds its own way home.
/// </summary>
/// <param name="grid">Whose stacks these are.</param>
public sealed class SortingGuide(CarCrossing_GridManager grid)
{
    private const int Patience = 3;

    private int vain;

    /// <summary>Cars are on their way by themselves.</summary>
    public bool IsHelping { get; private set; }

    public int MovesLeft => Sorting.MovesLeft(grid.Stacks());

    /// <summary>The kind that is to be moved next, to be asked for.</summary>
    public CarCrossing_BlockType? Nearest => Next is { } next ? next.Car.type : null;

    private (CarCrossing_Block Car, CarCrossing_Slot Place)? Next =>
        Sorting.Next(grid.Stacks(), grid.currentLevel.rows) is { } move && grid.Top(move.To) is { } place && grid.slotGrid[move.Row, move.From]?.currentBlock is { } car
            ? (car, place)
            : null;

    /// <summary>Other cars, and nobody is lost yet.</summary>
    public void Begin() => vain = 0;

    /// <summary>Shows the hand a move that leads on from how things lie now.</summary>
    public void PointHint()
    {
        var next = grid.IsFree ? Next : null;
        HandTutorial.Here?.GetObject(next?.Car.Object, next?.Place.Object);
    }

    /// <summary>Where the car belongs by the shortest way, if it lies wrong and there is room.</summary>
    public int? HomeOf(CarCrossing_Block block)
    {
        var (row, from, left) = (block.currentSlot!.row, block.currentSlot.col, MovesLeft);
        foreach (var to in grid.OpenColumns(from))
        {
            if (Sorting.MovesLeft(Sorting.After(grid.Stacks(), new Sorting.Move(from, row, to))) < left)
            {
                return to;
            }
        }
        return null;
    }

    /// <summary>The child has moved a car.</summary>
    /// <param name="block">It lies where it was put.</param>
    /// <param name="from">The stack that it came from.</param>
    public void Judge(CarCrossing_Block block, int from)
    {
        if (IsVain(block.currentSlot!, from) && ++vain >= Patience)
        {
            grid.Run(Help(block, from));
        }
    }

    /// <summary>It brought nothing nearer, though something else would have.</summary>
    private bool IsVain(CarCrossing_Slot slot, int from)
    {
        var now = grid.Stacks();
        if (slot.col == from)
        {
            return true;
        }
        var before = Sorting.After(now, new Sorting.Move(slot.col, slot.row, from));
        var left = Sorting.MovesLeft(before);
        return Sorting.MovesLeft(now) >= left && !Sorting.IsSorted(now[from])
            && Sorting.Next(before, grid.currentLevel.rows) is { } better && Sorting.MovesLeft(Sorting.After(before, better)) < left;
    }

    private IEnumerator<Wait> Help(CarCrossing_Block block, int from)
    {
        IsHelping = true;
        // Meanwhile the hand has nothing to show.
        PointHint();
        yield return Wait.Seconds(0.5f);
        // A car in the child's hand needs room, perhaps this very place; and with it the stack may be done.
        yield return Wait.Until(() => !grid.gameManager.isDragging);
        if (block.currentSlot is { } slot && slot.col != from && !Sorting.IsSorted(grid.Stacks()[slot.col]) && grid.Top(from) is { } back)
        {
            yield return block.GoTo(back);
        }
        if (vain % 3 == 0 && Next is { } next)
        {
            // It was shown, not found.
            grid.gameManager.AddMove();
            next.Car.Honk();
            yield return next.Car.GoTo(next.Place);
        }
        IsHelping = false;
    }
}

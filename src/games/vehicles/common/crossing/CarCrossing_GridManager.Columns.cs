namespace Velundra.Games.Vehicles.Common;

/// <summary>What follows when a car has landed: its sound, and the joy over a stack that is done.</summary>
public sealed partial class CarCrossing_GridManager
{
    /// <summary>A stack that is done is admired for so long before the next car can be taken.</summary>
    private const float Admired = 1.2f;

    private static readonly Color Resting = new(0.7058824f, 0.7058824f, 0.7058824f);

    public void CheckAllColumnsAfterMove(CarCrossing_Slot slot)
    {
        PlayLanding(slot);
        Run(CheckColumns());
    }

    /// <summary>Three alike, and nothing on them.</summary>
    public bool CheckColumnOrganized(int col) => !alreadyOrganized.ContainsKey(col) && Sorting.IsSorted(Stack(col))
        && Enumerable.Range(0, Sorting.Alike).All(row => slotGrid[row, col]!.currentBlock is { isFalling: false });

    /// <summary>A car is still on its way down to it, or it has just been done: whoever taps there means the place and takes no car away.</summary>
    public bool IsBusy(int col) => CheckColumnOrganized(col)
        || Enumerable.Range(0, currentLevel.rows).Any(row => slotGrid[row, col]!.currentBlock is { isFalling: true });

    private void PlayLanding(CarCrossing_Slot slot)
    {
        var (type, r) = (slot.currentBlock?.type, slot.row);
        if (type is null)
        {
            return;
        }
        var one = r > 0 ? slotGrid[r - 1, slot.col]?.currentBlock?.type : null;
        var two = r > 1 ? slotGrid[r - 2, slot.col]?.currentBlock?.type : null;
        var (hasStars, effect) = (r, one == type, one == type && two == type) switch
        {
            (2, _, true) => (true, "Collision3"),
            ( > 2, _, true) => (true, "Collision2"),
            (0, _, _) => (false, "Collision1"),
            (1, true, _) => (true, "Collision2"),
            (_, true, _) => (true, "Collision1"),
            _ => (false, one is null ? "" : "Drop"),
        };
        audioManager.PlaySFX(effect);
        if (hasStars && starParticle is not null)
        {
            starParticle.Copy(null, slot.Position - new Vector2(0, cellSize / 2)).Destroy(2);
        }
    }

    private IEnumerator<Wait> CheckColumns()
    {
        yield return Wait.Seconds(0.2f);
        // Whoever holds a car may put it back where it came from.
        yield return Wait.Until(() => !gameManager.isDragging);
        if (coroutineIsRunning)
        {
            coroutineHasCalled = true;
            yield break;
        }
        coroutineIsRunning = true;
        do
        {
            coroutineHasCalled = false;
            var done = Enumerable.Range(0, currentLevel.columns).Where(CheckColumnOrganized).ToList();
            for (var i = 0; i < done.Count; i++)
            {
                if (i == 0)
                {
                    HandTutorial.Here?.GetObject(null, null);
                    audioManager.PlaySFX("ColumnDone");
                }
                Finish(done[i], isCombo: done.Count > 1);
                yield return Wait.Seconds(Admired);
            }
        }
        while (coroutineHasCalled);
        coroutineIsRunning = false;
        Guide.PointHint();
    }

    private void Finish(int column, bool isCombo)
    {
        var type = slotGrid[0, column]!.currentBlock!.type;
        alreadyOrganized[column] = allTypes.IndexOf(type);
        isBeingSorted = alreadyOrganized.Count < currentLevel.columns;
        var cars = new List<SceneObject>();
        for (var row = 0; row < currentLevel.rows; row++)
        {
            var slot = slotGrid[row, column]!;
            if (slot.currentBlock is { } block)
            {
                cars.Add(block.Object);
                Run(StandOut(block, row));
                block.Settle();
            }
            slot.Object.Destroy();
        }
        gameManager.ColumnOrganized(column, type.id, type.color, isCombo);
        CallLater(() => gameManager.ride.Lay(column, cars, type), 0.55f);
    }

    /// <summary>They shine and honk, one after the other, and then they rest.</summary>
    private static IEnumerator<Wait> StandOut(CarCrossing_Block block, int row)
    {
        var (car, shine, type) = (block.Object, block.shine, block.type);
        var picture = car.Need<SpriteRenderer>();
        yield return Wait.Seconds(0.12f * row);
        if (!car.Exists())
        {
            yield break;
        }
        picture.Picture = type.icon;
        shine.Visible = true;
        Sounds.PlayAt(Content.Sound($"cars/{type.who}-horn"), car.Position, 0.5f, 1 + 0.12f * row);
        car.PunchScale(0.16f, 0.5f, 2);
        yield return Wait.Seconds(1.6f);
        if (car.Exists())
        {
            shine.Visible = false;
            picture.TintTo(Resting, 0.5f);
        }
    }
}

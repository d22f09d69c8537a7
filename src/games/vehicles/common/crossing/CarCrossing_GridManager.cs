namespace Velundra.Games.Vehicles.Common;

/// <summary>
/// The stacks of one crossing: deals the cars, lets them fall and land, notices which stacks are done, and always knows a move
/// that leads on.
/// </summary>
public sealed partial class CarCrossing_GridManager : Component
{
    /// <summary>Cars come from above the view.</summary>
    private const float Above = 6.2f;

    public float cellSize = 1.7f;

    /// <summary>One for each crossing.</summary>
    public List<Level> levels = [];

    public SceneObject blockPrefab = null!;

    /// <summary>Where a car can be put.</summary>
    public SceneObject slotPrefab = null!;
    public List<CarCrossing_BlockType> allTypes = [];
    public CarCrossing_GameManager gameManager = null!;
    public CarCrossing_AudioManager audioManager = null!;
    public SceneObject? starParticle;

    /// <summary>Which hats there are on days when the cars swap them.</summary>
    public List<Picture> hats = [];

    [NotInScene]
    public Level currentLevel { get; set; } = new();

    /// <summary>From the lowest row up.</summary>
    [NotInScene]
    public CarCrossing_Slot?[,] slotGrid { get; private set; } = new CarCrossing_Slot?[0, 0];

    /// <summary>One kind only.</summary>
    [NotInScene]
    public bool allTheSame;

    /// <summary>The cars show their backs.</summary>
    [NotInScene]
    public bool areTurned;

    /// <summary>They wear each other's hats.</summary>
    [NotInScene]
    public bool haveHats;

    /// <summary>Stacks that are done, and of what.</summary>
    private readonly Dictionary<int, int> alreadyOrganized = [];
    private bool coroutineHasCalled;
    private bool wasFree;

    /// <summary>From the last car that has come down to the last stack that is done.</summary>
    private bool isBeingSorted;

    public CarCrossing_GridManager() => Guide = new SortingGuide(this);

    [NotInScene]
    public bool sequenceIsBeingCreated { get; private set; }

    [NotInScene]
    public bool coroutineIsRunning { get; private set; }

    /// <summary>Knows what to do next.</summary>
    public SortingGuide Guide { get; }

    /// <summary>A car can be taken now: one at a time.</summary>
    public bool IsFree => isBeingSorted && !coroutineIsRunning && !Guide.IsHelping && !gameManager.gameOver && !gameManager.isDragging;

    /// <summary>Puts up the places of the current level and drops its cars in.</summary>
    public void GenerateSlots()
    {
        foreach (var slot in slotGrid)
        {
            if (slot.Exists())
            {
                slot.Object.Destroy();
            }
        }
        currentLevel.MeasureUp();
        alreadyOrganized.Clear();
        slotGrid = new CarCrossing_Slot?[currentLevel.rows, currentLevel.columns];
        for (var row = 0; row < currentLevel.rows; row++)
        {
            for (var col = 0; col < currentLevel.columns; col++)
            {
                var slot = slotPrefab.Copy<CarCrossing_Slot>(Object, currentLevel.startPos + new Vector2(col, row) * cellSize);
                slot.Object.Name = $"Slot_{row}_{col}";
                (slot.row, slot.col) = (row, col);
                slotGrid[row, col] = slot;
            }
        }
        Run(Spawn(DealStacks()));
    }

    /// <summary>Where a car comes to lie that is let go here: on top of the nearest stack, unless that is full or far away.</summary>
    public CarCrossing_Slot? FindNearestSlot(Vector2 place)
    {
        var column = ColumnAt(place);
        return column < 0 ? null : Top(column);
    }

    /// <summary>The next free place of a stack.</summary>
    public CarCrossing_Slot? Top(int column)
    {
        if (alreadyOrganized.ContainsKey(column))
        {
            return null;
        }
        for (var row = currentLevel.rows - 1; row >= 0; row--)
        {
            if (slotGrid[row, column] is { isOccupied: true })
            {
                return row + 1 < currentLevel.rows ? slotGrid[row + 1, column] : null;
            }
        }
        return slotGrid[0, column];
    }

    /// <summary>Nothing is lost: a car that finds no place goes back on top of its stack, or of the nearest one with room if that has filled up.</summary>
    public CarCrossing_Slot TopNear(int column) => Top(column) ?? Top(OpenColumns(column).MinBy(other => Math.Abs(other - column)))!;

    /// <summary>The lowest place to which a car falls from here.</summary>
    public CarCrossing_Slot? RestBelow(CarCrossing_Slot slot)
    {
        var row = slot.row;
        while (row > 0 && slotGrid[row - 1, slot.col] is { isOccupied: false })
        {
            row--;
        }
        return slotGrid[row, slot.col];
    }

    public void TriggerColumnGravity(int column)
    {
        for (var row = 0; row < currentLevel.rows; row++)
        {
            if (slotGrid[row, column] is { isOccupied: true } slot)
            {
                slot.currentBlock!.TryFall();
            }
        }
    }

    public Vector2 PlaceAbove(int column) => currentLevel.startPos + new Vector2(column, currentLevel.rows - 1) * cellSize;

    /// <summary>Stacks that have room, but for one.</summary>
    public List<int> OpenColumns(int except) => [.. Enumerable.Range(0, currentLevel.columns).Where(column => column != except && Top(column) is not null)];

    /// <summary>"Here, perhaps!"</summary>
    public void Call(int column)
    {
        for (var row = 0; row < currentLevel.rows; row++)
        {
            slotGrid[row, column]?.currentBlock?.Object.Hop(0.05f);
        }
        Top(column)?.Object.Hop();
    }

    /// <summary>Whoever wants to put a car on a full stack hears why not.</summary>
    public void ShowFull(Vector2 place)
    {
        if (ColumnAt(place) is >= 0 and var column && Top(column) is null)
        {
            audioManager.PlayVoiceLine("ColumnFullVoices");
            slotGrid[currentLevel.rows - 1, column]?.currentBlock?.Object.Refuse();
        }
    }

    /// <summary>A car has been moved and lies on another stack, or on its own again.</summary>
    public void TakeMove(CarCrossing_Block block, int from)
    {
        var slot = block.currentSlot!;
        TriggerColumnGravity(slot.col);
        if (Guide.IsHelping)
        {
            CheckAllColumnsAfterMove(slot);
            return;
        }
        gameManager.AddMove();
        Guide.Judge(block, from);
        var below = slot.row > 0 ? slotGrid[slot.row - 1, slot.col]?.currentBlock : null;
        if (below is not null && below.type != block.type)
        {
            // Whoever sits below wonders.
            below.Object.Refuse();
            if (slot.col != from)
            {
                audioManager.PlayVoiceLine("MistakeVoices");
            }
        }
        CheckAllColumnsAfterMove(slot);
    }

    protected override void OnFrame()
    {
        if (wasFree != IsFree)
        {
            wasFree = !wasFree;
            // Who only takes a car up has moved nothing yet: the hand goes on showing.
            if (!gameManager.isDragging)
            {
                Guide.PointHint();
            }
        }
    }

    private List<int> Stack(int column)
    {
        var stack = new List<int>();
        for (var row = 0; row < currentLevel.rows; row++)
        {
            if (slotGrid[row, column] is { isOccupied: true } slot)
            {
                stack.Add(allTypes.IndexOf(slot.currentBlock!.type));
            }
        }
        return stack;
    }

    /// <summary>Kinds from the lowest up.</summary>
    public List<int>[] Stacks() =>
        [.. Enumerable.Range(0, currentLevel.columns).Select(column => alreadyOrganized.TryGetValue(column, out var kind) ? [kind, kind, kind] : Stack(column))];

    private int ColumnAt(Vector2 place)
    {
        var column = (int)MathF.Round((place.X - currentLevel.startPos.X) / cellSize);
        return column >= -1 && column <= currentLevel.columns ? Math.Clamp(column, 0, currentLevel.columns - 1) : -1;
    }

    private List<int>[] DealStacks()
    {
        // Never more stacks than there are kinds: they couldn't all be sorted.
        var kinds = Deck.Draw($"{gameManager.gameName}.kinds", [.. Enumerable.Range(0, allTypes.Count)], Math.Max(2, currentLevel.columns));
        if (allTheSame)
        {
            return Dealer.Alike(kinds[0], currentLevel.columns);
        }
        return currentLevel.difficulty == "Tutorial"
            ? Dealer.Lesson(kinds[0], gameManager.step == 1 ? kinds[1] : kinds[0], Chance.OneIn(2))
            : Dealer.Mixed(kinds, currentLevel.rows);
    }

    private IEnumerator<Wait> Spawn(List<int>[] stacks)
    {
        sequenceIsBeingCreated = true;
        audioManager.PlaySFX("Spawn");
        for (var row = 0; row < currentLevel.rows; row++)
        {
            for (var column = 0; column < stacks.Length; column++)
            {
                if (row < stacks[column].Count)
                {
                    Drop(row, column, allTypes[stacks[column][row]]);
                    yield return Wait.Seconds(0.08f);
                }
            }
        }
        yield return Wait.Seconds(0.3f);
        sequenceIsBeingCreated = false;
        isBeingSorted = true;
        Guide.Begin();
        gameManager.BeginSorting();
    }

    private void Drop(int row, int column, CarCrossing_BlockType type)
    {
        var slot = slotGrid[row, column]!;
        var block = blockPrefab.Copy<CarCrossing_Block>(null, slot.Position with { Y = Above });
        (block.type, block.grid) = (type, this);
        block.Need<SpriteRenderer>().Picture = areTurned ? type.back : type.icon;
        block.shine.Picture = type.backicon;
        block.shine.Visible = false;
        if (block.hat is { } hat)
        {
            hat.Picture = haveHats ? Deck.Draw("Crossing.hats", hats) : null;
        }
        block.Need<SortingGroup>().Order = row;
        block.SnapToSlot(slot, 0.28f);
        CallLater(() => audioManager.PlaySFX("Collision1"), 0.26f);
    }
}

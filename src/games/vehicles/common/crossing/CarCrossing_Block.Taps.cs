namespace Velundra.Games.Vehicles.Common;

/// <summary>A tap lifts it, and the stacks call; a second one sends it there.</summary>
public sealed partial class CarCrossing_Block
{
    private const float Waits = 6;

    private Routine? waiting;
    private bool isUp;
    private bool isKnown;

    /// <summary>What a tap has lifted.</summary>
    private static CarCrossing_Block? Lifted => Find.All<CarCrossing_Block>().FirstOrDefault(block => block.isUp);

    public static void SendLiftedTo(int column)
    {
        if (Lifted is { } lifted && lifted.currentSlot?.col != column)
        {
            lifted.FlyTo(column);
        }
    }

    private void BeTapped()
    {
        if (ShowsWhoItIs())
        {
            SitDown();
            HandTutorial.Here?.Succeed();
            return;
        }
        if (Lifted is { } lifted && lifted != this)
        {
            var hasRoom = grid.Top(originalSlot.col) is not null;
            SitDown();
            SendLiftedTo(originalSlot.col);
            if (hasRoom)
            {
                return;
            }
            // Nothing more goes onto this stack: it can only be this car that is meant.
            lifted.SitDown();
        }
        var others = grid.OpenColumns(originalSlot.col);
        if (isUp)
        {
            if (grid.Guide.HomeOf(this) is { } home)
            {
                // It was shown, not found.
                grid.gameManager.AddMove();
                FlyTo(home);
                return;
            }
            SitDown();
            Object.Refuse();
            return;
        }
        if (others.Count == 1)
        {
            FlyTo(others[0]);
            return;
        }
        isUp = true;
        Honk();
        way = Object.MoveTo(originalSlot.Position + new Vector2(0, 0.22f), 0.15f).Ease(Ease.OutBack);
        waiting = Run(Call(others));
    }

    /// <summary>Where they show their backs or wear strange hats, the first tap moves nothing: the car honks, and its hat flies off.</summary>
    private bool ShowsWhoItIs()
    {
        if (isKnown || !(grid.areTurned || grid.haveHats))
        {
            return false;
        }
        isKnown = true;
        if (hat is { Picture: not null, Object: var flying })
        {
            hat = null;
            Honk();
            flying.SetParent(null);
            flying.TurnBy(400, 0.8f);
            flying.JumpTo(Position + new Vector2(Chance.OneIn(2) ? 3 : -3, -1), 2.6f, 0.8f).Then(() => flying.Destroy());
        }
        return true;
    }

    /// <summary>The stacks that it may mean call, one after the other; after a while it sinks back.</summary>
    private IEnumerator<Wait> Call(List<int> others)
    {
        for (var waited = 0f; waited < Waits; waited += 1.6f)
        {
            foreach (var column in others)
            {
                grid.Call(column);
                yield return Wait.Seconds(0.16f);
            }
            yield return Wait.Seconds(1.6f - 0.16f * others.Count);
        }
        SitDown();
    }

    private void FlyTo(int column)
    {
        Stop(waiting);
        isUp = false;
        if (isFalling || currentSlot is null)
        {
            return;
        }
        if (grid.IsFree && grid.Top(column) is { } slot)
        {
            GoTo(slot);
            return;
        }
        grid.ShowFull(grid.PlaceAbove(column));
        SitDown();
    }
}

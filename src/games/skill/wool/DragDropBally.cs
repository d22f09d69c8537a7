using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Wool;

/// <summary>A ball of wool on its way to the vat of its colour. Those on the same thread go along.</summary>
public sealed class DragDropBally : RidingItem
{
    /// <summary>Between two balls on a thread.</summary>
    private const float Apart = 1.15f;

    /// <summary>Seconds between two that fall into the vat.</summary>
    private const float Pace = 0.16f;

    /// <summary>White wool takes the colour of any vat.</summary>
    public bool isWhite;

    public Color yarn = new(1, 1, 1);

    private List<DragDropBally> thread = [];
    private bool leads;
    private Tween? wayBack;

    /// <summary>Whoever takes one of these has all of them.</summary>
    public static void Tie(List<DragDropBally> balls, LineRenderer line)
    {
        foreach (var ball in balls)
        {
            ball.thread = balls;
        }
        line.Run(ShowThread(balls, line));
    }

    protected override void PickUp()
    {
        base.PickUp();
        wayBack?.Stop();
        foreach (var ball in thread)
        {
            ball.leads = ball == this;
        }
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (leads && IsAtRest)
        {
            GoBackToPlaces();
        }
        else if (leads)
        {
            var at = thread.IndexOf(this);
            for (var i = at + 1; i < thread.Count; i++)
            {
                thread[i].Follow(thread[i - 1]);
            }
            for (var i = at - 1; i >= 0; i--)
            {
                thread[i].Follow(thread[i + 1]);
            }
        }
    }

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        var vat = place.Need<Movablegarbagecan>();
        vat.Take(this);
        var others = thread.Where(ball => ball != this).ToList();
        for (var i = 0; i < others.Count; i++)
        {
            var other = others[i];
            (other.IsAtHome, other.leads) = (true, false);
            vat.CallLater(() => vat.Take(other), (i + 1) * Pace);
        }
    }

    /// <summary>Where the others were drawn along, somebody may stand before them, or the way out lie above.</summary>
    private void GoBackToPlaces()
    {
        leads = false;
        foreach (var ball in thread.Where(ball => ball != this && !ball.IsAtHome && !ball.IsHeld))
        {
            ball.wayBack = ball.Object.MoveTo(ball.StartPosition, 0.4f).Ease(Ease.InOutSine);
        }
    }

    private static IEnumerator<Wait> ShowThread(List<DragDropBally> balls, LineRenderer line)
    {
        while (balls.Exists(ball => ball.Exists()))
        {
            line.Clear();
            foreach (var ball in balls)
            {
                if (ball.Exists())
                {
                    line.Add(ball.Position);
                }
            }
            yield return Wait.Frame;
        }
        line.Object.Destroy();
    }

    private void Follow(DragDropBally before)
    {
        var way = Position - before.Position;
        if (way.Length() > Apart)
        {
            Position = before.Position + way / way.Length() * Apart;
        }
    }
}

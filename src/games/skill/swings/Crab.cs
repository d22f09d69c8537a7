namespace Velundra.Games.Skill.Swings;

/// <summary>
/// A mould that doesn't fit wakes somebody: the crab sits down in the print and stays until it was patted away. Each time a bigger
/// one comes, which wants more pats; the big ones take the mould along as a hat, so that there is one less to choose from.
/// </summary>
public sealed class Crab : Component
{
    private const int Least = 4;
    private const int Most = 8;

    /// <summary>From so many pats on it is big enough for a hat.</summary>
    private const int Big = Least + 2;
    private const float Aside = 0.9f;

    /// <summary>So much bigger than the last.</summary>
    private const float Growth = 0.14f;

    /// <summary>Where a hat sits.</summary>
    private static readonly Vector2 Seat = new(0, 0.8f);

    public DropPlace print = null!;
    public SoundClip? snaps;

    private ShapeOnClick? mould;
    private int wanted = Least - 1;
    private int pats;
    private Tween? step;

    [NotInScene]
    public bool IsThere { get; private set; }

    /// <param name="of">The mould that has woken it.</param>
    public void Come(ShapeOnClick of)
    {
        if (IsThere)
        {
            return;
        }
        Object.StopTweens();
        mould = of;
        (Object.ActiveSelf, IsThere, print.Enabled, pats) = (true, true, false, 0);
        Position = print.Position;
        wanted = Math.Min(wanted + 1, Most);
        step = Object.ScaleTo(0.9f + (wanted - Least) * Growth, 0.35f).From(Vector2.Zero).Ease(Ease.OutBack);
        Sounds.PlayAt(snaps, Position);
    }

    protected override void OnPress(Touch touch)
    {
        if (!IsThere || step is { IsDone: false })
        {
            return;
        }
        HandTutorial.Here?.Succeed();
        Sounds.PlayAt(snaps, Position, 0.8f, 1 + 0.12f * ++pats);
        if (pats < wanted)
        {
            // To and fro, for it doesn't like to go.
            var side = pats % 2 == 0 ? 0 : pats % 4 == 1 ? Aside : -Aside;
            step = Object.JumpTo(print.Position + new Vector2(side, 0), 0.3f, 0.62f, 2);
        }
        else
        {
            IsThere = false;
            print.Enabled = true;
            if (wanted < Big || mould is not { IsAtHome: false })
            {
                Object.JumpTo(print.Position + new Vector2(3.4f, -0.2f), 0.3f, 0.7f, 4).Then(() => Object.ActiveSelf = IsThere);
            }
            else
            {
                Run(FetchHat(mould));
            }
        }
    }

    private IEnumerator<Wait> FetchHat(ShapeOnClick hat)
    {
        hat.BeHat();
        yield return Object.JumpTo(hat.Position - Seat, 1, 0.5f);
        hat.Object.SetParent(Object);
        Sounds.PlayAt(snaps, Position);
        yield return Object.JumpTo(new Vector2(-13, print.Position.Y), 1.4f, 1.1f, 4);
        hat.Object.Destroy();
        Object.ActiveSelf = IsThere;
    }
}

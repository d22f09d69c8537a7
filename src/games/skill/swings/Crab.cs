namespace Velundra.Games.Skill.Swings;

/// <summary>A mould that doesn't fit wakes somebody: the crab sits down in the print and stays until it was patted away.</summary>
public sealed class Crab : Component
{
    private const int Pats = 5;
    private const float Aside = 0.9f;

    public DropPlace print = null!;
    public SoundClip? snaps;

    private int pats;
    private Tween? step;

    [NotInScene]
    public bool IsThere { get; private set; }

    public void Come()
    {
        if (IsThere)
        {
            return;
        }
        (Object.ActiveSelf, IsThere, print.Enabled, pats) = (true, true, false, 0);
        Position = print.Position;
        step = Object.ScaleTo(1, 0.35f).From(Vector2.Zero).Ease(Ease.OutBack);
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
        if (pats < Pats)
        {
            // To and fro, for it doesn't like to go.
            var side = pats % 2 == 0 ? 0 : pats % 4 == 1 ? Aside : -Aside;
            step = Object.JumpTo(print.Position + new Vector2(side, 0), 0.3f, 0.62f, 2);
        }
        else
        {
            IsThere = false;
            print.Enabled = true;
            Object.JumpTo(print.Position + new Vector2(3.4f, -0.2f), 0.3f, 0.7f, 4).Then(() => Object.ActiveSelf = IsThere);
        }
    }
}

namespace Velundra.Games.Daily.Hands;

/// <summary>
/// Somebody pulls a box under the quilt, and a lump wanders about there. Whoever tickles it finds out who it is: the cat, who
/// stays for the tower.
/// </summary>
public sealed class UnderQuilt : Component
{
    public Animal cat = null!;

    /// <summary>Where the lump goes when it is tickled; from the last place the cat comes out.</summary>
    public Vector2[] places = [];
    public SoundClip? rustle;

    private int tickled;

    [NotInScene]
    public bool IsHiding { get; private set; }

    /// <summary>Takes the box along until the child has found it.</summary>
    public IEnumerator<Wait> Take(BoxSoundRBox box)
    {
        Position = places[0];
        yield return box.Object.JumpTo(Position, 0.6f, 0.4f);
        box.Object.ActiveSelf = false;
        Object.ActiveSelf = IsHiding = true;
        Object.ScaleTo(1, 0.3f).From(new Vector2(0.3f, 0)).Ease(Ease.OutBack);
        CallEvery(() => Object.PunchTurn(5, 0.6f, 3), 1, 1.3f);
        yield return Wait.Until(() => !IsHiding);
        box.Object.ActiveSelf = true;
        box.Position = Position;
        Object.ScaleTo(new Vector2(0.3f, 0), 0.25f).Then(() => Object.ActiveSelf = false);
        var beside = cat.Position;
        cat.Object.ActiveSelf = true;
        cat.Position = Position;
        cat.Object.JumpTo(beside, 0.9f, 0.5f);
        cat.Answer();
    }

    protected override void OnClick(Touch touch)
    {
        if (!IsHiding)
        {
            return;
        }
        Sounds.PlayAt(rustle, Position);
        HandTutorial.Here?.Succeed();
        if (++tickled < places.Length)
        {
            Object.MoveTo(places[tickled], 0.45f).Ease(Ease.InOutSine);
        }
        else
        {
            IsHiding = false;
        }
    }
}

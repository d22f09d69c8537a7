namespace Velundra.Games.Science.OceanAnimals;

/// <summary>The whale shark is the largest fish of all, and kind: it takes Zumi on its back past the next stones.</summary>
public sealed class Ferry : Component
{
    public SeaAnimal shark = null!;

    /// <summary>Where it lets him off, in the lane.</summary>
    public Vector2 goal;
    public float seconds = 3.4f;

    private bool hasGone;

    protected override void OnStart()
    {
        shark.Be(SeaKind.All.First(kind => kind.Name == "whale-shark"));
        shark.IsAwake = true;
    }

    protected override void OnContactEnter(Collider other)
    {
        if (!hasGone && other.Object.Get<UnderwaterPlayerMovement>() is { IsMovementLocked: false } zumi)
        {
            hasGone = true;
            Run(Carry(zumi));
        }
    }

    private IEnumerator<Wait> Carry(UnderwaterPlayerMovement zumi)
    {
        zumi.SetMovementActive(false);
        zumi.game.Ride();
        shark.IsLed = true;
        var seat = new Vector2(0, 1.1f);
        yield return zumi.Object.MoveTo(Position + seat, 0.4f).Ease(Ease.InOutSine);
        var end = Lane.At(goal.X, goal.Y);
        var start = Position;
        yield return this.Change(0, 1, seconds, part =>
        {
            Position = Vector2.Lerp(start, end, part);
            zumi.Position = Position + seat + new Vector2(0, 0.06f * MathF.Sin(part * 30));
        }).Ease(Ease.InOutSine);
        zumi.SetMovementActive(true);
        Object.MoveTo(Position + new Vector2(Position.X < 0 ? -14 : 14, 2), 5).Ease(Ease.InQuad);
    }
}

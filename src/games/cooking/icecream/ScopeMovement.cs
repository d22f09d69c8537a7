namespace Velundra.Games.Cooking.Icecream;

/// <summary>Rolls back and forth above the cone. Whoever has missed gets a slower ride that lingers over it.</summary>
public sealed class ScopeMovement : Component
{
    /// <summary>Units a second.</summary>
    public float moveSpeed = 2.6f;

    /// <summary>How far it rolls from the cone to either side.</summary>
    public float reach = 3.1f;
    public SceneObject over = null!;

    private float dirX = -1;
    private int misses;
    private bool isGone;

    public void Help() => misses++;

    public void Leave()
    {
        isGone = true;
        Object.MoveBy(new Vector2(0, 8), 0.6f).Ease(Ease.InCubic).Then(() => Object.ActiveSelf = false);
    }

    protected override void OnFrame()
    {
        if (isGone)
        {
            return;
        }
        var away = Position.X - over.Position.X;
        if (Math.Abs(away) > reach)
        {
            dirX = -MathF.Sign(away);
        }
        var near = Math.Max(0, 1 - Math.Abs(away) / 1.1f);
        var speed = moveSpeed / (1 + 0.35f * misses) * (1 - near * Math.Min(0.85f, 0.3f + 0.25f * misses));
        Position += new Vector2(dirX * speed * Clock.Delta, 0);
        // It leans into its way.
        Object.Angle = -dirX * 2.5f * Math.Min(1, speed);
    }
}

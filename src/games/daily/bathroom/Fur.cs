namespace Velundra.Games.Daily.Bathroom;

/// <summary>How the dryer has left Zumi's fur.</summary>
public enum FurLook
{
    Flat,
    Left,
    Right,
    Ball,
}

/// <summary>The fur around Zumi's head, blown to one side or round as a dandelion.</summary>
public sealed class Fur : Component
{
    public SpriteRenderer side = null!;
    public SpriteRenderer ball = null!;

    private Puppet? wearer;
    private float wanted;
    private float size;

    [NotInScene]
    public FurLook Look { get; private set; }

    /// <summary>It flies that way, the drier the longer.</summary>
    public void Blow(FurLook look, float share)
    {
        wanted = 0.35f + 0.65f * share;
        if (look != Look)
        {
            (Look, size) = (look, size * 0.6f);
        }
    }

    /// <summary>So it stays.</summary>
    public void Set(FurLook look)
    {
        (Look, wanted, size) = (look, look == FurLook.Flat ? 0 : 1, look == Look ? size : 0.4f);
    }

    /// <summary>Somebody else has the same fur, such as Zumi at the party.</summary>
    /// <param name="order">Between whatever is behind him and himself.</param>
    public void GoWith(Puppet other, int order)
    {
        var copy = Object.Copy(other.Object).Need<Fur>();
        copy.Object.LocalScale = Object.LocalScale * (other.Height / wearer!.Height);
        (copy.side.Order, copy.ball.Order) = (order, order);
        copy.Set(Look);
    }

    protected override void OnCreate() => wearer = Object.Parent?.GetAbove<Puppet>();

    protected override void OnFrame()
    {
        side.Alpha = ball.Alpha = wearer?.Alpha ?? 1;
        size += (wanted - size) * FrameConsistentSmoothnes.Smoothness(7);
        side.Visible = Look is FurLook.Left or FurLook.Right && size > 0.05f;
        ball.Visible = Look == FurLook.Ball;
        side.FlipX = Look == FurLook.Left;
        var flutter = 1 + 0.02f * (float)Math.Sin(Clock.Now * 5);
        side.Object.LocalScale = new Vector2(size * flutter, 0.6f + 0.4f * size);
        ball.Object.LocalScale = new Vector2(size * flutter);
    }
}

namespace Velundra.Games.Cooking.Cake;

/// <summary>
/// The whisk. In the hand it stirs as fast as the child does; let go in the bowl, or tapped, it goes round alone, only slower. Ten
/// strokes make a batter. Let go anywhere else it comes back to where a hand finds it.
/// </summary>
public sealed class Mixer : Component
{
    private const int Strokes = 10;

    /// <summary>Units of a finger's way that are a stroke.</summary>
    private const float Stroke = 1.6f;

    private const float AloneSeconds = 0.3f;

    /// <summary>The bowl's middle, and how far the whisk reaches from there.</summary>
    public SceneObject bowl = null!;
    public Vector2 reach = new(1.9f, 0.5f);

    /// <summary>From the bowl's middle to the whisk's, when it stands in the batter.</summary>
    public Vector2 standing = new(0, 2.2f);
    public SoundClip? effect;

    private readonly Grip grip = new();
    private readonly SmallHand hand = new();
    private Vector2 rest;
    private bool isIn;
    private float turns;

    [NotInScene]
    public float Done { get; private set; }

    public void Come()
    {
        Object.ActiveSelf = true;
        rest = Position;
        Position = rest + new Vector2(0, 8);
        Object.MoveTo(rest, 0.5f).Ease(Ease.OutBack);
    }

    public IEnumerator<Wait> Stir(Liquid batter)
    {
        var (before, heard) = (Position, 0);
        while (Done < Strokes)
        {
            yield return Wait.Frame;
            if (isIn)
            {
                if (!grip.IsHeld)
                {
                    turns += Clock.Delta;
                    var (sin, cos) = MathF.SinCos(turns * 7);
                    Position += (bowl.Position + standing + new Vector2(cos, sin) * reach - Position) * Math.Min(1, 10 * Clock.Delta);
                    Done += Clock.Delta / AloneSeconds;
                }
                else
                {
                    // Even a hand that only holds it gets on.
                    Done += Math.Clamp(Vector2.Distance(Position, before) / Stroke, 0.5f * Clock.Delta / AloneSeconds, 6 * Clock.Delta);
                }
                Object.Angle = (bowl.Position.X - Position.X) * 7;
                if ((int)Done > heard)
                {
                    heard = (int)Done;
                    GameSounds.Effects?.PlayOneShot(effect);
                    HandTutorial.Here?.Succeed();
                    batter.Splash(heard % 2 == 0 ? 0.8f : -0.8f);
                }
            }
            before = Position;
        }
        Enabled = false;
        yield return Object.MoveBy(new Vector2(2, 9), 0.4f).Ease(Ease.InCubic);
        Object.ActiveSelf = false;
    }

    protected override void OnPress(Touch touch)
    {
        // Who stirs in the bowl with a finger means the whisk.
        var calls = !Need<Collider>().Contains(touch.World);
        if (grip.Take(touch, calls ? touch.World + standing : Position))
        {
            Object.StopTweens();
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (!grip.Drag(touch, out var place))
        {
            return;
        }
        var from = place - bowl.Position - standing;
        isIn |= Math.Abs(from.X) < 2.8f && from.Y < 1.2f;
        // In the bowl it stays in the bowl, however wildly one stirs.
        Position = isIn ? Vector2.Lerp(Position, bowl.Position + standing + Vector2.Clamp(from, -reach, reach), Math.Min(1, 20 * Clock.Delta)) : place;
    }

    protected override void OnRelease(Touch touch)
    {
        if (grip.Release(touch, out var isTap))
        {
            isIn = isIn || isTap || hand.GetsThere();
            if (!isIn)
            {
                Object.MoveTo(rest, 0.35f).Ease(Ease.OutCubic);
            }
        }
    }

    protected override void OnDisable() => grip.LetGo();
}

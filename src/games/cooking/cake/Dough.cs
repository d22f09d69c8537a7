namespace Velundra.Games.Cooking.Cake;

/// <summary>
/// The dough in its tin. Every press of the child's hand spreads it, until it fills the tin to the corners; then the tin can be
/// carried into the oven.
/// </summary>
public sealed class Dough : Carried
{
    private const int Presses = 4;

    /// <summary>A rubbing hand presses once in so many units.</summary>
    private const float Rub = 1.4f;

    public SpriteRenderer tin = null!;
    public SpriteRenderer ball = null!;
    public SpriteRenderer spread = null!;

    /// <summary>By the numbers of the shapes.</summary>
    public Picture[] tins = [];
    public Picture[] doughs = [];
    public SoundClip? press;

    private int presses;
    private bool isCarried;
    private Vector2 rubbedAt;

    [NotInScene]
    public bool IsSpread => presses >= Presses;

    /// <summary>Into a tin, or from one into another.</summary>
    public void Lie(int shape, Color color)
    {
        Object.ActiveSelf = true;
        tin.Picture = tins[shape];
        spread.Picture = doughs[shape];
        ball.Tint = color;
        spread.Tint = color;
        spread.Object.LocalScale = Vector2.Zero;
        Object.Hop(0.08f);
    }

    public void BeginCarrying()
    {
        isCarried = true;
        StartPosition = Position;
    }

    protected override void OnPress(Touch touch)
    {
        if (isCarried)
        {
            base.OnPress(touch);
        }
        else
        {
            rubbedAt = touch.World;
            Press(touch.World);
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (isCarried)
        {
            base.OnDrag(touch);
        }
        else if (Vector2.Distance(touch.World, rubbedAt) > Rub)
        {
            rubbedAt = touch.World;
            Press(touch.World);
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (isCarried)
        {
            base.OnRelease(touch);
        }
    }

    private void Press(Vector2 at)
    {
        if (IsSpread)
        {
            Object.Hop(0.04f);
            return;
        }
        presses++;
        HandTutorial.Here?.Succeed();
        var share = presses / (float)Presses;
        GameSounds.Effects?.PlayOneShot(press);
        ball.Object.StopTweens();
        spread.Object.StopTweens();
        // It gives way under the hand, flatter and wider each time.
        ball.Object.MoveLocalTo(new Vector2(Math.Clamp((Position.X - at.X) * 0.2f, -0.4f, 0.4f), 0.75f - 0.6f * share), 0.2f);
        ball.Object.ScaleTo(new Vector2(1 + 0.3f * share, 1 - 0.8f * share), 0.2f).Ease(Ease.OutBack);
        ball.FadeTo(IsSpread ? 0 : 1, 0.25f);
        spread.Object.ScaleTo(0.45f + 0.55f * share, 0.25f).Ease(Ease.OutBack);
    }
}

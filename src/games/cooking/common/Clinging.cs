namespace Velundra.Games.Cooking.Common;

/// <summary>Doesn't go before a finger has tapped it a few times: a cat with its prey, a strawberry on somebody's head.</summary>
public sealed class Clinging : Component
{
    /// <summary>After so many seconds it goes by itself.</summary>
    private const float Longest = 9;

    private readonly Strokes strokes = new();
    private int left;
    private Vector2 seat;

    /// <summary>The hand shows it meanwhile, and after that what it has shown before, unless it got another move by then.</summary>
    public IEnumerator<Wait> Await(int taps)
    {
        (left, seat) = (taps, Position);
        var (hand, before, atLatest) = (HandTutorial.Here, HandTutorial.Here?.NextMove, Clock.Now + Longest);
        hand?.Point(Object, asks: () => VoiceLineBank.Instance?.Clip("Cling"));
        hand?.SetTutorial("");
        yield return Wait.Until(() => left == 0 || Clock.Now >= atLatest);
        left = 0;
        if (hand?.NextMove?.Thing == Object)
        {
            hand.Point(before?.Thing, before?.Place);
        }
    }

    protected override void OnPress(Touch touch) => Answer();

    protected override void OnFrame()
    {
        if (left > 0 && strokes.Over(Object))
        {
            Answer();
        }
    }

    private void Answer()
    {
        if (left == 0)
        {
            return;
        }
        left--;
        HandTutorial.Here?.Succeed();
        Sounds.PlayAt(Content.Sound("effects/boing"), Position, 0.5f, 1.6f - 0.15f * left);
        Object.JumpTo(seat, 0.35f, 0.3f);
    }
}

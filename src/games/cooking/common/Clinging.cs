namespace Velundra.Games.Cooking.Common;

/// <summary>Doesn't go before a finger has tapped it a few times: a cat with its prey, a strawberry on somebody's head.</summary>
public sealed class Clinging : FewTouches
{
    /// <summary>After so many seconds it goes by itself.</summary>
    private const float Longest = 9;

    private Vector2 seat;

    /// <summary>The hand shows it meanwhile, and after that what it has shown before, unless it got another move by then.</summary>
    public IEnumerator<Wait> Await(int taps)
    {
        (times, sound, seat) = (taps, Content.Sound("effects/boing"), Position);
        Begin();
        var (hand, before, atLatest) = (HandTutorial.Here, HandTutorial.Here?.NextMove, Clock.Now + Longest);
        hand?.Point(Object, asks: () => VoiceLineBank.Instance?.Clip("Cling"));
        hand?.SetTutorial("");
        GameSounds.Narrator.SayWhenQuiet(VoiceLineBank.Instance?.Clip("Cling"), () => !IsAwaited);
        yield return Wait.Until(() => !IsAwaited || Clock.Now >= atLatest);
        Left = 0;
        if (hand?.NextMove?.Thing == Object)
        {
            hand.Point(before?.Thing, before?.Place);
        }
    }

    protected override void Answer() => Object.JumpTo(seat, 0.35f, 0.3f);
}

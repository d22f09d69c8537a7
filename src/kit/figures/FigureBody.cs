namespace Velundra.Kit;

/// <summary>Breath, weight that shifts, ears that twitch, a tail that swings, and hands that help to speak.</summary>
internal sealed class FigureBody
{
    private Puppet puppet = null!;
    private PuppetJoint body = null!;
    private PuppetJoint head = null!;
    private PuppetJoint tail = null!;
    private PuppetJoint[] ears = [];
    private PuppetJoint[] arms = [];
    private PuppetJoint[] hands = [];
    private float breath;
    private float changeIn = 2;
    private float lean;
    private float leanTo;
    private float leanSpeed;
    private float tilt;
    private float tiltTo;
    private float tiltSpeed;
    private double sway = Chance.Range(0, 6f);
    private float twitchIn = 2;
    private float twitch;
    private int twitching;
    private float beat;
    private int beatSide;
    private float beatNow;

    public void Wear(Puppet worn)
    {
        puppet = worn;
        (body, head, tail) = (worn.Joint("body"), worn.Joint("head"), worn.Joint("tail"));
        ears = [worn.Joint("ear-left"), worn.Joint("ear-right")];
        arms = [worn.Joint("arm-left"), worn.Joint("arm-right")];
        hands = [worn.Joint("hand-left"), worn.Joint("hand-right")];
    }

    /// <param name="depth">See <see cref="Figure.Breath"/>.</param>
    public void Live(float seconds, float awake, float depth, FigureFace face)
    {
        breath = (breath + seconds * (awake > 0.5f ? 0.3f : 0.2f)) % 1;
        sway += seconds;
        var full = Breath(breath) * (awake > 0.5f ? 1 : 1.6f) * depth;
        Shift(seconds, depth, face.IsTalking);
        // Only the chest: a head that rose with every breath would never rest, and be drawn anew all the time.
        body.Swell = new Vector2(1 + 0.012f * full, 1 + 0.02f * full);
        body.MoreTurn = lean * awake;
        head.MoreTurn = (tilt - lean * 0.8f + face.Side * 3
            + face.Talk * 2.2f * (float)Math.Sin(sway * 3.1f)) * awake + (1 - awake) * full * 1.5f;
        tail.MoreTurn = (6 * (float)Math.Sin(sway * 1.7f) + 5 * (float)Math.Sin(sway * 0.63f) - lean * 2) * (0.15f + 0.85f * awake) * depth;
        Twitch(seconds);
        Gesture(seconds, full, face);
    }

    /// <summary>Turns the arm on that side so that its paw points there.</summary>
    public void Aim(Vector2 at, float weight)
    {
        var side = at.X < puppet.Position.X ? 0 : 1;
        var shoulder = puppet.PlaceOf(side == 0 ? "arm-left" : "arm-right");
        var way = at - shoulder;
        // Hanging down is 0; the paws hang a little outwards.
        var angle = MathF.Atan2(-way.X, -way.Y) * 180 / MathF.PI;
        angle = side == 0 ? Math.Clamp(angle - 18, 20, 150) : Math.Clamp(angle + 18, -150, -20);
        arms[side].MoreTurn += angle * 0.72f * weight;
        hands[side].MoreTurn += angle * 0.28f * weight;
    }

    /// <summary>Nobody stands on both feet alike for long, or holds the head straight when something is interesting.</summary>
    private void Shift(float seconds, float depth, bool isTalking)
    {
        changeIn -= seconds;
        if (changeIn <= 0)
        {
            // A face that fills the view is worked on: it holds still for longer.
            changeIn = Chance.Range(1.6f, 4.2f) * (depth > 0 ? 1 : 3);
            leanTo = Chance.Pick([-2.6f, 0, 0, 2.6f]);
            tiltTo = Chance.Pick([-7f, 0, 0, 0, 8]) * (isTalking ? 0.5f : 1);
        }
        lean = Smooth.Damp(lean, leanTo, ref leanSpeed, 0.35f, seconds);
        tilt = Smooth.Damp(tilt, tiltTo, ref tiltSpeed, 0.16f, seconds);
    }

    /// <summary>In, out, and a little rest.</summary>
    private static float Breath(float t) => t switch
    {
        < 0.4f => Ease.InOutSine.At(t / 0.4f),
        < 0.85f => 1 - Ease.InOutSine.At((t - 0.4f) / 0.45f),
        _ => 0,
    };

    private void Twitch(float seconds)
    {
        twitchIn -= seconds;
        if (twitchIn <= 0)
        {
            twitching = Chance.Range(0, 2);
            twitch = 1;
            twitchIn = Chance.OneIn(4) ? 0.22f : Chance.Range(2.5f, 7f);
        }
        twitch = Math.Max(0, twitch - seconds / 0.16f);
        var flick = 13 * MathF.Sin(twitch * MathF.PI);
        // The ear on the lower side hangs a little.
        ears[0].MoreTurn = (twitching == 0 ? -flick : 0) + Math.Min(0, tilt) * 1.2f;
        ears[1].MoreTurn = (twitching == 1 ? flick : 0) + Math.Max(0, tilt) * 1.2f;
    }

    private void Gesture(float seconds, float full, FigureFace face)
    {
        if (face.IsBeat && beat < 0.3f)
        {
            beat = 1;
            beatSide = Chance.Range(0, 3);
        }
        beat = Math.Max(0, beat - seconds / 0.55f);
        beatNow += (beat * face.Talk - beatNow) * Math.Min(1, 9 * seconds);
        for (var side = 0; side < 2; side++)
        {
            var outwards = side == 0 ? 1 : -1;
            // Both hands (2) now and then.
            var lift = beatSide == side || beatSide == 2 ? beatNow : 0;
            arms[side].MoreTurn = outwards * (2.6f * full + 16 * lift);
            hands[side].MoreTurn = outwards * (2.2f * full + 34 * lift);
        }
    }
}

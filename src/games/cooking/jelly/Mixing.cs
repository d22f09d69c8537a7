/*
 * Begin sets the colours, empties the pool and starts Mix, which runs Strew, Pour and Stir
 * strictly one after another. Each brings its tool, asks for it, adds up progress only while the
 * tool works, and sends it away. Meanwhile OnFrame draws the water on its own, from front and end,
 * which Tip animates; the coroutine never touches the stream's points.
 */
using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Jelly;

/// <summary>
/// The child mixes the jelly: it tips the powder from the packet, pours water on it, and stirs until the bowl is full of
/// liquid jelly. Each runs as long as its tool is over the bowl.
/// </summary>
public sealed class Mixing : Component
{
    /// <summary>
    /// How much work each part needs, not how long it lasts: the first two count seconds with the
    /// tool tipped, the third what spoon.Stir() returns. A pause keeps what is done.
    /// </summary>
    private const float Strewing = 1.1f;
    private const float Pouring = 1.5f;
    private const float Stirring = 1.7f;

    public KitchenTool packet = null!;
    public ParticleSystem? powder;
    public KitchenTool jug = null!;
    public LineRenderer? stream;
    public ParticleSystem? splashes;
    public SceneObject? rings;
    public KitchenTool spoon = null!;

    /// <summary>The jelly in the bowl, which rises from nothing.</summary>
    public SceneObject? pool;

    /// <summary>The powder in the bowl, until the water takes it.</summary>
    public SpriteRenderer? heap;
    public Color[] powderColors = [];

    /// <summary>The jug's lip, from its middle.</summary>
    public Vector2 lip = new(-1.1f, 1.4f);

    /// <summary>
    /// Both run from 0 at the lip to 1 where the water lands; the stream is drawn only between
    /// them.
    /// </summary>
    private float front;
    private float end;
    private Action<string, SceneObject> ask = null!;

    /// <param name="packetPicture">The chosen packet.</param>
    /// <param name="color">Its colour.</param>
    /// <param name="ask">Says a line and shows what to bring over the bowl.</param>
    public Routine Begin(Picture? packetPicture, int color, Action<string, SceneObject> ask)
    {
        this.ask = ask;
        // The colour is used as an index unchecked, so it must lie within powderColors.
        heap!.Tint = powderColors[color];
        powder!.Colors = [powderColors[color]];
        packet.Need<SpriteRenderer>().Picture = packetPicture;
        pool!.LocalScale = Vector2.Zero;
        return Run(Mix());
    }

    /// <summary>Water leaves the lip slowly and falls faster and faster, to where the child holds the jug.</summary>
    protected override void OnFrame()
    {
        if (!stream!.Object.IsActive)
        {
            return;
        }
        var from = jug.Object.ToWorld(lip);
        // Measured from this object's middle, so that the next line can keep the landing point
        // within 2.1 of it: an offset of (3, 4), 5 long, becomes (1.26, 1.68).
        var to = from + new Vector2(-0.7f, -1.9f) - Position;
        to = Position + (to.Length() > 2.1f ? Vector2.Normalize(to) * 2.1f : to);
        splashes!.Position = to;
        rings!.Position = to;
        const int pieces = 12;
        stream.Clear();
        for (var i = 0; i <= pieces; i++)
        {
            // Thirteen points from end to front. The root takes the water sideways early and the
            // square lets it drop late: at t = 0.25 it is half the way across but only a sixteenth
            // of the way down.
            var t = end + (front - end) * i / pieces;
            var ripple = 0.03f * (float)Math.Sin(Clock.Now * 30 + t * 9) * t;
            stream.Add(new Vector2(from.X + (to.X - from.X) * MathF.Sqrt(t) + ripple, from.Y + (to.Y - from.Y) * t * t));
        }
    }

    private static void Hear(string effect) => VoiceLineBank.Instance?.PlaySFX(effect);

    private IEnumerator<Wait> Mix()
    {
        yield return Run(Strew());
        yield return Run(Pour());
        yield return Run(Stir());
    }

    private IEnumerator<Wait> Strew()
    {
        packet.Come();
        ask("Powder", packet.Object);
        var isTipped = false;
        for (var time = 0f; time < Strewing;)
        {
            yield return Wait.Frame;
            // Acts only when the state changes; otherwise the turn and the sound would start again
            // each frame.
            if (isTipped != packet.IsAtWork)
            {
                isTipped = !isTipped;
                packet.Object.TurnTo(isTipped ? 128 : 0, 0.3f).Ease(Ease.OutCubic);
                if (isTipped)
                {
                    Hear("Powder");
                    powder!.Play();
                }
                else
                {
                    powder!.Stop();
                }
            }
            if (isTipped)
            {
                time += Clock.Delta;
                powder!.Position = packet.Position + new Vector2(-0.7f, -0.8f);
                heap!.Object.LocalScale = new Vector2(Ease.OutQuad.At(Math.Min(1, time / Strewing)));
            }
        }
        // The loop can end only while the packet is tipped, so the powder is still running here.
        powder!.Stop();
        packet.Leave();
    }

    private IEnumerator<Wait> Pour()
    {
        jug.Come();
        ask("Water", jug.Object);
        var runs = false;
        for (var time = 0f; time < Pouring;)
        {
            yield return Wait.Frame;
            if (runs != jug.IsAtWork)
            {
                runs = !runs;
                Tip(runs);
            }
            if (runs)
            {
                time += Clock.Delta;
                pool!.LocalScale = new Vector2(Ease.OutSine.At(Math.Min(1, time / Pouring)));
                // Gone by half the pouring: at 0.75 of 1.5 seconds the alpha reaches 0, and Max
                // holds it there.
                heap!.Alpha = Math.Max(0, 1 - 2 * time / Pouring);
            }
        }
        Tip(false);
        jug.Leave();
    }

    private void Tip(bool runs)
    {
        jug.Object.TurnTo(runs ? 64 : 0, 0.3f).Ease(Ease.OutCubic);
        if (runs)
        {
            Hear("Pour");
            (front, end) = (0, 0);
            stream!.Object.ActiveSelf = true;
            this.Change(0, 1, 0.22f, way => front = way).Ease(Ease.InQuad);
            splashes!.Play();
            rings!.ActiveSelf = true;
        }
        else
        {
            splashes!.Stop();
            rings!.ActiveSelf = false;
            // The tail runs after the front, and once both are at 1 the stream is switched off. A
            // front that has begun anew is still below end, which keeps it on.
            this.Change(0, 1, 0.2f, way => end = way).Ease(Ease.InQuad).Then(() => stream!.Object.ActiveSelf = front < end);
            GameSounds.Effects?.Stop();
        }
    }

    private IEnumerator<Wait> Stir()
    {
        spoon.Come();
        ask("Stir", spoon.Object);
        var heard = 0f;
        for (var time = 0f; time < Stirring;)
        {
            yield return Wait.Frame;
            var stirred = spoon.Stir();
            time += stirred;
            heard += stirred;
            // The pool turns with the stirring, not with the clock: 1.7 in all makes about 255
            // degrees.
            pool!.LocalAngle -= 150 * stirred;
            if (heard > 0.3f)
            {
                heard = 0;
                Hear("Stir");
            }
        }
        spoon.Leave();
    }
}

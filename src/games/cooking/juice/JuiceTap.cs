/*
 * Fills a glass from a jar while the tap is held or has been set running. Touches only change
 * pressedFor and runs; the coroutine Fill reads both once a frame, moves the two levels and has
 * Turn set handle and stream. A press counts only while Fill is under way, which isReady tells.
 */
namespace Velundra.Games.Cooking.Juice;

/// <summary>
/// The press's tap. As long as a finger holds it, juice runs into the glass; after a short tap it runs by itself until the glass
/// is full.
/// </summary>
public sealed class JuiceTap : Component
{
    private const float Tap = 0.35f;
    private const float Filling = 1.8f;

    public SceneObject glassPlace = null!;
    public SceneObject handle = null!;
    public Jet stream = null!;

    /// <summary>
    /// Seconds the finger has been down, or -1 while no press counts.
    /// </summary>
    private float pressedFor = -1;
    private bool runs;
    private bool isReady;

    /// <summary>Until the glass is full.</summary>
    public IEnumerator<Wait> Fill(Liquid from, Liquid glass, Color color)
    {
        isReady = true;
        glass.Color = color;
        var heard = false;
        while (glass.Level < 1)
        {
            yield return Wait.Frame;
            var flows = runs || pressedFor >= 0;
            // Turn is called only on a change, so its tween isn't started anew each frame.
            if (flows != heard)
            {
                heard = flows;
                Turn(flows, color);
            }
            if (flows)
            {
                // From empty this takes 1.8 seconds of flow, from level 0.3 about 1.26.
                glass.Level = Math.Min(1, glass.Level + Clock.Delta / Filling);
                from.Level = 1 - glass.Level;
                glass.Splash(Chance.Range(-0.1f, 0.12f));
                stream.Fall(Position + new Vector2(0, -0.35f), glass.Object.ToWorld(new Vector2(0, glass.Surface)));
            }
        }
        isReady = runs = false;
        Turn(false, color);
    }

    protected override void OnPress(Touch touch)
    {
        Object.Hop(0.08f);
        if (isReady)
        {
            pressedFor = 0;
            HandTutorial.Here?.Succeed();
        }
    }

    protected override void OnRelease(Touch touch)
    {
        // Let go after 0.2 seconds, the tap runs on; after 0.5 it stops, unless already running.
        // At -1 nothing is set.
        runs |= pressedFor is >= 0 and < Tap;
        pressedFor = -1;
    }

    protected override void OnFrame()
    {
        if (pressedFor >= 0)
        {
            pressedFor += Clock.Delta;
        }
    }

    private void Turn(bool open, Color color)
    {
        handle.TurnTo(open ? 70 : 0, 0.2f).Ease(Ease.OutCubic);
        if (open)
        {
            stream.Open(color);
        }
        else
        {
            stream.Close();
        }
    }
}

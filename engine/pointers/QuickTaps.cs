namespace Velundra.Engine;

/// <summary>
/// Small fingers tap twice or three times. Quick taps in one place all mean what lay there at the first of them: not the card
/// that has slid up under the finger since, not what a closed panel has uncovered, and not the door of the next scene.
/// </summary>
internal static class QuickTaps
{
    /// <summary>A finger that is away for so many seconds begins anew.</summary>
    private const float Pause = 0.38f;

    /// <summary>Who still taps after so many seconds means what lies there now.</summary>
    private const float Longest = 2;

    /// <summary>So far the second tap may lie beside the first, in design pixels. A finger that goes farther isn't tapping.</summary>
    private const float Reach = 50;

    private static readonly List<Tap> Taps = [];

    public static void Begin() => Taps.Clear();

    /// <summary>Whether a press means what lies there now. In the world of one scene it always does: there things are caught quickly.</summary>
    /// <param name="touch">It has just come down.</param>
    /// <param name="thing">What would hear of it.</param>
    /// <param name="isInterface">It lies on the interface.</param>
    public static bool Mean(Touch touch, SceneObject? thing, bool isInterface)
    {
        var (now, scene) = (Clock.UnscaledNow, Scenes.Active);
        (string Scene, string Name)? meant = thing is null ? null : (thing.Scene.Name, thing.Name);
        var number = Taps.FindIndex(tap => Vector2.Distance(tap.Place, touch.Screen) < Reach);
        if (number >= 0)
        {
            var first = Taps[number];
            var isQuick = now - first.Last < Pause && now - first.Begun < Longest;
            if (first.Scene != scene ? isQuick || (scene.IsJustOpen && now - first.Last < Longest) : isQuick && (isInterface || first.IsInterface))
            {
                Taps[number] = first with { Id = touch.Id, Last = now };
                // A list that was made anew has the same button there.
                return first.Thing == meant;
            }
            Taps.RemoveAt(number);
        }
        Taps.Add(new Tap(touch.Id, touch.Screen, now, now, meant, isInterface, scene));
        return true;
    }

    /// <summary>The finger is still down, or has just gone.</summary>
    public static void Follow(Touch touch)
    {
        var now = Clock.UnscaledNow;
        for (var i = Taps.Count - 1; i >= 0; i--)
        {
            var tap = Taps[i];
            if (tap.Id == touch.Id)
            {
                Taps[i] = tap with { Last = now };
            }
            if ((tap.Id == touch.Id && Vector2.Distance(tap.Place, touch.Screen) > Reach) || now - tap.Last > Longest)
            {
                Taps.RemoveAt(i);
            }
        }
    }

    private readonly record struct Tap(long Id, Vector2 Place, double Begun, double Last, (string Scene, string Name)? Thing, bool IsInterface, Scene Scene);
}

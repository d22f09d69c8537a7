using System.Globalization;

namespace Velundra.Engine;

/// <summary>A hand that does what was written down: "960,540@1.5" taps, "300,400>960,540@2" drags.</summary>
internal sealed class Hand
{
    private const float TapTime = 0.1f;
    private const float DragTime = 0.6f;

    private readonly List<(Vector2 From, Vector2 To, float Begin, float End)> gestures = [];

    /// <exception cref="UsageException">Says how it is written.</exception>
    public void Learn(string text)
    {
        var parts = text.Split('@');
        var places = parts[0].Split('>');
        if (parts.Length != 2 || places.Length > 2 || !float.TryParse(parts[1], CultureInfo.InvariantCulture, out var time))
        {
            throw new UsageException($"\"{text}\" is neither a touch like 960,540@1.5 nor a drag like 300,400>960,540@2");
        }
        gestures.Add((Place(places[0]), Place(places[^1]), time, time + (places.Length == 1 ? TapTime : DragTime)));
    }

    /// <summary>Feeds what happens between two moments.</summary>
    public void Act(float from, float to)
    {
        for (var id = 0; id < gestures.Count; id++)
        {
            var (begin, end, pressed, released) = gestures[id];
            if (pressed >= from && pressed < to)
            {
                Touches.Feed(id, TouchPhase.Began, begin);
            }
            else if (released >= from && released < to)
            {
                Touches.Feed(id, TouchPhase.Ended, end);
            }
            else if (to > pressed && to < released && begin != end)
            {
                // It arrives a little before it lets go, as a hand does.
                var way = Math.Min(1, (to - pressed) / (released - pressed) * 1.2f);
                Touches.Feed(id, TouchPhase.Moved, Vector2.Lerp(begin, end, way));
            }
        }
    }

    private static Vector2 Place(string text)
    {
        var numbers = text.Split(',');
        return numbers.Length == 2
            && float.TryParse(numbers[0], CultureInfo.InvariantCulture, out var x)
            && float.TryParse(numbers[1], CultureInfo.InvariantCulture, out var y)
            ? new Vector2(x, y)
            : throw new UsageException($"\"{text}\" is not a place like 960,540");
    }
}

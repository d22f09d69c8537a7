/*
 * Plays written gestures as touches. Learn turns a text into a Gesture with a time to press and a
 * time to release; Act, called again and again with the current time, lets the gestures feed
 * Touches with Began, Moved and Ended.
 */
using System.Globalization;

namespace Velundra.Engine;

/// <summary>
/// A hand that does what was written down: "960,540@1.5" taps, "300,400>960,540@2" drags. A thing's name or tag stands
/// for its place at that moment: "key1>keySpot1@2".
/// </summary>
internal sealed class Hand
{
    private const float TapTime = 0.1f;
    private const float DragTime = 0.6f;

    private readonly List<Gesture> gestures = [];

    /// <exception cref="UsageException">Says how it is written.</exception>
    public void Learn(string text)
    {
        var parts = text.Split('@');
        var places = parts[0].Split('>');
        if (parts.Length != 2 || places.Length > 2 || !float.TryParse(parts[1], CultureInfo.InvariantCulture, out var time))
        {
            throw new UsageException($"\"{text}\" is neither a touch like 960,540@1.5 nor a drag like key1>keySpot1@2");
        }
        gestures.Add(new Gesture(places[0], places[^1], time, time + (places.Length == 1 ? TapTime : DragTime)));
    }

    /// <summary>Feeds what is due by now.</summary>
    public void Act(float now)
    {
        // The index serves as finger id; gestures are never removed, so two that overlap in time
        // keep different ids.
        for (var id = 0; id < gestures.Count; id++)
        {
            gestures[id].Act(id, now);
        }
    }

    private sealed class Gesture(string from, string to, float pressed, float released)
    {
        private Vector2 begin;
        private Vector2 end;
        private bool isDown;
        private bool isDone;

        public void Act(int id, float now)
        {
            if (isDone || now < pressed)
            {
                return;
            }
            // One call feeds at most one phase. If the first call comes after the release time, it
            // still feeds Began, and the next one Ended. Both places are fixed here, so a target
            // that moves later is not followed.
            if (!isDown)
            {
                (begin, end, isDown) = (Place(from), Place(to), true);
                Touches.Feed(id, TouchPhase.Began, begin);
            }
            else if (now >= released)
            {
                isDone = true;
                Touches.Feed(id, TouchPhase.Ended, end);
            }
            else if (begin != end)
            {
                // It arrives a little before it lets go, as a hand does.
                var way = Math.Min(1, (now - pressed) / (released - pressed) * 1.2f);
                // Halfway through the time the finger has gone 0.6 of the way; after 0.5 of the
                // 0.6 it has arrived and stays there.
                Touches.Feed(id, TouchPhase.Moved, Vector2.Lerp(begin, end, way));
            }
        }

        private static string Touchable() => string.Join(
            ", ", Find.All<Collider>().Select(one => one.Object).Select(thing => thing.Tag == "" ? thing.Name : thing.Tag).Distinct());

        /// <summary>
        /// Two numbers are a place on the screen; anything else is sought as a name first, then as
        /// a tag. An unknown one throws only when the gesture begins, not in Learn.
        /// </summary>
        private static Vector2 Place(string text)
        {
            var numbers = text.Split(',');
            if (numbers.Length == 2
                && float.TryParse(numbers[0], CultureInfo.InvariantCulture, out var x)
                && float.TryParse(numbers[1], CultureInfo.InvariantCulture, out var y))
            {
                return new Vector2(x, y);
            }
            var thing = Find.Named(text) ?? Find.Tagged(text)
                ?? throw new UsageException($"\"{text}\" is neither a place like 960,540 nor a thing that is there then: {Touchable()}");
            return Camera.Main.ToScreen(thing.Position);
        }
    }
}

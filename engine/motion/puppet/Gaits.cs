/*
 * Reads a figure's repeating steps from JSON and gives the movement of its joints at any point of
 * a cycle. Gaits.Of reads a figure at the first request and keeps the result, even null, until
 * Begin clears it. Each Gait holds its frames as arrays with one entry per frame; Around picks the
 * four frames about a point, the last running on into the first, and Curve blends them.
 */
using System.Collections.Concurrent;
using System.Text.Json;

namespace Velundra.Engine;

/// <summary>Steps that repeat, from "FIGURE/walk" or the figure's own text: for each view and gait some frames, evenly spaced over one cycle.</summary>
internal sealed class Gaits
{
    private static readonly ConcurrentDictionary<string, Gaits?> Known = [];
    private readonly Dictionary<(string View, string Name), Gait> gaits = [];

    public static void Begin() => Known.Clear();

    public static Gait? Of(string figure, string view, string name)
    {
        // Puppet.ReadAhead asks from a worker thread while a puppet may ask too; the lock makes
        // the second wait for the first reading instead of repeating it.
        lock (Known)
        {
            if (!Known.TryGetValue(figure, out var known))
            {
                Known[figure] = known = (Content.Text($"{figure}/walk") ?? Content.Text(figure)) is { } text
                    ? Content.Try($"{figure}/walk", () => Read(text))
                    : null;
            }
            return known?.gaits.GetValueOrDefault((view, name));
        }
    }

    private static Gaits Read(string text)
    {
        var all = new Gaits();
        using var document = JsonDocument.Parse(text);
        var root = document.RootElement;
        // Text with neither "steps" nor "views" makes GetProperty throw, within the Content.Try
        // that Of wraps around this.
        foreach (var view in (root.TryGetProperty("steps", out var steps) ? steps : root.GetProperty("views")).EnumerateObject())
        {
            foreach (var gait in view.Value.EnumerateObject())
            {
                all.gaits[(view.Name, gait.Name)] = new Gait(gait.Value);
            }
        }
        return all;
    }
}

/// <summary>
/// Copies all it needs out of the JsonElement, because Read disposes the document before the gait
/// is used.
/// </summary>
internal sealed class Gait
{
    private readonly int count;
    private readonly float[] bobs;
    private readonly float[] turns;

    public Gait(JsonElement gait)
    {
        Seconds = gait.TryGetProperty("ms", out var time) ? time.GetSingle() / 1000 : 1;
        Stride = gait.TryGetProperty("stride", out var stride) ? stride.GetSingle() : 0;
        var frames = gait.GetProperty("frames");
        count = frames.GetArrayLength();
        (bobs, turns) = (new float[count], new float[count]);
        for (var i = 0; i < count; i++)
        {
            bobs[i] = Number(frames[i], "bob");
            turns[i] = Number(frames[i], "turn");
            foreach (var joint in frames[i].GetProperty("joints").EnumerateObject())
            {
                // The array is made at the first frame that names the joint, at full length, so
                // frames that leave the joint out count as zero turn and slide.
                if (!Joints.TryGetValue(joint.Name, out var values))
                {
                    Joints[joint.Name] = values = new Vector3[count];
                }
                // A bare number is a turn alone; an object may give turn, dx and dy, and what it
                // lacks is 0.
                values[i] = joint.Value.ValueKind == JsonValueKind.Number
                    ? new Vector3(joint.Value.GetSingle(), 0, 0)
                    : new Vector3(Number(joint.Value, "turn"), Number(joint.Value, "dx"), Number(joint.Value, "dy"));
            }
        }
    }

    /// <summary>One cycle.</summary>
    public float Seconds { get; }

    /// <summary>How far one cycle gets, in drawing units; 0 where that depends on the slant of the ground.</summary>
    public float Stride { get; }

    /// <summary>Turn and slides of each joint in every frame.</summary>
    public Dictionary<string, Vector3[]> Joints { get; } = [];

    public float BobAt(float cycle) => At(bobs, cycle);

    public float TurnAt(float cycle) => At(turns, cycle);

    /// <summary>
    /// The array needs one entry per frame, as those in Joints have. The curve gives exactly frame
    /// b at t 0 and comes to c at t 1.
    /// </summary>
    public Vector3 At(Vector3[] values, float cycle)
    {
        var (a, b, c, d, t) = Around(cycle);
        return Curve(values[a], values[b], values[c], values[d], t);
    }

    private float At(float[] values, float cycle)
    {
        var (a, b, c, d, t) = Around(cycle);
        return Curve(new Vector3(values[a]), new Vector3(values[b]), new Vector3(values[c]), new Vector3(values[d]), t).X;
    }

    private (int, int, int, int, float) Around(float cycle)
    {
        // With 8 frames, a cycle of 0.95 gives place 7.6: frames 6, 7, 0 and 1, with t about 0.6.
        // Cycles above 1 wrap round; negative ones don't, as the remainder keeps their sign.
        var place = cycle * count;
        var index = (int)place % count;
        return ((index + count - 1) % count, index, (index + 1) % count, (index + 2) % count, place - MathF.Floor(place));
    }

    /// <summary>Passes softly through all frames.</summary>
    private static Vector3 Curve(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t) =>
        0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * (t * t) + (3 * b - a - 3 * c + d) * (t * t * t));

    private static float Number(JsonElement from, string name) =>
        from.TryGetProperty(name, out var value) ? value.GetSingle() : 0;
}

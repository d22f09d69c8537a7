/*
 * Turns the XML elements of an animation into an AnimationSet. Read walks layers, then states,
 * then the moves, calls and ways in them, and fills one shared set. A fault goes to the tell
 * callback with its line and reading goes on, so one pass can gather many. Targets of ways are
 * checked only at the end, because a way may lead to a state written further down. Values in keys
 * stay text; times, eases and conditions are parsed here.
 */
using System.Globalization;
using System.Xml;
using System.Xml.Linq;

namespace Velundra.Engine;

/// <summary>
/// Reads animations as they are written, in a file of their own or inside an &lt;Animator&gt;:
/// <code>
/// &lt;State name="Closed" /&gt;
/// &lt;State name="Open" loop="no"&gt;
///   &lt;Move what="Lid" angle="0:0 0.3:110 0.5:100" ease="OutQuad" picture="0:box/lid 0.3:box/lid-open" /&gt;
///   &lt;Call at="0.3" do="Creak" /&gt;
///   &lt;Go to="Closed" when="not Held, Speed above 2" after="1" fade="0.1" /&gt;
/// &lt;/State&gt;
/// &lt;Any&gt;&lt;Go to="Open" on="Open" /&gt;&lt;/Any&gt;
/// </code>
/// Keys are "seconds:value", or "seconds:value:ease"; the ease "Flow" passes through without stopping.
/// </summary>
internal sealed class AnimationReader
{
    /// <summary>
    /// Names the layer that holds states written outside a Layer element; ReadLayer also compares
    /// with it to decide whether a Layer may stand here.
    /// </summary>
    private const string BaseLayer = "Base Layer";
    private readonly string file;
    private readonly Action<int, string> tell;
    private readonly AnimationSet set = new();
    /// <summary>
    /// Each way's target with its layer and element, kept until every state has been read.
    /// </summary>
    private readonly List<(AnimationLayer Layer, string To, XElement Element)> ways = [];

    /// <summary>
    /// Copied into each AnimationCall, so that a call still carries it when it is bound to an
    /// object.
    /// </summary>
    private readonly bool isDownloaded;

    private AnimationReader(string file, Action<int, string> tell, bool isDownloaded)
    {
        this.isDownloaded = isDownloaded;
        this.file = file;
        this.tell = tell;
    }

    /// <param name="known">Animations that these are added to, whose states they may lead to.</param>
    public static AnimationSet Read(
        IEnumerable<XElement> elements, string file, AnimationSet? known, Action<int, string> tell, bool isDownloaded = false)
    {
        var reader = new AnimationReader(file, tell, isDownloaded);
        reader.ReadLayer(elements, new AnimationLayer(BaseLayer, 1));
        foreach (var (layer, to, element) in reader.ways)
        {
            // The comparison with true covers three cases at once: no known set, no layer of that
            // name in it, and a layer without the state.
            if (!layer.Has(to) && known?.Layers.Find(other => other.Name == layer.Name)?.Has(to) != true)
            {
                reader.Tell(element, $"There is no state {to} in {layer.Name}");
            }
        }
        return reader.set;
    }

    private void ReadLayer(IEnumerable<XElement> elements, AnimationLayer layer)
    {
        // Added before its children are read, so the base layer stays at index 0, which
        // Animator.State relies on, and nested layers follow as written.
        set.Layers.Add(layer);
        foreach (var element in elements)
        {
            switch (element.Name.LocalName)
            {
                case "Layer" when layer.Name == BaseLayer:
                    ReadLayer(element.Elements(), new AnimationLayer(Text(element, "name"), Number(element, "weight", 1)));
                    break;
                case "State":
                    ReadState(element, layer);
                    break;
                case "Any":
                    ReadWays(element, layer, layer.FromAny);
                    break;
                default:
                    Tell(element, $"<{element.Name}> stands where a State, Any or Layer belongs");
                    break;
            }
        }
    }

    private void ReadState(XElement element, AnimationLayer layer)
    {
        // Only "yes" and "true" make a state loop. Enter and Leave carry the time -1, as they
        // belong to no moment on the state's timeline.
        var state = new AnimationState(Text(element, "name"))
        {
            Loops = element.Attribute("loop")?.Value is "yes" or "true",
            Speed = Number(element, "speed", 1),
            Enter = Call(element, element.Attribute("enter"), -1),
            Leave = Call(element, element.Attribute("leave"), -1),
        };
        // Asked before the state is added, or it would find itself.
        if (layer.Has(state.Name))
        {
            Tell(element, $"There are two states {state.Name}");
        }
        Know(element, "name", "loop", "speed", "enter", "leave", "length");
        layer.States.Add(state);
        foreach (var child in element.Elements())
        {
            switch (child.Name.LocalName)
            {
                case "Move":
                    ReadMove(child, state);
                    break;
                case "Call":
                    Know(child, "at", "what", "do");
                    if (Call(child, child.Attribute("do"), Number(child, "at", 0)) is { } call)
                    {
                        state.Calls.Add(call);
                    }
                    break;
                case "Go":
                    ReadWay(child, layer, state.Ways);
                    break;
                default:
                    Tell(child, $"<{child.Name}> stands where a Move, Call or Go belongs");
                    break;
            }
        }
        // AnimatorLayer.Call runs through this list in order within each round, so calls must
        // stand by time and not as written.
        state.Calls.Sort((a, b) => a.Time.CompareTo(b.Time));
        // Taking the last key needs no check, because ReadMove adds no track without keys.
        var lastKey = state.Tracks.Select(track => track.Keys[^1].Time)
            .Concat(state.Calls.Select(call => call.Time))
            .DefaultIfEmpty(0)
            .Max();
        // Keys up to 0.5 and a call at 0.3 give 0.5 seconds; a state with nothing later than 0
        // gets 1. A written length wins over both. The floor of 0.001 keeps AnimatorLayer from
        // dividing by zero.
        state.Length = Math.Max(0.001f, Number(element, "length", lastKey > 0 ? lastKey : 1));
    }

    /// <summary>
    /// Every attribute but "what" and "ease" becomes a track of its own, so one Move with angle and
    /// picture gives two. Their names can't be checked here, since what they stand for depends on
    /// the object.
    /// </summary>
    private void ReadMove(XElement element, AnimationState state)
    {
        var path = element.Attribute("what")?.Value ?? "";
        var ease = element.Attribute("ease")?.Value ?? nameof(Ease.InOutSine);
        foreach (var attribute in element.Attributes())
        {
            if (attribute.Name.LocalName is "what" or "ease")
            {
                continue;
            }
            var keys = new List<AnimationKey>();
            foreach (var text in SceneValues.Items(attribute.Value))
            {
                ReadKey(text, ease, element, keys);
            }
            if (keys.Count > 0)
            {
                state.Tracks.Add(new AnimationTrack(path, attribute.Name.LocalName, [.. keys], Where(element)));
            }
        }
    }

    private void ReadKey(string text, string ease, XElement element, List<AnimationKey> keys)
    {
        var parts = text.Split(':');
        // Text without a colon is a value that holds from the start: angle="90" is one key at 0.
        if (parts.Length == 1)
        {
            keys.Add(new AnimationKey(0, text, Ease.Linear, false));
            return;
        }
        if (!float.TryParse(parts[0], NumberStyles.Float, CultureInfo.InvariantCulture, out var time) || parts.Length > 3)
        {
            Tell(element, $"\"{text}\" is not a key like 0.5:1.1");
            return;
        }
        // Equal times pass. A key out of order is told but still added, so that reading can go on.
        if (keys.Count > 0 && time < keys[^1].Time)
        {
            Tell(element, $"\"{text}\" comes after a later key");
        }
        // A key's own ease goes before that of its Move: "0.3:110:OutQuad" ends in OutQuad
        // whatever the Move says.
        var name = parts.Length == 3 ? parts[2] : ease;
        var curve = Ease.Linear;
        // "Flow" is no member to look up; it leaves the curve Linear and sets the key's Flows flag
        // instead.
        if (name != "Flow" && !Enum.TryParse(name, out curve))
        {
            Tell(element, $"There is no ease {name}");
        }
        keys.Add(new AnimationKey(time, parts[1], curve, name == "Flow"));
    }

    private AnimationCall? Call(XElement element, XAttribute? operation, float at)
    {
        if (operation is null)
        {
            return null;
        }
        var (_, method, argument) = Operation.Read(operation.Value);
        // Only a Call element can name another object by "what"; enter and leave of a State have
        // the empty path.
        var path = element.Name.LocalName == "Call" ? element.Attribute("what")?.Value ?? "" : "";
        return new AnimationCall(at, path, method, argument, Where(element), isDownloaded);
    }

    private void ReadWays(XElement element, AnimationLayer layer, List<AnimationWay> into)
    {
        foreach (var child in element.Elements())
        {
            ReadWay(child, layer, into);
        }
    }

    private void ReadWay(XElement element, AnimationLayer layer, List<AnimationWay> into)
    {
        Know(element, "to", "on", "when", "after", "fade");
        var triggers = SceneValues.Items(element.Attribute("on")?.Value ?? "");
        foreach (var trigger in triggers)
        {
            Declare(trigger, AnimatorValueKind.Trigger, element);
        }
        // Commas separate conditions that must all hold: "not Held, Speed above 2" gives two.
        var conditions = (element.Attribute("when")?.Value ?? "")
            .Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Select(text => Condition(text, element))
            .ToArray();
        // A way that asks for nothing waits for one full run (1), or it would be open at once.
        // With a trigger or condition the default is -1, no wait.
        var asks = triggers.Length + conditions.Length > 0;
        var way = new AnimationWay(
            Text(element, "to"), triggers, conditions, Number(element, "after", asks ? -1 : 1), Number(element, "fade", 0));
        ways.Add((layer, way.To, element));
        into.Add(way);
    }

    /// <summary>"Talking", "not Talking", "Speed above 2", "Speed below 2", "Count is 3", "Count is not 3".</summary>
    private AnimationCondition Condition(string text, XElement element)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // A switch is a number that is 0 when off, so "Talking" means IsNot 0 and "not Talking"
        // means Is 0. A name never set reads as 0 and so counts as off. "Speed above fast" fails
        // its guard, falls to null and is told as a fault.
        AnimationCondition? condition = words switch
        {
            [var name] => new AnimationCondition(name, Comparison.IsNot, 0),
            ["not", var name] => new AnimationCondition(name, Comparison.Is, 0),
            [var name, "above", var than] when Read(than) is { } number => new(name, Comparison.Above, number),
            [var name, "below", var than] when Read(than) is { } number => new(name, Comparison.Below, number),
            [var name, "is", var than] when Read(than) is { } number => new(name, Comparison.Is, number),
            [var name, "is", "not", var than] when Read(than) is { } number => new(name, Comparison.IsNot, number),
            _ => null,
        };
        if (condition is not { } known)
        {
            Tell(element, $"\"{text}\" is not a condition like \"Open\", \"not Open\" or \"Speed above 2\"");
            return default;
        }
        // The one- and two-word forms ask for a switch, the longer ones for a number.
        Declare(known.Name, words.Length < 3 ? AnimatorValueKind.Switch : AnimatorValueKind.Number, element);
        return known;
    }

    /// <summary>
    /// The first use of a name fixes its kind for all layers. With on="Open" in one way and
    /// when="Open" in a later one, the second is told as a fault and the kind stays Trigger.
    /// Animator accepts only names recorded here.
    /// </summary>
    private void Declare(string name, AnimatorValueKind kind, XElement element)
    {
        if (!set.Values.TryAdd(name, kind) && set.Values[name] != kind)
        {
            Tell(element, $"{name} is a {set.Values[name]} elsewhere, not a {kind}".ToLowerInvariant());
        }
    }

    /// <summary>
    /// The invariant culture makes "0.5" read alike on every machine. Null keeps a failure apart
    /// from a real 0.
    /// </summary>
    private static float? Read(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : null;

    /// <summary>
    /// A missing attribute gives the default silently; one that is no number is told and gives the
    /// default too.
    /// </summary>
    private float Number(XElement element, string name, float otherwise)
    {
        if (element.Attribute(name) is not { } attribute)
        {
            return otherwise;
        }
        if (Read(attribute.Value) is { } number)
        {
            return number;
        }
        Tell(element, $"{name}=\"{attribute.Value}\" is not a number");
        return otherwise;
    }

    /// <summary>
    /// Missing and empty are one fault; the empty text returned lets reading go on.
    /// </summary>
    private string Text(XElement element, string name)
    {
        if (element.Attribute(name)?.Value is { Length: > 0 } text)
        {
            return text;
        }
        Tell(element, $"This {element.Name} needs a {name}");
        return "";
    }

    /// <summary>
    /// Compares names exactly, case included. Move is not checked with it, as its attributes are
    /// free names of values.
    /// </summary>
    private void Know(XElement element, params string[] names)
    {
        foreach (var attribute in element.Attributes())
        {
            if (!names.Contains(attribute.Name.LocalName))
            {
                Tell(element, $"A {element.Name} has no {attribute.Name}");
            }
        }
    }

    /// <summary>
    /// The text is left empty because the fault, if any, shows only when the track or call is bound
    /// to an object.
    /// </summary>
    private SceneProblem Where(XElement element) => new(file, Line(element), "");

    private void Tell(XElement element, string text) => tell(Line(element), text);

    /// <summary>
    /// XElement implements IXmlLineInfo explicitly, hence the parameter's type. Lines are known
    /// only if the XML was loaded with SetLineInfo; otherwise 1 stands in.
    /// </summary>
    private static int Line(IXmlLineInfo element) => element.HasLineInfo() ? element.LineNumber : 1;
}

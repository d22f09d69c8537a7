using System.Xml;
using System.Xml.Linq;

namespace Velundra.Engine;

/// <summary>What an <see cref="Animator"/> can do: its states, what moves in each, and the ways between them.</summary>
public sealed class AnimationSet
{
    internal List<AnimationLayer> Layers { get; } = [];

    /// <summary>What the conditions of all ways ask for: names with their kind.</summary>
    internal Dictionary<string, AnimatorValueKind> Values { get; } = [];

    /// <summary>The file NAME.anim.xml beside the code of a feature; null where there is none.</summary>
    /// <exception cref="FormatException">The file has faults.</exception>
    public static AnimationSet? Named(string name, string? from = null) =>
        Content.Scene($"{name}.anim", from ?? Scenes.Active.Folder ?? "") is { } text ? Parse(text.Text, text.File, text.IsDownloaded) : null;

    /// <param name="file">As shown in messages.</param>
    /// <exception cref="FormatException">Tells every fault with its line.</exception>
    public static AnimationSet Parse(string text, string file = "animation") => Parse(text, file, isDownloaded: false);

    private static AnimationSet Parse(string text, string file, bool isDownloaded)
    {
        var problems = new List<string>();
        try
        {
            var root = XElement.Parse(text, LoadOptions.SetLineInfo);
            var set = AnimationReader.Read(root.Elements(), file, null, (line, fault) => problems.Add($"{file}:{line}: {fault}"), isDownloaded);
            return problems.Count == 0 ? set : throw new FormatException(string.Join("\n", problems));
        }
        catch (XmlException error)
        {
            throw new FormatException($"{file}:{error.LineNumber}: {error.Message}", error);
        }
    }

    /// <summary>These and others; of two states with one name, the others' counts.</summary>
    internal AnimationSet With(AnimationSet others)
    {
        var both = new AnimationSet();
        foreach (var layer in Layers.Concat(others.Layers))
        {
            var joined = both.Layers.Find(known => known.Name == layer.Name);
            if (joined is null)
            {
                both.Layers.Add(joined = new AnimationLayer(layer.Name, layer.Weight));
            }
            foreach (var state in layer.States)
            {
                var index = joined.States.FindIndex(known => known.Name == state.Name);
                joined.States.RemoveAll(known => known.Name == state.Name);
                joined.States.Insert(index < 0 ? joined.States.Count : index, state);
            }
            // A scene's own ways are tried first.
            joined.FromAny.InsertRange(0, layer.FromAny);
        }
        foreach (var set in new[] { this, others })
        {
            foreach (var (name, kind) in set.Values)
            {
                both.Values[name] = kind;
            }
        }
        return both;
    }
}

internal sealed class AnimationLayer(string name, float weight)
{
    public string Name { get; } = name;

    public float Weight { get; } = weight;

    /// <summary>The first is where it begins.</summary>
    public List<AnimationState> States { get; } = [];

    /// <summary>Ways from whatever state it is in.</summary>
    public List<AnimationWay> FromAny { get; } = [];

    public bool Has(string state) => States.Exists(known => known.Name == state);
}

internal sealed class AnimationState(string name)
{
    public string Name { get; } = name;

    /// <summary>Seconds.</summary>
    public float Length { get; set; } = 1;

    public bool Loops { get; set; }

    public float Speed { get; set; } = 1;

    public List<AnimationTrack> Tracks { get; } = [];

    /// <summary>In the order of their moments.</summary>
    public List<AnimationCall> Calls { get; } = [];

    public AnimationCall? Enter { get; set; }

    public AnimationCall? Leave { get; set; }

    public List<AnimationWay> Ways { get; } = [];
}

/// <summary>One value of one object over time, still as written: its type is known only with the object.</summary>
/// <param name="Where">Its file and line, ready to take a fault's text.</param>
internal sealed record AnimationTrack(string Path, string Value, AnimationKey[] Keys, SceneProblem Where);

internal readonly record struct AnimationKey(float Time, string Text, Ease Ease, bool Flows);

internal sealed record AnimationCall(float Time, string Path, string Operation, string? Argument, SceneProblem Where, bool IsDownloaded);

/// <param name="After">The share of the state's length that must have played; negative for none.</param>
internal sealed record AnimationWay(string To, string[] Triggers, AnimationCondition[] Conditions, float After, float Fade);

internal readonly record struct AnimationCondition(string Name, Comparison Comparison, float Than);

internal enum Comparison
{
    Is,
    IsNot,
    Above,
    Below,
}

public enum AnimatorValueKind
{
    Trigger,
    Switch,
    Number,
}

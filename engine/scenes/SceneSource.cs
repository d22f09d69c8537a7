using System.Xml;
using System.Xml.Linq;

namespace Velundra.Engine;

/// <summary>The file an element comes from, and what fills its {places}.</summary>
internal sealed record SceneSource(string File, string Folder, Dictionary<string, string> Values, List<SceneProblem> Problems)
{
    /// <summary>For a part: the line that puts it in, and where that stands.</summary>
    public (XElement Element, SceneSource Source)? Use { get; init; }

    public string Fill(string text)
    {
        if (!text.Contains('{'))
        {
            return text;
        }
        foreach (var (name, value) in Values)
        {
            text = text.Replace($"{{{name}}}", value);
        }
        return text;
    }

    /// <summary>A value that came from outside is told where somebody wrote it.</summary>
    public void Tell(XObject place, string text)
    {
        if (place is XAttribute { Value: var value } && Use is var (element, user)
            && element.Attributes().FirstOrDefault(given => value.Contains($"{{{given.Name.LocalName}}}")) is { } written)
        {
            user.Tell(written, text);
            return;
        }
        var known = place as IXmlLineInfo;
        if (!known!.HasLineInfo() && (place.Annotation<XElement>() ?? place.Parent?.Annotation<XElement>()) is { } original)
        {
            known = original;
        }
        Tell(known.HasLineInfo() ? known.LineNumber : 1, text);
    }

    public void Tell(int line, string text) => Problems.Add(new SceneProblem(File, line, text));
}

using System.Xml;
using System.Xml.Linq;

namespace Velundra.Engine;

/// <summary>The file an element comes from, and what fills its {places}.</summary>
internal sealed record SceneSource(string File, string Folder, Dictionary<string, string> Values, List<SceneProblem> Problems)
{
    /// <summary>For a part: the line that puts it in, and where that stands.</summary>
    public (XElement Element, SceneSource Source)? Use { get; init; }

    /// <summary>Came with a bundle: what it names must be open to bundles.</summary>
    public bool IsDownloaded { get; init; }

    /// <summary>Values that a downloaded scene has given to one of the app's own parts.</summary>
    public IReadOnlySet<string> DownloadedValues { get; init; } = new HashSet<string>();

    /// <summary>Whether somebody outside has written this, or a {place} in it.</summary>
    public bool IsFromOutside(string text) =>
        IsDownloaded || (DownloadedValues.Count > 0 && text.Contains('{') && DownloadedValues.Any(name => text.Contains($"{{{name}}}")));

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

    /// <summary>The folder of whoever wrote a value: that one's names are meant.</summary>
    public string FolderOf(XAttribute? place) => WrittenOutside(place) is var (written, user) ? user.FolderOf(written) : Folder;

    /// <summary>A value that came from outside is told where somebody wrote it.</summary>
    public void Tell(XObject place, string text)
    {
        if (WrittenOutside(place as XAttribute) is var (written, user))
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

    private (XAttribute Written, SceneSource User)? WrittenOutside(XAttribute? place) =>
        place is { Value: var value } && Use is var (element, user) && value.Contains('{')
            && element.Attributes().FirstOrDefault(given => value.Contains($"{{{given.Name.LocalName}}}")) is { } written
            ? (written, user)
            : null;

    public void Tell(int line, string text) => Problems.Add(new SceneProblem(File, line, text));
}

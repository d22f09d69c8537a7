using System.Xml;
using System.Xml.Linq;

namespace Velundra.Engine;

/// <summary>
/// Has the pictures that a scene will show decoded while the one before is still seen. It only looks at the files: what
/// code adds later comes as it comes.
/// </summary>
internal static class SceneAhead
{
    private const int MostParts = 100;

    /// <summary>While a scene is looked through: a part that is put in many times is read once.</summary>
    private static readonly Dictionary<(string Name, string? From), (XElement Root, string Folder)?> Known = [];

    private static (string Scene, int From) prepared;

    public static void Prepare(string scene)
    {
        if (!Pictures.AreShown || prepared == (scene, Pictures.Scene))
        {
            return;
        }
        prepared = (scene, Pictures.Scene);
        Pictures.BeginAhead();
        var left = MostParts;
        Read(scene, null, null, [], ref left);
        Known.Clear();
    }

    private static void Read(string name, string? from, XElement? use, Dictionary<string, string> values, ref int left)
    {
        if (--left < 0)
        {
            return;
        }
        if (!Known.TryGetValue((name, from), out var known))
        {
            Known[(name, from)] = known = Parse(name, from);
        }
        if (known is not var (root, folder))
        {
            return;
        }
        var own = root.Attributes().ToDictionary(value => value.Name.LocalName, value => value.Value);
        foreach (var given in use?.Attributes() ?? [])
        {
            own[given.Name.LocalName] = Fill(given.Value, values);
        }
        Read(root, folder, own, ref left);
    }

    /// <summary>Nothing where the file has a fault; whoever opens it says so.</summary>
    private static (XElement Root, string Folder)? Parse(string name, string? from)
    {
        try
        {
            return Content.Scene(name, from) is { } text ? (XElement.Parse(text.Text), text.Folder) : null;
        }
        catch (XmlException)
        {
            return null;
        }
    }

    private static void Read(XElement above, string folder, Dictionary<string, string> values, ref int left)
    {
        foreach (var element in above.Elements())
        {
            if (element.Name == "Template" || Fill(element.Attribute("active")?.Value ?? "", values) is "no" or "false")
            {
                continue;
            }
            foreach (var attribute in element.Attributes())
            {
                foreach (var word in Fill(attribute.Value, values).Split(' '))
                {
                    if (word.Contains('/') && Content.Find(ContentKind.Picture, word, folder) is not null)
                    {
                        Content.Picture(word, folder).DecodeAhead();
                    }
                }
            }
            if (element.Name == "Use" && element.Attribute("template") is { } part)
            {
                Read(Fill(part.Value, values), folder, element, values, ref left);
            }
            Read(element, folder, values, ref left);
        }
    }

    private static string Fill(string text, Dictionary<string, string> values)
    {
        if (text.Contains('{'))
        {
            foreach (var (name, value) in values)
            {
                text = text.Replace($"{{{name}}}", value);
            }
        }
        return text;
    }
}

using System.Xml;
using System.Xml.Linq;

namespace Velundra.Engine;

/// <summary>
/// Names belong to their games: finds scenes and parts that use what is another's, and names given twice. Opens nothing,
/// so it is quick enough for every build.
/// </summary>
internal static class Names
{
    private static readonly ContentKind[] Named = [ContentKind.Picture, ContentKind.Sound, ContentKind.Film, ContentKind.Scene];

    /// <summary>Tells them as a compiler tells its errors.</summary>
    public static int Run(Action<string?> begin)
    {
        Store.OpenInMemory();
        begin(null);
        var problems = Problems().ToArray();
        foreach (var problem in problems)
        {
            Console.WriteLine($"{problem.File}({problem.Line}): error NAMES: {problem.Text}");
        }
        return problems.Length == 0 ? 0 : 1;
    }

    public static IEnumerable<SceneProblem> Problems() =>
        Content.All(ContentKind.Scene).SelectMany(Foreign).Concat(Enum.GetValues<ContentKind>().SelectMany(Twice)).Distinct();

    private static IEnumerable<SceneProblem> Twice(ContentKind kind) =>
        from file in Content.All(kind)
        from other in ContentSource.WithNamesakes(file.Namesake)
        where Content.Layers.ShareNames(file.Folder, other.Folder) || (file.IsScene && other.IsScene)
        select new SceneProblem(file.Shown, 1, $"{file.Name} is there twice: {other.Shown} is called so, too");

    private static IEnumerable<SceneProblem> Foreign(ContentFile file)
    {
        XElement root;
        try
        {
            root = XElement.Parse(file.ReadText(), LoadOptions.SetLineInfo);
        }
        catch (XmlException)
        {
            // ./dev check tells what is wrong with it.
            yield break;
        }
        foreach (var element in root.Descendants())
        {
            if (ComponentTypes.IsForeign(element.Name.LocalName, file.Folder))
            {
                yield return Problem(element, ComponentTypes.Missing(element.Name.LocalName, file.Folder));
            }
            foreach (var attribute in element.Attributes())
            {
                // Parts and scenes go by one word, pictures and sounds by their feature as well.
                var names = element.Name == "Use" && attribute.Name == "template"
                    ? [attribute.Value]
                    : SceneValues.Items(attribute.Value).Where(name => name.Contains('/'));
                foreach (var name in names)
                {
                    if (Array.TrueForAll(Named, kind => Content.Find(kind, name, file.Folder) is null)
                        && Named.Select(kind => Content.Owner(kind, name)).FirstOrDefault(owner => owner is not null) is { } owner)
                    {
                        yield return Problem(attribute, Content.Missing(owner.Kind, name, file.Folder));
                    }
                }
            }
        }

        SceneProblem Problem(IXmlLineInfo place, string text) => new(file.Shown, place.LineNumber, text);
    }
}

using System.Reflection;
using System.Runtime.CompilerServices;
using System.Xml;
using System.Xml.Linq;

namespace Velundra.Engine;

/// <summary>
/// Whoever looks for a component finds those that games are made of. What waits for its first scene lies in a folder of its own:
/// tells what lies on the wrong side.
/// </summary>
internal static class Unused
{
    /// <summary>Where it waits, and where it may be seen meanwhile.</summary>
    private const string Spare = "spare", Showroom = "gallery";

    public static IEnumerable<SceneProblem> Problems()
    {
        // See WordsInCode. Families don't get the showroom, nor what only other systems need.
        if (!RuntimeFeature.IsDynamicCodeSupported || !Directory.Exists(Path.Combine(Content.Root, Showroom)))
        {
            return [];
        }
        var inScenes = Content.All(ContentKind.Scene).SelectMany(Named).ToList();
        var inCode = ComponentTypes.Assemblies.SelectMany(assembly => assembly.GetTypes()).Where(type => !type.IsNested)
            .SelectMany(WordsInCode.MadeBy).Where(type => type.IsSubclassOf(typeof(Component)));
        var used = inScenes.Select(one => one.Type).Concat(inCode).SelectMany(WithFields).SelectMany(WithBases).ToHashSet();
        return ComponentTypes.All.Where(one => one.Folder != Spare && !used.Contains(one.Type))
            .Select(one => new SceneProblem(one.Folder, 1, $"No scene and no code makes a {one.Type.Name}: has it had its day? What shall wait for a scene lies in src/{Spare}"))
            .Concat(from one in inScenes
                    where one.Folder == Spare && one.File.Folder is not (Spare or Showroom)
                    select new SceneProblem(one.File.Shown, one.Line, $"{one.Type.Name} has found its scene: move it out of src/{Spare}, to where others look for it"));
    }

    /// <summary>By elements, and by what a part is told to put in their place.</summary>
    private static IEnumerable<(Type Type, string Folder, ContentFile File, int Line)> Named(ContentFile file)
    {
        XElement root;
        try
        {
            root = XElement.Parse(file.ReadText(), LoadOptions.SetLineInfo);
        }
        catch (XmlException)
        {
            // It is told already.
            return [];
        }
        return from element in root.DescendantsAndSelf()
               let told = element.Attributes().Where(attribute => element.Name.LocalName is "Part" or "Use" && attribute.Name != "name")
               from name in told.Select(attribute => attribute.Value).Prepend(element.Name.LocalName)
               let type = ComponentTypes.Find(name, file.Folder)
               where type is not null
               select (type, ComponentTypes.FolderOf(type), file, ((IXmlLineInfo)element).LineNumber);
    }

    /// <summary>A scene may give it what it has a place for.</summary>
    private static IEnumerable<Type> WithFields(Type type) =>
        type.GetFields(BindingFlags.Instance | BindingFlags.Public).Select(field => field.FieldType).Append(type);

    private static IEnumerable<Type> WithBases(Type? type)
    {
        for (; type is not null; type = type.BaseType)
        {
            yield return type;
        }
    }
}

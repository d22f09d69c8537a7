using System.Xml;
using System.Xml.Linq;

namespace Velundra.Engine;

/// <summary>
/// Builds the objects of a scene file. Parts that many scenes share are files of their own, put in with
/// &lt;Use template="…"&gt;; whatever else that line says fills the part's {places}.
/// </summary>
internal sealed class SceneReader
{
    /// <summary>Whoever nests more wants to bring the program down.</summary>
    public const int Deepest = 200;

    /// <summary>Parts that put in other parts, again and again, can make any number of things out of a few lines.</summary>
    private const int Most = 50_000;

    /// <summary>Letters in a value that a part hands on.</summary>
    private const int LongestValue = 20_000;

    private readonly Scene scene;
    private readonly List<SceneProblem> problems;
    private readonly SceneReferences references;
    private readonly Dictionary<string, (XElement Element, SceneSource Source)> templates = [];
    private readonly HashSet<string> inUse = [];

    /// <summary>A part that is put in many times is read once.</summary>
    private readonly Dictionary<(string Name, string? From), (XElement Root, SceneSource Source)> opened = [];
    private (XElement Root, SceneSource Source)? file;
    private Action? rest;
    private int depth, count;

    /// <summary>Reads the file; <see cref="Build(Action?)"/> then builds what stands in it.</summary>
    /// <param name="name">Of the scene.</param>
    /// <param name="asDownloaded">Finds out whether one of the app's own could come from a server.</param>
    public SceneReader(string name, bool asDownloaded = false)
        : this(new Scene(name), [])
    {
        file = Open(name, null);
        if (asDownloaded && file is var (root, source))
        {
            file = (root, source with { IsDownloaded = true });
        }
        scene.View = ViewOf(file?.Root.Attribute("view")?.Value);
        (scene.Folder, scene.IsDownloaded) = (file?.Source.Folder, file?.Source.IsDownloaded == true);
    }

    /// <summary>For parts that come into a scene.</summary>
    public SceneReader(Scene scene, List<SceneProblem> problems)
    {
        (this.scene, Context) = (scene, new SceneBuild(scene));
        this.problems = problems;
        references = new SceneReferences(scene);
    }

    public Scene Scene => scene;

    public IReadOnlyList<SceneProblem> Problems => problems;

    /// <summary>False where the file can't be read at all.</summary>
    public bool IsRead => file is not null;

    /// <summary>What its objects meet while they are made.</summary>
    public SceneBuild Context { get; }

    /// <summary>Whether the window still has the shape for which the scene is built.</summary>
    public bool FitsWindow => file?.Root.Attribute("view")?.Value != "as-window" || scene.View == WindowView;

    internal static View WindowView => Screen.Window.Height > Screen.Window.Width ? View.Portrait : View.Landscape;

    public static bool Exists(string name) => Content.HasScene(name);

    /// <param name="said">What the scene's first line says.</param>
    public static View ViewOf(string? said) => said switch
    {
        "portrait" => View.Portrait,
        "as-window" => WindowView,
        _ => View.Landscape,
    };

    public static string Says(string name, string what)
    {
        try
        {
            if (Content.Scene(name) is not { IsDownloaded: false } text)
            {
                return "";
            }
            using var reader = XmlReader.Create(new StringReader(text.Text));
            reader.MoveToContent();
            return reader.GetAttribute(what) ?? "";
        }
        catch (Exception)
        {
            // It is told when the scene opens.
            return "";
        }
    }

    /// <summary>Builds the whole scene. Nothing of it lives yet.</summary>
    /// <param name="rest">Called before every object: it may take its time.</param>
    public void Build(Action? rest = null)
    {
        if (file is var (root, source))
        {
            this.rest = rest;
            // Opened alone, to be looked at, a part stands with its own values.
            _ = BuildAll(root, root.Name == "Part" ? source with { Values = ValuesOf(root) } : source);
        }
    }

    /// <summary>Building it has failed: nothing of it will ever live.</summary>
    public void GiveUp(Exception fault)
    {
        file = null;
        problems.Add(new SceneProblem(scene.Name, 1, $"It can't be built: {fault}"));
    }

    /// <summary>Builds a part, with its own values. Nothing of it lives yet.</summary>
    public List<SceneObject> Put(string part) =>
        Open(part, null) is var (root, source) ? BuildAll(root, source with { Values = ValuesOf(root) }) : [];

    private List<SceneObject> BuildAll(XElement root, SceneSource source)
    {
        List<SceneObject> things = [];
        Context.Do(() =>
        {
            things.AddRange(root.Elements().Select(element => Build(element, null, source, null)).OfType<SceneObject>());
            references.Resolve();
        });
        return things;
    }

    private (XElement Root, SceneSource Source)? Open(string name, string? from)
    {
        if (opened.TryGetValue((name, from), out var known))
        {
            return known;
        }
        SceneText? text = null;
        try
        {
            text = Content.Scene(name, from);
            if (text is null)
            {
                problems.Add(new SceneProblem(name, 1, $"There is no scene or part {name}"));
                return null;
            }
            var source = new SceneSource(text.File, text.Folder, [], problems) { IsDownloaded = text.IsDownloaded };
            return opened[(name, from)] = (XElement.Parse(text.Text, LoadOptions.SetLineInfo), source);
        }
        catch (XmlException error)
        {
            problems.Add(new SceneProblem(text!.File, Math.Max(1, error.LineNumber), error.Message));
            return null;
        }
        catch (Exception fault)
        {
            // A bad sector, an archive with a hole: whatever it is, only this one is lost.
            Content.TellDamaged(name, fault.Message);
            return null;
        }
    }

    private SceneObject? Build(XElement element, SceneObject? parent, SceneSource source, SceneObject? template)
    {
        if (!IsWanted(element, source))
        {
            return null;
        }
        if (depth == Deepest || count >= Most)
        {
            if (count <= Most)
            {
                source.Tell(element, depth == Deepest ? "Nothing stands so deep in a scene" : "Nobody sees so many things in one scene");
            }
            count += count == Most ? 1 : 0;
            return null;
        }
        count++;
        depth++;
        var wasHidden = Context.IsHidden;
        Context.IsHidden |= element.Name == "Template" || source.Fill(element.Attribute("active")?.Value ?? "") is "no" or "false";
        var built = BuildShown(element, parent, source, template);
        Context.IsHidden = wasHidden;
        depth--;
        return built;
    }

    /// <summary>when="{picture}" needs a value there, when="wide" and when="upright" a view of that shape.</summary>
    private bool IsWanted(XElement element, SceneSource source) => source.Fill(element.Attribute("when")?.Value ?? "yes") switch
    {
        "" or "false" or "no" => false,
        "wide" => scene.View == View.Landscape,
        "upright" => scene.View == View.Portrait,
        _ => true,
    };

    private SceneObject? BuildShown(XElement element, SceneObject? parent, SceneSource source, SceneObject? template)
    {
        switch (element.Name.LocalName)
        {
            case "Object":
                return BuildObject(element, parent, source, template);
            case "Use":
                return Use(element, parent, source, template);
            case "Template":
                BuildTemplate(element, source);
                return null;
            default:
                source.Tell(element, $"<{element.Name}> stands where an Object, Use or Template belongs");
                return null;
        }
    }

    private void BuildTemplate(XElement element, SceneSource source)
    {
        var name = source.Fill(element.Attribute("name")?.Value ?? "");
        if (name == "" || !templates.TryAdd(name, (element, source)))
        {
            source.Tell(element, name == "" ? "A template needs a name" : $"There are two templates {name}");
            return;
        }
        if (BuildObject(element, null, source, null, isTemplate: true) is { } built)
        {
            scene.Templates[name] = built;
        }
    }

    private SceneObject? BuildObject(
        XElement element, SceneObject? parent, SceneSource source, SceneObject? template, bool isTemplate = false)
    {
        rest?.Invoke();
        var name = source.Fill(element.Attribute("name")?.Value ?? "Object");
        var thing = SceneObject.Unplaced(name, isTemplate || template is not null);
        var root = isTemplate ? thing : template;
        if (!isTemplate)
        {
            thing.PutBelow(parent, template is null ? scene : Scene.None);
        }
        Furnish(thing, element, source, root);
        return thing;
    }

    /// <param name="again">Whoever uses a part gives its first object further values: a component named again is the same one.</param>
    private void Furnish(SceneObject thing, XElement element, SceneSource source, SceneObject? template, bool again = false)
    {
        var sprite = ObjectAttributes.Sprite(element)
            ? thing.Get<SpriteRenderer>() ?? Attach(thing, typeof(SpriteRenderer))
            : null;
        var inner = new List<XElement>();
        foreach (var child in element.Elements())
        {
            if (child.Name.LocalName is "Object" or "Use" or "Template")
            {
                inner.Add(child);
            }
            else
            {
                BuildComponent(thing, child, source, template, again);
            }
        }
        foreach (var attribute in element.Attributes())
        {
            try
            {
                ObjectAttributes.Set(thing, sprite, attribute.Name.LocalName, source.Fill(attribute.Value), scene.View, source.FolderOf(attribute));
            }
            catch (Exception error)
            {
                // Whatever a value does to whoever takes it, the rest of the scene is there.
                source.Tell(attribute, (error.InnerException ?? error).Message);
            }
        }
        foreach (var child in inner)
        {
            Build(child, thing, source, template);
        }
    }

    private SceneObject? Use(XElement element, SceneObject? parent, SceneSource source, SceneObject? template)
    {
        var name = source.Fill(element.Attribute("template")?.Value ?? "");
        if (name.EndsWith('*'))
        {
            UseAll(name[..^1], element, parent, source, template);
            return null;
        }
        if (templates.TryGetValue(name, out var known))
        {
            var own = SceneObject.Unplaced(name, template is not null);
            own.PutBelow(parent, template is null ? scene : Scene.None);
            if (Enter(name, element, source))
            {
                Furnish(own, known.Element, known.Source, template);
                inUse.Remove(name);
            }
            Furnish(own, Without(element, "template"), source, template, again: true);
            return own;
        }
        var from = source.FolderOf(element.Attribute("template"));
        return Content.Find(ContentKind.Scene, name, from) is not null && Open(name, from) is var (root, part)
            ? UsePart(root, part, element, parent, source, template)
            : Missing(element, source, name, from);
    }

    /// <summary>Nothing can be made of itself.</summary>
    private bool Enter(string name, XElement element, SceneSource source)
    {
        if (inUse.Add(name))
        {
            return true;
        }
        source.Tell(element, $"{name} uses itself");
        return false;
    }

    /// <summary>template="Gallery-*" puts in every part whose name begins like that, in the order of their names.</summary>
    private void UseAll(string beginning, XElement element, SceneObject? parent, SceneSource source, SceneObject? template)
    {
        foreach (var file in Content.AllFor(ContentKind.Scene, source.Folder).Where(file => file.Name.StartsWith(beginning, StringComparison.Ordinal)).OrderBy(file => file.Name, StringComparer.Ordinal))
        {
            var one = KeepLine(new XElement(element), element);
            one.SetAttributeValue("template", file.Name);
            Use(one, parent, source, template);
        }
    }

    private SceneObject? UsePart(
        XElement root, SceneSource part, XElement element, SceneObject? parent, SceneSource source, SceneObject? template)
    {
        var values = ValuesOf(root);
        var downloaded = new HashSet<string>();
        var others = new XElement(element.Name, element.Elements());
        foreach (var attribute in element.Attributes())
        {
            var name = attribute.Name.LocalName;
            if (values.ContainsKey(name) && name != "name")
            {
                values[name] = source.Fill(attribute.Value);
                if (values[name].Length > LongestValue)
                {
                    source.Tell(attribute, $"{name} is too long");
                    values[name] = "";
                }
                if (source.IsFromOutside(attribute.Value))
                {
                    downloaded.Add(name);
                }
            }
            else if (name != "template" && !ObjectAttributes.Knows(name))
            {
                source.Tell(attribute, $"{element.Attribute("template")!.Value} has no {name}{Similar.To(name, values.Keys)}");
            }
            else if (name != "template")
            {
                others.Add(new XAttribute(attribute));
            }
        }
        values["name"] = source.Fill(element.Attribute("name")?.Value ?? values.GetValueOrDefault("name", ""));
        if (!Enter(part.File, element, source))
        {
            return null;
        }
        SceneObject? first = null;
        foreach (var child in root.Elements())
        {
            first = Build(child, parent, part with { Values = values, Use = (element, source), DownloadedValues = downloaded }, template) ?? first;
        }
        inUse.Remove(part.File);
        if (first is not null && (others.HasAttributes || others.HasElements))
        {
            Furnish(first, KeepLine(others, element), source, template, again: true);
        }
        return first;
    }

    private static Dictionary<string, string> ValuesOf(XElement part) =>
        part.Attributes().ToDictionary(known => known.Name.LocalName, known => known.Value);

    private SceneObject? Missing(XElement element, SceneSource source, string name, string from)
    {
        var known = templates.Keys.Concat(Content.AllFor(ContentKind.Scene, from).Select(file => file.Name));
        source.Tell(element, Content.HasScene(name)
            ? Content.Missing(ContentKind.Scene, name, from)
            : $"There is no template or part {name}{Similar.To(name, known)}");
        return null;
    }

    private void BuildComponent(SceneObject thing, XElement element, SceneSource source, SceneObject? template, bool again)
    {
        if (!IsWanted(element, source))
        {
            return;
        }
        // A part may leave it to its scene which kind of a component it gets: <HubManager as="{manager}" …>.
        var written = element.Attribute("as")?.Value ?? element.Name.LocalName;
        var name = source.Fill(written);
        var from = source.FolderOf(element.Attribute("as"));
        if (ComponentTypes.Find(name, from) is not { } type)
        {
            source.Tell(element, ComponentTypes.Missing(name, from));
            return;
        }
        if (source.IsFromOutside(written) && !ComponentTypes.IsOpenToBundles(type))
        {
            source.Tell(element, $"A downloaded scene can't have a {name}, which doesn't say [InBundles]");
            return;
        }
        // sprite="…" has made the renderer already.
        var isKnown = again || type == typeof(SpriteRenderer);
        var component = thing.Components.FirstOrDefault(known => isKnown && known.GetType() == type) ?? Attach(thing, type);
        SceneMembers.Set(component, element, source, references, template ?? thing);
    }

    private static Component Attach(SceneObject thing, Type type)
    {
        var component = (Component)Activator.CreateInstance(type)!;
        thing.Attach(component);
        return component;
    }

    private static XElement Without(XElement element, string attribute)
    {
        var copy = new XElement(element);
        copy.Attribute(attribute)?.Remove();
        return KeepLine(copy, element);
    }

    /// <summary>A changed element still tells the line it stands in, and so do those within it.</summary>
    private static XElement KeepLine(XElement copy, XElement original)
    {
        foreach (var (changed, written) in copy.DescendantsAndSelf().Zip(original.DescendantsAndSelf()))
        {
            changed.AddAnnotation(written.Annotation<XElement>() ?? written);
        }
        return copy;
    }
}

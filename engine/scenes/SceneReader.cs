using System.Xml;
using System.Xml.Linq;

namespace Velundra.Engine;

/// <summary>
/// Builds the objects of a scene file. Parts that many scenes share are files of their own, put in with
/// &lt;Use template="…"&gt;; whatever else that line says fills the part's {places}.
/// </summary>
internal sealed class SceneReader
{
    private readonly Scene scene;
    private readonly List<SceneProblem> problems;
    private readonly List<Action> references = [];
    private readonly Dictionary<string, (XElement Element, Source Source)> templates = [];
    private readonly HashSet<string> inUse = [];

    private SceneReader(Scene scene, List<SceneProblem> problems)
    {
        this.scene = scene;
        this.problems = problems;
    }

    public static bool Exists(string name) => Content.HasScene(name);

    /// <summary>False where the file can't be read at all; it then leaves everything as it was.</summary>
    /// <param name="ready">Called before the first object is made.</param>
    public static bool Read(string name, Scene scene, List<SceneProblem> problems, Action? ready = null)
    {
        var reader = new SceneReader(scene, problems);
        if (reader.Open(name) is not var (root, source))
        {
            return false;
        }
        ready?.Invoke();
        if (root.Attribute("view")?.Value == "portrait")
        {
            scene.View = View.Portrait;
        }
        if (root.Name == "Part")
        {
            // Opened alone, to be looked at, a part stands with its own values.
            source = source with { Values = ValuesOf(root) };
        }
        foreach (var element in root.Elements())
        {
            reader.Build(element, null, source, null);
        }
        foreach (var reference in reader.references)
        {
            reference();
        }
        return true;
    }

    private (XElement Root, Source Source)? Open(string name)
    {
        var text = Content.Scene(name);
        if (text is null)
        {
            problems.Add(new SceneProblem(name, 1, $"There is no scene or part {name}"));
            return null;
        }
        try
        {
            return (XElement.Parse(text.Text, LoadOptions.SetLineInfo), new Source(text.File, text.Folder, []));
        }
        catch (XmlException error)
        {
            problems.Add(new SceneProblem(text.File, Math.Max(1, error.LineNumber), error.Message));
            return null;
        }
    }

    private SceneObject? Build(XElement element, SceneObject? parent, Source source, SceneObject? template)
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
                Tell(element, source, $"<{element.Name}> stands where an Object, Use or Template belongs");
                return null;
        }
    }

    private void BuildTemplate(XElement element, Source source)
    {
        var name = source.Fill(element.Attribute("name")?.Value ?? "");
        if (name == "" || !templates.TryAdd(name, (element, source)))
        {
            Tell(element, source, name == "" ? "A template needs a name" : $"There are two templates {name}");
            return;
        }
        if (BuildObject(element, null, source, null, isTemplate: true) is { } built)
        {
            scene.Templates[name] = built;
        }
    }

    private SceneObject? BuildObject(
        XElement element, SceneObject? parent, Source source, SceneObject? template, bool isTemplate = false)
    {
        if (source.Fill(element.Attribute("when")?.Value ?? "yes") is "" or "false" or "no")
        {
            return null;
        }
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
    private void Furnish(SceneObject thing, XElement element, Source source, SceneObject? template, bool again = false)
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
                ObjectAttributes.Set(thing, sprite, attribute.Name.LocalName, source.Fill(attribute.Value), scene.View);
            }
            catch (FormatException error)
            {
                Tell(attribute, source, error.Message);
            }
        }
        foreach (var child in inner)
        {
            Build(child, thing, source, template);
        }
    }

    private SceneObject? Use(XElement element, SceneObject? parent, Source source, SceneObject? template)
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
        return Content.HasScene(name) && Open(name) is var (root, part)
            ? UsePart(root, part, element, parent, source, template)
            : Missing(element, source, name);
    }

    /// <summary>Nothing can be made of itself.</summary>
    private bool Enter(string name, XElement element, Source source)
    {
        if (inUse.Add(name))
        {
            return true;
        }
        Tell(element, source, $"{name} uses itself");
        return false;
    }

    /// <summary>template="Gallery-*" puts in every part whose name begins like that, in the order of their names.</summary>
    private void UseAll(string beginning, XElement element, SceneObject? parent, Source source, SceneObject? template)
    {
        foreach (var file in Content.All(ContentKind.Scene).Where(file => file.Name.StartsWith(beginning, StringComparison.Ordinal)).OrderBy(file => file.Name, StringComparer.Ordinal))
        {
            var one = KeepLine(new XElement(element), element);
            one.SetAttributeValue("template", file.Name);
            Use(one, parent, source, template);
        }
    }

    private SceneObject? UsePart(
        XElement root, Source part, XElement element, SceneObject? parent, Source source, SceneObject? template)
    {
        var values = ValuesOf(root);
        var others = new XElement(element.Name, element.Elements());
        foreach (var attribute in element.Attributes())
        {
            var name = attribute.Name.LocalName;
            if (values.ContainsKey(name) && name != "name")
            {
                values[name] = source.Fill(attribute.Value);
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
            first = Build(child, parent, part with { Values = values }, template) ?? first;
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

    private SceneObject? Missing(XElement element, Source source, string name)
    {
        Tell(element, source, $"There is no template or part {name}");
        return null;
    }

    private void BuildComponent(SceneObject thing, XElement element, Source source, SceneObject? template, bool again)
    {
        if (source.Fill(element.Attribute("when")?.Value ?? "yes") is "" or "false" or "no")
        {
            return;
        }
        // A part may leave it to its scene which kind of a component it gets: <HubManager as="{manager}" …>.
        var name = source.Fill(element.Attribute("as")?.Value ?? element.Name.LocalName);
        if (ComponentTypes.Find(name, source.Folder) is not { } type)
        {
            Tell(element, source, $"There is no component {name}");
            return;
        }
        // sprite="…" has made the renderer already.
        var isKnown = again || type == typeof(SpriteRenderer);
        var component = thing.Components.FirstOrDefault(known => isKnown && known.GetType() == type) ?? Attach(thing, type);
        SetMembers(component, element, source, template ?? thing);
    }

    private static Component Attach(SceneObject thing, Type type)
    {
        var component = (Component)Activator.CreateInstance(type)!;
        thing.Attach(component);
        return component;
    }

    private void SetMembers(object owner, XElement element, Source source, SceneObject near)
    {
        foreach (var attribute in element.Attributes())
        {
            var name = attribute.Name.LocalName;
            var text = source.Fill(attribute.Value);
            if (name is "when" or "as")
            {
                continue;
            }
            if (name == "enabled" && owner is Component component)
            {
                component.Enabled = text is "true" or "yes";
            }
            else if (Members.Named(owner.GetType(), name) is not { } member)
            {
                Tell(attribute, source, $"{owner.GetType().Name} has no {name}");
            }
            else if (SceneValues.IsReference(member.Type))
            {
                references.Add(() => SetReference(owner, member, text, attribute, source, near));
            }
            else
            {
                SetValue(owner, member, text, attribute, source);
            }
        }
        if (owner is Animator animator && element.HasElements)
        {
            var written = AnimationReader.Read(
                element.Elements(), source.File, animator.Animations, (line, text) => problems.Add(new SceneProblem(source.File, line, text)));
            animator.Animations = animator.Animations?.With(written) ?? written;
            return;
        }
        foreach (var child in element.Elements())
        {
            SetRecords(owner, child, source, near);
        }
    }

    private void SetValue(object owner, Member member, string text, XObject place, Source source)
    {
        try
        {
            member.Set(owner, SceneValues.Read(member.Type, text));
        }
        catch (FormatException error)
        {
            Tell(place, source, $"{member.Name}: {error.Message}");
        }
    }

    /// <summary>&lt;steps&gt;&lt;Step …/&gt;&lt;Step …/&gt;&lt;/steps&gt; fills a list of plain records.</summary>
    private void SetRecords(object owner, XElement element, Source source, SceneObject near)
    {
        var member = Members.Named(owner.GetType(), element.Name.LocalName);
        if (member is null)
        {
            Tell(element, source, $"{owner.GetType().Name} has no {element.Name.LocalName}");
            return;
        }
        if (SceneValues.ItemOf(member.Type) is not { } item)
        {
            if ((member.Get(owner) ?? NewRecord(member.Type, element, source)) is { } one)
            {
                SetMembers(one, element, source, near);
                member.Set(owner, one);
            }
            return;
        }
        var records = new List<object?>();
        foreach (var child in element.Elements())
        {
            if (item == typeof(string))
            {
                records.Add(source.Fill(child.Value));
                continue;
            }
            if (NewRecord(item, child, source) is { } record)
            {
                SetMembers(record, child, source, near);
                records.Add(record);
            }
        }
        member.Set(owner, SceneValues.Collect(member.Type, item, records));
    }

    private object? NewRecord(Type type, XElement element, Source source)
    {
        if (type.IsValueType || type.GetConstructor([]) is not null)
        {
            return Activator.CreateInstance(type);
        }
        Tell(element, source, $"A {type.Name} is named in an attribute, not written out");
        return null;
    }

    private void SetReference(
        object owner, Member member, string text, XObject place, Source source, SceneObject near)
    {
        if (text == "")
        {
            return;
        }
        if (member.Type == typeof(Operation))
        {
            member.Set(owner, ReadOperation(text, place, source, near));
            return;
        }
        if (SceneValues.ItemOf(member.Type) is { } item)
        {
            var values = SceneValues.Items(text)
                .Select(name => Resolve(name, item, place, source, near))
                .ToArray();
            member.Set(owner, SceneValues.Collect(member.Type, item, values));
            return;
        }
        if (Resolve(text, member.Type, place, source, near) is { } value)
        {
            member.Set(owner, value);
        }
    }

    private object? Resolve(string name, Type type, XObject place, Source source, SceneObject near)
    {
        if (Named(name, near) is not { } thing)
        {
            Tell(place, source, $"There is no object or template {name}");
            return null;
        }
        if (type == typeof(SceneObject))
        {
            return thing;
        }
        var component = thing.Components.FirstOrDefault(type.IsInstanceOfType);
        if (component is null)
        {
            Tell(place, source, $"{name} has no {type.Name}");
        }
        return component;
    }

    private Operation? ReadOperation(string text, XObject place, Source source, SceneObject near)
    {
        var operation = new Operation();
        foreach (var call in text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var bracket = call.IndexOf('(');
            var argument = bracket < 0 ? null : call[(bracket + 1)..].TrimEnd(')');
            var path = bracket < 0 ? call : call[..bracket];
            var dot = path.LastIndexOf('.');
            if (dot < 0)
            {
                Tell(place, source, $"\"{call}\" is not an operation like Door.Open");
                continue;
            }
            if (Named(path[..dot], near) is not { } target)
            {
                Tell(place, source, $"There is no object {path[..dot]}");
                continue;
            }
            if (operation.Bind(target, path[(dot + 1)..], argument) is { } problem)
            {
                Tell(place, source, problem);
            }
        }
        return operation;
    }

    /// <summary>The nearest object of that name: itself, below it, among its relatives upwards, then anywhere.</summary>
    private SceneObject? Named(string name, SceneObject near)
    {
        if (name == "self")
        {
            return near;
        }
        for (var above = near; above is not null; above = above.Parent)
        {
            if (above.Name == name)
            {
                return above;
            }
            if (Below(above, name) is { } found)
            {
                return found;
            }
        }
        if (scene.Templates.TryGetValue(name, out var template))
        {
            return template;
        }
        // What stands by itself comes before what only a part of the scene is made of.
        if (scene.RootList.Find(root => root.Name == name) is { } own)
        {
            return own;
        }
        foreach (var root in scene.RootList)
        {
            if (Below(root, name) is { } found)
            {
                return found;
            }
        }
        return null;
    }

    private static SceneObject? Below(SceneObject thing, string name)
    {
        if (name.Contains('/') && thing.Child(name) is { } byPath)
        {
            return byPath;
        }
        foreach (var child in thing.Children)
        {
            if (child.Name == name)
            {
                return child;
            }
        }
        foreach (var child in thing.Children)
        {
            if (Below(child, name) is { } found)
            {
                return found;
            }
        }
        return null;
    }

    private static XElement Without(XElement element, string attribute)
    {
        var copy = new XElement(element);
        copy.Attribute(attribute)?.Remove();
        return KeepLine(copy, element);
    }

    /// <summary>A changed element still tells the line it stands in.</summary>
    private static XElement KeepLine(XElement copy, XElement original)
    {
        copy.AddAnnotation(original);
        return copy;
    }

    private void Tell(XObject place, Source source, string text)
    {
        var known = place as IXmlLineInfo;
        if (!known!.HasLineInfo() && (place.Annotation<XElement>() ?? place.Parent?.Annotation<XElement>()) is { } original)
        {
            known = original;
        }
        problems.Add(new SceneProblem(source.File, known.HasLineInfo() ? known.LineNumber : 1, text));
    }

    /// <summary>The file an element comes from, and what fills its {places}.</summary>
    private sealed record Source(string File, string Folder, Dictionary<string, string> Values)
    {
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
    }
}

using System.Reflection;

namespace Velundra.Engine;

/// <summary>Reads every scene and tells each thing it names that does not exist, with file and line.</summary>
internal static class Check
{
    public static int Run(Action<string?> begin, Func<IEnumerable<SceneProblem>>? more)
    {
        Store.OpenInMemory();
        begin(null);
        var problems = new List<SceneProblem>();
        var count = 0;
        foreach (var name in Workbench.SceneNames())
        {
            Read(name, problems);
            if (Scenes.Says(name, "view") == "as-window")
            {
                // It may hold other things upright.
                Screen.Window = new SKSizeI(1080, 1920);
                Read(name, problems);
                Screen.Window = default;
            }
            count++;
        }
        foreach (var file in Content.All(ContentKind.Text).Where(file => Path.GetFileName(file.Name) == "lines"))
        {
            CheckLines(file, problems);
        }
        // A published program has no sources.
        if (Path.GetFileName(Content.Root) == "src")
        {
            problems.AddRange(MadeOf.Problems(Content.Root));
        }
        problems.AddRange(more?.Invoke() ?? []);
        // Most of these are told already, but not those of parts that no scene uses.
        problems.AddRange(Names.Problems().Where(problem => !problems.Exists(known => known.File == problem.File && known.Line == problem.Line)));
        problems.AddRange(Unused.Problems());
        // Parts are read once for each scene that uses them.
        var told = problems.Distinct().OrderBy(problem => problem.File).ThenBy(problem => problem.Line).ToArray();
        foreach (var problem in told)
        {
            Console.WriteLine(problem);
        }
        Console.Error.WriteLine($"{count} scenes, {told.Length} problems");
        return told.Length == 0 && count > 0 ? 0 : 1;
    }

    private static void Read(string name, List<SceneProblem> problems)
    {
        var reader = new SceneReader(name);
        reader.Build();
        problems.AddRange(reader.Problems);
        // Names are meant as the scene means them.
        reader.Context.Do(() => Animators(reader.Scene, problems));
        Needs(reader.Scene, problems);
    }

    /// <summary>
    /// What may not be missing, such as <c>public SceneObject player = null!;</c>, the scene must give. [AllowNull] marks
    /// what a component finds by itself.
    /// </summary>
    internal static void Needs(Scene scene, List<SceneProblem> problems)
    {
        var nullability = new NullabilityInfoContext();
        foreach (var component in scene.Roots.Concat(scene.Templates.Values).SelectMany(ComponentsBelow))
        {
            foreach (var field in component.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
            {
                if (!field.FieldType.IsValueType && field.GetValue(component) is null && !Attribute.IsDefined(field, typeof(NotInSceneAttribute))
                    && nullability.Create(field).WriteState == NullabilityState.NotNull)
                {
                    var file = Content.Find(ContentKind.Scene, scene.Name)!.Shown;
                    problems.Add(new SceneProblem(file, 1, $"{component.Object.Path}: {component.GetType().Name} needs {field.Name}"));
                }
            }
        }
    }

    internal static void Animators(Scene scene, List<SceneProblem> problems)
    {
        var components = scene.Roots.Concat(scene.Templates.Values).SelectMany(ComponentsBelow).ToArray();
        var animators = components.OfType<Animator>().ToArray();
        foreach (var animator in animators)
        {
            animator.Inspect(problems.Add);
        }
        foreach (var component in components)
        {
            foreach (var call in WordsInCode.To<Animator>(component.GetType()))
            {
                var asked = call.On?.DeclaringType?.IsInstanceOfType(component) == true ? call.On.GetValue(component) as Animator : null;
                // A scene may do without one. Whom it asks may also be known only in play: then any animator will do.
                var isOpen = call.IsOptional || call.On is { IsPublic: true };
                if (asked is null ? !isOpen && !Array.Exists(animators, animator => animator.Knows(call)) : !asked.Knows(call))
                {
                    var file = Content.Find(ContentKind.Scene, scene.Name)!.Shown;
                    problems.Add(new SceneProblem(file, 1, $"{component.GetType().Name} asks {asked?.Object.Path ?? "an animator"} for {call.Word}, which it lacks"));
                }
            }
        }
    }

    private static bool Knows(this Animator animator, WordsInCode.Call call) =>
        call.Method.Name is nameof(Animator.Play) or nameof(Animator.FadeTo) ? animator.HasState(call.Word) : animator.HasValue(call.Word);

    private static IEnumerable<Component> ComponentsBelow(SceneObject thing) =>
        thing.Components.Concat(thing.Children.SelectMany(ComponentsBelow));

    /// <summary>Every line of a table of voices must have been spoken.</summary>
    private static void CheckLines(ContentFile table, List<SceneProblem> problems)
    {
        var feature = Path.GetDirectoryName(table.Name);
        var number = 0;
        foreach (var line in table.ReadText().Split('\n'))
        {
            number++;
            var name = line.Split('\t')[0].Trim();
            if (name.Length > 0 && !name.StartsWith('#') && !Content.HasSound($"{feature}/{name}", table.Folder))
            {
                problems.Add(new SceneProblem(table.Shown, number, $"Nobody has spoken {feature}/{name} yet: ./dev voices"));
            }
        }
    }
}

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
            var scene = new Scene(name);
            SceneReader.Read(name, scene, problems);
            foreach (var animator in scene.Roots.Concat(scene.Templates.Values).SelectMany(AnimatorsBelow))
            {
                animator.Inspect(problems.Add);
            }
            count++;
        }
        foreach (var file in Content.All(ContentKind.Text).Where(file => Path.GetFileName(file.Name) == "lines"))
        {
            CheckLines(file, problems);
        }
        problems.AddRange(more?.Invoke() ?? []);
        // Parts are read once for each scene that uses them.
        var told = problems.Distinct().OrderBy(problem => problem.File).ThenBy(problem => problem.Line).ToArray();
        foreach (var problem in told)
        {
            Console.WriteLine(problem);
        }
        Console.Error.WriteLine($"{count} scenes, {told.Length} problems");
        return told.Length == 0 ? 0 : 1;
    }

    private static IEnumerable<Animator> AnimatorsBelow(SceneObject thing) =>
        thing.GetAll<Animator>().Concat(thing.Children.SelectMany(AnimatorsBelow));

    /// <summary>Every line of a table of voices must have been spoken.</summary>
    private static void CheckLines(ContentFile table, List<SceneProblem> problems)
    {
        var feature = Path.GetDirectoryName(table.Name);
        var number = 0;
        foreach (var line in table.ReadText().Split('\n'))
        {
            number++;
            var name = line.Split('\t')[0].Trim();
            if (name.Length > 0 && !name.StartsWith('#') && !Content.HasSound($"{feature}/{name}"))
            {
                problems.Add(new SceneProblem(table.Shown, number, $"Nobody has spoken {feature}/{name} yet: ./dev voices"));
            }
        }
    }
}

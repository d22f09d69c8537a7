namespace Velundra.Engine;

/// <summary>The tools behind ./dev, as options of the program itself: they see each scene just as a child does.</summary>
public static class Workbench
{
    /// <param name="begin">Makes the engine ready and asks for the scene of that name, if any.</param>
    /// <param name="problems">What the app itself finds wrong with its content, for the check.</param>
    /// <returns>The program's exit code.</returns>
    /// <exception cref="UsageException">Says what can't be done as asked.</exception>
    public static int Run(string[] args, Action<string?> begin, Func<IEnumerable<SceneProblem>>? problems = null) => args switch
    {
        ["--check"] => Check.Run(begin, problems),
        ["--names"] => Names.Run(begin),
        ["--pack", var scene, var file, .. var version] => Pack.Run(scene, file, version),
        ["--shot", var scene, var file, .. var options] => Shot.Take(scene, file, options, begin),
        ["--film", var scene, var file, .. var seconds] => Recording.Take(scene, file, seconds, begin),
        ["--bench", .. var scenes] => Bench.Run(scenes),
        ["--stirs", var scene] => Stirs.Tell(scene, begin),
        ["--visit", .. var words] => Visit.Run(words, begin),
        [Bench.Start, var scene] => Bench.MeasureStart(scene, begin),
        [Bench.Open, var scene] => Bench.MeasureOpening(scene, begin),
        [Bench.Changes, .. var scenes] => Bench.MeasureChanges(scenes, begin),
        [Bench.Crowd] => Bench.MeasureCrowd(begin),
        ["--shot" or "--film" or "--pack" or "--stirs", ..] =>
            throw new UsageException($"It needs more than that: ./dev {args[0][2..]} SCENE{(args[0] == "--stirs" ? "" : " FILE")}; ./dev help tells the rest."),
        _ => throw new UsageException($"The program has no option {string.Join(' ', args)}."),
    };

    public static void NeedScene(string name)
    {
        if (!Scenes.CanLoad(name))
        {
            var similar = Similar.To(name, SceneNames());
            throw new UsageException($"There is no scene {name}{(similar.Length > 0 ? similar : $". There are: {string.Join(", ", SceneNames())}")}.");
        }
    }

    /// <summary>All scenes that can be opened; parts that other scenes put in are files, too, but begin with another word.</summary>
    public static IEnumerable<ContentFile> SceneFiles() => Content.All(ContentKind.Scene).Where(file => file.IsScene);

    internal static IEnumerable<string> SceneNames() => SceneFiles().Select(file => file.Name).Order();
}

/// <summary>Somebody asked for something that the program can't do; the message says it to them.</summary>
public sealed class UsageException(string message) : Exception(message);

/*
 * Turns the calls a component gets during its life into lines of text, so that tests can compare
 * their order across objects. All diaries write into one static list, which Template and Read both
 * empty; tests that use it must therefore not run at the same time.
 */
namespace Velundra.Tests.Engine.Core;

/// <summary>Writes down what happens to it.</summary>
internal sealed class Diary : Component
{
    private static readonly List<string> Lines = [];
    /// <summary>
    /// Only the first frame is written down, so the result doesn't depend on how many have run.
    /// </summary>
    private bool hadFrame;

    public static SceneObject Template(params string[] names)
    {
        Lines.Clear();
        SceneObject? parent = null;
        SceneObject? first = null;
        // Each name becomes the child of the one before.
        foreach (var name in names)
        {
            var thing = SceneObject.Template(name, parent);
            thing.Add(new Diary());
            first ??= thing;
            parent = thing;
        }
        return first!;
    }

    public static string[] Read()
    {
        var lines = Lines.ToArray();
        Lines.Clear();
        return lines;
    }

    protected internal override void OnCreate() => Write("create");

    protected internal override void OnEnable() => Write("enable");

    protected internal override void OnStart() => Write("start");

    protected internal override void OnFrame()
    {
        if (!hadFrame)
        {
            hadFrame = true;
            Write("frame");
        }
    }

    protected internal override void OnDisable() => Write("disable");

    protected internal override void OnDestroy() => Write("destroy");

    public static void Note(string line) => Lines.Add(line);

    private void Write(string what) => Lines.Add($"{what} {Object.Name}");
}

/*
 * Looks up the objects, values and operations that an AnimationState names, once, in the
 * constructor, so that its tracks and calls hold them directly afterwards. Both Bind methods first
 * ask Target for the object; whatever fails is passed to tell and comes back as null, which drops
 * that entry alone. The values dictionary belongs to the caller and is filled here: states bound
 * with the same one share one AnimatedValue for each object and name.
 */
namespace Velundra.Engine;

/// <summary>A state together with the objects it moves and calls. What does not exist is told with its line and left out.</summary>
internal sealed class BoundState
{
    private readonly Action<SceneProblem> tell;

    public BoundState(
        AnimationState plan,
        SceneObject root,
        Dictionary<(SceneObject, string), AnimatedValue> values,
        Action<SceneProblem> tell)
    {
        (Plan, this.tell) = (plan, tell);
        // Plan and tell must be set before this loop, since Bind reads Plan.Length and Plan.Loops
        // and reports through tell.
        var tracks = new List<BoundTrack>();
        foreach (var track in plan.Tracks)
        {
            if (Bind(track, root, values) is { } bound)
            {
                tracks.Add(bound);
            }
        }
        Tracks = [.. tracks];
        var calls = new List<(float, Operation)>();
        foreach (var call in plan.Calls)
        {
            if (Bind(call, root) is { } operation)
            {
                calls.Add((call.Time, operation));
            }
        }
        Calls = [.. calls];
        Enter = plan.Enter is null ? null : Bind(plan.Enter, root);
        Leave = plan.Leave is null ? null : Bind(plan.Leave, root);
    }

    public AnimationState Plan { get; }

    public BoundTrack[] Tracks { get; }

    public (float At, Operation Operation)[] Calls { get; }

    public Operation? Enter { get; }

    public Operation? Leave { get; }

    private BoundTrack? Bind(
        AnimationTrack track, SceneObject root, Dictionary<(SceneObject, string), AnimatedValue> values)
    {
        if (Target(track.Path, root, track.Where) is not { } target)
        {
            return null;
        }
        if (!values.TryGetValue((target, track.Value), out var value))
        {
            value = AnimatedValues.Find(target, track.Value);
            if (value is null)
            {
                tell(track.Where with { Text = $"{target.Path} has no {track.Value}" });
                return null;
            }
            // Set only when the value is first found; a state that later takes it from the
            // dictionary gets it with the flag already decided.
            value.StaysWhenHidden = target == root && track.Value == "active";
            values[(target, track.Value)] = value;
        }
        // BoundTrack parses its keys while it is constructed, so one unreadable key costs the
        // whole track, though the value stays in the dictionary for others.
        try
        {
            return new BoundTrack(track, value, Plan.Length, Plan.Loops);
        }
        catch (FormatException error)
        {
            tell(track.Where with { Text = $"{track.Value}: {error.Message}" });
            return null;
        }
    }

    private Operation? Bind(AnimationCall call, SceneObject root)
    {
        if (Target(call.Path, root, call.Where) is not { } target)
        {
            return null;
        }
        var operation = new Operation();
        if (operation.Bind(target, call.Operation, call.Argument, call.IsDownloaded) is { } problem)
        {
            tell(call.Where with { Text = problem });
            return null;
        }
        return operation;
    }

    private SceneObject? Target(string path, SceneObject root, SceneProblem where)
    {
        // An empty path means the root itself, so only a path with a name in it can fail.
        var target = path == "" ? root : root.Child(path);
        if (target is null)
        {
            tell(where with { Text = $"There is no {path} below {root.Path}" });
        }
        return target;
    }
}

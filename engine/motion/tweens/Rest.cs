using System.Runtime.CompilerServices;

namespace Velundra.Engine;

/// <summary>
/// Lets a thing that is knocked on its way arrive all the same: in its place, its size or its angle. A way that begins ends the knock
/// first, so that it starts where the thing rests; and a knock on the way isn't felt, since it would bring the thing back to where
/// it just was.
/// </summary>
internal sealed class Rest
{
    private readonly ConditionalWeakTable<SceneObject, Tween> knocks = [], ways = [];

    /// <summary>Another knock begins.</summary>
    /// <returns>Whether the thing feels it.</returns>
    public bool Knock(SceneObject thing, Tween knock)
    {
        EndKnock(thing);
        knocks.AddOrUpdate(thing, knock);
        return !ways.TryGetValue(thing, out var way) || !way.IsUnderWay;
    }

    /// <summary>A way begins.</summary>
    public void Leave(SceneObject thing, Tween way)
    {
        EndKnock(thing);
        ways.AddOrUpdate(thing, way);
    }

    private void EndKnock(SceneObject thing)
    {
        if (knocks.TryGetValue(thing, out var knock) && knock.Leader is null)
        {
            knock.Finish();
        }
    }
}

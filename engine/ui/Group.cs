namespace Velundra.Engine;

/// <summary>Rules over everything below its object: how transparent it is and whether it can be used.</summary>
[InBundles]
public sealed class Group : Component, IFading, IFadable
{
    public float Alpha { get; set; } = 1;

    /// <summary>Buttons and fields below look and are switched off.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Off: touches go through to what lies behind.</summary>
    public bool CatchesTouches { get; set; } = true;

    /// <summary>The groups above have no say here.</summary>
    public bool IgnoresAbove { get; set; }

    float IFading.TotalAlpha => (Enabled ? Alpha : 1) * (Above is IFading above ? above.TotalAlpha : 1);

    private Group? Above => IgnoresAbove ? null : Object.Parent?.GetAbove<Group>();

    /// <summary>Whether what is on this object can be used, as far as groups are concerned.</summary>
    public static bool IsInteractable(SceneObject thing) => All(thing, group => group.Interactable);

    internal static bool IsTouchable(SceneObject thing) => All(thing, group => group.CatchesTouches);

    internal override void Enter() => DrawOrder.Changed();

    internal override void Leave() => DrawOrder.Changed();

    private static bool All(SceneObject thing, Func<Group, bool> holds)
    {
        for (var group = thing.GetAbove<Group>(); group is not null; group = group.Above)
        {
            if (group.Enabled && !holds(group))
            {
                return false;
            }
        }
        return true;
    }
}

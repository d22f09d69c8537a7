namespace Velundra.Games.Skill.FeelingsLogic;

/// <summary>A child who would like to hug another one, and only waits to be asked.</summary>
public sealed class Friend : Component
{
    [NotInScene]
    public bool IsAwaited { get; set; }

    /// <summary>When the finger has gone: it waves first, and nobody walks while waving.</summary>
    protected override void OnClick(Touch touch) => IsAwaited = false;
}

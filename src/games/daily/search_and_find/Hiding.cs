namespace Velundra.Games.Daily.SearchAndFind;

/// <summary>How a lost thing is hidden.</summary>
public enum Hiding
{
    /// <summary>It looks out behind something.</summary>
    Peeps,

    /// <summary>Behind one cover or two.</summary>
    Covered,

    /// <summary>A mouse wears it, or sits on it.</summary>
    Used,
}

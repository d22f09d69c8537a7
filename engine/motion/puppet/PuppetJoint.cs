namespace Velundra.Engine;

/// <summary>
/// Where one part of a puppet is held, as a change of how it is drawn: degrees clockwise, slides in drawing units with
/// y down, sizes as factors. Animations set the values; the "more" ones lie on top, for life that never stops.
/// </summary>
public sealed class PuppetJoint(string name)
{
    public string Name { get; } = name;

    public float Turn { get; set; }

    public float X { get; set; }

    public float Y { get; set; }

    public float Size { get; set; } = 1;

    public float MoreTurn { get; set; }

    public float MoreX { get; set; }

    public float MoreY { get; set; }

    public Vector2 MoreSize { get; set; } = Vector2.One;

    /// <summary>Of the part alone: a chest that breathes carries head and arms, which stay where they are.</summary>
    public Vector2 Swell { get; set; } = Vector2.One;
}

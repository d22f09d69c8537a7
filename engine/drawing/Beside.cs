namespace Velundra.Engine;

/// <summary>How a thing shows in a window that is wider or higher than the view: see <see cref="Beyond"/>.</summary>
public enum Beside
{
    /// <summary>What lies farthest back goes on as its own mirror image; what stands before it is there once, and whole.</summary>
    IfFar,

    /// <summary>Goes on although it stands farther in front: grass along the lower edge, the front of a stage.</summary>
    GoesOn,

    /// <summary>A cloth that may stand on its head: above and below, too, it goes on as its mirror image.</summary>
    Cloth,

    /// <summary>Stands there once, and ends with the view.</summary>
    Never,

    /// <summary>Stands there once, and whole, though it lies far back or hardly reaches into the view: a cloud, a long rope.</summary>
    Whole,
}

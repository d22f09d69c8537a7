namespace Velundra.Engine;

/// <summary>What a renderer inherits from the objects above it.</summary>
internal readonly record struct TreePlace(int Index, SortingGroup? Group, IFading? Fading, IClipping? Clipping);

/// <summary>Makes all below it more or less transparent.</summary>
internal interface IFading
{
    /// <summary>With everything above it.</summary>
    float TotalAlpha { get; }
}

/// <summary>Cuts off all below it at its edge, and at the edges above it.</summary>
internal interface IClipping
{
    /// <summary>The canvas stands in view space; set the matrix as needed.</summary>
    void Clip(SKCanvas canvas, Matrix3x2 view);

    /// <summary>A rectangle of the window outside which nothing below can be seen.</summary>
    SKRect Area(Matrix3x2 view);
}

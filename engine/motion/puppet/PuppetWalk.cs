namespace Velundra.Engine;

/// <summary>The steps of a figure that go on by themselves. They begin softly, and go on a little when the figure comes to stand.</summary>
internal sealed class PuppetWalk
{
    private const float SecondsToBegin = 0.2f;

    /// <summary>Drawing units, where nobody has measured.</summary>
    private const float UsualStride = 180;

    private Gait? steps;
    private float weight;
    private float cycle;

    /// <summary>Nothing to stand.</summary>
    public string Name { get; private set; } = "";

    /// <summary>How high a step lifts the figure now, in drawing units.</summary>
    public float Bob => (steps?.BobAt(cycle) ?? 0) * weight;

    /// <summary>How far a step sways it, in degrees.</summary>
    public float Turn => (steps?.TurnAt(cycle) ?? 0) * weight;

    /// <summary>World units in a second.</summary>
    /// <param name="unit">The size of a drawing unit.</param>
    /// <param name="pace">1 is a calm walk.</param>
    public float Speed(float unit, float pace) => steps is null ? 0 : (steps.Stride > 0 ? steps.Stride : UsualStride) * unit * pace / steps.Seconds;

    /// <param name="name">What it does from now on.</param>
    /// <param name="its">Null where that has no steps: the last ones come to their end.</param>
    public void Take(string name, Gait? its) => (Name, steps) = (name, its ?? steps);

    /// <summary>The figure is seen from another side.</summary>
    public void Turned(Gait? its) => steps = its;

    public void Go(PuppetPart[] parts, float pace)
    {
        var seconds = Clock.Delta;
        weight = Math.Clamp(weight + (Name == "" ? -seconds : seconds) / SecondsToBegin, 0, 1);
        if (steps is null)
        {
            return;
        }
        cycle = (cycle + seconds * pace / steps.Seconds) % 1;
        foreach (var part in parts)
        {
            part.Step = weight > 0 && steps.Joints.TryGetValue(part.Plan.Name, out var values) ? steps.At(values, cycle) * weight : Vector3.Zero;
        }
        if (weight <= 0)
        {
            (steps, cycle) = (null, 0);
        }
    }
}

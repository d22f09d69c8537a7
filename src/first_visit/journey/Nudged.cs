namespace Velundra.FirstVisit.Journey;

/// <summary>Feels it when something is done to it.</summary>
public sealed class Nudged : Component
{
    public void Nudge() => Object.Hop(0.08f);
}

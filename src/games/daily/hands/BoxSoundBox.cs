namespace Velundra.Games.Daily.Hands;

/// <summary>A box of the korsi: what can be touched, and what lies in it.</summary>
public sealed class BoxSoundBox
{
    public BoxSoundRBox boxScript = null!;
    public BoxSoundRItem item = null!;
}

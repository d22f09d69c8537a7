namespace Velundra.Games.Vehicles.Common;

/// <summary>One of the cars that lie in the stacks.</summary>
public sealed class CarCrossing_BlockType
{
    /// <summary>Its name, as the title shows it when three of them stand together.</summary>
    public string id = "";

    /// <summary>fandogh, limoo, pahlavoon, bibi, barfi or nokhodi.</summary>
    public string who = "";

    public Picture? icon;

    /// <summary>Shines behind it when its stack is done.</summary>
    public Picture? backicon;

    /// <summary>How it looks from behind.</summary>
    public Picture? back;

    public Color color = new(1, 1, 1);

    /// <summary>What three of them say.</summary>
    public SoundClip? blockClip;
}

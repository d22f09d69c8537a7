namespace Velundra.Games.Science.Picnic;

/// <summary>Things of which one comes along.</summary>
public sealed class CustomCategory
{
    public string categoryName = "";
    public List<string> items = [];

    /// <summary>Before the names of their pictures: a mat stands there as a roll.</summary>
    public string prefix = "";

    /// <summary>Where the chosen thing stands from then on.</summary>
    public SpriteRenderer place = null!;
    public SoundClip? ask;

    /// <summary>Those that can be had today.</summary>
    [NotInScene]
    public IReadOnlyList<string> Offer { get; set; } = [];

    [NotInScene]
    public string Choice { get; set; } = "";
}

namespace Velundra.Games.Daily.Boxes;

/// <summary>A thing that a box can hold.</summary>
/// <param name="name">Written when it is touched.</param>
/// <param name="sprite">How it looks.</param>
/// <param name="clip">How it sounds when its box is shaken.</param>
/// <param name="voiceline">"Where is it?"</param>
/// <param name="nameVoice">What it is called.</param>
public sealed record objectTypes(string name, Picture sprite, SoundClip clip, SoundClip voiceline, SoundClip nameVoice)
{
    /// <summary>Things whose sounds are cousins.</summary>
    private static readonly string[][] Families = [["milk", "soup", "honey"], ["ball", "cup", "bricks"], ["spoon", "key", "coins"]];

    /// <summary>One of a material; nothing comes twice before all have come.</summary>
    public static objectTypes Draw(string material, List<string> things) => Of(Deck.Draw($"Boxes.{material}", things));

    /// <summary>Three that sound nearly the same.</summary>
    public static List<objectTypes> Cousins() => [.. Deck.Draw("Boxes.families", Families).Select(Of)];

    private static objectTypes Of(string thing)
    {
        var nameVoice = Content.Sound($"boxes/{thing}");
        return new objectTypes(
            Speakers.Words(nameVoice).TrimEnd('!'), Content.Picture($"boxes/{thing}"), Content.Sound($"boxes/shake-{thing}"),
            Content.Sound($"boxes/where-{thing}"), nameVoice);
    }
}

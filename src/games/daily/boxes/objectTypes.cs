namespace Velundra.Games.Daily.Boxes;

/// <summary>A thing that a box can hold.</summary>
/// <param name="name">Written when it is touched.</param>
/// <param name="sprite">How it looks.</param>
/// <param name="clip">How it sounds when its box is shaken.</param>
/// <param name="voiceline">"Where is it?"</param>
/// <param name="nameVoice">What it is called.</param>
public sealed record objectTypes(string name, Picture sprite, SoundClip clip, SoundClip voiceline, SoundClip nameVoice)
{
    public static objectTypes Of(string thing)
    {
        var nameVoice = Content.Sound($"boxes/{thing}");
        return new objectTypes(
            Speakers.Words(nameVoice).TrimEnd('!'), Content.Picture($"boxes/{thing}"), Content.Sound($"boxes/shake-{thing}"),
            Content.Sound($"boxes/where-{thing}"), nameVoice);
    }
}

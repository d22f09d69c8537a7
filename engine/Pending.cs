namespace Velundra.Engine;

// Stand-ins until the real ones land in engine/files; whoever brings one deletes it here.
public sealed class Picture
{
    public int Width { get; init; }

    public int Height { get; init; }

    public SKImage? Image { get; init; }
}

/// <param name="File">As shown in messages.</param>
/// <param name="Folder">The feature's folder below the content root, such as "games/skill/keys".</param>
public sealed record SceneText(string File, string Folder, string Text);

public static class Content
{
    public static bool HasPicture(string name) => false;

    public static Picture Picture(string name) => new();

    public static bool HasSound(string name) => false;

    public static SoundClip Sound(string name) => SoundClip.FromSamples(name, [], 1, 48000);

    public static bool HasScene(string name) => false;

    public static SceneText? Scene(string name) => null;
}

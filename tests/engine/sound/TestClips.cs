using System.Runtime.CompilerServices;

namespace Velundra.Tests.Engine.Sound;

/// <summary>Small recordings: beep (0.5 s of 480 Hz), words (2 s, Zumi speaks 0.6 s of each), tune (20 s of 400 Hz, long enough to be streamed).</summary>
internal static class TestClips
{
    public static SoundClip Get(string name) => SoundClip.FromFile(name, PathOf(name));

    public static string PathOf(string name) => Path.Combine(Folder(), "clips", name + ".ogg");

    private static string Folder([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;
}

using System.Diagnostics;

namespace Velundra.Tests.Engine.Sound;

/// <summary>The app's own long sounds, by their places below its content.</summary>
internal static class AppSounds
{
    public static IEnumerable<string> Films => Files("*.webm");

    public static IEnumerable<string> Tunes => Files("*.tune")
        .Select(file => Path.Combine(Path.GetDirectoryName(file)!, "sounds", Path.GetFileNameWithoutExtension(file) + ".ogg"));

    /// <summary>The sound of a film, or a sound itself, as an Ogg file.</summary>
    public static byte[] Read(string file)
    {
        var place = Path.Combine(Content.Root, file);
        if (file.EndsWith(".ogg"))
        {
            return File.ReadAllBytes(place);
        }
        using var program = Process.Start(new ProcessStartInfo("ffmpeg", ["-v", "error", "-nostdin", "-i", place, "-vn", "-c:a", "copy", "-f", "ogg", "pipe:1"]) { RedirectStandardOutput = true })!;
        var sound = new MemoryStream();
        program.StandardOutput.BaseStream.CopyTo(sound);
        return sound.ToArray();
    }

    private static IEnumerable<string> Files(string pattern) => Directory.EnumerateFiles(Content.Root, pattern, SearchOption.AllDirectories)
        .Select(file => Path.GetRelativePath(Content.Root, file)).Where(file => !file.StartsWith("bin") && !file.StartsWith("obj")).Order();
}

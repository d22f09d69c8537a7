using System.Globalization;
using System.Text.RegularExpressions;

namespace Velundra.Engine;

/// <summary>A film by name, as a scene gives it to a <see cref="FilmPlayer"/>. Nothing of it is read before somebody plays it.</summary>
public sealed class Film
{
    private readonly ContentFile? file;
    private readonly Lock placing = new();
    private string? place;

    internal Film(ContentFile file) => (Name, this.file) = (file.Name, file);

    private Film(string name, string place) => (Name, this.place) = (name, place);

    public string Name { get; }

    /// <summary>A film that lies anywhere on the machine, such as a downloaded one.</summary>
    public static Film FromFile(string name, string path) => new(name, path);

    /// <summary>
    /// Where other programs find it. One out of an archive is unpacked for them, into a folder that goes with the
    /// program. Called on a worker.
    /// </summary>
    internal string Place()
    {
        lock (placing)
        {
            return place ??= file!.PlaceOnDisk ?? Unpacked.Keep(file);
        }
    }

    private static class Unpacked
    {
        private static readonly string folder = Directory.CreateTempSubdirectory("velundra-films-").FullName;
        private static int count;

        static Unpacked() => AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            try
            {
                Directory.Delete(folder, recursive: true);
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                // The system empties this place itself.
            }
        };

        public static string Keep(ContentFile file)
        {
            var place = Path.Combine(folder, Interlocked.Increment(ref count) + Path.GetExtension(file.Path));
            File.WriteAllBytes(place, file.ReadAll());
            return place;
        }
    }
}

/// <summary>What a film tells about itself.</summary>
/// <param name="Length">In seconds.</param>
/// <param name="Sound">How its sound is stored; null where it is silent.</param>
internal sealed partial record FilmFacts(float Length, string? Sound)
{
    /// <exception cref="InvalidDataException">Says why it can't be played.</exception>
    public static FilmFacts Read(string place)
    {
        using var asked = FilmProgram.Ask(place);
        var told = asked.StandardError.ReadToEnd();
        var length = LengthLine().Match(told) is { Success: true } line && TimeSpan.TryParse(line.Groups[1].Value, CultureInfo.InvariantCulture, out var known)
            ? (float)known.TotalSeconds
            : 0;
        var streams = StreamLine().Matches(told).ToLookup(stream => stream.Groups[1].Value, stream => stream.Groups[2].Value);
        return streams.Contains("Video") && length > 0
            ? new FilmFacts(length, streams["Audio"].FirstOrDefault())
            : throw new InvalidDataException("there are no moving pictures in it");
    }

    // Titles and the like, which may say anything, stand further in.
    [GeneratedRegex(@"^  Duration: ([\d:.]+)", RegexOptions.Multiline)]
    private static partial Regex LengthLine();

    [GeneratedRegex(@"^  Stream #0:\d.*?: (Video|Audio): (\w+)", RegexOptions.Multiline)]
    private static partial Regex StreamLine();
}

using Microsoft.Win32.SafeHandles;

namespace Velundra.Engine;

/// <summary>
/// Writes files that are there whole or not at all: on a full disk no half of one stays, and the old one goes only when the
/// disk has the new one. After a power cut, a name may else stand over nothing.
/// </summary>
internal static class WholeFile
{
    /// <summary>Has the disk take what was written; a test looks on, or plays a disk that fails.</summary>
    internal static Action<SafeFileHandle> Flush { get; set; } = RandomAccess.FlushToDisk;

    /// <summary>Where it stands until it is whole.</summary>
    public static string Part(string file) => $"{file}.new";

    public static void Write(string file, Action<Stream> write)
    {
        WritePart(file, write);
        try
        {
            PutInPlace(file);
        }
        finally
        {
            File.Delete(Part(file));
        }
    }

    public static void WritePart(string file, Action<Stream> write)
    {
        try
        {
            using var stream = new FileStream(Part(file), FileMode.Create, FileAccess.Write, FileShare.None);
            write(stream);
            stream.Flush();
            Flush(stream.SafeFileHandle);
        }
        catch
        {
            File.Delete(Part(file));
            throw;
        }
    }

    public static void PutInPlace(string file)
    {
        File.Move(Part(file), file, overwrite: true);
        // The disk takes the new name together with the file that has it.
        using var renamed = File.OpenHandle(file, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete);
        Flush(renamed);
    }
}

using System.Diagnostics;
using System.Globalization;

namespace Velundra.App;

/// <summary>
/// The copy of the app that has the family's store. One that has frozen would keep everybody out for ever: it can be ended.
/// What the store was told is safe.
/// </summary>
internal static class OtherCopy
{
    private static string Note => Path.Combine(Folders.Data, "running.txt");

    /// <summary>From now on it is this one.</summary>
    public static void BeIt()
    {
        try
        {
            File.WriteAllText(Note, Environment.ProcessId.ToString(CultureInfo.InvariantCulture));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // On a full disk nobody can end it.
        }
    }

    /// <returns>False where it can't be found.</returns>
    public static bool End()
    {
        try
        {
            using var other = Process.GetProcessById(int.Parse(File.ReadAllText(Note), CultureInfo.InvariantCulture));
            // Its number may long be another program's. An older version may lie in a folder of its own, or have been replaced by this one:
            // then Linux calls it "Velundra (deleted)".
            if (other.Id == Environment.ProcessId || Path.GetFileName(other.MainModule?.FileName)?.StartsWith(Path.GetFileName(Environment.ProcessPath)!, StringComparison.Ordinal) != true)
            {
                return false;
            }
            other.Kill();
            return other.WaitForExit(5000);
        }
        catch (Exception)
        {
            // It has gone by itself, or belongs to somebody else.
            return false;
        }
    }
}

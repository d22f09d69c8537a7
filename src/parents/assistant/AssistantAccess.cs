using System.Text;

namespace Velundra.Parents.Assistant;

/// <summary>
/// The family's own key for a service that answers questions. It lies in a file by itself that only this user can read: in no store,
/// no report and no log. Where the app's settings name no service, the family names one with it.
/// </summary>
public static class AssistantAccess
{
    private static (string Key, string Address)? kept;

    public static string Key => Kept.Key;

    public static string Address => Settings.Text("assistant.address", Kept.Address);

    public static bool NeedsAddress => !Settings.Has("assistant.address");

    public static bool IsReady => Key.Length > 0 && Address.Length > 0;

    private static string Place => Folders.DataFile("assistant", "key");

    private static (string Key, string Address) Kept => kept ??= Read();

    /// <returns>Whether the disk has it.</returns>
    public static bool Keep(string key, string address)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
        {
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        }
        var part = Place + ".new";
        try
        {
            // Left over from a crash, it would keep the rights that it had.
            File.Delete(part);
            using (var stream = new FileStream(part, options))
            {
                stream.Write(Encoding.UTF8.GetBytes($"{key}\n{address}"));
                stream.Flush(flushToDisk: true);
            }
            File.Move(part, Place, overwrite: true);
            kept = (key, address);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The assistant's key can't be kept: {fault.GetType().Name}");
            return false;
        }
    }

    public static bool Forget()
    {
        try
        {
            File.Delete(Place);
            kept = null;
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The assistant's key can't be deleted: {fault.GetType().Name}");
            return false;
        }
    }

    private static (string Key, string Address) Read()
    {
        try
        {
            return File.Exists(Place) && File.ReadAllText(Place).Split('\n', StringSplitOptions.TrimEntries) is [var key, var address, ..] ? (key, address) : ("", "");
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The assistant's key can't be read: {fault.GetType().Name}");
            return ("", "");
        }
    }
}

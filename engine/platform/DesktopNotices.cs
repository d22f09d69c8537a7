using Tmds.DBus.Protocol;

namespace Velundra.Engine;

/// <summary>
/// Short messages through the desktop's own notification service, as all programs send them. Where there is none, as on
/// other systems than Linux, nothing is said and nothing missed.
/// </summary>
public static class DesktopNotices
{
    private const string Service = "org.freedesktop.Notifications";
    private const string Path = "/org/freedesktop/Notifications";
    private const string Tapped = "default";

    /// <summary>Whether this kind of system has such a service.</summary>
    public static bool AreOffered { get; internal set; } = OperatingSystem.IsLinux();

    /// <summary>Shows one and waits until somebody has tapped it or it is gone.</summary>
    /// <param name="title">One line.</param>
    /// <param name="body">A sentence or two.</param>
    /// <param name="open">What a tap does, in words.</param>
    /// <param name="picture">A file; none for no picture.</param>
    /// <param name="patience">After this nobody listens any more; it may still be there.</param>
    /// <returns>Whether it was tapped; null where it can't be shown.</returns>
    public static async Task<bool?> Show(string title, string body, string open, string? picture, TimeSpan patience)
    {
        if (!AreOffered || DBusAddress.Session is not { } address)
        {
            return null;
        }
        try
        {
            using var connection = new DBusConnection(address);
            await connection.ConnectAsync().ConfigureAwait(false);
            var answers = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
            uint number = 0;
            using var taps = await Listen(connection, "ActionInvoked", id => Tell(id, true)).ConfigureAwait(false);
            using var ends = await Listen(connection, "NotificationClosed", id => Tell(id, false)).ConfigureAwait(false);
            Volatile.Write(ref number, await connection.CallMethodAsync(
                Message(connection, title, body, open, picture),
                static (message, _) => message.GetBodyReader().ReadUInt32()).ConfigureAwait(false));
            return await answers.Task.WaitAsync(patience).ConfigureAwait(false);

            void Tell(uint id, bool isTapped)
            {
                if (id == Volatile.Read(ref number))
                {
                    answers.TrySetResult(isTapped);
                }
            }
        }
        catch (TimeoutException)
        {
            return false;
        }
        catch (Exception fault) when (fault is DBusExceptionBase or IOException or InvalidOperationException)
        {
            return null;
        }
    }

    private static async Task<IDisposable> Listen(DBusConnection connection, string signal, Action<uint> heard) =>
        await connection.WatchSignalAsync<uint>(
            Service,
            Path,
            Service,
            signal,
            static (message, _) => message.GetBodyReader().ReadUInt32(),
            new Action<Notification<uint>>(told =>
            {
                if (told.HasValue)
                {
                    heard(told.Value);
                }
            }),
            ObserverFlags.None,
            emitOnCapturedContext: false).ConfigureAwait(false);

    private static MessageBuffer Message(DBusConnection connection, string title, string body, string open, string? picture)
    {
        using var writer = connection.GetMessageWriter();
        writer.WriteMethodCallHeader(Service, Path, Service, "Notify", "susssasa{sv}i");
        writer.WriteString("Velundra");
        writer.WriteUInt32(0);
        writer.WriteString("");
        writer.WriteString(title);
        writer.WriteString(System.Net.WebUtility.HtmlEncode(body));
        writer.WriteArray((string[])[Tapped, open]);
        var hints = new Dictionary<string, VariantValue> { ["desktop-entry"] = "velundra" };
        if (picture is not null)
        {
            hints["image-path"] = new Uri(picture).AbsoluteUri;
        }
        writer.WriteDictionary(hints);
        writer.WriteInt32(-1);
        return writer.CreateMessage();
    }
}

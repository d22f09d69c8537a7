using System.Threading.Channels;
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

    /// <summary>Shows one until somebody has tapped it or put it aside. When nobody listens any more it is taken away: a tap would lead nowhere.</summary>
    /// <param name="title">One line.</param>
    /// <param name="body">A sentence or two.</param>
    /// <param name="open">What a tap does, in words.</param>
    /// <param name="picture">A file; none for no picture.</param>
    /// <param name="listening">Cancelled when nobody listens any more.</param>
    /// <returns>As soon as it is there: whether it will have been tapped. Null where it can't be shown.</returns>
    public static async Task<Task<bool>?> Show(string title, string body, string open, string? picture, CancellationToken listening)
    {
        if (!AreOffered || DBusAddress.Session is not { } address)
        {
            return null;
        }
        var connection = new DBusConnection(address);
        try
        {
            await connection.ConnectAsync().ConfigureAwait(false);
            // An answer may be there before its number is known.
            var answers = System.Threading.Channels.Channel.CreateUnbounded<(uint Number, bool IsTapped)>();
            await Listen(connection, "ActionInvoked", true, answers.Writer).ConfigureAwait(false);
            await Listen(connection, "NotificationClosed", false, answers.Writer).ConfigureAwait(false);
            var number = await connection.CallMethodAsync(
                Message(connection, title, body, open, picture),
                static (message, _) => message.GetBodyReader().ReadUInt32()).ConfigureAwait(false);
            return Answer(connection, number, answers.Reader, listening);
        }
        catch (Exception fault) when (IsSilent(fault))
        {
            connection.Dispose();
            return null;
        }
    }

    private static async Task<bool> Answer(DBusConnection connection, uint number, ChannelReader<(uint Number, bool IsTapped)> answers, CancellationToken listening)
    {
        using var ending = connection;
        var answer = (Number: 0u, IsTapped: false);
        try
        {
            while (answer.Number != number)
            {
                answer = await answers.ReadAsync(listening).ConfigureAwait(false);
            }
        }
        catch (Exception fault) when (fault is OperationCanceledException or ChannelClosedException)
        {
            answer = default;
        }
        try
        {
            // Some desktops leave there what was tapped.
            await connection.CallMethodAsync(Farewell(connection, number)).ConfigureAwait(false);
        }
        catch (Exception fault) when (IsSilent(fault))
        {
            // It has gone by itself.
        }
        return answer.IsTapped;
    }

    private static bool IsSilent(Exception fault) => fault is DBusExceptionBase or IOException or InvalidOperationException;

    private static async Task Listen(DBusConnection connection, string signal, bool isTapped, ChannelWriter<(uint Number, bool IsTapped)> answers) =>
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
                    answers.TryWrite((told.Value, isTapped));
                }
                else
                {
                    // Whoever has logged out sees none any more.
                    answers.TryComplete();
                }
            }),
            ObserverFlags.EmitOnConnectionClosed | ObserverFlags.EmitOnConnectionFailed,
            emitOnCapturedContext: false).ConfigureAwait(false);

    private static MessageBuffer Farewell(DBusConnection connection, uint number)
    {
        using var writer = connection.GetMessageWriter();
        writer.WriteMethodCallHeader(Service, Path, Service, "CloseNotification", "u");
        writer.WriteUInt32(number);
        return writer.CreateMessage();
    }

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

using System.Collections.Concurrent;
using System.IO.Pipes;
using System.Net.Sockets;
using System.Text;

namespace Velundra.App;

/// <summary>
/// Links that begin with velundra: open the app. The system starts it anew for each; where it runs already, the new
/// one only hands its link over, and the window of the running one comes to the front.
/// </summary>
public static class AppLinks
{
    /// <summary>Alone, it says nothing but that somebody wants the app.</summary>
    public const string Scheme = "velundra:";

    /// <summary>Bytes, with the line's end.</summary>
    private const int Longest = 2000;

    /// <summary>To open a scene on a slow machine takes a few seconds, in which the app can't answer.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(10);

    private static readonly ConcurrentQueue<string> arrived = new();
    private static readonly CancellationTokenSource closing = new();

    /// <summary>
    /// Where copies of the app find each other: one for each user and data folder, so that a test does not answer for the child's own app.
    /// Linux keeps it in the folder for passing things, which may be closed, or another one for whoever starts the app in another way;
    /// there the second lies beside the store, about which they quarrel.
    /// </summary>
    private static string[] Pipes
    {
        get
        {
            var usual = $"velundra-{Environment.UserName}-{StableSum(Folders.Data)}";
            return OperatingSystem.IsWindows() ? [usual] : [usual, Path.Combine(Folders.Data, "open.pipe")];
        }
    }

    public static bool IsLink(string text) => text.StartsWith(Scheme, StringComparison.OrdinalIgnoreCase);

    public static void Add(string link)
    {
        if (link.Length > Scheme.Length)
        {
            arrived.Enqueue(link);
        }
    }

    /// <summary>The next link that nobody has taken yet.</summary>
    public static string? Take() => arrived.TryDequeue(out var link) ? link : null;

    /// <summary>False where no other copy of the app runs, or one that doesn't answer any more.</summary>
    public static bool HandOver(string link, TimeSpan? atMost = null) => Pipes.Select(pipe => HandOver(link, pipe, atMost ?? patience)).FirstOrDefault(isTaken => isTaken is not null) == true;

    /// <summary>The window is closing: who comes now opens a new one.</summary>
    public static void Close() => closing.Cancel();

    /// <summary>From now on other copies can hand over their links.</summary>
    /// <param name="comeForward">Shows the window, and is done when that is there.</param>
    public static void Listen(Func<Task> comeForward)
    {
        foreach (var name in Pipes)
        {
            Task.Run(() => Listen(name, comeForward));
        }
    }

    /// <returns>Null where nobody listens.</returns>
    private static bool? HandOver(string link, string name, TimeSpan atMost)
    {
        using var late = new CancellationTokenSource(atMost);
        try
        {
            using var pipe = new NamedPipeClientStream(".", name, PipeDirection.InOut, PipeOptions.CurrentUserOnly | PipeOptions.Asynchronous);
            pipe.Connect(200);
            return HandOver(link, pipe, late.Token);
        }
        catch (Exception fault) when (fault is TimeoutException || CannotBe(fault))
        {
            return null;
        }
    }

    private static bool HandOver(string link, NamedPipeClientStream pipe, CancellationToken late)
    {
        try
        {
            var said = Encoding.UTF8.GetBytes(link + "\n");
            // Any web page can make a link that nobody reads to its end. It must not pass for an app that has frozen.
            pipe.Write(said.Length <= Longest ? said : Encoding.UTF8.GetBytes(Scheme + "\n"));
            return pipe.ReadAsync(new byte[1], late).AsTask().GetAwaiter().GetResult() == 1;
        }
        catch (Exception fault) when (fault is IOException or OperationCanceledException)
        {
            return false;
        }
    }

    private static async Task Listen(string name, Func<Task> comeForward)
    {
        try
        {
            while (true)
            {
                using var pipe = new NamedPipeServerStream(
                    name, PipeDirection.InOut, 1, PipeTransmissionMode.Byte, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
                await pipe.WaitForConnectionAsync(closing.Token).ConfigureAwait(false);
                await Answer(pipe, comeForward).ConfigureAwait(false);
            }
        }
        catch (OperationCanceledException)
        {
            // Closed.
        }
        catch (Exception fault) when (CannotBe(fault))
        {
            // Without any, links open only what starts with them.
        }
    }

    /// <summary>The folder is closed, its disk keeps no pipes, or its name is longer than theirs may be.</summary>
    private static bool CannotBe(Exception fault) =>
        fault is IOException or UnauthorizedAccessException or SocketException or ArgumentException or PlatformNotSupportedException;

    private static async Task Answer(Stream pipe, Func<Task> comeForward)
    {
        try
        {
            if (await Read(pipe).ConfigureAwait(false) is { } link && IsLink(link))
            {
                await comeForward().WaitAsync(patience, closing.Token).ConfigureAwait(false);
                await pipe.WriteAsync("!"u8.ToArray(), closing.Token).ConfigureAwait(false);
                Add(link);
            }
        }
        catch (Exception fault) when (fault is TimeoutException or IOException)
        {
            // Whoever asked has waited long enough, and takes over.
        }
    }

    private static async Task<string?> Read(Stream pipe)
    {
        using var late = new CancellationTokenSource(TimeSpan.FromSeconds(2));
        var text = new byte[Longest];
        try
        {
            for (var length = 0; length < Longest;)
            {
                var more = await pipe.ReadAsync(text.AsMemory(length), late.Token).ConfigureAwait(false);
                length += more;
                if (more == 0 || text[length - 1] == '\n')
                {
                    return Encoding.UTF8.GetString(text, 0, length).TrimEnd('\n');
                }
            }
            return null;
        }
        catch (OperationCanceledException)
        {
            return null;
        }
    }

    private static uint StableSum(string text) => text.Aggregate(17u, (sum, letter) => unchecked(sum * 31 + letter));
}

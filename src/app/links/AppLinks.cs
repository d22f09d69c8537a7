using System.Collections.Concurrent;
using System.IO.Pipes;

namespace Velundra.App;

/// <summary>
/// Links that begin with velundra: open the app. The system starts it anew for each; where it runs already, the new
/// one only hands its link over, and the window of the running one comes to the front.
/// </summary>
public static class AppLinks
{
    /// <summary>Alone, it says nothing but that somebody wants the app.</summary>
    public const string Scheme = "velundra:";

    private const int Longest = 2000;

    private static readonly ConcurrentQueue<string> arrived = new();
    private static readonly CancellationTokenSource closing = new();

    // One for each user and data folder, so that a test does not answer for the child's own app.
    private static string Pipe => $"velundra-{Environment.UserName}-{StableSum(Folders.Data)}";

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

    /// <summary>False where no other copy of the app runs.</summary>
    public static bool HandOver(string link)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", Pipe, PipeDirection.Out, PipeOptions.CurrentUserOnly);
            pipe.Connect(200);
            using var writer = new StreamWriter(pipe);
            writer.Write(link);
            return true;
        }
        catch (Exception fault) when (fault is TimeoutException or IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>The window is closing: who comes now opens a new one.</summary>
    public static void Close() => closing.Cancel();

    /// <summary>From now on other copies can hand over their links.</summary>
    public static void Listen() => Task.Run(async () =>
    {
        try
        {
            while (true)
            {
                using var pipe = new NamedPipeServerStream(
                    Pipe, PipeDirection.In, 1, PipeTransmissionMode.Byte, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
                await pipe.WaitForConnectionAsync(closing.Token).ConfigureAwait(false);
                if (await Read(pipe).ConfigureAwait(false) is { } link && IsLink(link))
                {
                    Add(link);
                    Desktop.ComeForward();
                }
            }
        }
        catch (OperationCanceledException)
        {
            // Closed.
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or PlatformNotSupportedException)
        {
            // A system without pipes: links then open only what starts with them.
        }
    });

    private static async Task<string?> Read(Stream pipe)
    {
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(2));
        var text = new char[Longest];
        try
        {
            using var reader = new StreamReader(pipe);
            return new string(text, 0, await reader.ReadBlockAsync(text, patience.Token).ConfigureAwait(false));
        }
        catch (OperationCanceledException)
        {
            return null;
        }
    }

    private static uint StableSum(string text) => text.Aggregate(17u, (sum, letter) => unchecked(sum * 31 + letter));
}

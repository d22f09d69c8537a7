using System.Net;
using System.Text;

namespace Velundra.Tests.Kit.Launch;

public enum Trouble
{
    None,

    /// <summary>Gone when 60 % have been sent.</summary>
    Leaves,

    /// <summary>Sends the first half as if it were all.</summary>
    Cuts,

    /// <summary>A single byte is not the one that was packed.</summary>
    Alters,
}

/// <summary>A small real web server on this machine with one game, /KeysGame/KeysGame, and its version.</summary>
public sealed class ContentServer : IDisposable
{
    private static readonly Lazy<byte[]> packed = new(Pack);

    private readonly HttpListener listener = new();
    private readonly byte[] bundle;

    public ContentServer(byte[] bundle)
    {
        this.bundle = bundle;
        Address = listener.StartOnFreePort().TrimEnd('/');
        _ = Serve();
    }

    /// <summary>The game in its file. Ask for it while the content is whole.</summary>
    public static byte[] KeysGame => packed.Value;

    public string Address { get; }

    /// <summary>What it says it has; below zero it never answers that question.</summary>
    public int Version { get; set; } = 3;

    public Trouble Trouble { get; set; }

    /// <summary>So many tenths of a game it sends, and the others when it may.</summary>
    public int MaySend { get; set; } = 10;

    public int Downloads { get; private set; }

    public int Questions { get; private set; }

    public void Dispose() => listener.Close();

    private static byte[] Pack()
    {
        var file = Path.GetTempFileName();
        Assert.Equal(0, Workbench.Run(["--pack", "KeysGame", file, "3"], _ => { }));
        var bytes = File.ReadAllBytes(file);
        File.Delete(file);
        return bytes;
    }

    private async Task Serve()
    {
        while (listener.IsListening)
        {
            try
            {
                var context = await listener.GetContextAsync();
                _ = Answer(context.Request.Url!.AbsolutePath, context.Response);
            }
            catch (Exception)
            {
                return; // closed
            }
        }
    }

    private async Task Answer(string path, HttpListenerResponse response)
    {
        if (path == "/KeysGame/version.php")
        {
            Questions++;
            if (Version >= 0)
            {
                var answer = $$"""{"status":"success","bundle_name":"KeysGame","version":{{Version}},"timestamp":1767225600}""";
                response.Close(Encoding.UTF8.GetBytes(answer), willBlock: false);
            }
            return;
        }
        if (path != "/KeysGame/KeysGame")
        {
            response.StatusCode = 404;
            response.Close();
            return;
        }
        Downloads++;
        var bytes = Trouble == Trouble.Cuts ? bundle[..(bundle.Length / 2)] : [.. bundle];
        if (Trouble == Trouble.Alters)
        {
            bytes[bytes.Length * 2 / 3] ^= 1;
        }
        response.ContentLength64 = bytes.Length;
        for (var tenth = 0; tenth < 10; tenth++)
        {
            while (tenth >= MaySend)
            {
                await Task.Delay(1);
            }
            if (tenth == 6 && Trouble == Trouble.Leaves)
            {
                response.Abort();
                return;
            }
            await response.OutputStream.WriteAsync(bytes.AsMemory(bytes.Length * tenth / 10, bytes.Length * (tenth + 1) / 10 - bytes.Length * tenth / 10));
            await response.OutputStream.FlushAsync();
        }
        response.Close();
    }
}

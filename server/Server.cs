using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Velundra.StandIn;

/// <summary>
/// Speaks as the makers' server does. Each file in answers/ adds the paths it knows; whatever else lies in site/ is handed
/// out as it is.
/// </summary>
public sealed class Server : IDisposable
{
    private const string GamesPath = "/games/";

    private readonly HttpListener listener = new();
    private readonly Dictionary<string, Func<Request, Answer>> answers = [];
    private readonly List<Request> taken = [];
    private readonly SemaphoreSlim turn = new(1);

    /// <param name="port">Any free one if it is 0.</param>
    public Server(int port = 0)
    {
        foreach (var add in (Action<Server>[])[Counts.AddTo, Families.AddTo, Messages.AddTo, News.AddTo, Parents.AddTo, Support.AddTo])
        {
            add(this);
        }
        Address = Listen(port);
        _ = Serve();
    }

    /// <summary>Without a slash at its end.</summary>
    public string Address { get; }

    /// <summary>A test makes trouble: another status than 200 in place of the answer; below zero none at all.</summary>
    public Func<Request, int> Status { get; set; } = _ => 200;

    /// <summary>The folder of the games that are downloaded, as the app lays them out.</summary>
    public string Games { get; set; } = "";

    /// <summary>Each answer takes so long.</summary>
    public TimeSpan Delay { get; set; }

    public Action<Request, int>? Told { get; set; }

    /// <summary>A short message would have gone out: to which number, with which code.</summary>
    public Action<string, string>? Sent { get; set; }

    /// <summary>What was answered with success, in the order of arrival.</summary>
    public IReadOnlyList<Request> Taken
    {
        get
        {
            lock (taken)
            {
                return [.. taken];
            }
        }
    }

    public int Requests { get; private set; }

    /// <summary>In a checkout its own folder, so that edits count at once.</summary>
    internal static string Site { get; } = FindSite();

    public void Add(string path, Func<Request, Answer> answer) => answers[path] = answer;

    public void Dispose() => listener.Close();

    private static string FindSite()
    {
        for (var above = new DirectoryInfo(AppContext.BaseDirectory); above is not null; above = above.Parent)
        {
            if (Path.Combine(above.FullName, "server", "site") is var site && Directory.Exists(site))
            {
                return site;
            }
        }
        return Path.Combine(AppContext.BaseDirectory, "site");
    }

    private string Listen(int port)
    {
        while (true)
        {
            var address = $"http://127.0.0.1:{(port > 0 ? port : FreePort())}";
            listener.Prefixes.Add(address + "/");
            try
            {
                listener.Start();
                return address;
            }
            catch (HttpListenerException) when (port == 0)
            {
                // Another program was quicker to take it.
                listener.Prefixes.Clear();
            }
        }
    }

    private static int FreePort()
    {
        using var free = new TcpListener(IPAddress.Loopback, 0);
        free.Start();
        return ((IPEndPoint)free.LocalEndpoint).Port;
    }

    private async Task Serve()
    {
        while (listener.IsListening)
        {
            try
            {
                var context = await listener.GetContextAsync();
                var answering = Take(context);
                if (Delay == default)
                {
                    await answering;
                }
            }
            catch (Exception fault) when (fault is HttpListenerException or ObjectDisposedException or IOException)
            {
                // Closed.
            }
        }
    }

    private async Task Take(HttpListenerContext context)
    {
        try
        {
            var request = await Request.Read(context.Request);
            await Task.Delay(Delay);
            // One after the other, as the answers share what they know.
            await turn.WaitAsync();
            try
            {
                await Reply(request, context.Response);
            }
            finally
            {
                turn.Release();
            }
        }
        catch (Exception fault) when (fault is HttpListenerException or ObjectDisposedException or IOException)
        {
            // The app did not wait for the answer.
        }
    }

    private async Task Reply(Request request, HttpListenerResponse response)
    {
        Requests++;
        var status = Status(request);
        if (status < 0)
        {
            return;
        }
        var answer = status != 200 ? new Answer(status, "text/plain", []) : AnswerTo(request);
        if (answer.Status < 400)
        {
            lock (taken)
            {
                taken.Add(request);
            }
        }
        Told?.Invoke(request, answer.Status);
        (response.StatusCode, response.ContentType, response.ContentLength64) = (answer.Status, answer.Type, answer.Body.Length);
        await response.OutputStream.WriteAsync(answer.Body);
        response.Close();
    }

    private Answer AnswerTo(Request request)
    {
        try
        {
            return answers.TryGetValue(request.Path, out var known) ? known(request)
                : Games.Length > 0 && request.Path.StartsWith(GamesPath, StringComparison.Ordinal) ? From(Games, request.Path[GamesPath.Length..])
                : From(Site, request.Path);
        }
        catch (Exception fault)
        {
            // Whatever it was asked, it answers the next one as well.
            return new Answer(400, "text/plain", Encoding.UTF8.GetBytes(fault.Message));
        }
    }

    private static Answer From(string folder, string path)
    {
        var place = Path.GetFullPath(Path.Join(folder, path));
        if (!place.StartsWith(folder + Path.DirectorySeparatorChar, StringComparison.Ordinal) || !File.Exists(place))
        {
            return Answer.None;
        }
        var type = Path.GetExtension(place) switch
        {
            ".json" => "application/json",
            ".html" => "text/html; charset=utf-8",
            ".png" => "image/png",
            ".webp" => "image/webp",
            _ => "application/octet-stream",
        };
        return new Answer(200, type, File.ReadAllBytes(place));
    }
}

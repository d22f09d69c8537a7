using System.Net.Http.Headers;
using System.Net.NetworkInformation;
using System.Text;

namespace Velundra.Engine;

/// <summary>
/// Requests to servers. They run beside the game, which looks whether they are done or waits for them in a routine.
/// Without an address, as when no server is set, a call is over at once and says "not reachable". Only HTTPS with a
/// valid certificate is spoken, plain HTTP just with this very machine.
/// </summary>
public static class Web
{
    /// <summary>No connection to the server came about, so it has got nothing.</summary>
    public const string NotReachable = "not reachable";
    public const string NoRoom = "no room on the disk";

    private const float Patience = 15;
    private const long LongestText = 8 << 20, LargestPicture = 24 << 20, LargestFile = 512 << 20;
    /// <summary>Of a picture that fills the screen.</summary>
    public const long MostPixels = 1920 * 1080;

    /// <summary>A large photo takes sixty megabytes until it is small.</summary>
    private static readonly SemaphoreSlim shrinking = new(2);

    private static readonly List<WebCall> owned = [];
    private static bool? connected;
    private static int downloads;

    /// <summary>Whether the machine has any network at all; nothing is asked. Set it to play without one.</summary>
    public static bool IsConnected
    {
        get => connected ?? NetworkInterface.GetIsNetworkAvailable();
        set => connected = value;
    }

    /// <summary>For tests: only servers on this machine can be reached.</summary>
    internal static bool StaysHome { get; set; }

    /// <param name="url">Whole address.</param>
    /// <param name="timeout">Seconds after which the call fails.</param>
    /// <param name="token">Sent as a bearer token, to this server only.</param>
    /// <param name="owner">The call ends when this component is destroyed.</param>
    public static WebCall Get(string url, float timeout = Patience, string? token = null, Component? owner = null) =>
        Start(url, null, timeout, token, owner, ReadText);

    public static WebCall PostForm(
        string url, IEnumerable<KeyValuePair<string, string>> fields, float timeout = Patience, string? token = null, Component? owner = null)
    {
        var sent = fields.ToArray();
        return Start(url, () => new FormUrlEncodedContent(sent), timeout, token, owner, ReadText);
    }

    public static WebCall PostJson(string url, string json, float timeout = Patience, string? token = null, Component? owner = null) =>
        Start(url, () => new StringContent(json, Encoding.UTF8, "application/json"), timeout, token, owner, ReadText);

    /// <param name="url">Whole address.</param>
    /// <param name="timeout">Seconds after which the call fails.</param>
    /// <param name="owner">The call ends when this component is destroyed.</param>
    /// <param name="copy">Keeps a copy in this file, for <see cref="CopyOf"/>.</param>
    /// <param name="most">Pixels that are of use; a larger picture is made smaller.</param>
    public static WebCall Picture(string url, float timeout = Patience, Component? owner = null, string? copy = null, long most = MostPixels) =>
        Start(url, null, timeout, null, owner, arrival => ReadPicture(arrival, copy, most));

    /// <summary>A picture that was kept when it came; over at once, and read beside the game.</summary>
    public static WebCall CopyOf(string file, Component? owner = null, long most = MostPixels)
    {
        var call = new WebCall(owner);
        Task.Run(async () =>
        {
            try
            {
                call.Finish(await Shown(200, File.ReadAllBytes(file), most).ConfigureAwait(false));
            }
            catch (Exception fault)
            {
                // Whatever is wrong with the file, whoever waits for it goes on.
                call.Finish(new WebCall.Answer(Error: fault.Message));
            }
        });
        return call;
    }

    /// <summary>
    /// Loads a file beside its place and moves it there when it is whole, so that an old one stays until then. It
    /// fails when nothing arrives for <paramref name="timeout"/> seconds.
    /// </summary>
    /// <param name="url">Whole address.</param>
    /// <param name="file">Where the file shall lie.</param>
    /// <param name="problem">Looks at the loaded file on a worker thread and says what is wrong with it, or null.</param>
    /// <param name="timeout">Longest silence in seconds.</param>
    /// <param name="owner">The call ends when this component is destroyed.</param>
    public static WebCall Download(
        string url, string file, Func<string, string?>? problem = null, float timeout = Patience, Component? owner = null) =>
        Start(url, null, timeout, null, owner, arrival => ReadFile(arrival, file, problem));

    internal static void Begin()
    {
        connected = null;
        foreach (var call in owned)
        {
            call.Cancel();
        }
        owned.Clear();
    }

    internal static void Frame()
    {
        for (var i = owned.Count - 1; i >= 0; i--)
        {
            if (!owned[i].Owner.Exists())
            {
                owned[i].Cancel();
            }
            if (owned[i].IsDone)
            {
                owned.RemoveAt(i);
            }
        }
    }

    private static WebCall Start(
        string url, Func<HttpContent>? content, float timeout, string? token, Component? owner, Func<WebArrival, Task<WebCall.Answer>> read)
    {
        var call = new WebCall(owner);
        if (string.IsNullOrWhiteSpace(url) || connected == false)
        {
            call.Finish(new WebCall.Answer(Error: NotReachable));
            return call;
        }
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || !WebTransport.IsSafe(address))
        {
            call.Finish(new WebCall.Answer(Error: "not a safe address"));
            return call;
        }
        if (StaysHome && !address.IsLoopback)
        {
            call.Finish(new WebCall.Answer(Error: NotReachable));
            return call;
        }
        if (owner is not null)
        {
            owned.Add(call);
        }
        Task.Run(() => Run(call, address, content, TimeSpan.FromSeconds(timeout), token, read));
        return call;
    }

    private static async Task Run(
        WebCall call, Uri address, Func<HttpContent>? content, TimeSpan timeout, string? token, Func<WebArrival, Task<WebCall.Answer>> read)
    {
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(call.Stopped);
        patience.CancelAfter(timeout);
        try
        {
            var bearer = token is { Length: > 0 } ? new AuthenticationHeaderValue("Bearer", token) : null;
            using var response = await WebTransport.Send(address, content, bearer, patience.Token).ConfigureAwait(false);
            call.Finish(await read(new WebArrival(call, response, patience, timeout)).ConfigureAwait(false));
        }
        catch (OperationCanceledException)
        {
            call.Finish(new WebCall.Answer(Error: "no answer in time"));
        }
        catch (HttpRequestException fault) when (fault.HttpRequestError is HttpRequestError.NameResolutionError or HttpRequestError.ConnectionError)
        {
            call.Finish(new WebCall.Answer(Error: NotReachable));
        }
        catch (IOException fault) when ((fault.HResult & 0xFFFF) is 28 or 112)
        {
            // The numbers by which Linux and macOS (28) and Windows say so.
            call.Finish(new WebCall.Answer(Error: NoRoom));
        }
        catch (Exception fault)
        {
            // Whatever a server sends, the game goes on.
            call.Finish(new WebCall.Answer(Error: fault.Message is { Length: > 0 } why ? why : fault.GetType().Name));
        }
    }

    private static async Task<WebCall.Answer> ReadText(WebArrival arrival)
    {
        var bytes = await arrival.ReadAll(LongestText).ConfigureAwait(false);
        using var reader = new StreamReader(new MemoryStream(bytes), Encoding.UTF8);
        return new WebCall.Answer(arrival.Status, await reader.ReadToEndAsync().ConfigureAwait(false), arrival.Refusal);
    }

    private static async Task<WebCall.Answer> ReadPicture(WebArrival arrival, string? copy, long most)
    {
        if (arrival.Refusal.Length > 0)
        {
            return new WebCall.Answer(arrival.Status, Error: arrival.Refusal);
        }
        var bytes = await arrival.ReadAll(LargestPicture).ConfigureAwait(false);
        var answer = await Shown(arrival.Status, bytes, most).ConfigureAwait(false);
        if (copy is not null && answer.Picture is not null)
        {
            Keep(bytes, copy);
        }
        return answer;
    }

    private static async Task<WebCall.Answer> Shown(int status, byte[] bytes, long most)
    {
        using var data = SKData.CreateCopy(bytes);
        var image = Engine.Picture.IsSane(data) ? SKImage.FromEncodedData(data) : null;
        if (image is not null && (long)image.Width * image.Height > most)
        {
            await shrinking.WaitAsync().ConfigureAwait(false);
            try
            {
                image = Shrunk(image, most);
            }
            finally
            {
                shrinking.Release();
            }
        }
        if (image is null)
        {
            return new WebCall.Answer(status, Error: "not a picture that can be shown");
        }
        var picture = Content.MakePicture(image, "web");
        picture.Decode();
        return new WebCall.Answer(status, Picture: picture);
    }

    /// <summary>Three photos as telephones take them fill the memory for decoded pictures: each would be decoded anew for every frame.</summary>
    private static SKImage? Shrunk(SKImage photo, long most)
    {
        var share = Math.Sqrt(most / ((double)photo.Width * photo.Height));
        var size = new SKSizeI(Math.Max(1, (int)(photo.Width * share)), Math.Max(1, (int)(photo.Height * share)));
        using (photo)
        {
            using var pixels = new SKBitmap(new SKImageInfo(size.Width, size.Height));
            using var room = pixels.PeekPixels();
            if (!photo.ScalePixels(room, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), SKImageCachingHint.Disallow))
            {
                return null;
            }
            pixels.SetImmutable();
            return SKImage.FromBitmap(pixels);
        }
    }

    /// <summary>Without a copy the picture shows all the same.</summary>
    private static void Keep(byte[] bytes, string copy)
    {
        var part = $"{copy}.{Interlocked.Increment(ref downloads)}.part";
        try
        {
            File.WriteAllBytes(part, bytes);
            File.Move(part, copy, overwrite: true);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"A picture from the web can't be kept: {fault.Message}");
            if (File.Exists(part))
            {
                File.Delete(part);
            }
        }
    }

    private static async Task<WebCall.Answer> ReadFile(WebArrival arrival, string file, Func<string, string?>? problem)
    {
        if (arrival.Refusal.Length > 0)
        {
            return new WebCall.Answer(arrival.Status, Error: arrival.Refusal);
        }
        // A cancelled download may still be closing its own part when the next one begins.
        var part = $"{file}.{Interlocked.Increment(ref downloads)}.part";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
            using (var stream = new FileStream(part, FileMode.Create, FileAccess.Write, FileShare.None))
            {
                await arrival.ReadInto(stream, LargestFile, restful: true).ConfigureAwait(false);
                stream.Flush(flushToDisk: true);
            }
            if (problem?.Invoke(part) is { } wrong)
            {
                return new WebCall.Answer(arrival.Status, Error: wrong);
            }
            arrival.Stop.ThrowIfCancellationRequested();
            File.Move(part, file, overwrite: true);
            return new WebCall.Answer(arrival.Status);
        }
        finally
        {
            File.Delete(part);
        }
    }
}

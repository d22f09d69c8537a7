/*
 * Puts the web calls of the engine to the test against a small HTTP server on the local machine.
 * The constructor opens the listener and starts the Serve loop, which hands each request to
 * Answer, where the path alone decides how the server behaves. A test starts a call and mostly
 * waits for it through Done before it reads the text or the error. Dispose closes the listener,
 * which also ends the loop, and then deletes the folder used by the downloads.
 */
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;

namespace Velundra.Tests.Engine.Files;

/// <summary>
/// Web and Game keep static state, and xUnit runs the tests of one collection one after another, so
/// they do not disturb each other.
/// </summary>
[Collection("engine")]
public sealed class WebTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("web").FullName;
    private readonly HttpListener server = new();
    private readonly string address;

    public WebTests()
    {
        Web.IsConnected = true;
        address = server.StartOnFreePort();
        // The loop is not awaited, because it runs as long as the test does and returns once
        // Dispose closes the listener.
        _ = Serve();
    }

    public void Dispose()
    {
        server.Close();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Forms_and_json_arrive_as_they_were_sent()
    {
        // The echo is method, content type, authorization or "-", and body. Each of the four
        // letters of the name is two bytes in UTF-8, which makes eight percent escapes.
        Assert.Equal("POST application/x-www-form-urlencoded - name=%D8%B3%D8%A7%D8%B1%D8%A7&age=4", Done(
            Web.PostForm(address + "echo", [new("name", "سارا"), new("age", "4")])).Text);
        // JSON goes out as plain UTF-8 without escapes, and the token arrives behind the word
        // Bearer.
        Assert.Equal("POST application/json; charset=utf-8 Bearer secret {\"نام\":1}", Done(
            Web.PostJson(address + "echo", "{\"نام\":1}", token: "secret")).Text);
        // The redirect to /echo on the same server is followed. A GET has neither content type nor
        // body, hence the two spaces and the space at the end.
        Assert.Equal("GET  - ", Done(Web.Get(address + "moved")).Text);
    }

    /// <summary>
    /// The address on port 1 passes the check of the address and fails only at connecting, while
    /// /elsewhere starts at an allowed address and is refused for where its redirect leads.
    /// </summary>
    [Theory]
    [InlineData("", Web.NotReachable)]
    [InlineData("http://example.com/", "safe")]
    [InlineData("file:///etc/passwd", "safe")]
    [InlineData("http://127.0.0.1:1/", Web.NotReachable)]
    [InlineData("LOCAL/elsewhere", "safe")]
    [InlineData("LOCAL/silence", "in time")]
    [InlineData("LOCAL/none", "404")]
    public void What_cannot_or_must_not_be_asked_fails_and_says_why(string url, string error)
    {
        // LOCAL/ stands for the server's address, which is known only at run time and so cannot be
        // in an attribute. Half a second keeps the silent case short.
        var call = Done(Web.Get(url.Replace("LOCAL/", address), timeout: 0.5f));
        Assert.False(call.Ok);
        Assert.Contains(error, call.Error);
    }

    [Fact]
    public void A_key_that_no_request_can_carry_is_trouble_like_any_other()
    {
        // A header value cannot hold a line break. The failure has to come back in the call and
        // not as an exception here, and its text must not repeat the key.
        var call = Done(Web.Get(address + "echo", token: "sec\nret"));
        Assert.False(call.Ok);
        Assert.DoesNotContain("sec", call.Error);
    }

    [Fact]
    public void Nobody_waits_for_ever_for_a_copy_that_cannot_be_read()
    {
        var call = Web.CopyOf("");
        Eventually.True(() => call.IsDone, "The answer");
        Assert.False(call.Ok);
    }

    [Fact]
    public async Task A_server_without_a_valid_certificate_gets_no_request()
    {
        using var key = RSA.Create(2048);
        // The certificate is valid from yesterday until tomorrow, so its dates give no reason to
        // refuse it; what it lacks is an issuer that the caller trusts.
        using var made = new CertificateRequest("CN=127.0.0.1", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1)
            .CreateSelfSigned(DateTimeOffset.Now.AddDays(-1), DateTimeOffset.Now.AddDays(1));
        using var certificate = X509CertificateLoader.LoadPkcs12(made.Export(X509ContentType.Pkcs12), null);
        using var impostor = new TcpListener(IPAddress.Loopback, 0);
        impostor.Start();
        // Both sides of the handshake must run at once, so the server side works in the background
        // while the call is made below.
        var asked = Task.Run(() =>
        {
            using var stream = new SslStream(impostor.AcceptTcpClient().GetStream());
            try
            {
                stream.AuthenticateAsServer(certificate);
                // The server may finish its handshake before the caller turns away, so only a byte
                // that arrives counts as a request. ReadByte gives -1 when the stream ends, which
                // makes this false.
                return stream.ReadByte() >= 0;
            }
            catch (Exception)
            {
                return false; // The caller hung up.
            }
        });
        var call = Done(Web.Get($"https://{impostor.LocalEndpoint}/", token: "secret"));
        Assert.Contains("SSL", call.Error);
        Assert.False(await asked);
    }

    [Fact]
    public void A_download_takes_its_place_only_when_it_is_whole_and_good()
    {
        // The folder "deep" does not exist yet, so the download has to make it.
        var file = Path.Combine(folder, "deep", "game");
        Assert.True(Done(Web.Download(address + "file", file)).Ok);
        Assert.Equal(100_000, new FileInfo(file).Length);

        // The last argument judges the finished download: a text it returns is the reason for
        // refusal and becomes the error.
        Assert.Equal("bad", Done(Web.Download(address + "file", file, _ => "bad")).Error);
        Assert.False(Done(Web.Download(address + "cut", file)).Ok);
        Assert.False(Done(Web.Download(address + "none", file)).Ok);
        // Ten bytes come every 0.1 seconds, so a limit on silence alone would not run out; the 0.5
        // seconds hold for the whole download.
        Assert.Contains("in time", Done(Web.Download(address + "drops", file, timeout: 0.5f)).Error);
        var cancelled = Web.Download(address + "silence", file);
        cancelled.Cancel();
        // Nothing waits between Cancel and this line, so Cancel itself must finish the call.
        Assert.True(cancelled is { IsDone: true, Ok: false });
        Assert.Equal(100_000, new FileInfo(file).Length);
        // After four failures and a cancelled call only "game" may be left in the folder. Remains
        // may vanish a little later, so this is asked repeatedly.
        Eventually.True(() => Directory.GetFiles(Path.GetDirectoryName(file)!).Length == 1);
    }

    [Fact]
    public void A_call_ends_with_its_owner()
    {
        Game.Begin(new GameSetup());
        var thing = new SceneObject("asks");
        // The owner is a component. One frame with it alive shows that the call goes on, and the
        // frame after Destroy must cancel it.
        var call = Web.Get(address + "silence", owner: thing.Add<SpriteRenderer>());
        Game.Frame();
        Assert.False(call.IsDone);
        thing.Destroy();
        Game.Frame();
        Assert.Equal("cancelled", call.Error);
        Game.End();
    }

    /// <summary>
    /// Returns the same call once it is done, so that a test can read its result in one expression.
    /// </summary>
    private static WebCall Done(WebCall call)
    {
        Eventually.True(() => call.IsDone);
        return call;
    }

    private async Task Serve()
    {
        while (server.IsListening)
        {
            HttpListenerContext context;
            try
            {
                context = await server.GetContextAsync();
            }
            catch (Exception)
            {
                return; // closed
            }
            // Requests are answered one at a time on this loop, so an answer that takes long must
            // leave it, as /drops does.
            Answer(context.Request, context.Response);
        }
    }

    private static void Answer(HttpListenerRequest request, HttpListenerResponse response)
    {
        switch (request.Url!.AbsolutePath)
        {
            case "/echo":
                using (var body = new StreamReader(request.InputStream))
                {
                    var text = $"{request.HttpMethod} {request.ContentType} {request.Headers["Authorization"] ?? "-"} {body.ReadToEnd()}";
                    response.Close(Encoding.UTF8.GetBytes(text), willBlock: true);
                }
                break;
            case "/moved":
                response.Redirect("/echo");
                response.Close();
                break;
            case "/elsewhere":
                response.Redirect("http://example.com/");
                response.Close();
                break;
            case "/file":
                response.Close(new byte[100_000], willBlock: true);
                break;
            case "/cut":
                // Promises 100,000 bytes, sends half and breaks the connection, so the caller can
                // tell that something is missing.
                response.ContentLength64 = 100_000;
                response.OutputStream.Write(new byte[50_000]);
                response.Abort();
                break;
            case "/drops":
                Task.Run(() =>
                {
                    try
                    {
                        // The loop has no end of its own: it writes until the connection is gone
                        // and the write throws.
                        for (response.SendChunked = true; ; Thread.Sleep(100))
                        {
                            response.OutputStream.Write(new byte[10]);
                            response.OutputStream.Flush();
                        }
                    }
                    catch (Exception)
                    {
                        // The caller hung up.
                    }
                });
                break;
            // The response stays open without a byte, so the call ends only by its time limit, by
            // Cancel or with its owner.
            case "/silence":
                break;
            default:
                response.StatusCode = 404;
                response.Close();
                break;
        }
    }
}

/*
 * Listens on a free local port and answers report after report in one loop, with the status that
 * the Status function chooses. Tests set Status to play a server that is ill or refuses, and then
 * read Requests, Taken or Events. The loop and the tests run side by side, so the list is guarded
 * by a lock.
 */
using System.Net;
using System.Text.Json;

namespace Velundra.Tests.Services;

/// <summary>A small real server on this machine that takes reports, or does not.</summary>
public sealed class ReportServer : IDisposable
{
    private readonly HttpListener listener = new();
    private readonly List<(string Path, JsonElement Report)> taken = [];

    public ReportServer()
    {
        Address = listener.StartOnFreePort().TrimEnd('/');
        _ = Serve();
    }

    public string Address { get; }

    /// <summary>What the server answers to a report.</summary>
    public Func<JsonElement, int> Status { get; set; } = _ => 200;

    public int Requests { get; private set; }

    /// <summary>What it answered with success, in the order of arrival.</summary>
    public IReadOnlyList<(string Path, JsonElement Report)> Taken
    {
        get
        {
            // A copy, so that a test can go through it while Serve adds more.
            lock (taken)
            {
                return [.. taken];
            }
        }
    }

    public IReadOnlyList<string> Events => [.. Taken.Select(one => one.Report.GetProperty("event").GetString()!)];

    /// <summary>
    /// Closing makes the waiting GetContextAsync throw; as the listener no longer listens, the
    /// filter in Serve then ends the loop quietly.
    /// </summary>
    public void Dispose() => listener.Close();

    private async Task Serve()
    {
        try
        {
            while (true)
            {
                var context = await listener.GetContextAsync();
                var report = (await JsonDocument.ParseAsync(context.Request.InputStream)).RootElement;
                lock (taken)
                {
                    // Refused reports count here too: a 503 raises Requests but adds nothing to
                    // Taken.
                    Requests++;
                    context.Response.StatusCode = Status(report);
                    if (context.Response.StatusCode < 400)
                    {
                        taken.Add((context.Request.Url!.AbsolutePath, report));
                    }
                }
                // Sent only after the report is noted, so a client that has its answer can rely on
                // finding it in Taken.
                context.Response.Close();
            }
        }
        catch (Exception) when (!listener.IsListening)
        {
            // closed
        }
    }
}

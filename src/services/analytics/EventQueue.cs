using System.Globalization;

namespace Velundra.Services;

/// <summary>
/// Reports on their way to a service, oldest first. They wait in a file, so neither a crash nor a week without network
/// loses one. A service without an address is off: nothing is kept for it.
/// </summary>
/// <param name="name">Under which the file keeps them.</param>
/// <param name="service">The section of the settings that holds the address.</param>
/// <param name="path">What follows the address, where a report says nothing else.</param>
/// <param name="mostCharacters">Beyond that the oldest go.</param>
/// <param name="pace">Seconds between two reports.</param>
public sealed class EventQueue(string name, string service, string path = "", int mostCharacters = 100_000, float pace = 3)
{
    /// <summary>For a server in trouble.</summary>
    private const float LongestPause = 300;

    private readonly Queue<(string Key, Report Report)> waiting = new();
    private StoreFile? readFrom;
    private long last;
    private bool isTroubleTold;

    public bool IsOn => Settings.Has(service + ".address") && Reports.AreAllowed;

    internal IEnumerable<string> Waiting => Queue.Select(one => one.Report.Body);

    private Queue<(string Key, Report Report)> Queue
    {
        get
        {
            // Its file is emptied when the family says no: what was in it is gone for good.
            if (readFrom != Reports.File || (waiting.TryPeek(out var oldest) && Reports.File.Get(oldest.Key) is null))
            {
                Read(readFrom = Reports.File);
            }
            return waiting;
        }
    }

    public void Add(string json) => Add(new Report(path, json));

    internal void Add(Report report)
    {
        // What has to be confirmed is on its way once.
        if (!IsOn || (report.Mark.Length > 0 && Queue.Any(one => one.Report.Mark == report.Mark)))
        {
            return;
        }
        var key = string.Create(CultureInfo.InvariantCulture, $"{name} {++last:D12}");
        Queue.Enqueue((key, report));
        Reports.File.Set(key, report.ToString());
        while (waiting.Count > 1 && waiting.Sum(one => one.Report.Body.Length) > mostCharacters)
        {
            Remove();
        }
    }

    /// <summary>Sends one report after the other for as long as the app runs.</summary>
    public IEnumerator<Wait> Deliver()
    {
        for (var pause = pace; ;)
        {
            if (IsOn && Queue.TryPeek(out var oldest) && Web.IsConnected)
            {
                var call = oldest.Report.Send(Settings.Text(service + ".address").TrimEnd('/'));
                yield return Wait.On(call);
                var isSettled = IsSettled(call);
                var isTaken = !call.Ok || oldest.Report.IsTaken(call);
                if (!isTaken)
                {
                    // It lets the others pass and tries again.
                    Add(oldest.Report);
                }
                pause = isSettled && isTaken ? pace : Math.Min(pause * 2, LongestPause);
                // While it was on its way it may have been the one too many.
                if (isSettled && Queue.TryPeek(out var present) && present.Key == oldest.Key)
                {
                    oldest.Report.Confirm(call);
                    Remove();
                }
            }
            yield return Wait.RealSeconds(pause);
        }
    }

    private void Read(StoreFile file)
    {
        waiting.Clear();
        foreach (var key in file.Keys.Where(key => key.StartsWith(name + " ", StringComparison.Ordinal)).Order(StringComparer.Ordinal))
        {
            if (file.Get(key) is string text && Report.Read(text) is { } report
                && long.TryParse(key.AsSpan(name.Length + 1), CultureInfo.InvariantCulture, out var number))
            {
                waiting.Enqueue((key, report));
                last = number;
            }
        }
    }

    private void Remove() => Reports.File.Set(waiting.Dequeue().Key, null);

    /// <summary>Whether the report has arrived, or never will, however often it is sent.</summary>
    private bool IsSettled(WebCall call)
    {
        if (call.Status is >= 200 and < 400)
        {
            isTroubleTold = false;
            return true;
        }
        var isRefused = call.Status is >= 400 and < 500 and not (408 or 425 or 429);
        if (!isTroubleTold)
        {
            isTroubleTold = true;
            Log.Warn($"A report to the service \"{service}\" {(isRefused ? "is dropped" : "has to wait")}: {call.Error}");
        }
        return isRefused;
    }
}

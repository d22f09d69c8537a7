namespace Velundra.Analytics;

/// <summary>
/// Reports on their way to a server, oldest first. They wait in the store, so neither a crash nor a week without network
/// loses one. A service without an address is off: nothing is kept for it.
/// </summary>
/// <param name="key">Where the store keeps them.</param>
/// <param name="service">The section of the settings that holds the address.</param>
/// <param name="path">What follows the address.</param>
public sealed class EventQueue(string key, string service, string path = "")
{
    /// <summary>Seconds between two reports, and the longest wait for a server in trouble.</summary>
    private const float Pace = 3, LongestPause = 300;

    /// <summary>Some three hundred reports. Beyond that the oldest go.</summary>
    private const int MostCharacters = 100_000;

    /// <summary>Stands between two reports; <see cref="EventJson"/> never writes it.</summary>
    private const string Separator = "|||";

    private bool isTroubleTold;

    public bool IsOn => Settings.Has(service + ".address");

    private string? Oldest => Split() is [var oldest, ..] ? oldest : null;

    public void Add(string report)
    {
        if (!IsOn)
        {
            return;
        }
        var all = Store.Text(key) is { Length: > 0 } waiting ? waiting + Separator + report : report;
        while (all.Length > MostCharacters && all.IndexOf(Separator, StringComparison.Ordinal) is >= 0 and var end)
        {
            all = all[(end + Separator.Length)..];
        }
        Store.Set(key, all);
    }

    /// <summary>Sends one report after the other for as long as the app runs.</summary>
    public IEnumerator<Wait> Deliver()
    {
        for (var pause = Pace; ;)
        {
            if (IsOn && Oldest is { } report && Web.IsConnected)
            {
                var call = Web.PostJson(Settings.Text(service + ".address").TrimEnd('/') + path, report);
                yield return Wait.On(call);
                pause = IsSettled(call) ? Pace : Math.Min(pause * 2, LongestPause);
                if (pause == Pace)
                {
                    Remove(report);
                }
            }
            yield return Wait.RealSeconds(pause);
        }
    }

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

    private void Remove(string report)
    {
        // While it was on its way it may have been the one too many.
        if (Oldest == report)
        {
            Store.Set(key, Split() is [_, var others] ? others : "");
        }
    }

    /// <summary>The oldest report and, in one piece, all others.</summary>
    private string[] Split() => Store.Text(key).Split(Separator, 2, StringSplitOptions.RemoveEmptyEntries);
}

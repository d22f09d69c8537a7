namespace Velundra.Spare;

/// <summary>Looks whether an address answers; the log tells.</summary>
public sealed class ConnectionChecker : Component
{
    /// <param name="url">Without "https://".</param>
    public void StartVideoCheck(string url) => Run(Look(url));

    private IEnumerator<Wait> Look(string url)
    {
        var call = Web.Get($"https://{url}", owner: this);
        yield return Wait.On(call);
        Log.Info(call.Ok ? $"{url} answers" : $"{url} does not answer: {call.Error}");
    }
}

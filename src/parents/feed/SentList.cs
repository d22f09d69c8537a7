namespace Velundra.Parents.Feed;

/// <summary>A list that the makers send. While they take their time, and where they can't be reached, the app's own is there.</summary>
internal static class SentList
{
    /// <param name="owner">For whom it is: without it nobody waits any more.</param>
    /// <param name="address">Who sends it.</param>
    /// <param name="show">Gets what has come.</param>
    /// <param name="showOwn">Shows the app's own.</param>
    public static IEnumerator<Wait> Load(Component owner, string address, Action<string> show, Action showOwn)
    {
        var paleUntil = Clock.Now + GetHomeContents.LongestPale;
        var call = Web.Get(address, owner: owner);
        yield return Wait.Until(() => call.IsDone || Clock.Now >= paleUntil);
        if (!HasCome())
        {
            showOwn();
        }
        yield return Wait.On(call);
        if (HasCome())
        {
            show(call.Text);
        }
        else
        {
            Log.Warn($"No list came from {address}: {call.Error}");
        }

        bool HasCome() => call.Ok && PipeRecordList.IsList(call.Text);
    }
}

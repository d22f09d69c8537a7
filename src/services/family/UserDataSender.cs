using System.Globalization;

namespace Velundra.Services;

/// <summary>
/// Tells the makers that a family is there and what it has answered: never its names, numbers or anything about health.
/// It lives as long as the app.
/// </summary>
public sealed partial class UserDataSender : Component
{
    private const string UpdatePath = "update_user_data.php";
    private const string PingPath = "ping.php";
    private const string SentMark = "UDS_Sent_";
    private const string FirstLoginTimeSent = "FirstLoginTimeSent";
    private const string FirstLoginType = "FirstLoginType";
    private const string DailySentDateKey = "UDS_DailySentDate";
    private const float PingPace = 30, MonitorPace = 5;

    private bool hasInternet;

    public static UserDataSender? Instance { get; private set; }

    /// <summary>Where the makers live it is this late.</summary>
    private static DateTime ReporterTime => Clock.Time.ToUniversalTime().AddHours(3.5);

    public void SendScore(string score) => SendFieldOnce("score", score);

    public void SendGender(string gender) => SendFieldOnce("gender", gender);

    public void SendUserClickStatus(bool clicked) => SendFieldOnce("userClicked", clicked ? "true" : "false");

    public void SendRating1(int rating) => SendUserRating("rating1", rating);

    public void SendRating2(int rating) => SendUserRating("rating2", rating);

    public void SendRating3(int rating) => SendUserRating("rating3", rating);

    public void SendRating4(int rating) => SendUserRating("rating4", rating);

    public void SendRating5(int rating) => SendUserRating("rating5", rating);

    public void SendRating6(int rating) => SendUserRating("rating6", rating);

    public void SendRating7(int rating) => SendUserRating("rating7", rating);

    public void SendRating8(int rating) => SendUserRating("rating8", rating);

    public void SendRating9(int rating) => SendUserRating("rating9", rating);

    public void SendRating10(int rating) => SendUserRating("rating10", rating);

    public void SendRating11(int rating) => SendUserRating("rating11", rating);

    public void SendRating12(int rating) => SendUserRating("rating12", rating);

    public void SendRating13(int rating) => SendUserRating("rating13", rating);

    public void SendRating14(int rating) => SendUserRating("rating14", rating);

    public void SendRating15(int rating) => SendUserRating("rating15", rating);

    /// <summary>0 for the child's first login, 1 for the family's. The first answer stays.</summary>
    public void SaveFirstLoginType(int type)
    {
        if (Store.Has(FirstLoginType))
        {
            return;
        }
        if (type is not (0 or 1))
        {
            Log.Warn($"There is no first login of the kind {type}");
            return;
        }
        Store.Set(FirstLoginType, type);
        SendFieldOnce("firstLoginType", type.ToString(CultureInfo.InvariantCulture));
    }

    public void SendUserId() => DataServer.Queue.Add(DataServer.Form(UpdatePath));

    /// <summary>The makers' answer is "success" once for each field; until then, the next call sends it again.</summary>
    public void SendFieldOnce(string fieldName, string value)
    {
        if (!Store.Has(SentMark + fieldName))
        {
            DataServer.Queue.Add(DataServer.Form(UpdatePath, (fieldName, value)) with { Mark = SentMark + fieldName });
        }
    }

    public void SendFieldAlways(string fieldName, string value) => DataServer.Queue.Add(DataServer.Form(UpdatePath, (fieldName, value)));

    protected override void OnCreate() => Instance = this;

    protected override void OnStart()
    {
        SendFirstLoginTime();
        SendDailyActivity();
        SendFieldAlways("appVersion", Edition.Version);
        TrySendStoredReferrer();
        SendFieldOnce("installMarket", Settings.Text("events.gateway") == "bazzar" ? "bazaar" : "myket");
        Run(PresencePingLoop());
        Run(MonitorInternetConnectivity());
        Run(HeatmapFlushLoop());
    }

    protected override void OnPause(bool paused)
    {
        if (paused)
        {
            FlushHeatmap();
        }
    }

    protected override void OnQuit() => FlushHeatmap();

    private void SendUserRating(string fieldName, int rating) =>
        SendFieldOnce(fieldName, rating.ToString(CultureInfo.InvariantCulture));

    /// <summary>At every start, until it has been heard.</summary>
    private static void SendFirstLoginTime()
    {
        if (!Store.Has(FirstLoginTimeSent))
        {
            DataServer.Queue.Add(
                DataServer.Form(UpdatePath, ("firstLoginTime", ReporterTime.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture))) with { Mark = FirstLoginTimeSent });
        }
    }

    /// <summary>Once a day, so that the makers can count days.</summary>
    private void SendDailyActivity()
    {
        var today = ReporterTime.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
        if (Store.Text(DailySentDateKey) != today && DataServer.Queue.IsOn)
        {
            Store.Set(DailySentDateKey, today);
            DataServer.Queue.Add(DataServer.Form(PingPath, ("scene", Scenes.Active.Name)));
        }
    }

    private IEnumerator<Wait> PresencePingLoop()
    {
        while (true)
        {
            if (Web.IsConnected && DataServer.Queue.IsOn)
            {
                yield return Wait.On(DataServer.Post(PingPath, this, ("scene", Scenes.Active.Name)));
            }
            yield return Wait.RealSeconds(PingPace);
        }
    }

    private IEnumerator<Wait> MonitorInternetConnectivity()
    {
        while (true)
        {
            if (!hasInternet && Web.IsConnected && DataServer.Queue.IsOn)
            {
                SendUserId();
            }
            hasInternet = Web.IsConnected;
            yield return Wait.RealSeconds(MonitorPace);
        }
    }
}

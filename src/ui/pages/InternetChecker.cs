namespace Velundra.Ui;

/// <summary>Looks for the net before a telephone number is asked for. The page opens either way: the log knows which.</summary>
public sealed class InternetChecker : Component
{
    private const int NumberPage = 1;

    public SceneObject? noInternetPanel;

    /// <summary>Any page that is always there.</summary>
    public string testUrl = Settings.Text("sms.probe");
    public SectionObjectPulling? SectionObjectPulling;

    [NotInScene]
    public bool internetOk { get; private set; }

    [NotInScene]
    public string lastErrorMessage { get; private set; } = "";

    private bool isChecking;
    private bool hasCheckedOnce;

    public void OnCheckButtonClicked()
    {
        if (isChecking)
        {
            return;
        }
        if (hasCheckedOnce)
        {
            Run(CheckAgain());
        }
        else
        {
            hasCheckedOnce = true;
            Decide();
        }
    }

    protected override void OnStart() => Run(Look());

    private IEnumerator<Wait> CheckAgain()
    {
        isChecking = true;
        yield return Run(Look());
        Decide();
        isChecking = false;
    }

    private IEnumerator<Wait> Look()
    {
        var call = Web.Get(testUrl, 5, owner: this);
        yield return Wait.On(call);
        internetOk = call.Ok;
        lastErrorMessage = call.Ok ? "" : "اینترنت وصل نیست!";
    }

    private void Decide()
    {
        noInternetPanel.Switch(false);
        if (!internetOk)
        {
            Log.Info(lastErrorMessage);
        }
        SectionObjectPulling?.ActivateSection(NumberPage);
    }
}

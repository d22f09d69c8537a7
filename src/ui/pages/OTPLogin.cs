using System.Globalization;

namespace Velundra.Ui;

/// <summary>
/// The card by which a family that comes later gives its telephone number and its child's name; who has done so sees both.
/// The card's other buttons belong to the page around it. See LoginCard.xml.
/// </summary>
[NotInBundles]
public sealed class OTPLogin : NumberAndCode
{
    private const float UntilCode = 1.5f;

    /// <summary>Three steps, one at a time.</summary>
    public SceneObject? registerNumber;
    public SceneObject? registerOTP;
    public SceneObject? surveyName;
    public InputField? textinpuName;
    public Button? nextsubmit;
    public Label? nextText;
    public Label? namemember;
    public Label? numbermember;
    public SceneObject? parentfamily;

    /// <summary>The steps, and what a known family sees.</summary>
    public SceneObject? endSingup;
    public SceneObject? Login;

    /// <summary>For a known family that has left its number for later.</summary>
    public SceneObject? addNumber;

    /// <summary>From the number to what a known family sees.</summary>
    public SceneObject? back;

    /// <summary>Two contents of the page, of which one is seen.</summary>
    public SceneObject? Sections;
    public SceneObject? Onboarding;
    public SceneObject? TimeLimitController;
    public Label? versionText;
    public Label? otp;
    public Label? numbercod;
    public int resendSeconds = 119;

    /// <summary>The makers' own, for whoever wants to talk.</summary>
    public string phoneNumber = Settings.Text("site.telephone");

    /// <summary>The message whose code is awaited.</summary>
    private WebCall? message;
    private double resendAt;
    private Routine? resendTimer;

    public void SendVerificationCode()
    {
        if (!PhoneNumber.IsWhole(number))
        {
            numberInput?.Get<FieldFault>()?.Ask("شمارهٔ موبایل با ۰۹ آغاز می‌شود و ۱۱ رقم دارد.");
            return;
        }
        // A part of the last one may still stand there.
        codeInput?.Value = "";
        message = code.Send(number, this);
        resendAt = Clock.Now + resendSeconds;
        Stop(resendTimer);
        resendTimer = Run(CountDown(message));
        CallLater(() => GoTo(registerOTP), UntilCode);
    }

    public override void VerifyCode()
    {
        if (code.Accepts(codeInput?.Value ?? ""))
        {
            PhoneNumber.Own = number;
            message = null;
            // It may have been changed elsewhere.
            textinpuName?.Value = ChildProfile.Name;
            GoTo(surveyName);
        }
        else
        {
            AskForCodeAgain();
            // The seconds would go over it at once.
            Stop(resendTimer);
            otp?.Text = Fault;
        }
    }

    /// <summary>For the number: the first time, or for another message.</summary>
    public void AskAgain()
    {
        message = null;
        Login.Switch(false);
        endSingup.Switch(true);
        GoTo(registerNumber);
    }

    public void NameOFMember(string text)
    {
        nextsubmit?.Interactable = NameCheck.IsName(text);
        NameCheck.Tell(textinpuName);
    }

    /// <summary>What was pressed here is sent to the makers' own server, and nowhere else.</summary>
    public void SaveName()
    {
        if (textinpuName is not { Value: { Length: > 0 } name })
        {
            return;
        }
        ChildProfile.Name = name;
        if (OneTimeCode.CanBeSent && PhoneNumber.IsWhole(number))
        {
            Run(Register(number, ChildProfile.Name));
        }
        ShowLogin();
    }

    /// <summary>0 and 1 choose what the page shows; −2 opens the limit of the day's play, −1 closes it.</summary>
    public void btnLogin(int i)
    {
        if (i is 0 or 1)
        {
            Sections.Switch(i == 0);
            Onboarding.Switch(i == 1);
        }
        else if (i is -1 or -2)
        {
            TimeLimitController.Switch(i == -2);
        }
    }

    /// <summary>The names are the wrong way round, and scenes know them so.</summary>
    public void Portraitscene() => Screen.Turn(View.Landscape);

    public void LandscapeLeftscene() => Screen.Turn(View.Portrait);

    public void DialNumber() => PhoneNumber.Dial(phoneNumber);

    public void exit() => CallLater(() => LoadinManagerParentC.LeadTo("_CategoryORS"), 0.1f);

    public void SetVersionText() => versionText?.Text = $"تقدیم به بچه‌های خوب ایران، نسخهٔ {Edition.Version}";

    /// <summary>Whoever has looked at another page until the message came finds where to write its code.</summary>
    protected override void OnEnable()
    {
        // It may have been changed elsewhere.
        namemember?.Text = ChildProfile.Name;
        if (message is not null)
        {
            GoTo(registerOTP);
            resendTimer = Run(CountDown(message));
        }
    }

    protected override void OnStart()
    {
        AnalyticsManager.SetLastScreen("parent_panel");
        AnalyticsManager.SetActivity("opened_parent_panel");
        base.OnStart();
        nextsubmit?.Clicked += SaveName;
        if (textinpuName is not null)
        {
            textinpuName.MaxLength = NameCheck.Longest;
            textinpuName.Changed += NameOFMember;
            textinpuName.Value = ChildProfile.Name;
            NameOFMember(textinpuName.Value);
        }
        // Where no code can be sent, nobody is asked for a number, and the name stays here.
        ShowStep(OneTimeCode.CanBeSent ? registerNumber : surveyName);
        nextText?.Text = OneTimeCode.CanBeSent ? "برای ما بفرستید" : "ثبت کنید";
        ShowLogin();
        parentfamily.Switch(true);
        btnLogin(0);
        SetVersionText();
    }

    protected override void AskForCode() => SendVerificationCode();

    /// <summary>What is known already, or else the steps.</summary>
    public void ShowLogin()
    {
        var isKnown = ChildProfile.Name.Length > 0;
        addNumber.Switch(PhoneNumber.Own.Length == 0 && OneTimeCode.CanBeSent);
        namemember?.Text = ChildProfile.Name;
        numbermember?.Text = PhoneNumber.Own;
        Login.Switch(isKnown);
        endSingup.Switch(!isKnown);
        // Without a number and a way to give one, the name has the card for itself.
        Login?.Need<Element>().AnchoredPosition = new Vector2(0, PhoneNumber.Own.Length == 0 && !OneTimeCode.CanBeSent ? -96 : 0);
    }

    /// <summary>Somebody has come to this step and writes on at once, unless he has opened something else meanwhile.</summary>
    private void GoTo(SceneObject? step)
    {
        ShowStep(step);
        if (InputField.Focused is null && !LeavesWithEscape.IsAbove(this))
        {
            step?.GetBelow<InputField>().FirstOrDefault()?.Focus();
        }
    }

    private void ShowStep(SceneObject? step)
    {
        back.Switch(ChildProfile.Name.Length > 0);
        foreach (var one in (SceneObject?[])[registerNumber, registerOTP, surveyName])
        {
            one.Switch(one == step);
        }
    }

    private IEnumerator<Wait> CountDown(WebCall call)
    {
        numbercod?.Text = $"کد تأیید به شمارهٔ {number} فرستاده شد.";
        while ((int)Math.Ceiling(resendAt - Clock.Now) is > 0 and var left)
        {
            if (call is { IsDone: true, Ok: false })
            {
                numbercod?.Text = "پیامک فرستاده نشد.";
                break;
            }
            otp?.Text = string.Create(CultureInfo.InvariantCulture, $"ارسال مجدد کد تا {left / 60}:{left % 60:D2} دیگر");
            yield return Wait.Seconds(1);
        }
        otp?.Text = "می‌توانید دوباره کد بگیرید.";
    }

    private IEnumerator<Wait> Register(string phone, string name)
    {
        var call = Web.PostForm(DataServer.Address == "" ? "" : DataServer.Address + "/gamekid/register.php", [new("phone", phone), new("name", name)], owner: this);
        yield return Wait.On(call);
        if (!call.Ok || !call.Text.Contains("success"))
        {
            Log.Info($"The makers have not written the family down: {call.Error}");
        }
    }
}

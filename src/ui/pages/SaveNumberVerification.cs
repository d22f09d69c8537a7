using System.Globalization;

namespace Velundra.Ui;

/// <summary>
/// A grown-up's telephone number, confirmed by a code that comes as a message. It drives whichever pager it stands in; leaving
/// it for later is always possible there.
/// </summary>
public sealed class SaveNumberVerification : NumberAndCode
{
    private const float WaitForMessage = 59, ErrorTime = 5;
    private const string WrongNumber = "لطفاً شماره تلفن ۱۱ رقمی معتبر وارد کنید";

    /// <summary>How it goes.</summary>
    public Label? debugText;
    public Label? numberTitleText;

    /// <summary>Counts down to the moment in which another message can be asked for.</summary>
    public Label? resendCodeText;
    public Color SendCSMSColor = new(0.71f, 0.29f, 0.03f);
    public Button? resendButton;
    public Label? wrongNumberErrorText;
    public Label? wrongCodeErrorText;

    /// <summary>The way back from the code, while no message is expected.</summary>
    public SceneObject? exit;
    public SceneObject? noInternetNotice;
    public Label? textAlarmMember;

    /// <summary>One of the two pagers.</summary>
    public SectionObjectPulling? sectionObjectPulling;
    public AppSectionObject? appSectionObject;

    private float resendNumber;
    private bool numberSent;
    private bool isAsking;
    private Color usual;

    protected override bool CanSend => !isAsking;

    public void CheckInternetAndSendCode()
    {
        if (!isAsking)
        {
            Run(CheckAndSend());
        }
    }

    public void SendVerificationCode()
    {
        if (!PhoneNumber.IsWhole(number))
        {
            TellWrongNumber();
            return;
        }
        Run(Send());
    }

    public void ResendVerificationCode()
    {
        if (resendNumber <= 0)
        {
            SendVerificationCode();
        }
    }

    public override void VerifyCode()
    {
        var isRight = code.Accepts(codeInput?.Value ?? "");
        AnalyticsClient.TrackEvent("onboarding_step_view", ("step_index", 4), ("step_name", "enter_otp"), ("success", isRight));
        if (!isRight)
        {
            exit.Switch(true);
            AskForCodeAgain();
            Show(wrongCodeErrorText, Fault);
            resendNumber = code.IsAlive ? resendNumber : 0;
            return;
        }
        wrongCodeErrorText?.Object.ActiveSelf = false;
        numberSent = false;
        PhoneNumber.Own = number;
        if (sectionObjectPulling is not null)
        {
            sectionObjectPulling.PostHogEventSender(SectionObjectPulling.CodeStep);
            sectionObjectPulling.SetSectionActive(3);
            sectionObjectPulling.RestrictSections(true);
        }
        appSectionObject?.SetActivePanel(2);
    }

    protected override void OnStart()
    {
        usual = resendCodeText?.Color ?? default;
        textAlarmMember?.Text = "برای دریافت <color=#B54B07><b>sms</b></color> اینترنت را وصل کنید و فیلترشکن را <mark=#FFF3A8>خاموش</mark> کنید.";
        wrongNumberErrorText?.Object.ActiveSelf = false;
        wrongCodeErrorText?.Object.ActiveSelf = false;
        numberInput?.Submitted += _ => EnterNumber();
        codeInput?.Submitted += _ => EnterCode();
        if (PhoneNumber.Own.Length > 0)
        {
            debugText?.Text = "شماره تلفن شما از قبل ثبت شده است.";
        }
        base.OnStart();
    }

    protected override void AskForCode() => CheckInternetAndSendCode();

    protected override void OnNumberChanged() => noInternetNotice.Switch(false);

    protected override void OnCodeChanged() => wrongCodeErrorText?.Object.ActiveSelf = false;

    protected override void OnFrame()
    {
        if (resendButton.Exists())
        {
            resendButton.Interactable = resendNumber <= 0;
        }
        if (!numberSent)
        {
            return;
        }
        resendNumber -= Clock.Delta;
        if (resendNumber > 0)
        {
            var left = MathF.Round(resendNumber, MidpointRounding.ToEven).ToString(CultureInfo.InvariantCulture);
            Show(resendCodeText, $"ارسال مجدد کد تا {left} ثانیه دیگر");
            resendCodeText?.Color = usual;
            return;
        }
        numberSent = false;
        Show(resendCodeText, "پیامک نرسید؟ اینترنت را روشن و فیلترشکن را خاموش کنید، بعد دوباره کد بگیرید.");
        resendCodeText?.Color = SendCSMSColor;
        exit.Switch(true);
    }

    private void EnterNumber()
    {
        if (!PhoneNumber.IsWhole(number))
        {
            TellWrongNumber();
        }
        else if (sendCodeButton is { IsUsable: true })
        {
            sendCodeButton.Push();
        }
    }

    private void EnterCode()
    {
        if (verifyCodeButton is { IsUsable: true })
        {
            verifyCodeButton.Push();
        }
        else
        {
            Show(wrongCodeErrorText, "کد پنج رقم دارد.");
            codeInput?.Focus();
        }
    }

    private static void Show(Label? label, string text)
    {
        label?.Text = text;
        label?.Object.ActiveSelf = true;
    }

    private void TellWrongNumber()
    {
        Show(wrongNumberErrorText, WrongNumber);
        numberInput?.Focus();
        CallLater(() => wrongNumberErrorText?.Object.ActiveSelf = false, ErrorTime);
    }

    private IEnumerator<Wait> CheckAndSend()
    {
        if (!PhoneNumber.IsWhole(number))
        {
            TellWrongNumber();
            yield break;
        }
        SetAsking(true);
        debugText?.Text = "…";
        var isConnected = Web.IsConnected;
        if (isConnected && Settings.Text("sms.probe") is { Length: > 0 } probe)
        {
            var call = Web.Get(probe, 5, owner: this);
            yield return Wait.On(call);
            // Slow is not away.
            isConnected = call.Error != Web.NotReachable;
        }
        SetAsking(false);
        noInternetNotice.Switch(!isConnected);
        if (isConnected)
        {
            debugText?.Text = "اتصال اینترنت برقرار است (احتمالاً).";
            sectionObjectPulling?.PostHogEventSender(SectionObjectPulling.NumberStep);
            SendVerificationCode();
            yield break;
        }
        debugText?.Text = "";
        // Whoever has mended it needs not write the number anew.
        sendCodeButton?.Interactable = false;
        CallLater(() => ReadNumber(numberInput?.Value ?? ""), ErrorTime);
        sectionObjectPulling?.SetSectionActive(1);
    }

    private void SetAsking(bool value)
    {
        isAsking = value;
        sendCodeButton?.Interactable = !value;
    }

    private IEnumerator<Wait> Send()
    {
        Show(numberTitleText, $"کد تأیید به شماره {number} پیامک شد");
        (numberSent, resendNumber) = (true, WaitForMessage);
        codeInput?.Value = "";
        sectionObjectPulling?.SetSectionActive(2);
        if (appSectionObject is not null)
        {
            AnalyticsClient.TrackEvent("onboarding_step_view", ("step_index", 3), ("step_name", "enter_phone_number"));
            appSectionObject.SetActivePanel(1);
        }
        sectionObjectPulling?.TrackFunnelStep(6);
        exit.Switch(false);
        codeInput?.Focus();
        var call = code.Send(number, this);
        yield return Wait.On(call);
        var told = call.Ok ? "کد تأیید ارسال شد." : $"خطا در ارسال کد: {(call.Error == Web.NotReachable ? "اینترنت وصل نیست." : "پیامک فرستاده نشد.")}";
        debugText?.Text = told;
        if (!call.Ok)
        {
            // Where the family is by now: it would wait for a message that was never sent.
            Show(wrongCodeErrorText, told);
            numberTitleText?.Text = $"پیامک به شماره {number} فرستاده نشد";
            Log.Info($"The code was not sent: {call.Error}");
            // Nothing will come, so nobody has to wait for it.
            resendNumber = Math.Min(resendNumber, ErrorTime);
        }
    }
}

namespace Velundra.Spare;

/// <summary>Nothing but a code that is sent and compared.</summary>
[NotInBundles]
public sealed class SMSService : Component
{
    public InputField mobileInput = null!;
    public InputField codeInput = null!;
    public Button sendCodeButton = null!;
    public Button verifyCodeButton = null!;

    private readonly OneTimeCode code = new();

    public void SendVerificationCode() => Run(Send());

    public void VerifyCode() => Log.Info(code.Accepts(codeInput.Value) ? "The code is right" : "The code is wrong");

    protected override void OnStart()
    {
        sendCodeButton.Clicked += SendVerificationCode;
        verifyCodeButton.Clicked += VerifyCode;
    }

    private IEnumerator<Wait> Send()
    {
        var call = code.Send(PhoneNumber.Read(mobileInput.Value), this);
        yield return Wait.On(call);
        Log.Info(call.Ok ? "The code is on its way" : $"The code was not sent: {call.Error}");
    }
}

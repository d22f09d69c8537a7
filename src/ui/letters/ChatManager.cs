namespace Velundra.Ui;

/// <summary>
/// A form by which a family makes itself known to the makers' support and writes to it. What stands in it is sent only
/// when somebody presses the button.
/// </summary>
public sealed class ChatManager : Component
{
    private const int LongestMessage = 500;

    public InputField? nameInput;
    public InputField? numberInput;
    public InputField? ageInput;
    public InputField? nameBabyInput;
    public InputField? messageInput;

    /// <summary>Behind the address of the makers' server.</summary>
    public string saveDataUrl = "/support/savedatachat.php";
    public string sendMessageUrl = "/support/sendmessage.php";

    /// <summary>How it went, for whoever has pressed a button.</summary>
    public Label? said;

    private string Number => PhoneNumber.Read(numberInput?.Value ?? "");

    public void SaveUserData()
    {
        // A family may write without one.
        if (Number is "" || PhoneNumber.IsWhole(Number))
        {
            Run(Save(Number));
        }
        else
        {
            Say("شمارهٔ موبایل با ۰۹ آغاز می‌شود و ۱۱ رقم دارد.");
            numberInput!.Focus();
        }
    }

    public void SendMessage()
    {
        if (messageInput is not { Value: var message } || message.Trim() == "")
        {
            Say("پیام هنوز خالی است.");
        }
        else if (message.Length > LongestMessage)
        {
            Say("پیام خیلی طولانی است.");
        }
        else
        {
            Run(Send(message));
        }
    }

    protected override void OnStart()
    {
        if (PhoneNumber.Own is { Length: > 0 } number && numberInput is not null)
        {
            numberInput.Value = number;
            // Earlier versions took a half one, too.
            numberInput.Interactable = !PhoneNumber.IsWhole(Number);
        }
    }

    private IEnumerator<Wait> Save(string number)
    {
        var call = Post(saveDataUrl, ("name", nameInput?.Value), ("number", number), ("age", ageInput?.Value), ("nameBaby", nameBabyInput?.Value));
        yield return Wait.On(call);
        if (call.Ok)
        {
            PhoneNumber.Own = number;
            numberInput?.Interactable = number == "";
        }
        Say(call.Ok ? "ثبت شد. ممنون!" : "ثبت نشد؛ کمی بعد دوباره امتحان کنید.");
    }

    private IEnumerator<Wait> Send(string message)
    {
        var call = Post(sendMessageUrl, ("number", PhoneNumber.Own), ("message", message));
        yield return Wait.On(call);
        if (call.Ok && messageInput?.Value == message)
        {
            messageInput.Value = "";
        }
        Say(call.Ok ? "پیام شما رسید. ممنون!" : "پیام نرسید؛ کمی بعد دوباره امتحان کنید.");
    }

    private WebCall Post(string path, params (string Name, string? Value)[] fields)
    {
        Say("…");
        return Web.PostForm(
            DataServer.Address == "" ? "" : DataServer.Address + path,
            fields.Select(field => new KeyValuePair<string, string>(field.Name, field.Value ?? "")),
            owner: this);
    }

    private void Say(string text) => said?.Text = text;
}

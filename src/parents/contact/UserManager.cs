/*
 * Collects a name and a mobile number and posts them with the page's topic to the data server.
 * OnFrame lights the button while both inputs fit, OnSubmit checks the trimmed values again and
 * starts Send, which waits for the reply and then shows either the trouble notice or the popup
 * with the topic's text. The flag isSending spans that wait and keeps a second request from
 * starting.
 */
using Velundra.Ui;

namespace Velundra.Parents.Contact;

/// <summary>A grown-up leaves a name and a mobile number for one topic, and the makers call back. Thanks come once it has arrived.</summary>
public sealed class UserManager : Component
{
    private const string Path = "/userdata/addUser/addUser.php";
    private const int LongestName = 21;
    private const float Leaving = 0.5f;

    public InputField phoneInput = null!;
    public InputField nameInput = null!;

    /// <summary>"clinic", "farzandparvari", "babylagbaz" or "food".</summary>
    public string ClinicORCourse = "";
    public Button btnSubmit = null!;
    public Label btnSubmitText = null!;

    /// <summary>It has not arrived.</summary>
    public SceneObject trouble = null!;

    public SceneObject Popup = null!;
    public SceneObject clinicText = null!;
    public SceneObject farzandparvariText = null!;
    public SceneObject babylagbazText = null!;
    public SceneObject foodText = null!;

    private bool isSending;

    public static bool IsValidPhone(string phone) => PhoneNumber.IsWhole(phone);

    public void OnSubmit()
    {
        var (phone, name) = (phoneInput.Value.Trim(), nameInput.Value.Trim());
        if (isSending)
        {
            return;
        }
        // The button's check sees the untrimmed name: a single blank lights it, but is trimmed to
        // length 0 and asked for again here.
        if (name.Length is 0 or > LongestName)
        {
            nameInput.Get<FieldFault>()?.Ask("نام خود را بنویسید.");
        }
        else if (!IsValidPhone(phone))
        {
            phoneInput.Get<FieldFault>()?.Ask("شمارهٔ موبایل با ۰۹ آغاز می‌شود و ۱۱ رقم دارد.");
        }
        else
        {
            Run(Send(phone, name));
        }
    }

    public void ClosePopup()
    {
        Popup.Get<Animator>()?.Trigger("RatePopUpfooter");
        // The popup stays active for half a second after the trigger; switched off at once, it
        // could not play its leaving.
        CallLater(() => Popup.ActiveSelf = false, Leaving);
    }

    protected override void OnStart()
    {
        phoneInput.Value = phoneInput.Value.Length > 0 ? phoneInput.Value : PhoneNumber.Own;
        // Whatever is typed is replaced by what PhoneNumber.Read makes of it. The number filled in
        // above comes before this handler is attached.
        phoneInput.Changed += text => phoneInput.Value = PhoneNumber.Read(text);
        nameInput.Focus();
    }

    protected override void OnFrame() => btnSubmit.Interactable = !isSending && IsWhole(phoneInput.Value, nameInput.Value);

    protected override void OnDisable()
    {
        Popup.ActiveSelf = false;
        // Left true by a request that never came to its end, it would keep the button off when the
        // page opens again.
        isSending = false;
    }

    private static bool IsWhole(string phone, string name) => IsValidPhone(phone) && name.Length is > 0 and <= LongestName;

    /// <summary>"success", but not {"success": false}.</summary>
    private static bool IsYes(string answer) =>
        answer.Contains("success", StringComparison.OrdinalIgnoreCase)
        && !string.Concat(answer.Where(letter => !char.IsWhiteSpace(letter))).Contains("\"success\":false", StringComparison.OrdinalIgnoreCase);

    private IEnumerator<Wait> Send(string phone, string name)
    {
        (isSending, trouble.ActiveSelf, btnSubmitText.Text) = (true, false, "در راه است…");
        var body = EventJson.Write([new("userId", phone), new("userName", name), new("ClinicORCourse", ClinicORCourse)]);
        var call = Web.PostJson(DataServer.Address == "" ? "" : DataServer.Address + Path, body, owner: this);
        yield return Wait.On(call);
        (isSending, btnSubmitText.Text) = (false, "بفرستید");
        // A reply that is Ok may still refuse, so its text must agree as well: {"success" : false}
        // loses its blanks in IsYes, matches the refusal and ends here.
        if (!call.Ok || !IsYes(call.Text))
        {
            Log.Warn($"خطا در ارسال: {call.Error}");
            trouble.ActiveSelf = true;
            yield break;
        }
        Log.Info("ارسال موفق");
        Popup.ActiveSelf = true;
        // Only the comparison ignores case; the server got the topic as it was set. With a topic
        // outside these four the popup opens with none of the texts.
        var topic = ClinicORCourse.ToLowerInvariant();
        clinicText.ActiveSelf = topic == "clinic";
        farzandparvariText.ActiveSelf = topic == "farzandparvari";
        babylagbazText.ActiveSelf = topic == "babylagbaz";
        foodText.ActiveSelf = topic == "food";
    }
}

/*
 * Leads a family through a login on sliding panels, and works out the child's age and the days to
 * the next birthday in the Persian calendar. OnStart decides by the kept phone number whether the
 * login or the messages are shown, and binds the login buttons only in the first case. Each step
 * closes its panel and hands over what opens the next. The number stays in its input field until
 * the family is saved, and becomes the own number once that call has succeeded. The birthday goes
 * to the local store and is not posted.
 */
using System.Globalization;

namespace Velundra.FirstVisit.Older;

/// <summary>
/// An older way in: number, code and family on three panels that slide, then the place for messages. Beside the family stands
/// how long it is until the child's birthday.
/// </summary>
[NotInBundles]
public sealed class LoginManagerSoshiallMedia : Component
{
    /// <summary>
    /// The panel numbers are places in PanelLoginChat, so that list must hold number, code and
    /// family in this order.
    /// </summary>
    private const int NumberPanel = 0, CodePanel = 1, FamilyPanel = 2, NameLength = 24;

    /// <summary>Somebody has logged in since the app started.</summary>
    private static bool loginplayerOrnotLoginl;

    public SceneObject? paneLogin;
    public SceneObject? LoadChat;
    public Label? textdebugMembers;
    public InputField numberInput = null!;
    public InputField codeInput = null!;
    public Button? sendCodeButton;
    public Button? verifyCodeButton;
    public Animator? animator;
    public List<SceneObject> PanelLoginChat = [];
    public InputField fatherormather = null!;
    public InputField ageInput = null!;
    public InputField nameBabyInput = null!;
    public Button? sendData;
    public InputField dayInputField = null!;
    public InputField monthInputField = null!;
    public InputField yearInputField = null!;
    public Label? resultText;
    public Label? ageText;
    public Button? increaseDayButton;
    public Button? decreaseDayButton;
    public Button? increaseMonthButton;
    public Button? decreaseMonthButton;
    public Button? increaseYearButton;
    public Button? decreaseYearButton;
    public InputField? messageInput;

    /// <summary>Behind the address of the makers' server.</summary>
    public string saveDataUrl = "/support/savedatachat.php";
    public string sendMessageUrl = "/support/sendmessage.php";
    public int messageCharacterLimit = 500;

    /// <summary>
    /// Sending and checking must use this same object, as VerifyCode asks it about the code that
    /// Send had it send.
    /// </summary>
    private readonly OneTimeCode code = new();

    private InputField[] BirthFields => [dayInputField, monthInputField, yearInputField];

    public void SendVerificationCode()
    {
        if (!PhoneNumber.IsWhole(PhoneNumber.Read(numberInput.Value)))
        {
            Say("شماره وارد شده اشتباه است.");
            return;
        }
        // Cleared before Send starts, so that a failure it reports later stays readable. The panel
        // moves on without waiting for that answer.
        Say("");
        Run(Send(PhoneNumber.Read(numberInput.Value)));
        verifyCodeButton?.Interactable = true;
        SetPanelActiveWithAnimation(NumberPanel, "PanelLoginNumberExit", false, 1, () => OnPanelExitAnimationComplete(CodePanel, "PanelLoginvrify"));
    }

    /// <summary>
    /// A wrong code leaves the panel open for another try as long as the code is alive. After that
    /// the way leads back to the number panel, where a new one can be asked for.
    /// </summary>
    public void VerifyCode()
    {
        if (code.Accepts(codeInput.Value))
        {
            Say("");
            SetPanelActiveWithAnimation(CodePanel, "PanelLoginvrifyExit", false, 1, () => OnPanelExitAnimationComplete(FamilyPanel, "PanelLoginFamily"));
        }
        else if (code.IsAlive)
        {
            Say("کد وارد شده اشتباه است.");
        }
        else
        {
            Say("این کد دیگر کار نمی‌کند. کد تازه بگیرید.");
            SetPanelActiveWithAnimation(CodePanel, "PanelLoginvrifyExit", false, 1, () => OnPanelExitAnimationComplete(NumberPanel, "PanelLogin"));
        }
    }

    /// <summary>
    /// Shares its button with CalculateDaysUntilBirthday, which is bound first and so runs first.
    /// Spaces alone count as empty.
    /// </summary>
    public void senddataFamily()
    {
        if (((InputField[])[fatherormather, ageInput, nameBabyInput, numberInput]).Any(field => field.Value.Trim() == ""))
        {
            Say("تمام فیلد هارو پر کنین");
            return;
        }
        Run(SaveFamily());
    }

    public void SendMessage()
    {
        // The pattern also turns away a missing field. Length counts UTF-16 units: with a limit of
        // 500, 500 pass and 501 do not, and many emoji take two.
        if (messageInput is not { Value: { Length: > 0 } message } || message.Length > messageCharacterLimit)
        {
            Log.Info("The message is empty or too long");
            return;
        }
        Post(sendMessageUrl, ("number", PhoneNumber.Own), ("message", message));
    }

    /// <summary>To the children's games.</summary>
    public void Leave() => LoadinManagerParentC.LeadTo("Category");

    public void OpenChatPanel(string trigger) => animator?.Trigger(trigger);

    /// <summary>
    /// The trigger fires at once, the panel is switched after the delay, and only then does the
    /// next step run. Leaving the number panel: at 0 s its exit plays, at 1 s it is hidden and the
    /// code panel's trigger fires. Hiding it at once would cut the exit short. A wrong index fires
    /// nothing and drops the next step too, so the chain ends there.
    /// </summary>
    public void SetPanelActiveWithAnimation(int panelIndex, string trigger, bool active, float delay, Action? then)
    {
        if (panelIndex < 0 || panelIndex >= PanelLoginChat.Count)
        {
            Log.Warn("Index out of range for PanelLoginChat.");
            return;
        }
        OpenChatPanel(trigger);
        CallLater(
            () =>
            {
                PanelLoginChat[panelIndex].ActiveSelf = active;
                then?.Invoke();
            },
            delay);
    }

    public void OnPanelExitAnimationComplete(int nextPanelIndex, string trigger) => SetPanelActiveWithAnimation(nextPanelIndex, trigger, true, 0, null);

    /// <summary>
    /// The first check that fails leaves its words in resultText and ends the method: empty fields,
    /// then text that is no number, then the ranges, then the length of the month.
    /// </summary>
    public void CalculateDaysUntilBirthday()
    {
        if (Missing() is { } missing)
        {
            resultText?.Text = missing;
            return;
        }
        // A null from ReadBirthday does not match the tuple pattern, so below this the three
        // numbers are set.
        if (ReadBirthday() is not var (day, month, year))
        {
            resultText?.Text = "خطایی در ورودی رخ داده است!";
            return;
        }
        if (day is < 1 or > 31 || month is < 1 or > 12)
        {
            resultText?.Text = day is < 1 or > 31 ? "روز باید بین 1 و 31 باشد!" : "ماه باید بین 1 و 12 باشد!";
            return;
        }
        (string Key, int Value)[] stored = [("BirthDay", day), ("BirthMonth", month), ("BirthYear", year)];
        foreach (var (key, value) in stored)
        {
            Store.Set(key, value);
        }
        var today = PersianDay.Today;
        // A month that has no such day knows no such birthday; the last day of a leap year comes every year.
        if (day > (month == 12 ? 30 : PersianDay.DaysIn(today.Year, month)))
        {
            resultText?.Text = "خطایی در ورودی رخ داده است!";
            return;
        }
        var next = new PersianDay(today.Year, month, day).Start;
        // If this year's day has already begun, next year's is taken, which keeps the difference
        // from falling below zero.
        next = next < Clock.Time ? new PersianDay(today.Year + 1, month, day).Start : next;
        // The cast drops the part of a day: 36 hours are 1.5 days and show as 1.
        resultText?.Text = $"روزهای باقیمانده تا تولد: {(int)(next - Clock.Time).TotalDays}";
        CalculateAge();
    }

    public void CalculateAge()
    {
        if (BirthFields.Any(field => field.Value == ""))
        {
            ageText?.Text = "لطفاً تاریخ تولد را وارد کنید!";
        }
        else if (ReadBirthday() is var (day, month, year))
        {
            var (years, months, days) = new PersianDay(year, month, day).Until(PersianDay.Today);
            ageText?.Text = $"سن شما: {years} سال، {months} ماه و {days} روز";
        }
        else
        {
            ageText?.Text = "خطایی در ورودی رخ داده است!";
        }
    }

    public void IncreaseDay() => Step(dayInputField, 1, 1, 31);

    public void DecreaseDay() => Step(dayInputField, -1, 1, 31);

    public void IncreaseMonth() => Step(monthInputField, 1, 1, 12);

    public void DecreaseMonth() => Step(monthInputField, -1, 1, 12);

    public void IncreaseYear() => Step(yearInputField, 1, 0, int.MaxValue);

    public void DecreaseYear() => Step(yearInputField, -1, 0, int.MaxValue);

    protected override void OnStart()
    {
        (dayInputField.MaxLength, monthInputField.MaxLength, yearInputField.MaxLength) = (2, 2, 4);
        // All three keys are needed, as a date with a part missing could not be counted. They are
        // written together in CalculateDaysUntilBirthday.
        if (Store.Has("BirthDay") && Store.Has("BirthMonth") && Store.Has("BirthYear"))
        {
            (dayInputField.Value, monthInputField.Value, yearInputField.Value) = (Store.Text("BirthDay"), Store.Text("BirthMonth"), Store.Text("BirthYear"));
            CalculateDaysUntilBirthday();
        }
        Bind(increaseDayButton, IncreaseDay);
        Bind(decreaseDayButton, DecreaseDay);
        Bind(increaseMonthButton, IncreaseMonth);
        Bind(decreaseMonthButton, DecreaseMonth);
        Bind(increaseYearButton, IncreaseYear);
        Bind(decreaseYearButton, DecreaseYear);
        // Bound for everyone; while the login is open, senddataFamily joins it on the same button
        // further down.
        Bind(sendData, CalculateDaysUntilBirthday);
        // The flag is static and is only ever turned on, so it outlasts this component: once a
        // number was known, later starts skip the login even if Own has been emptied.
        loginplayerOrnotLoginl |= PhoneNumber.Own.Length > 0;
        paneLogin.Switch(!loginplayerOrnotLoginl);
        LoadChat.Switch(loginplayerOrnotLoginl);
        foreach (var panel in PanelLoginChat)
        {
            panel.ActiveSelf = false;
        }
        if (loginplayerOrnotLoginl)
        {
            return;
        }
        OnPanelExitAnimationComplete(NumberPanel, "PanelLogin");
        Bind(sendCodeButton, SendVerificationCode);
        Bind(verifyCodeButton, VerifyCode);
        Bind(sendData, senddataFamily);
        (fatherormather.MaxLength, ageInput.MaxLength, nameBabyInput.MaxLength, numberInput.MaxLength, codeInput.MaxLength) = (NameLength, 2, NameLength, 12, OneTimeCode.Length);
    }

    private static void Bind(Button? button, Action act) => button?.Clicked += act;

    private string? Missing() => (dayInputField.Value, monthInputField.Value, yearInputField.Value) switch
    {
        ("", _, _) => "فیلد روز نباید خالی باشد!",
        (_, "", _) => "فیلد ماه نباید خالی باشد!",
        (_, _, "") => "فیلد سال نباید خالی باشد!",
        _ => null,
    };

    /// <summary>
    /// All or nothing: 12, 5 and "13x" give null, not a date with a gap.
    /// </summary>
    private (int Day, int Month, int Year)? ReadBirthday() =>
        int.TryParse(dayInputField.Value, CultureInfo.InvariantCulture, out var day) && int.TryParse(monthInputField.Value, CultureInfo.InvariantCulture, out var month)
            && int.TryParse(yearInputField.Value, CultureInfo.InvariantCulture, out var year)
            ? (day, month, year)
            : null;

    /// <summary>
    /// An empty field counts as 0, so a step up gives 1, while a step down from it would be -1 and
    /// is refused. There is no going round: 31 stays 31 on a step up. A result outside the limits
    /// changes neither field nor texts.
    /// </summary>
    private void Step(InputField field, int by, int least, int most)
    {
        if (!int.TryParse(field.Value == "" ? "0" : field.Value, CultureInfo.InvariantCulture, out var value) || value + by < least || value + by > most)
        {
            return;
        }
        field.Value = (value + by).ToString(CultureInfo.InvariantCulture);
        CalculateDaysUntilBirthday();
        // The call above reaches the age only if its own checks pass; this one renews the age text
        // in the other cases too.
        CalculateAge();
    }

    private IEnumerator<Wait> Send(string number)
    {
        var call = code.Send(number, this);
        yield return Wait.On(call);
        if (!call.Ok)
        {
            Say("پیامک فرستاده نشد.");
        }
    }

    private IEnumerator<Wait> SaveFamily()
    {
        // Read once before the wait, so the number kept afterwards is the one that was posted,
        // whatever the field holds by then.
        var number = PhoneNumber.Read(numberInput.Value);
        var call = Post(saveDataUrl, ("name", fatherormather.Value), ("number", number), ("age", ageInput.Value), ("nameBaby", nameBabyInput.Value));
        yield return Wait.On(call);
        if (!call.Ok)
        {
            Say("ثبت نشد؛ کمی بعد دوباره امتحان کنید.");
            yield break;
        }
        // Kept only after the call succeeded; a failure leaves the panel open and the fields
        // filled for another try. The next OnStart finds the number and shows the messages.
        PhoneNumber.Own = number;
        numberInput.Interactable = false;
        Say("والدین عزیز به ولوندرا خوش اومدید ");
        SetPanelActiveWithAnimation(FamilyPanel, "PanelLoginFamilyExit", false, 1, null);
    }

    /// <summary>
    /// Address and path are joined with nothing between, so the slash that begins each path is
    /// needed.
    /// </summary>
    private WebCall Post(string path, params (string Name, string Value)[] fields) => Web.PostForm(
        DataServer.Address == "" ? "" : DataServer.Address + path, fields.Select(field => new KeyValuePair<string, string>(field.Name, field.Value)), owner: this);

    private void Say(string text) => textdebugMembers?.Text = text;
}

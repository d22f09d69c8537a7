namespace Velundra.Ui;

/// <summary>
/// Where a grown-up types a telephone number, and the code that comes to it as a message: what is typed is read in any script, and the
/// code's digits stand in five boxes. Whoever asks for them says what follows.
/// </summary>
public abstract class NumberAndCode : Component
{
    /// <summary>With a blank or the country before it.</summary>
    private const int FieldLength = PhoneNumber.Length + 3;

    public InputField? numberInput;
    public InputField? codeInput;

    /// <summary>The five boxes of the code.</summary>
    public Label? one;
    public Label? tow;
    public Label? tree;
    public Label? four;
    public Label? five;

    public Button? sendCodeButton;
    public Button? verifyCodeButton;

    protected OneTimeCode code { get; } = new();

    /// <summary>As one dials it.</summary>
    protected string number { get; private set; } = "";

    /// <summary>Why the last code was not taken.</summary>
    protected string Fault => code.IsAlive ? "کد تأیید صحیح نیست." : "این کد دیگر کار نمی‌کند. کد تازه بگیرید.";

    private Label?[] Boxes => [one, tow, tree, four, five];

    /// <summary>What it depends on besides the number whether a message can be asked for.</summary>
    protected virtual bool CanSend => true;

    public abstract void VerifyCode();

    /// <summary>The number is whole, and the button was pressed.</summary>
    protected abstract void AskForCode();

    /// <summary>The number stands in its field as it is meant.</summary>
    protected virtual void OnNumberChanged()
    {
    }

    protected virtual void OnCodeChanged()
    {
    }

    protected override void OnStart()
    {
        sendCodeButton?.Clicked += AskForCode;
        verifyCodeButton?.Clicked += VerifyCode;
        if (numberInput is not null)
        {
            numberInput.MaxLength = FieldLength;
            numberInput.Changed += ReadNumber;
            numberInput.Value = PhoneNumber.Own;
            ReadNumber(numberInput.Value);
        }
        if (codeInput is not null)
        {
            codeInput.MaxLength = OneTimeCode.Length;
            codeInput.Changed += ReadCode;
            ReadCode(codeInput.Value);
        }
    }

    /// <summary>The last one was wrong: the next digit begins a new one.</summary>
    protected void AskForCodeAgain()
    {
        codeInput?.Value = "";
        codeInput?.Focus();
    }

    protected void ReadNumber(string text)
    {
        number = PhoneNumber.Read(text);
        if (number != text)
        {
            // It comes back here as it is meant.
            numberInput?.Value = number;
            return;
        }
        sendCodeButton?.Interactable = number.Length == PhoneNumber.Length && CanSend;
        OnNumberChanged();
    }

    private void ReadCode(string text)
    {
        var digits = PhoneNumber.Digits(text);
        for (var i = 0; i < Boxes.Length; i++)
        {
            Boxes[i]?.Text = i < digits.Length ? digits[i].ToString() : "";
        }
        verifyCodeButton?.Interactable = digits.Length >= OneTimeCode.Length;
        OnCodeChanged();
    }
}

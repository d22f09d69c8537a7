using System.Globalization;
using System.Security.Cryptography;

namespace Velundra.Services;

/// <summary>
/// Proves to this machine, and to nobody else, that a telephone number is the family's own: the makers' relay texts the code
/// there, and whoever holds the telephone types it in. It lives in memory alone, for ten minutes or five wrong tries.
/// </summary>
public sealed class OneTimeCode
{
    public const int Length = 5;

    private const string Service = "sms.address";
    private const string Template = "100000";
    private const int MostTries = 5;

    private static readonly TimeSpan Life = TimeSpan.FromMinutes(10);

    private string? verificationCode;
    private DateTime sentAt;
    private int tries;

    /// <summary>Without a relay nobody is asked for a number.</summary>
    public static bool CanBeSent => Settings.Has(Service);

    /// <summary>The last one can still be used.</summary>
    public bool IsAlive => verificationCode is not null && Clock.Time - sentAt < Life && Clock.Time >= sentAt && tries < MostTries;

    /// <summary>A new one takes the place of the last. Only whether the relay has taken it is known, not whether it arrives.</summary>
    public WebCall Send(string number, Component owner)
    {
        verificationCode = RandomNumberGenerator.GetInt32(10000, 99999).ToString(CultureInfo.InvariantCulture);
        (sentAt, tries) = (Clock.Time, 0);
        return Web.PostForm(
            Settings.Text(Service),
            [new("mobile", number), new("templateId", Template), new("parameters", Parameters(verificationCode))],
            owner: owner);
    }

    /// <summary>Each call is a try. The right one ends the code, too.</summary>
    public bool Accepts(string typed)
    {
        if (!IsAlive)
        {
            return false;
        }
        tries++;
        if (PhoneNumber.Digits(typed) != verificationCode)
        {
            return false;
        }
        verificationCode = null;
        return true;
    }

    private static string Parameters(string code) => $$"""[{"name":"Code","value":"{{code}}"}]""";
}

using Velundra.FirstVisit.Older;
using Velundra.StandIn;

namespace Velundra.Tests.FirstVisit.Older;

public sealed class FamilyLoginOldTests : IDisposable
{
    private readonly Server server = new();
    private readonly Play play = new();

    public void Dispose()
    {
        play.Dispose();
        Settings.Forget();
        server.Dispose();
    }

    [Fact]
    public void Number_code_and_family_follow_one_another_and_the_family_is_kept_once_the_makers_have_it()
    {
        var sent = "";
        server.Sent = (_, code) => sent = code;
        Settings.Set("server.address", server.Address);
        Settings.Set("sms.address", server.Address + "/test5/send_sms.php");
        Clock.WallClock = () => new PersianDay(1403, 3, 10).Start.AddHours(9);
        play.Open("FamilyLoginOld");
        play.Run(0.5f);
        Write("Number", "912345");
        Press("Send");
        Assert.Equal("شماره وارد شده اشتباه است.", Find.Named<Label>("Said")?.Text);
        Find.Named<InputField>("Number")!.Value = "09123456789";
        Press("Send");
        play.Await(() => sent != "" && Find.Named("Code") is not null);
        Write("Code", sent);
        Press("Verify");
        play.Await(() => Find.Named("ParentName") is not null);
        Press("Save");
        Assert.Equal("تمام فیلد هارو پر کنین", Find.Named<Label>("Said")?.Text);
        Write("ParentName", "مریم");
        Write("ParentAge", "34");
        Write("ChildName", "سارا");
        Write("BirthDayField", "20");
        Write("BirthMonthField", "5");
        Write("BirthYearField", "1402");
        Press("BirthDayDown");
        Press("BirthDayUp");
        Assert.Equal("سن شما: 0 سال، 9 ماه و 21 روز", Find.Named<Label>("Age")?.Text);
        Assert.Equal("روزهای باقیمانده تا تولد: 71", Find.Named<Label>("UntilBirthday")?.Text);
        Press("Save");
        play.Await(() => PhoneNumber.Own != "");
        Assert.Contains(server.Taken, one => one.Path.EndsWith("savedatachat.php", StringComparison.Ordinal) && one["nameBaby"] == "سارا" && one["number"] == "09123456789");
    }

    [Theory]
    [InlineData("31", "8", "خطایی در ورودی رخ داده است!")]
    [InlineData("32", "1", "روز باید بین 1 و 31 باشد!")]
    [InlineData("1", "13", "ماه باید بین 1 و 12 باشد!")]
    [InlineData("", "1", "فیلد روز نباید خالی باشد!")]
    [InlineData("30", "12", "روزهای باقیمانده تا تولد: 293")] // in a year whose last month has 29 days
    public void A_birthday_that_is_none_is_told(string day, string month, string told)
    {
        Clock.WallClock = () => new PersianDay(1404, 3, 10).Start;
        play.Open("FamilyLoginOld");
        var login = Find.First<LoginManagerSoshiallMedia>()!;
        (login.dayInputField.Value, login.monthInputField.Value, login.yearInputField.Value) = (day, month, "1400");
        login.CalculateDaysUntilBirthday();
        Assert.Equal(told, login.resultText!.Text);
    }

    private void Write(string field, string text)
    {
        Find.Named<InputField>(field)!.Value = text;
        play.Run(0.05f);
    }

    private void Press(string name)
    {
        play.Tap(Find.Named(name)!);
        play.Run(0.3f);
    }
}

using Velundra.StandIn;
using Velundra.Tests.Kit;

namespace Velundra.Tests.Ui.Pages;

public sealed class LoginCardTests : IDisposable
{
    private readonly TestScenes scenes = new("CardPage=<Object name=\"Page\"><Canvas /><Use template=\"LoginCard\" name=\"Family\" /></Object>");
    private readonly Server server = new();
    private readonly Play play = new();
    private string sent = "";

    public LoginCardTests()
    {
        server.Sent = (_, code) => sent = code;
        Settings.Set("server.address", server.Address);
        Settings.Set("sms.address", server.Address + "/test5/send_sms.php");
    }

    public void Dispose()
    {
        play.Dispose();
        Settings.Forget();
        server.Dispose();
        scenes.Dispose();
    }

    /// <summary>The name comes from the first visit; the number was left for later.</summary>
    [Fact]
    public void A_family_that_comes_later_adds_its_number()
    {
        ChildProfile.Name = "سارا";
        ChildProfile.Sex = 1;
        ChildProfile.Begin();
        play.Open("CardPage");
        play.Run(0.3f);
        Assert.Same(Content.Picture("grown_ups/girl"), Find.Named<ImageView>("FamilyFace")?.Picture);
        Assert.Equal("سارا", Find.Named<Label>("FamilyKnown")?.Text);
        Press("FamilyAdd");
        // Who would rather not finds the way back, and no number that was never confirmed.
        Typing.Feed("0912");
        Press("FamilyBack");
        Assert.Equal("", Find.Named<Label>("FamilyKnownNumber")?.Text);
        // On another page.
        ChildProfile.Name = "نورا";
        Press("FamilyAdd");
        GiveNumber();
        Press("FamilySave");
        Assert.Equal("09123456789", PhoneNumber.Own);
        Assert.Equal("09123456789", Find.Named<Label>("FamilyKnownNumber")?.Text);
        Assert.Null(Find.Named("FamilyAdd"));
        play.Await(() => server.Taken.Any(one => one.Path == "/gamekid/register.php" && one["phone"] == "09123456789" && one["name"] == "نورا"));
    }

    /// <summary>The name can be told all the same, and stays on this machine.</summary>
    [Fact]
    public void Without_messages_nobody_is_asked_for_a_number()
    {
        Settings.Set("sms.address", "");
        play.Open("CardPage");
        play.Run(0.3f);
        Assert.Null(Find.Named("FamilyNumber"));
        Press("FamilyChild");
        Typing.Feed("سارا");
        Press("FamilySave");
        Assert.Equal("سارا", Find.Named<Label>("FamilyKnown")?.Text);
        play.Run(0.5f);
        Assert.DoesNotContain(server.Taken, one => one.Path == "/gamekid/register.php");
    }

    /// <summary>The keys lie on the card, between the field and what saves the name.</summary>
    [Fact]
    public void Who_has_no_Persian_keyboard_taps_the_letters_of_the_name()
    {
        play.Open("CardPage");
        play.Run(0.3f);
        GiveNumber();
        Typing.Feed("Sara");
        play.Run(0.5f);
        foreach (var key in "سارا")
        {
            Press($"{key}");
        }
        Press("FamilySave");
        Assert.Equal("سارا", ChildProfile.Name);
    }

    [Fact]
    public void Who_looks_at_another_page_until_the_message_comes_finds_where_to_write_its_code()
    {
        play.Open("CardPage");
        play.Run(0.3f);
        Press("FamilyNumber");
        Typing.Feed("09123456789");
        Typing.Feed(EditKey.Enter);
        play.Run(0.5f);
        var card = Find.Named("Family")!;
        card.ActiveSelf = false;
        play.Run(10);
        card.ActiveSelf = true;
        play.Run(2);
        Assert.Contains("1:47", Find.Named<Label>("FamilyWait")!.Text);

        Typing.Feed("00000");
        Press("FamilyVerify");
        play.Run(3);
        Assert.Equal("کد تأیید صحیح نیست.", Find.Named<Label>("FamilyWait")!.Text);
    }

    [Fact]
    public void A_new_family_has_nothing_to_go_back_to_and_writes_another_code_into_an_empty_field()
    {
        play.Open("CardPage");
        play.Run(0.3f);
        Assert.Null(Find.Named("FamilyBack"));
        AskForCode();
        Typing.Feed("12");
        Press("FamilyOther");
        GiveNumber();
        Assert.NotNull(Find.Named("FamilyChild"));
    }

    [Fact]
    public void Who_has_opened_something_else_until_the_message_comes_keeps_the_keyboard_there()
    {
        play.Open("CardPage");
        play.Run(0.3f);
        Press("FamilyNumber");
        Typing.Feed("09123456789");
        Typing.Feed(EditKey.Enter);
        Scenes.Put("ReportsSheet");
        play.Run(2);
        Assert.NotNull(Find.Named("FamilyCode"));
        Typing.Feed(EditKey.Back);
        play.Run(0.3f);
        Assert.Null(Find.Named("ReportsSheet"));
    }

    /// <summary>What comes next takes the keyboard by itself.</summary>
    private void GiveNumber()
    {
        AskForCode();
        Typing.Feed(sent);
        Typing.Feed(EditKey.Enter);
        play.Run(0.3f);
    }

    private void AskForCode()
    {
        sent = "";
        Press("FamilyNumber");
        Typing.Feed(EditKey.SelectAll);
        Typing.Feed("۰۹۱۲۳۴۵۶۷۸۹");
        Typing.Feed(EditKey.Enter);
        play.Await(() => Find.Named("FamilyCode") is not null && sent != "");
    }

    private void Press(string name)
    {
        play.Tap(Find.Named(name)!);
        play.Run(0.3f);
    }
}

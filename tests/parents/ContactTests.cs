/*
 * Checks the contact page and the two request pages, ClinicPage and FoodPage, as a family uses
 * them: answers that unfold, a form that is sent to a local Server, and links handed to Desktop.
 * Settings decide which ways out exist, so a test sets them before Open builds the page. Open
 * starts the parents' scene anew each time, and Write pastes into the field that has the focus.
 * What was sent is read from server.Taken, and what was opened from Desktop.OpenedLink.
 */
using Velundra.Parents.Contact;
using Velundra.StandIn;

namespace Velundra.Tests.Parents;

/// <summary>Ready answers, requests to be called, and links that lead out of the app.</summary>
public sealed class ContactTests : IDisposable
{
    private readonly Server server = new();
    private readonly Play play = new();

    /// <summary>
    /// Without a begun profile the parents' scene would open with its first questions.
    /// </summary>
    public ContactTests() => ChildProfile.Begin();

    public void Dispose()
    {
        play.Dispose();
        server.Dispose();
    }

    [Fact]
    public void Without_any_way_to_the_makers_answers_are_there_and_nobody_is_told_to_write()
    {
        Open("ContactPage");
        var answers = Find.All<ReadyAnswer>().ToArray();
        Assert.Equal(10, answers.Length);
        play.Tap(answers[0].question.Object);
        play.Run(0.3f);
        Assert.True(answers[0].answer.Object.ActiveSelf);
        // Answers still folded up are searched too.
        Assert.DoesNotContain(Find.All<Label>(inactive: true), label => label.Text.Contains("برایمان بنویسید"));
        Assert.Null(Find.Named("ToMail"));
        Assert.Null(Find.Named("ToClinic"));
    }

    [Fact]
    public void A_request_is_thanked_for_only_when_it_has_arrived()
    {
        Settings.Set("server.address", server.Address);
        Open("ClinicPage");
        var send = Find.Named<Button>("RequestSend")!;
        Find.Named<InputField>("RequestName")!.Focus();
        Write("مریم \"م\"");
        Typing.Feed(EditKey.Tab);
        // Ten digits, one short of a number. Three more would make thirteen, but the field keeps
        // the first eleven, without spaces and in Latin digits: 09121234567.
        Write("۰۹۱۲ ۱۲۳ ۴۵۶");
        Assert.False(send.IsUsable);
        Write("۷۸۹");
        Assert.Equal(("09121234567", true), (Find.Named<InputField>("RequestNumber")!.Value, send.IsUsable));

        server.Status = _ => 500;
        Typing.Feed(EditKey.Enter);
        play.Await(() => Find.Named("RequestTrouble") is not null);
        Assert.Null(Find.Named("Thanks"));
        server.Status = _ => 200;
        var path = "/userdata/addUser/addUser.php";
        // A status of 200 isn't enough: a body that says success is false counts as a failure like
        // the 500 before it.
        server.Add(path, _ => Answer.Text("""{"success":false,"message":"The list is full"}"""));
        send.Push();
        // The trouble of the first try still stands there and would satisfy the next wait at once,
        // so it has to go first.
        play.Await(() => Find.Named("RequestTrouble") is null);
        play.Await(() => Find.Named("RequestTrouble") is not null);
        Assert.Null(Find.Named("Thanks"));
        server.Add(path, _ => Answer.Text("""{"status":"success"}"""));
        send.Push();
        play.Await(() => Find.Named("Thanks") is not null);
        // The path is asked more than once in this test, so the last request is the one that was
        // thanked for.
        Assert.Equal("""{"userId":"09121234567","userName":"مریم \"م\"","ClinicORCourse":"clinic"}""", server.Taken.Last(one => one.Path == path).Body);
        Assert.NotNull(Find.Named("ThanksClinic"));
        Assert.Null(Find.Named("ThanksFood"));
        Find.Named<Button>("ThanksClose")!.Push();
        play.Run(0.7f);
        Assert.Null(Find.Named("Thanks"));
    }

    /// <summary>
    /// A number may begin with 0 or with +98, but not with the bare 9. The number is filled in
    /// before the name here, so the button has to follow either field.
    /// </summary>
    [Theory]
    [InlineData("", "مریم", false)]
    [InlineData("9121234567", "مریم", false)]
    [InlineData("09121234567", "", false)]
    [InlineData("+98 912 123 45 67", "مریم", true)]
    public void The_button_waits_for_a_mobile_number_and_a_name(string number, string name, bool isUsable)
    {
        Open("FoodPage");
        Find.Named<InputField>("RequestNumber")!.Focus();
        Write(number);
        Find.Named<InputField>("RequestName")!.Focus();
        Write(name);
        Assert.Equal(isUsable, Find.Named<Button>("RequestSend")!.IsUsable);
    }

    [Fact]
    public void A_family_that_has_told_its_number_is_not_asked_for_it_again()
    {
        PhoneNumber.Own = "09121234567";
        Open("FoodPage");
        // Pasted without choosing a field: with the number known, the cursor already stands in the
        // name.
        Write("مریم");
        Assert.True(Find.Named<Button>("RequestSend")!.IsUsable);

        // Called away by a child, and back with something else in mind.
        Open("ClinicPage");
        Assert.Equal("مریم", Find.Named<InputField>("RequestName")!.Value);
        Assert.True(Find.Named<Button>("RequestSend")!.IsUsable);
    }

    [Fact]
    public void Links_open_pages_letters_and_telephones_and_nothing_else()
    {
        Settings.Set("site.mail", "help@example.org");
        Settings.Set("site.telephone", "02112345678");
        Open("ContactPage");
        // Where nothing on the machine can write or ring, the family still reads where to.
        Assert.Contains("help@example.org", Find.Named<Label>("ToMailHint")!.Text);
        Assert.Contains("02112345678", Find.Named<Label>("ToCallHint")!.Text);
        Find.Named<Button>("ToMail")!.Push();
        // The subject is percent-encoded, with %20 for a space. A plus sign would be read as a
        // plus in a mailto link, which is why toEmail turns "a+b c" into "a%2Bb%20c".
        Assert.StartsWith("mailto:help@example.org?subject=%D9%BE%D8%B1%D8%B3%D8%B4%20", Desktop.OpenedLink);
        Find.Named<Button>("ToCall")!.Push();
        Assert.Equal("tel:02112345678", Desktop.OpenedLink);
        Assert.Equal("a%2Bb%20c", URL.toEmail("a+b c"));

        var links = Find.Named("ContactPage")!.Add<URL>();
        // Click refuses even a mailto link, though the page's own ToMail button opens one. One
        // comparison after the loop covers these four, the empty number and the scene Gallery: the
        // last link is still the telephone's.
        foreach (var link in (string[])["file:///etc/passwd", "javascript:alert(1)", "mailto:x@example.org", ""])
        {
            links.Click(link);
        }
        links.DialNumber("");
        links.loadscene("Gallery");
        // Gives a change of scene time to show itself before the scene is checked.
        play.Run(0.5f);
        Assert.Equal(("tel:02112345678", "Parents"), (Desktop.OpenedLink, Scenes.Active.Name));
        links.Click("https://example.org/");
        Assert.Equal("https://example.org/", Desktop.OpenedLink);
        links.loadscene("ParentsMenu");
        play.RunUntil(() => Scenes.Active.Name == "ParentsMenu", "The account", 5);
    }

    private void Open(string page)
    {
        play.Open("Parents");
        Scenes.Put(page);
        play.Run(0.5f);
    }

    /// <summary>
    /// The short run afterwards lets the field and the button take up the text.
    /// </summary>
    private void Write(string text)
    {
        Desktop.Clipboard = text;
        Typing.Feed(EditKey.Paste);
        play.Run(0.05f);
    }
}

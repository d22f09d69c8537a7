/*
 * Checks three ways of showing words: a message typed before a filling ring, lines typed one after
 * another, and a caption that fits its name. What a reader sees is the label's text cut at
 * Revealed, so the tests look at both. Time passes only through Play.Run, Play.Tap or Game.Frame,
 * and the seconds in the tests are tuned to the length of the texts.
 */
using Velundra.Spare;
using Velundra.Tests.Engine.Ui;
using Velundra.Ui;

namespace Velundra.Tests.Ui;

public class TextsTests : OnCanvas
{
    [Fact]
    public void A_message_is_typed_then_the_ring_fills_and_the_next_page_opens()
    {
        var place = Box(0, 0, 900, 400);
        // Hidden until all its parts are set, because the typing begins when the place is shown.
        place.ActiveSelf = false;
        var typing = place.Add<RTLTypingEffect>();
        (typing.rtlText, typing.Timer) = (Text(""), Text(""));
        (typing.Circle, typing.btn) = (Box(0, 0, 9, 9).Need<ImageView>(), Button(0, 300));
        typing.fullText = "سلام سارا، خوش آمدی!";
        var clicks = 0;
        typing.btn.Clicked += () => clicks++;
        var pager = Root.Add<Velundra.Ui.SectionObjectPulling>();
        pager.Sections = [.. Enumerable.Range(0, 11).Select(_ => Box(0, 0, 9, 9))];
        typing.sectionObjectPulling = pager;
        // The times below rest on this length: 11 letters after half a second make about 0.05
        // seconds for each, so 20 are out after one second.
        Assert.Equal(20, typing.fullText.Length);

        place.ActiveSelf = true;
        Play.Run(0.5f);
        Assert.Equal((typing.fullText, 11), (typing.rtlText.Text, typing.rtlText.Revealed));
        Play.Run(0.5f);
        Assert.InRange(typing.Circle.FillAmount, 0, 0.01f);
        Play.Run(2);
        // The ring was empty at one second and is half full at three, so it takes four seconds and
        // is done shortly after five.
        Assert.Equal("50%", typing.Timer.Text);
        Play.Run(2.1f);
        Assert.Equal(("آماده شد", 1, 10), (typing.Timer.Text, clicks, Store.Int("LastActiveSectionIndexnewScene")));
        // Of the eleven pages only the last, index 10, is open, and the same index has been kept
        // in Store.
        Assert.Equal([10], Enumerable.Range(0, 11).Where(i => pager.Sections[i].ActiveSelf));

        typing.DubleClick();
        typing.DubleClick();
        place.ActiveSelf = false;
        place.ActiveSelf = true;
        // The end of the ring made the first click. Two calls and a new showing add only one more.
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void Lines_are_typed_one_after_another_and_the_last_stays()
    {
        var typing = Root.Add<TextAnim>();
        (typing._text, typing.timeBtwnChars, typing.timeBtwnWords) = (Text("آب\nنان"), 0.1f, 0.5f);
        typing.loadtext();
        var seen = new List<string>();
        for (var i = 0; i < 120; i++)
        {
            // Revealed may be larger than the length of the text, and the cut would then throw.
            var shown = typing._text.Text[..Math.Min(typing._text.Revealed, typing._text.Text.Length)];
            // Only changes are noted, so the list does not depend on how many frames a letter
            // stays.
            if (seen.Count == 0 || seen[^1] != shown)
            {
                seen.Add(shown);
            }
            Game.Frame();
        }
        // The empty entry in the middle is the second line starting afresh. None follows the last
        // word, so that one stays.
        Assert.Equal(["", "آ", "آب", "", "ن", "نا", "نان"], seen);
    }

    [Fact]
    public void A_caption_goes_with_the_finger_or_after_its_time_and_fits_every_name()
    {
        Play.Open("Gallery");
        var caption = Find.First<ObjectIdentfier>()!;
        var anim = caption.anim!;
        ObjectIdentfier.ShowObjectName("کلید");
        Play.Run(0.5f);
        var narrow = caption.Need<Element>().Width;
        Assert.Equal(("Appear", "کلید", "کلید"), (anim.State.Name, caption.objectName!.Text, caption.shadowText!.Text));
        // This caption leaves with the finger. The same tap further down must not end the one that
        // has its own time of 2 seconds.
        Play.Tap(new Vector2(-8.8f, -4.9f));
        Assert.Equal("Disappear", anim.State.Name);

        caption.Run(ObjectIdentfier.ShowObjectNameAndDissapear("یک ماشین آتش‌نشانی بزرگ و قرمز با نردبان بلند و آژیر و شلنگ و شش چرخ", 2));
        Play.Tap(new Vector2(-8.8f, -4.9f));
        Play.Run(1.7f);
        Assert.Equal("Appear", anim.State.Name);
        // The long name needs at least three times the width of the short one, yet must stay
        // within 1300 and on a single line.
        Assert.InRange(caption.Need<Element>().Width, 3 * narrow, 1300);
        Assert.Equal(1, caption.objectName.LineCount);
        Play.Run(0.3f);
        Assert.Equal("Disappear", anim.State.Name);
    }

    private Label Text(string text)
    {
        var label = Box(0, 0, 800, 200);
        // Box brings a picture along; it is taken off so that only the letters are left.
        label.Get<ImageView>()!.Destroy();
        var shown = new SceneObject("Text", label).Add<Label>();
        shown.Text = text;
        return shown;
    }
}

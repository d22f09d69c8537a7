/*
 * Plays a page of answer buttons, a switch and a drop-down list the way a finger would. The page
 * is written as markup in TestScenes and opened by name in each test, after which taps and runs of
 * time drive it. Results are read from the ticks on the buttons, the animator's state and the keys
 * in Store. Values that a control should find on opening must be in Store before play.Open.
 */
using Velundra.Tests.Kit;
using Velundra.Ui;

namespace Velundra.Tests.Ui;

public sealed class ControlsTests : IDisposable
{
    /// <summary>
    /// Next starts locked, and at most two answers may be chosen together. C alone also calls
    /// GetData(three), so what is saved for it is "three" and not its letter.
    /// </summary>
    private readonly TestScenes scenes = new(
        """
        Asked=<Object name="Page"><Canvas />
        <Object name="Question"><Element /><VelundraRadioSelection RadioButtons="A/Chosen B/Chosen C/Chosen D/Chosen"
            maxMultiSelectionNumber="2" nextPageB="Next" key="Answer" /></Object>
        <Use template="Choice" name="A" place="-600 0" click="Question.SelectButton(0)" />
        <Use template="Choice" name="B" place="-300 0" click="Question.SelectButton(1)" />
        <Use template="Choice" name="C" place="0 0" click="Question.SelectButton(2); Question.GetData(three)" />
        <Use template="Choice" name="D" place="300 0" click="Question.SelectButton(3)" />
        <Use template="RoundButton" name="Next" place="600 0" click="Question.SaveData"><Button interactable="false" /></Use>
        <Use template="Switch" name="Music" place="0 -300" key="Music" />
        <Use template="ListField" name="Season" place="0 400"><EasyUITMProDropdown><options><o>بهار</o><o>تابستان</o></options></EasyUITMProDropdown></Use>
        </Object>
        """);

    private readonly Play play = new();

    /// <summary>
    /// Looked up at each use, because the page is opened only inside the test.
    /// </summary>
    private static VelundraRadioSelection Question => Find.First<VelundraRadioSelection>()!;

    /// <summary>
    /// Gives the letters of the ticked buttons in the order of the alphabet, not of the taps. On
    /// the way it checks that the picture and the tick of each button agree, so reading it can fail
    /// a test.
    /// </summary>
    private static string Chosen => string.Concat("ABCD".Where(name =>
    {
        var chosen = Find.Named($"{name}")!.Child("Chosen")!;
        Assert.Equal(chosen.Need<ImageView>().Enabled, chosen.Child("Tick")!.ActiveSelf);
        return chosen.Child("Tick")!.ActiveSelf;
    }));

    public void Dispose()
    {
        play.Dispose();
        scenes.Dispose();
    }

    [Fact]
    public void One_answer_is_chosen_at_a_time_and_lets_the_parent_go_on()
    {
        play.Open("Asked");
        play.Tap(Find.Named("Next")!);
        // Next is still locked, so the tap must leave no key behind.
        Assert.False(Store.Has("Answer"));
        play.Tap(Find.Named("B")!);
        play.Tap(Find.Named("C")!);
        Assert.Equal("C", Chosen);
        play.Tap(Find.Named("Next")!);
        Assert.Equal("three", Store.Text("Answer"));
    }

    [Fact]
    public void Of_several_answers_the_one_too_many_begins_anew()
    {
        play.Open("Asked");
        // Each pair is a choice and what is ticked after it. Choosing 0 twice does not untick it,
        // and 9 has no button and changes nothing. With A and B ticked, 3 would be the third, so
        // all are cleared and D stands alone; 1 then joins it, and 0 is again one too many.
        foreach (var (choice, expected) in new[] { (0, "A"), (0, "A"), (9, "A"), (1, "AB"), (3, "D"), (1, "BD"), (0, "A") })
        {
            Question.SelectButtonMultiSelection(choice);
            Assert.Equal(expected, Chosen);
            Assert.Equal(expected.Length, Question.multiSelectionNumber);
        }
    }

    /// <summary>
    /// A kept 5 counts as off, just like 0, so the tap turns it to 1.
    /// </summary>
    [Theory]
    [InlineData(1, "ToggleON", 0)]
    [InlineData(0, "ToggleOff", 1)]
    [InlineData(5, "ToggleOff", 1)]
    public void A_switch_shows_what_was_kept_and_keeps_what_is_tapped(int kept, string shown, int then)
    {
        Store.Set("Music", kept);
        play.Open("Asked");
        var states = Find.Named("Music")!.Need<Animator>();
        Assert.Equal(shown, states.State.Name);
        // A second with no tap shows that the state holds and does not slip into the other one.
        play.Run(1.1f);
        Assert.Equal(shown, states.State.Name);
        play.Tap(Find.Named("Music")!);
        Assert.Equal(then, Store.Int("Music"));
        Assert.NotEqual(shown, states.State.Name);
    }

    [Fact]
    public void A_word_is_picked_from_a_list()
    {
        play.Open("Asked");
        var field = Find.First<EasyUITMProDropdown>()!;
        Assert.NotEmpty(field.Need<ImageView>().Slices);
        play.Tap(field.Object);
        play.Run(0.3f);
        play.Tap(Find.All<Label>().First(label => label.Text == "تابستان").Object);
        Assert.Equal(1, field.Value);
        Assert.False(field.IsOpen);

        // At the foot of the screen the list opens higher, and the next time where it belongs again.
        var place = field.List!.LocalPosition;
        field.Need<Element>().AnchoredPosition = new Vector2(0, -460);
        field.Open();
        Assert.InRange(field.List.LocalPosition.Y + field.List.Need<Element>().Rect.Top, -540, -500);
        // The field itself stays at -460, so the equal place below comes from the list being put
        // back and not from the field.
        field.Close();
        Assert.Equal(place, field.List.LocalPosition);
    }
}

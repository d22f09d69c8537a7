/*
 * Checks that a press brings up the feelings and that each goes away by its own rule. The scene
 * "Moody" holds one of each emote, so a single tap starts them all and each test looks only at the
 * kinds it asks about. Some run for a fixed time, the bubbles last as long as the finger, and
 * hearts and sleep only stop playing. "Sad" puts the crying emote on a figure, to see it act on
 * face and head.
 */
using Velundra.Tests.Kit;
using Velundra.Ui;

namespace Velundra.Tests.Ui;

public sealed class EmotesTests : IDisposable
{
    private readonly TestScenes scenes = new(
        "Moody=" + string.Concat("Crying Exclamation Hearts Sleeping Speech Thought Steam Wind Kisses Idea Question Stunned Sick".Split(' ')
            .Select(name => $"<Use template=\"Emote{name}\" />")),
        "Sad=<Use template=\"Zumi\" at=\"3 -4\"><Use template=\"EmoteCrying\" /></Use>");

    /// <summary>
    /// Opens "Moody" at once, so the field with the scenes has to stand above this one: fields are
    /// set in the order in which they are written.
    /// </summary>
    private readonly Play play = new("Moody");

    public void Dispose()
    {
        play.Dispose();
        scenes.Dispose();
    }

    [Theory]
    [InlineData(typeof(Crying), 3)]
    [InlineData(typeof(Exclamation), 2)]
    [InlineData(typeof(Ear_Steam), 3)]
    [InlineData(typeof(Fart_Cloud), 2)]
    [InlineData(typeof(Kisses), 3)]
    [InlineData(typeof(Light_Bulb), 3)]
    [InlineData(typeof(Question), 2)]
    [InlineData(typeof(Stunned_Stars), 6)]
    [InlineData(typeof(Vomit), 2.5f)]
    public void A_press_anywhere_shows_a_feeling_for_its_time_and_a_second_one_adds_nothing(Type kind, float seconds)
    {
        Assert.False(IsShown(kind));
        play.Tap(new Vector2(7, -4));
        Assert.True(IsShown(kind));
        play.Run(1);
        // If this tap began the feeling anew, it would still show at the end, which comes only
        // seconds - 1.1 after it.
        play.Tap(new Vector2(-7, 4));
        // For a feeling of 3 seconds the runs add up to 2.6 here, where it must still show, and to
        // 2.9 after the next run, where it must be gone; the taps come on top of that.
        play.Run(seconds - 1.4f);
        Assert.True(IsShown(kind));
        play.Run(0.3f);
        Assert.False(IsShown(kind));
    }

    [Fact]
    public void Bubbles_stay_as_long_as_the_finger_and_love_and_sleep_only_grow_quiet()
    {
        var finger = play.Press(Vector2.Zero);
        play.Run(2);
        var (love, sleep) = (Find.First<Love_Hearts>()!, Find.First<Sleeping>()!);
        Assert.True(IsShown(typeof(Speech_Bubble)) && IsShown(typeof(Thought_Bubble)));
        Assert.True(love.loveHearts!.IsPlaying && love.loveAudio!.IsPlaying && sleep.sleepingZzz!.IsPlaying && sleep.snoring!.IsPlaying);
        play.Release(finger, Vector2.Zero);
        Assert.False(IsShown(typeof(Speech_Bubble)) || IsShown(typeof(Thought_Bubble)));
        Assert.False(love.loveHearts!.IsPlaying || love.loveAudio!.IsPlaying || sleep.sleepingZzz!.IsPlaying || sleep.snoring!.IsPlaying);
        // The effect stays visible for these two, unlike the bubbles; only their particles and
        // sounds have ended.
        Assert.True(IsShown(typeof(Love_Hearts)) && IsShown(typeof(Sleeping)));
    }

    [Fact]
    public void A_figure_hidden_in_the_middle_of_a_feeling_comes_back_without()
    {
        play.Tap(Vector2.Zero);
        var figure = Find.First<Crying>()!.Object;
        figure.ActiveSelf = false;
        // About one second of the three that crying lasts has gone by, so its absence below comes
        // from the hiding and not from its time running out.
        play.Run(1);
        figure.ActiveSelf = true;
        play.Run(0.1f);
        Assert.False(IsShown(typeof(Crying)));
    }

    [Fact]
    public void A_figure_shows_it_on_its_head_and_in_its_face()
    {
        play.Open("Sad");
        var figure = Find.First<Puppet>()!;
        play.Tap(Vector2.Zero);
        // Moved after the tap, so that the pool can be near the nose only if it follows the
        // figure.
        figure.Object.Position = new Vector2(-3, -4);
        play.Run(0.5f);
        Assert.Equal(("sad", "sad"), (figure.MouthNow, figure.LidsNow));
        Assert.True(Vector2.Distance(figure.PlaceOf("nose"), Find.Named("LeftPool")!.Position) < 0.8f);
        // Together 3.1 seconds, just past the time of crying, after which the mouth is given back.
        play.Run(2.6f);
        Assert.Null(figure.MouthNow);
    }

    /// <summary>
    /// Compares the exact type, and throws if the open scene has no emote of that kind.
    /// </summary>
    private static bool IsShown(Type kind) =>
        Find.All<Emote>().First(emote => emote.GetType() == kind).Object.Child("Effect")!.ActiveSelf;
}

using Velundra.Kit;

namespace Velundra.Tests.Kit.Hint;

public sealed class ReminderTests : IDisposable
{
    private readonly Play play = new();

    public static TheoryData<string, string> Games => new()
    {
        { "KeysGame", "keys/intro" },
        { "Gun", "gun/find-" },
        { "JellyGame", "jelly/free" },
        { "CarStacking", "car_stacking/choose" },
    };

    [Theory]
    [MemberData(nameof(Games))]
    public void A_child_that_waits_hears_again_what_to_do_and_less_and_less_often(string game, string line)
    {
        play.Open(game);
        play.RunUntil(() => Says(line), "The first word on what to do");
        var times = Times(line, 120);

        Assert.InRange(times.Count, 3, 6);
        // Zumi may have made a remark meanwhile: after that it is quiet for a while, too.
        Assert.InRange(times[0], 8, 28);
        Assert.True(times[2] - times[1] > times[1] - times[0] + 2, string.Join(' ', times));
    }

    /// <summary>An older line would send the child elsewhere.</summary>
    [Fact]
    public void Hand_and_voice_ask_for_the_same_thing()
    {
        play.Open("KeysGame");
        var (reminder, hand) = (Find.First<Reminder>()!, HandTutorial.Here!);
        reminder.Expect(Content.Sound("keys/grey1"));
        Assert.StartsWith("keys/intro", reminder.Line()!.Name);
        hand.Point(Find.Named("Plant"), null, () => Content.Sound("keys/mouse"));
        Assert.Equal("keys/mouse", reminder.Line()!.Name);
        hand.Point(Find.Named("Plant"));
        Assert.StartsWith("keys/grey", reminder.Line()!.Name);
    }

    /// <summary>What it touches is called by its name each time, and just then help falls due.</summary>
    [Fact]
    public void Who_errs_again_and_again_hears_a_name_to_its_end_and_then_what_to_do()
    {
        play.Open("KeysGame");
        play.RunUntil(() => Says("keys/intro"), "The first word on what to do");
        play.RunUntil(() => Sounds.Said is null, "its end");
        var (name, called) = (Content.Sound("keys/toy-bear"), 0.0);
        for (var touch = 0; touch < 3; touch++)
        {
            play.Run(2.5f);
            var finger = play.Press(new Vector2(0, 4));
            GameSounds.Narrator!.Play(name);
            called = Clock.Now;
            play.Run(0.2f);
            play.Release(finger, new Vector2(0, 4));
        }
        play.RunUntil(() => Says("keys/intro"), "what to do", 3);
        Assert.InRange(Clock.Now - called, name.Length - 0.1, 3);
    }

    /// <summary>The names of what it takes follow each other without a pause, and none of them cuts the task off.</summary>
    [Theory]
    [InlineData(0.5f)]
    [InlineData(1)]
    [InlineData(2)]
    public void Who_errs_without_a_pause_hears_to_the_end_what_to_do(float pace)
    {
        play.Open("KeysGame");
        play.RunUntil(() => Says("keys/intro"), "The first word on what to do");
        play.RunUntil(() => Sounds.Said is null, "its end");
        var (line, begun, isTold) = ((SoundClip?)null, 0.0, false);
        play.Seen += () =>
        {
            if (Sounds.Said != line)
            {
                isTold |= line?.Name.StartsWith("keys/intro", StringComparison.Ordinal) == true && Clock.Now - begun > line.Length - 0.1;
                (line, begun) = (Sounds.Said, Clock.Now);
            }
        };
        for (var end = Clock.Now + 20; Clock.Now < end;)
        {
            var finger = play.Press(new Vector2(0, 4));
            GameSounds.Narrator.SayName(Content.Sound("keys/toy-bear"), isAnswer: true);
            play.Run(0.1f);
            play.Release(finger, new Vector2(0, 4));
            play.Run(pace - 0.1f);
        }
        Assert.True(isTold);
    }

    public void Dispose() => play.Dispose();

    private static bool Says(string line) => Sounds.Said?.Name.StartsWith(line, StringComparison.Ordinal) == true;

    /// <summary>When a line begins, in seconds from now.</summary>
    private List<float> Times(string line, float seconds)
    {
        var (times, start, before) = (new List<float>(), Clock.Now, true);
        while (Clock.Now - start < seconds)
        {
            play.Run(0.1f);
            var now = Says(line);
            if (now && !before)
            {
                times.Add((float)(Clock.Now - start));
            }
            before = now;
        }
        return times;
    }
}

using Velundra.Kit;
using Velundra.Ui;

namespace Velundra.Tests.Ui.Gate;

public sealed class SumGateTests : IDisposable
{
    private readonly Play play = new("ButtonMap");

    public void Dispose() => play.Dispose();

    [Fact]
    public void A_grown_up_answers_four_sums_and_a_mistake_costs_a_rest()
    {
        var now = new DateTime(2026, 5, 4, 10, 0, 0);
        Clock.WallClock = () => now;
        play.Run(1);
        Open();
        var gate = Find.First<ManagreFamily>()!;
        Press("SumWrong1");
        Assert.Equal("پاسخ درست نبود. 60 ثانیه صبر کنید.", Find.Named<Label>("SumHint")!.Text);
        play.Run(1.2f);
        Assert.Null(Find.Named("SumGate"));
        Open();
        Press("SumRight");
        Assert.Equal(60, GateTries.Rest);
        now = now.AddSeconds(61);
        play.Run(0.1f);
        for (var sum = 0; sum < 4; sum++)
        {
            Assert.Equal(gate.number1 * gate.number2, gate.result);
            Assert.Equal(3, new HashSet<int> { gate.result, gate.textint1, gate.textint2 }.Count);
            Assert.Equal("ButtonMap", Scenes.Active.Name);
            now = now.AddSeconds(1);
            Press("SumRight");
            if (sum < 3)
            {
                // The second tap of a double click.
                now = now.AddSeconds(0.1);
                Press("SumWrong1");
                Assert.Equal(0, GateTries.Rest);
            }
        }
        play.RunUntil(() => Scenes.Active.Name == ParentsSide.FirstVisit, "The grown-ups' side", 5);
        Assert.Equal("ButtonMap", Store.Text("SavedScene"));
    }

    /// <summary>A child has opened it: it is told again and again how to get back, and called to no house that it can't reach.</summary>
    [Fact]
    public void A_child_before_the_gate_hears_of_the_way_back_alone()
    {
        play.Run(0.5f);
        Open();
        var said = new List<string>();
        for (var time = 0f; time < 40; time += 0.1f)
        {
            play.Run(0.1f);
            Assert.False(HandTutorial.Here!.IsShowing);
            if (Sounds.Said is { } line && said.LastOrDefault() != line.Name)
            {
                said.Add(line.Name);
            }
        }
        Assert.True(said.Count > 2 && said.TrueForAll(line => line.StartsWith("gate/")), string.Join(' ', said));
        play.Tap(Find.Named("CloseSum")!);
        play.RunUntil(() => HandTutorial.Here!.IsShowing, "a house that opens", 4);
    }

    /// <summary>Two hundred children for ten minutes each. One in three answers is right, yet about one child in twenty passes.</summary>
    [Fact]
    public void Children_that_tap_answers_for_ten_minutes_hardly_ever_pass()
    {
        var now = new DateTime(2026, 5, 4, 10, 0, 0);
        Clock.WallClock = () => now;
        play.Run(1);
        Open();
        var gate = Find.First<ManagreFamily>()!;
        var random = new Random(1);
        var passed = 0;
        for (var child = 0; child < 200; child++)
        {
            GateTries.Pass();
            Store.Delete("MainScene");
            gate.refesh();
            for (var taps = 0; taps < 600 && !Store.Has("MainScene"); taps++)
            {
                if (random.Next(3) == 0)
                {
                    gate.correctValu();
                }
                else
                {
                    gate.Incorrect();
                    gate.refesh();
                }
                now = now.AddSeconds(1);
            }
            passed += Store.Has("MainScene") ? 1 : 0;
        }
        Assert.InRange(passed, 1, 20);
    }

    private void Open()
    {
        play.Tap(Find.Named("ToGrownUps")!);
        play.Run(0.7f);
    }

    private void Press(string name)
    {
        play.Tap(Find.Named(name)!);
        play.Run(0.3f);
    }
}

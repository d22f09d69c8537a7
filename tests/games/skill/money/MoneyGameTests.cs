using Velundra.Games.Skill.Money;
using Velundra.Kit;

namespace Velundra.Tests.Games.Skill.Money;

public class MoneyGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("MoneyGame");
        Children.OnlyTaps("MoneyGame");
        Children.NeverStops("MoneyGame");
        Children.Listens("MoneyGame");
        Children.Listens("MoneyGame", number: 5);
        Children.Guesses("MoneyGame");
    }

    /// <summary>Whoever helps looks it up at each mistake, and doesn't always find a moment to say it.</summary>
    [Fact]
    public void TheColoursAreNamedAfterTheTaskAndNeverInItsPlace()
    {
        using var play = new Play("MoneyGame");
        play.RunUntil(() => HandTutorial.Here!.NextMove is not null, "the deal");
        play.Run(3);
        play.RunUntil(() => Sounds.Said is null, "the end of the first task", 10);
        var reminder = Find.First<Reminder>()!;
        Assert.NotNull(reminder.Line());
        play.Run(1);
        Assert.Null(Sounds.Said);
        reminder.AskAgain();
        var task = Sounds.Said!;
        play.RunUntil(() => Sounds.Said is { } line && line != task, "the first colour", task.Length + 1);
        Assert.StartsWith("Audio/Colours/", Sounds.Said!.Name);
    }

    [Fact]
    public void FourNotesAreAskedForEachForItsOwnCompartment()
    {
        using var play = new Play("MoneyGame");
        var hand = Find.Named<HandTutorial>("HandTutorial")!;
        play.RunUntil(() => hand.NextMove is not null, "the deal");
        play.Run(1);
        var (first, second) = (Find.Named<DropPlace>("PoolHesab")!, Find.Named<DropPlace>("PoolHesab2")!);
        var notes = Find.All<MoneyDragDrop>().ToList();
        var ofFirst = notes.Where(note => first.Takes(note.Object)).ToList();
        var ofSecond = notes.Where(note => second.Takes(note.Object)).ToList();
        Assert.InRange(ofFirst.Count, 1, 2);
        Assert.Equal(4, ofFirst.Count + ofSecond.Count);
        Assert.NotEqual(first.takes, second.takes);

        var home = ofFirst[0].Position;
        play.Drag(home, second.Position);
        play.Run(1);
        Assert.Equal(home, ofFirst[0].Position);

        play.Drag(home, first.Position);
        play.Run(0.5f);
        Assert.False(ofFirst[0].Exists());

        // What nobody wants is out of the way, so that whoever guesses gets there, too.
        var unwanted = notes.First(note => !first.Takes(note.Object) && !second.Takes(note.Object));
        play.Drag(unwanted.Position, first.Position);
        play.Run(2.2f);
        Assert.True(unwanted.Object.Exists());
        Assert.False(unwanted.Exists());
    }
}

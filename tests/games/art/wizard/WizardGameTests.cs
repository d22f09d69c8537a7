/*
 * Plays the wizard scene from the choice of a wand over the traced letter and the riddle to the
 * naming of the cards at the end. Children.FollowHints brings a play to the wanted moment, after
 * which a test acts by itself or just listens. Sounds.Said tells what is being spoken, and the
 * Store holds what is to outlast a play. Tests that need earlier plays write them there before
 * they open the scene.
 */
using Velundra.Games.Art.Wizard;
using Velundra.Kit;

namespace Velundra.Tests.Games.Art.Wizard;

public sealed class WizardGameTests
{
    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("WizardGame");
        Children.OnlyTaps("WizardGame");
        Children.NeverStops("WizardGame");
        Children.Listens("WizardGame");
        Children.Fumbles("WizardGame");
    }

    [Theory]
    [InlineData(2)]
    [InlineData(4)]
    public void LaterPlaysBringMoreAndTheCoverKeepsWhatWasWritten(int playsBefore)
    {
        using var play = new Play();
        Store.Set("WizardGame_Plays", playsBefore);
        // Letters of earlier plays are joined by a bar, and the newest stands last, which is why
        // the end of this text is compared with the board's target below.
        Store.Set("WizardGame_Letters", "ن|ف");
        play.Open("WizardGame");
        Assert.All(Find.Named<Wizard_GameManager>("GameManager")!.stage, piece => Assert.False(piece.IsUp));

        Children.FollowHints(play, () => Store.Int("Coins") == 1);
        play.RunUntil(() => Find.Named("CoverPlace")!.Children.Count == 1, "the letter on the cover", 12);

        Assert.Equal(playsBefore + 1, Store.Int("WizardGame_Plays"));
        Assert.EndsWith(Find.First<LetterGameplaySpawner>(inactive: true)!.Target!.letter, Store.Text("WizardGame_Letters"));
    }

    [Fact]
    public void InTheEndEachThingIsNamedWhileItIsLarge()
    {
        using var play = new Play("WizardGame", seed: 3, number: 3);
        var cards = Find.Named<Wizard_GameManager>("GameManager")!.cardsInOrder;
        Children.FollowHints(play, () => Store.Int("Coins") == 1);
        play.RunUntil(() => Sounds.Said?.Name == "wizard/win1", "Zumi's joy", 5);
        // A null stands for a name spoken while another card was the largest, so the comparison
        // with cards checks the order, the number and the size at once.
        var named = new List<Wizard_CardFlow?>();
        var last = Sounds.Said;
        // Listening begins with the words of joy, so names spoken earlier in the play don't get
        // into the list.
        play.Seen += () =>
        {
            if (Sounds.Said != last && cards.Any(card => card.Sticker?.Voice == Sounds.Said))
            {
                named.Add(cards.MaxBy(card => card.Object.LocalScale.X) is { } large && large.Sticker?.Voice == Sounds.Said ? large : null);
            }
            last = Sounds.Said;
        };
        play.Run(12);
        Assert.Equal(cards, named);
    }

    [Fact]
    public void WhoRestsWithinALetterHearsWhatIsLeftOfIt()
    {
        using var play = new Play("WizardGame");
        // The hints stop with the light more than 1 along its stroke; from then on nobody touches
        // anything, and the reminder has to come by itself.
        Children.FollowHints(play, () => Find.First<PathDragHandle>() is { Reached: > 1 });
        play.RunUntil(() => Sounds.Said?.Name == "wizard/trace-again", "the reminder", 20);
    }

    [Fact]
    public void TheChosenWandSparklesAtItsTip()
    {
        using var play = new Play("WizardGame");
        play.RunUntil(() => Find.First<Wizard_SelectionFlow>()!.IsOpen, "the wands");
        play.Tap(Find.Named("Stick.wool")!);
        var sparks = Find.Named<ParticleSystem>("HandPuff")!;
        play.RunUntil(() => sparks.Count > 0, "the sparks", 5);
        // The tip is the point (0, 1) of the hand's first child, turned into world space, as the
        // wand may be moved, tilted or scaled.
        Assert.True(Vector2.Distance(sparks.Position, Find.Named("Hand.wool")!.Children[0].ToWorld(new Vector2(0, 1))) < 0.5f, "they are elsewhere");
    }

    /// <summary>The other things say their names and hop home.</summary>
    [Fact]
    public void OnlyWhatBeginsWithTheLetterStaysOnItsCard()
    {
        using var play = new Play("WizardGame");
        var riddle = Find.First<Riddle>()!;
        // The hints are followed until there is a riddle still to solve, and then a short wait
        // lets the things reach their places, as home is read from there.
        Children.FollowHints(play, () => !riddle.IsSolved);
        play.Run(0.6f);
        var things = Find.All<Carried>().Where(thing => thing.Get<Called>() is not null).ToList();
        // Single also demands that exactly one of the things fits the card; with none or two of
        // them it throws.
        var (wrong, right) = (things.First(thing => !riddle.card.Takes(thing.Object)), things.Single(thing => riddle.card.Takes(thing.Object)));
        var home = wrong.Position;

        play.Drag(home, riddle.card.Position);
        play.Run(3);
        // Three seconds cover the spoken name and the way back, which must end at precisely the
        // place where the thing was taken.
        Assert.Equal((false, home), (riddle.IsSolved, wrong.Position));

        play.Drag(right.Position, riddle.card.Position);
        Assert.True(riddle.IsSolved);
    }
}

namespace Velundra.Games.Daily.Boxes;

/// <summary>
/// "Where is the bell?" The child opens boxes until it has come out. It hides again, and the next one is asked for: whoever has
/// listened knows where that is, too.
/// </summary>
public sealed partial class BoxSoundFinalNarrative
{
    /// <summary>So many things are asked for in each round.</summary>
    private const int InFirstRound = 2, InLastRound = 3;

    /// <summary>So often in a round a wrong thing comes back, and all have to be heard again.</summary>
    private const int MostReturns = 1;

    /// <summary>What is still to be found; the first of them now.</summary>
    private readonly List<BoxSoundObjectFinal> asked = [];
    private BoxSoundObjectFinal resultObject = null!;
    private bool isFound;
    private bool isGuessed;
    private int returns;

    private bool AsksBySound => Plays.Bring(5);

    /// <returns>Whether it is the thing that was asked for.</returns>
    public bool Answer(BoxSoundObjectFinal thing)
    {
        isFound = thing == resultObject;
        if (isFound)
        {
            asked.Remove(thing);
            gameWon = asked.Count == 0;
            Hint?.PauseTutorial();
            zumi?.Cheer();
            gameWonParticle?.Position = thing.Position;
            gameWonParticle?.Play();
        }
        else
        {
            CountGuess();
            zumi?.Wonder();
            Run(Say(Draw("wrong", 3), () => isFound));
        }
        return isFound;
    }

    /// <summary>
    /// After a wrong guess the boxes change places, and want to be heard again: so listening is quicker than guessing. What flew off
    /// comes back to play on, but not for ever.
    /// </summary>
    public IEnumerator<Wait> ListenAgain(BoxSoundBoxFinal wrong)
    {
        canPickResult = false;
        if (returns++ < MostReturns)
        {
            wrong.ComeBack();
            yield return Wait.Seconds(0.5f);
            var left = boxes.FindAll(box => box.Object.ActiveSelf);
            yield return Run(Swap(left, 3));
            left.ForEach(box => box.AskForShake());
            PointHint();
            yield return Wait.Until(() => left.TrueForAll(box => box.isBoxShaked) && !zumiController.shakingBox);
            zumiController.GoHome();
        }
        else if (asked.Remove(wrong.containedObject!))
        {
            // It has gone for good, and nobody will find it.
            Store.Set(Mistakes, Store.Int(Mistakes) + 1);
        }
        canPickResult = canPickBox = true;
        PointHint();
    }

    private IEnumerator<Wait> AskForAll()
    {
        yield return Speech.Silence();
        for (var isFirst = true; !gameWon; isFirst = false)
        {
            (resultObject, isFound, isGuessed) = (asked[0], false, false);
            resultCloud.Appear(resultObject, AsksBySound);
            // Who opens the next box sooner would still answer the question before.
            canPickResult = canPickBox = true;
            Begin("click");
            Run(Ask(isFirst));
            yield return Wait.Until(() => isFound);
            yield return Wait.Until(() => gameWon || !resultObject.IsOut, 4, "a thing back in its box");
        }
    }

    private IEnumerator<Wait> Ask(bool isFirst)
    {
        var thing = resultObject;
        bool IsPast() => isFound || resultObject != thing;
        if (AsksBySound)
        {
            yield return Run(Say(Line(isFirst ? "ask-sound" : "ask-next"), IsPast));
            if (!IsPast())
            {
                yield return Run(resultCloud.Hum());
            }
        }
        else
        {
            if (isFirst && !isLastRound)
            {
                yield return Run(Say(Line("ask"), IsPast));
            }
            yield return Run(Say(thing.type.voiceline, IsPast));
        }
        if (isFirst)
        {
            yield return Run(Say(Line("ask-end"), () => IsPast() || !canPickBox));
        }
    }

    /// <summary>Only the first guess for a thing counts.</summary>
    private void CountGuess()
    {
        Store.Set(Mistakes, Store.Int(Mistakes) + (isGuessed ? 0 : 1));
        isGuessed = true;
    }
}

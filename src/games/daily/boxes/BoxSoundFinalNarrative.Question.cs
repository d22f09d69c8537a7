namespace Velundra.Games.Daily.Boxes;

/// <summary>"Where is the bell?" The child opens boxes until it has come out.</summary>
public sealed partial class BoxSoundFinalNarrative
{
    private bool AsksBySound => Plays.Bring(5);

    /// <returns>Whether it is the thing that was asked for.</returns>
    public bool Answer(BoxSoundObjectFinal thing)
    {
        gameWon = thing == resultObject;
        if (gameWon)
        {
            Hint?.PauseTutorial();
            zumi?.Cheer();
            gameWonParticle?.Position = thing.Position;
            gameWonParticle?.Play();
        }
        else
        {
            Store.Set(Mistakes, Store.Int(Mistakes) + 1);
            zumi?.Wonder();
            Run(Say(Draw("wrong", 3), () => gameWon));
        }
        return gameWon;
    }

    /// <summary>
    /// After a wrong guess the boxes change places, and want to be heard again: so listening is quicker than guessing. What flew off
    /// comes back to play on, but not for ever.
    /// </summary>
    public IEnumerator<Wait> ListenAgain(BoxSoundBoxFinal wrong)
    {
        canPickResult = false;
        if (Store.Int(Mistakes) <= MostReturns)
        {
            wrong.ComeBack();
            yield return Wait.Seconds(0.5f);
        }
        var left = boxes.FindAll(box => box.Object.ActiveSelf);
        if (left.Count > 1)
        {
            yield return Run(Swap(left, 3));
            left.ForEach(box => box.AskForShake());
            PointHint();
            yield return Wait.Until(() => left.TrueForAll(box => box.isBoxShaked) && !zumiController.shakingBox);
            zumiController.GoHome();
        }
        canPickResult = canPickBox = true;
        PointHint();
    }

    private IEnumerator<Wait> Ask()
    {
        yield return Speech.Silence();
        resultCloud.Appear(resultObject, AsksBySound);
        canPickResult = true;
        Begin("click");
        if (AsksBySound)
        {
            yield return Run(Say(Line("ask-sound"), () => gameWon));
            yield return Run(resultCloud.Hum());
        }
        else
        {
            yield return Run(Say(Line("ask"), () => gameWon));
            yield return Run(Say(resultObject.type.voiceline, () => gameWon));
        }
        yield return Run(Say(Line("ask-end"), () => gameWon || !canPickBox));
    }
}

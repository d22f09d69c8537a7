namespace Velundra.Kit;

/// <summary>Zumi behind the cards: asks what comes next, helps whoever can't decide, and is glad with every choice.</summary>
public sealed class AskingZumi : Component
{
    public Zumi zumi = null!;
    public GameCards list = null!;

    public SoundClip[] questions = [];
    public SoundClip? waited;
    public SoundClip[] chosen = [];
    public SoundClip? again;

    /// <summary>Somebody taps beside the cards.</summary>
    public void AskAgain()
    {
        if (Sounds.Said is null && !list.isProcessingClick)
        {
            StopAll();
            Run(Ask());
        }
    }

    protected override void OnCreate() => list.Came += Answer;

    private void Answer(EndMoment moment)
    {
        switch (moment)
        {
            case EndMoment.Asked:
                Run(Ask());
                break;
            case EndMoment.Waited:
                zumi.Think();
                zumi.Say(waited);
                break;
            default:
                StopAll();
                zumi.Cheer();
                zumi.Say(moment == EndMoment.ChoseAgain ? again : Deck.Draw(chosen));
                break;
        }
    }

    private IEnumerator<Wait> Ask()
    {
        yield return Wait.Seconds(0.5f);
        yield return Speech.Silence();
        zumi.Say(Deck.Draw(questions));
        foreach (var card in list.New)
        {
            yield return Wait.Seconds(1.1f);
            zumi.Point(card);
        }
    }
}

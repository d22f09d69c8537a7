namespace Velundra.Kit;

/// <summary>Zumi behind the cards: asks what comes next, helps whoever can't decide, and is glad with every choice.</summary>
public sealed class AskingZumi : Component
{
    public Zumi zumi = null!;
    public GameSuggestionList list = null!;

    /// <summary>In the bubble stands what is said.</summary>
    public Label? words;

    public SoundClip[] questions = [];
    public SoundClip? waited;
    public SoundClip[] chosen = [];
    public SoundClip? again;
    public SoundClip? tired;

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
                Say(waited);
                break;
            case EndMoment.TimeUp:
                Run(SayGoodNight());
                break;
            default:
                StopAll();
                zumi.Cheer();
                Say(moment == EndMoment.ChoseAgain ? again : Chance.Pick(chosen));
                break;
        }
    }

    private void Say(SoundClip? line)
    {
        if (line is not null)
        {
            words?.Text = Speakers.Words(line);
        }
        zumi.Say(line);
    }

    private IEnumerator<Wait> Ask()
    {
        yield return Wait.Seconds(0.5f);
        Say(Chance.Pick(questions));
        foreach (var card in (SceneObject?[])[list.game1, list.game2])
        {
            yield return Wait.Seconds(1.1f);
            if (card is { IsActive: true })
            {
                zumi.Point(card);
            }
        }
    }

    private IEnumerator<Wait> SayGoodNight()
    {
        var line = zumi.Say(tired);
        yield return Wait.Seconds(1);
        zumi.Wave();
        yield return line;
        zumi.Sleep();
    }
}

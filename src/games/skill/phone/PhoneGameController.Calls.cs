namespace Velundra.Games.Skill.Phone;

/// <summary>What the telephone does: it calls, somebody answers, and in the end it rings itself.</summary>
public sealed partial class PhoneGameController
{
    private const int Nothing = 4;
    private const int Calling = 8;

    /// <summary>Which of the clips answers which number.</summary>
    private static readonly Dictionary<string, int> Answers = new() { ["125"] = 9, ["115"] = 10, ["110"] = 11 };

    public TeaTable tea = null!;
    public ParticleSystem? rain;
    public SceneObject? rainbow;
    public ParticleSystem? flowers;
    public SoundClip? ring;
    public SoundClip? ringing;
    public SoundClip? thanks;

    private float musicVolume;

    private static AudioSource? Music => Find.Named<AudioSource>("Music");

    private bool IsCalling => call is { IsDone: false };

    public void CallMember()
    {
        if (!Answers.TryGetValue(PhoneNumber.Text, out var answer))
        {
            return;
        }
        if (isOnWay || isHelped)
        {
            // Another call must not send them home again.
            off();
            receiver?.Refuse();
            return;
        }
        Stop(call);
        call = Run(PlayMusicSequence(answer, IsRight));
    }

    /// <summary>The telephone rings: everybody outside has come to say thank you, and the flowers come through the line.</summary>
    protected override float Finale()
    {
        Run(Thank());
        return Plays.Bring(TeaForAll) ? 11 : 7.5f;
    }

    private void Offer(bool canCall)
    {
        if (oNcallButton.ActiveSelf != canCall)
        {
            oNcallButton.ActiveSelf = canCall;
            offcallButton.ActiveSelf = !canCall;
        }
        hasPlayed = canCall;
    }

    private IEnumerator<Wait> PlayMusicSequence(int mainMusicId, bool isNeeded)
    {
        Music?.FadeTo(0, 0.2f);
        receiver?.PunchTurn(6, 1.2f, 8);
        isOnWay = isNeeded;
        Offer(false);
        PhoneNumber.Text = "";
        playeMusic(Calling);
        if (isNeeded)
        {
            Hint?.PauseTutorial();
        }
        else
        {
            PointHint();
        }
        yield return Wait.Seconds(1.5f);
        yield return Speech.Silence(3);
        playeMusic(mainMusicId);
        if (isNeeded)
        {
            if (trouble == order[1] && Plays.Bring(SheepOnRoad))
            {
                yield return Run(MakeWay());
            }
            yield return Run(trouble.Arrive(1));
            yield return Run(LendHand());
            // Whoever answers speaks on, and the next one may be called meanwhile.
            (isHelped, isOnWay) = (true, false);
            Run(EndCall());
            yield break;
        }
        yield return Wait.Until(() => playaudiosource is not { IsPlaying: true }, 12, "the answer on the telephone");
        Music?.FadeTo(musicVolume, 0.6f);
        playaudiosource?.Play(lernSound[Nothing]);
    }

    /// <summary>The child can help outside, too; else they manage alone.</summary>
    private IEnumerator<Wait> LendHand()
    {
        var help = Run(trouble.Help());
        Hint?.ResetValues();
        PointHint();
        if (isGuided)
        {
            Hint?.SetTutorial("");
        }
        yield return help;
        Hint?.PauseTutorial();
    }

    private IEnumerator<Wait> EndCall()
    {
        yield return Speech.Silence();
        if (!IsCalling)
        {
            Music?.FadeTo(musicVolume, 0.6f);
        }
    }

    /// <summary>Sheep stand in the road, and the car honks behind them until the child has sent them home.</summary>
    private IEnumerator<Wait> MakeWay()
    {
        yield return Run(trouble.Arrive(0.32f));
        flock.Come();
        playaudiosource.SayWhenQuiet(flock.task, () => flock.Next is null);
        Hint?.ResetValues();
        while (flock.Next is not null)
        {
            PointHint();
            yield return Wait.Frame;
        }
        Hint?.PauseTutorial();
    }

    /// <summary>Zumi has an idea, and grandmother a better one. A brisk child is spared both.</summary>
    private IEnumerator<Wait> Warn()
    {
        yield return Speech.Silence();
        if (Speech.IsBrisk)
        {
            yield break;
        }
        winzumy?.Play(stageVoices[1]);
        yield return Wait.Until(() => winzumy is not { IsPlaying: true }, 6, "Zumi's idea");
        grandmother?.Do("Talking");
        if (grandmother is not null)
        {
            yield return grandmother.Say(lernSound[Never]);
        }
    }

    private IEnumerator<Wait> Thank()
    {
        for (var time = 0; time < 2; time++)
        {
            GameSounds.Effects?.PlayOneShot(ring);
            receiver?.PunchPlace(new Vector2(0, 0.3f), 0.8f, 9);
            yield return Wait.Seconds(0.9f);
        }
        winzumy.SayWhenQuiet(ringing);
        trouble.End();
        rain?.Stop();
        receiver?.MoveBy(new Vector2(0, 0.9f), 0.4f).Ease(Ease.OutBack);
        receiver?.TurnTo(16, 0.4f);
        yield return Wait.Seconds(1);
        rainbow.Switch(true);
        hen.Hatch();
        for (var i = 0; i < order.Count; i++)
        {
            order[i].ComeBack(-4.85f + i * 2.55f);
        }
        yield return Wait.Seconds(1);
        playaudiosource.SayWhenQuiet(thanks);
        zumi?.Cheer();
        if (Plays.Bring(TeaForAll))
        {
            foreach (var card in cards)
            {
                card.Object.ScaleTo(0, 0.3f).Ease(Ease.InBack);
            }
            yield return Run(tea.Invite(grandmother));
        }
        else
        {
            flowers?.Play();
            grandmother?.Clap();
        }
    }
}

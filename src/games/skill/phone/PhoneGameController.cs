using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Phone;

/// <summary>
/// Outside somebody needs help, and the child calls those who bring it: a calm voice answers, and their car comes into
/// the street. First the hand shows the number, then the child finds it among the cards, at last the cards hide it. Whoever
/// dials on in vain finds all keys asleep but the right one.
/// </summary>
public sealed partial class PhoneGameController : ClassicSkillGame
{
    /// <summary>What each of these plays brings.</summary>
    private const int HenOnKeys = 2, SheepOnRoad = 3, TeaForAll = 5;

    private const int Steps = 3;
    private const int Press = 3;
    private const int Never = 6;
    private const int Longest = 6;

    /// <summary>After so many wrong digits for one call the other keys fall asleep.</summary>
    private const int Patience = 6;

    /// <summary>Every so many sleeping keys that snore, the one that is awake presses itself.</summary>
    private const int Snores = 4;

    /// <summary>After so many, who presses a key twice means the number that is needed.</summary>
    private const int Slips = 2;

    public Label PhoneNumber = null!;
    public SceneObject oNcallButton = null!;
    public SceneObject offcallButton = null!;

    public List<StreetTrouble> troubles = [];
    public List<EmergencyCard> cards = [];

    /// <summary>From 0 to 9.</summary>
    public List<SceneObject> keys = [];

    public Person? grandmother;
    public SceneObject? receiver;
    public WetHen hen = null!;
    public Flock flock = null!;
    public SoundClip? WinSound;

    /// <summary>Zumi may say a word after so many seconds.</summary>
    public float resetInterval = 6;

    /// <summary>The call button has been offered for the number now on the display.</summary>
    [NotInScene]
    public bool hasPlayed;

    private readonly List<StreetTrouble> order = [];
    private StreetTrouble trouble = null!;
    private Routine? call;
    private Routine? warning;
    private bool isHelped;
    private bool isOnWay;
    private bool isGuided;
    private int wrongDigits;
    private int snores;

    /// <summary>This game keeps no score: nobody should hurry here.</summary>
    protected override IReadOnlyList<string> Skills => [];

    private bool IsRight => PhoneNumber.Text == trouble.number;

    /// <summary>What is dialled leads to the number that is needed.</summary>
    private bool IsOnTrack => trouble.number.StartsWith(PhoneNumber.Text, StringComparison.Ordinal);

    private EmergencyCard Card => cards[troubles.IndexOf(trouble)];

    /// <summary>The display is empty again.</summary>
    public void off()
    {
        PhoneNumber.Text = "";
        Offer(false);
        PointHint();
    }

    /// <summary>Grandmother knows all the numbers.</summary>
    public void AskGrandmother()
    {
        grandmother?.Do("Talking");
        if (!isOnWay && !isHelped && !hen.IsAwaited)
        {
            Card.Show();
        }
    }

    /// <summary>A key that was pressed twice in one go counts once, unless a number of help goes on like that.</summary>
    public bool IsSlip(string digit)
    {
        var dialled = PhoneNumber.Text + digit;
        return !(wrongDigits < Slips ? [.. Answers.Keys] : new[] { trouble.number }).Any(one => one.StartsWith(dialled, StringComparison.Ordinal));
    }

    /// <summary>A sleeping key was touched.</summary>
    public void Snored()
    {
        if (++snores % Snores == 0 && keys.Find(key => !key.Need<Number>().IsAsleep) is { } awake && !isOnWay && !isHelped)
        {
            awake.Hop(0.2f);
            awake.Need<Number>().Press();
        }
    }

    /// <summary>A digit has been added.</summary>
    public void Dialled()
    {
        if (!IsOnTrack && !isOnWay && !isHelped)
        {
            CountMistake();
            Hint?.AddMistake();
            if (++wrongDigits == Patience)
            {
                off();
            }
        }
        PointHint();
        if (isGuided && !isHelped)
        {
            Hint?.SetTutorial("");
        }
    }

    public override void playeMusic(int number)
    {
        if (number == Calling)
        {
            // It rings beside whoever speaks.
            GameSounds.Effects?.PlayOneShot(lernSound[number]);
        }
        else
        {
            base.playeMusic(number);
        }
        SkillRecords.AddBadge("MathGenius");
        SkillRecords.MarkPlayed();
    }

    /// <summary>Parents read how many games were finished, not how many calls were made.</summary>
    protected override void OnWon()
    {
        base.OnWon();
        SkillRecords.CountPlay();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Find.First<Reminder>()?.Task = Task;
        musicVolume = Music?.Volume ?? 0;
        troubles.ForEach(one => one.Prepare());
        order.AddRange(Deck.Draw("Phone.troubles", troubles, Steps));
        playaudiosource?.Play(Deck.Draw([.. lernSound.Take(3)]));
        Run(TryPlayAudio(resetInterval));
        hen.Object.ActiveSelf = Plays.Bring(HenOnKeys);
        Run(Stages.Play(Steps, Build, () => isHelped, Leave, Win));
    }

    protected override void OnFrame()
    {
        var length = PhoneNumber.Text.Length;
        if (length == 3 && !hasPlayed && Answers.ContainsKey(PhoneNumber.Text))
        {
            Offer(true);
            PointHint();
            playaudiosource.SayWhenQuiet(lernSound[Press], () => !hasPlayed || isOnWay);
        }
        else if (length > 3)
        {
            Offer(false);
            if (length >= Longest)
            {
                off();
            }
            // The red button has come.
            PointHint();
        }
    }

    /// <summary>
    /// The next digit, the green button, or the red one where something else has been dialled. Another number of help has no red
    /// one: there somebody answers who can't help here.
    /// </summary>
    protected override void PointHint()
    {
        var dialled = PhoneNumber.Text;
        var digit = IsOnTrack && dialled.Length < 3 ? keys[trouble.number[dialled.Length] - '0'] : null;
        foreach (var key in keys)
        {
            key.Need<Number>().IsAsleep = wrongDigits >= Patience && key != digit;
        }
        Hint?.GetObject(flock.Next ?? trouble.AtWork ?? (hen.IsAwaited ? hen.Object : digit ?? (offcallButton.ActiveSelf ? offcallButton : oNcallButton)), null);
    }

    private void Build(int stage)
    {
        (trouble, isHelped, isGuided, wrongDigits) = (order[stage], false, stage == 0, 0);
        off();
        trouble.Begin();
        foreach (var card in cards)
        {
            card.IsHidden = stage == Steps - 1;
        }
        Run(Ask());
        PointHint();
        if (isGuided)
        {
            Card.Object.ScaleTo(1.14f, 0.5f).Ease(Ease.OutBack);
            Hint?.SetTutorial("");
        }
    }

    /// <summary>Grandmother has the last word about the call before, and nobody can dial while the hen sits there.</summary>
    private IEnumerator<Wait> Ask()
    {
        if (warning is { IsDone: false })
        {
            yield return warning;
        }
        if (hen.IsAwaited)
        {
            playaudiosource.SayWhenQuiet(hen.task, () => !hen.IsAwaited);
            yield return Wait.Until(() => !hen.IsAwaited);
        }
        playaudiosource.SayWhenQuiet(trouble.ask, () => isOnWay || isHelped || IsCalling || (Speech.IsBrisk && PhoneNumber.Text != ""));
        if (isGuided)
        {
            playaudiosource.SayWhenQuiet(Card.voice, () => PhoneNumber.Text != "" || IsCalling);
        }
    }

    /// <summary>What there is to do now.</summary>
    private SoundClip? Task() => flock.Next is not null ? flock.task
        : isOnWay || isHelped ? null
        : hen.IsAwaited ? hen.task
        : hasPlayed ? lernSound[Press]
        : trouble.ask;

    private float Leave(int stage)
    {
        if (stage == 1)
        {
            ChangeImageColor(stage);
            zumi?.Cheer();
            warning = Run(Warn());
        }
        else
        {
            PraiseStage(stage);
        }
        GameSounds.Effects?.PlayOneShot(WinSound);
        foreach (var card in cards)
        {
            card.Object.ScaleTo(1, 0.3f);
        }
        if (stage == Steps - 1)
        {
            return 1.4f;
        }
        // They wave goodbye, and the next one is seen outside.
        CallLater(trouble.End, 1.2f);
        return 1.8f;
    }
}

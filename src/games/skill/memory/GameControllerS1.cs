using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Memory;

/// <summary>
/// Pairs of cards on a flying carpet: first all show their faces, then the child finds the twins. Each pair lets the carpet
/// rise, and each round has two cards more. Who has seen enough begins by touching a card.
/// </summary>
public sealed class GameControllerS1 : ClassicSkillGame
{
    private const int Steps = 3;
    private const int Pairs = 9;

    /// <summary>After so many vain tries the twin of an open card gives a sign.</summary>
    private const int Patience = 2;

    public Picture? bgImage;

    /// <summary>With the number of the round it is how long the faces can be seen.</summary>
    public float TimerOnShoiw = 1;

    public AddButonScriptS1 addButtonScript = null!;
    public Picture[] puzzleSprites = [];

    /// <summary>What the faces are called, in the same order.</summary>
    public SoundClip[] names = [];

    public SoundClip[] AudiClipMach = [];
    public SoundClip? CorrectSound;
    public SoundClip? WrongSound;
    public SoundClip? WinSound;
    public SoundClip? turn;
    public ParticleSystem? pe;

    /// <summary>Sinks while the carpet rises.</summary>
    public SceneObject? sky;
    public Animator? flight;
    public SoundClip? swoosh;
    public SoundClip? surprise;

    /// <summary>Zumi's remarks, one for every tap on him.</summary>
    public List<SoundClip> allVocieZumy = [];

    private PuzzleCard? firstGuess;
    private PuzzleCard? secondGuess;

    /// <summary>Pairs found in this round, and in the whole game.</summary>
    private int correctGuessCount;
    private int n;
    private int vain;
    private bool isDealing;
    private bool isShowing;

    protected override IReadOnlyList<string> Skills => ["Memory", "Attention"];

    protected override IReadOnlyList<string> Badges => ["PuzzleExpert"];

    protected override bool MarksScenePlayed => true;

    private List<PuzzleCard> Cards => addButtonScript.Buttons;

    public void PlayRandomVoice() => winzumy.Remark(allVocieZumy);

    public void PickPuzzle(PuzzleCard button)
    {
        if (isShowing)
        {
            Hide();
            return;
        }
        if (isDealing || button.IsOpen || button.IsFound || hasWon)
        {
            return;
        }
        if (secondGuess is not null)
        {
            // "One moment!"
            button.Object.Hop(0.05f);
            return;
        }
        button.Turn(open: true);
        GameSounds.Effects?.PlayOneShot(turn);
        audioSource1?.Play(names.ElementAtOrDefault(Array.IndexOf(puzzleSprites, button.Face)));
        if (firstGuess is null)
        {
            firstGuess = button;
            if (vain >= Patience)
            {
                Cards.Find(card => card != button && card.Face == button.Face)?.Object.Hop();
            }
            return;
        }
        secondGuess = button;
        Run(CheckIfThePuzzlesMatch());
    }

    protected override void OnStart()
    {
        base.OnStart();
        PlayIntro(audioSource1, AudiClipMach);
        PlayStages(Steps, Deal, () => correctGuessCount * 2 == Cards.Count, RepeatGame);
    }

    protected override float Finale()
    {
        addButtonScript.DestroyButtons();
        winzumy.SayWhenQuiet(surprise);
        GameSounds.Effects?.PlayOneShot(swoosh);
        flight?.Trigger("Loop");
        return 3.4f;
    }

    private void Deal(int stage)
    {
        correctGuessCount = 0;
        addButtonScript.InstantiateButtons(4 + stage * 2);
        ShufflePuzzlePieces.ShuffleChildren(Cards);
        var faces = Deck.Draw("Memory.faces", puzzleSprites, Cards.Count / 2);
        for (var i = 0; i < Cards.Count; i++)
        {
            Cards[i].Print(faces[i / 2], bgImage);
        }
        Run(Show(TimerOnShoiw + 3 + stage * 2));
    }

    /// <summary>All faces can be seen for a while; a touch ends it.</summary>
    private IEnumerator<Wait> Show(float seconds)
    {
        isDealing = true;
        yield return Wait.Seconds(0.8f);
        (isDealing, isShowing) = (false, true);
        Cards.ForEach(card => card.Turn(open: true));
        var end = Clock.Now + seconds;
        yield return Wait.Until(() => !isShowing || Clock.Now >= end);
        Hide();
    }

    private void Hide()
    {
        if (isShowing)
        {
            isShowing = false;
            GameSounds.Effects?.PlayOneShot(turn);
            Cards.ForEach(card => card.Turn(open: false));
        }
    }

    private IEnumerator<Wait> CheckIfThePuzzlesMatch()
    {
        yield return Wait.Seconds(0.75f);
        var isPair = firstGuess!.Face == secondGuess!.Face;
        GameSounds.Effects?.PlayOneShot(isPair ? CorrectSound : WrongSound);
        foreach (var card in new[] { firstGuess, secondGuess })
        {
            if (isPair)
            {
                pe?.Object.Position = card.Position;
                pe?.Play();
                card.Leave();
            }
            else
            {
                card.Turn(open: false);
            }
        }
        if (isPair)
        {
            vain = 0;
            Rise();
            VoicePool.MaybePraise(audioSource1);
            zumi?.Clap();
        }
        else
        {
            vain++;
            VoicePool.MaybeEncourage(audioSource1);
            zumi?.Think();
        }
        yield return Wait.Seconds(0.25f);
        firstGuess = secondGuess = null;
        correctGuessCount += isPair ? 1 : 0;
    }

    /// <summary>The last pair brings the carpet up to the stars.</summary>
    private void Rise()
    {
        n++;
        sky?.MoveYTo(7.5f - 15f * n / Pairs, 1.6f).Ease(Ease.InOutSine);
    }

    private float RepeatGame(int stage)
    {
        GameSounds.Effects?.PlayOneShot(WinSound);
        return 1.4f;
    }
}

namespace Velundra.Games.Daily.Balloon;

/// <summary>Two columns of buttons. Whoever is awake pumps, and wakes one on the other side; whoever sleeps honks when it is pressed.</summary>
public sealed class PumpButtons : Component
{
    private const int Left = 0, Right = 1;

    /// <summary>After so many seconds of rest those that are awake beckon.</summary>
    private const float Rest = 4;

    /// <summary>So long everybody looks at whoever was woken by mistake: looking is quicker than trying.</summary>
    private const float Laughing = 1.1f;

    public List<PumpButton> leftBtn = [];
    public List<PumpButton> rightBtn = [];
    public int btnCount = 3;

    /// <summary>Both columns.</summary>
    public SceneObject buttons = null!;
    public SoundClip? honk;
    public SoundClip[] darkVoices = [];

    private float idleBtnTimer;
    private int honks;
    private double laughsUntil;
    private Routine? hint;

    /// <summary>Those that are awake.</summary>
    [NotInScene]
    public List<int> leftButtonIndex { get; } = [];

    [NotInScene]
    public List<int> rightButtonIndex { get; } = [];

    /// <summary>How often somebody asleep was pressed in this minute.</summary>
    [NotInScene]
    public int AllHonks { get; set; }

    /// <summary>Somebody asleep has honked, and nobody pumps before that is over.</summary>
    public bool IsLaughing => Clock.Now < laughsUntil;

    private IEnumerable<PumpButton> All => leftBtn.Concat(rightBtn);

    private BalloonGame_AudioManager Audio => Need<BalloonGame_AudioManager>();

    public void Come()
    {
        idleBtnTimer = 0;
        buttons.ActiveSelf = true;
        buttons.PunchScale(0.04f, 0.5f, 3);
    }

    /// <summary>One on each side wakes up.</summary>
    public void Wake()
    {
        LightOne(Left);
        LightOne(Right);
        PointHint();
    }

    /// <summary>It has pumped, and sleeps now.</summary>
    /// <returns>Whether it was awake.</returns>
    public bool Take(int btnIndex, int sideIndex)
    {
        if (!Side(sideIndex)[btnIndex].Interactable)
        {
            return false;
        }
        (idleBtnTimer, honks) = (0, 0);
        StopBeckoning();
        Side(sideIndex)[btnIndex].Light(false);
        Lit(sideIndex).Remove(btnIndex);
        return true;
    }

    /// <summary>Somebody asleep was pressed: it honks, and after a few times Zumi says what helps.</summary>
    public void Honk()
    {
        AllHonks++;
        laughsUntil = Clock.Now + Laughing;
        Audio.sfxAudioSource.PlayOneShot(honk, 0.7f);
        if (++honks % 4 == 2)
        {
            Audio.PlayClip(Deck.Draw(darkVoices));
        }
    }

    public void LightOne(int side)
    {
        var lit = Lit(side);
        if (lit.Count >= btnCount)
        {
            lit.Clear();
            Side(side).ForEach(button => button.Light(false));
        }
        var free = Enumerable.Range(0, btnCount).Except(lit).ToList();
        var index = Chance.Pick(free);
        lit.Add(index);
        Side(side)[index].Light(true);
    }

    public void PointHint() => HandTutorial.Here?.GetObject(All.FirstOrDefault(button => button.Interactable)?.Object!, null);

    /// <summary>All fall asleep.</summary>
    public void Darken()
    {
        StopBeckoning();
        leftButtonIndex.Clear();
        rightButtonIndex.Clear();
        foreach (var button in All)
        {
            button.Light(false);
        }
    }

    /// <summary>While the minute runs, nobody waits for long without being shown who is awake.</summary>
    public void Watch()
    {
        idleBtnTimer += Clock.Delta;
        if (idleBtnTimer >= Rest && hint is null or { IsDone: true })
        {
            hint = Run(Beckon());
        }
    }

    private List<PumpButton> Side(int side) => side == Left ? leftBtn : rightBtn;

    private List<int> Lit(int side) => side == Left ? leftButtonIndex : rightButtonIndex;

    private void StopBeckoning()
    {
        if (hint is { IsDone: false })
        {
            Stop(hint);
            hint = null;
            foreach (var button in All)
            {
                button.Object.ScaleTo(1, 0.1f);
            }
        }
    }

    /// <summary>Whoever is awake grows three times: here!</summary>
    private IEnumerator<Wait> Beckon()
    {
        var awake = All.Where(button => button.Interactable).ToList();
        for (var i = 0; i < 6 && awake.Count > 0; i++)
        {
            foreach (var button in awake)
            {
                button.Object.ScaleTo(i % 2 == 0 ? 1.1f : 1, 0.2f).Ease(Ease.Linear);
            }
            yield return Wait.Seconds(0.2f);
        }
        idleBtnTimer = 0;
    }
}

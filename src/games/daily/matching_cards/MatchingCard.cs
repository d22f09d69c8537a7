namespace Velundra.Games.Daily.MatchingCards;

/// <summary>A window with a neighbour behind its shutters. A tap opens it.</summary>
public sealed class MatchingCard : Component
{
    public MatchingGameManager mgms = null!;

    /// <summary>Who looks out.</summary>
    public SpriteRenderer icon = null!;
    public Animator anim = null!;

    /// <summary>Notes rise from it while somebody plays.</summary>
    public ParticleSystem? notes;

    /// <summary>It is opening, or waits to be judged.</summary>
    [NotInScene]
    public bool inAnimation;

    /// <summary>It belongs to a found pair.</summary>
    [NotInScene]
    public bool isCorrect;

    private SoundClip? plays;

    /// <summary>The same for both windows of a pair.</summary>
    [NotInScene]
    public int matchingIndex { get; private set; }

    [NotInScene]
    public SoundClip? nameClip { get; private set; }

    [NotInScene]
    public string cardName { get; private set; } = "";

    [NotInScene]
    public bool IsOpen { get; private set; }

    public void MoveIn(MatchingGameManager.Card neighbour, int index)
    {
        (icon.Picture, nameClip, cardName, plays) = (neighbour.icon, neighbour.clip, neighbour.name, neighbour.plays);
        matchingIndex = index;
        inAnimation = IsOpen = false;
        anim.Play("Arrive");
    }

    public void Open()
    {
        IsOpen = true;
        anim.Trigger("Reveal");
    }

    public void Shut()
    {
        inAnimation = IsOpen = false;
        mgms.orchestra.Hush(plays);
        anim.Trigger("Hide");
    }

    public void BeFound()
    {
        isCorrect = true;
        mgms.orchestra.PlayOn(plays);
        anim.Trigger("Correct");
        notes?.Play();
    }

    /// <summary>The street is left behind.</summary>
    public void Leave()
    {
        StopAll();
        inAnimation = false;
        matchingIndex = 0;
        notes?.Stop();
        if (Object.IsActive)
        {
            anim.TakeBack("Hide");
            anim.Trigger("NextLevel");
        }
    }

    /// <summary>Not now: somebody knocks back, waves, or plays a little alone.</summary>
    public void PlayForbidden()
    {
        anim.Trigger("Forbidden");
        mgms.effectAudio.PlayOneShot(mgms.forbiddenEffectClip);
        if (IsOpen)
        {
            mgms.orchestra.Solo(plays);
        }
    }

    /// <summary>For the moment at which the shutters meet.</summary>
    public void PlayFoldBackSound() => mgms.effectAudio.PlayOneShot(mgms.foldBackEffectClip);

    /// <summary>For the moment at which a pair is found.</summary>
    public void CorrectCelebrationEffect() => mgms.celebrationEffect?.Copy(null, Position).Destroy(1.5f);

    protected override void OnPress(Touch touch)
    {
        if (mgms.BeginWith(this))
        {
            Run(RevealCard());
            return;
        }
        if (isCorrect || inAnimation || (mgms.selectIsForbidden && !mgms.HasPendingWrongCards))
        {
            PlayForbidden();
            return;
        }
        if (mgms.HasPendingWrongCards)
        {
            mgms.HidePendingWrongCards();
        }
        mgms.effectAudio.PlayOneShot(mgms.foldEffectClip);
        Run(RevealCard());
    }

    private IEnumerator<Wait> RevealCard()
    {
        inAnimation = true;
        if (!IsOpen)
        {
            Open();
        }
        mgms.orchestra.PlayOn(plays);
        return mgms.Judge(this);
    }
}

namespace Velundra.Games.Vehicles.SwimRace;

/// <summary>The rope across the finish, which the first swimmer cuts. It pays the star, whoever that is.</summary>
public sealed class SwimFinishRope : Component
{
    public Animator? ropeAnimator;
    public string cutAnimTrigger = "Cut";

    /// <summary>Zumi, who has held it.</summary>
    public Animator? Zumi;
    public ParticleSystem? p_win;

    /// <summary>Comes to the front when it is cut.</summary>
    public SpriteRenderer? targetRenderer;
    public int cutSortingOrder = 10;
    public bool autoCaptureInitialOrder = true;
    public int initialSortingOrder;
    public SoundClip? snip;

    public event Action? OnRopeCut;

    [NotInScene]
    public bool IsCut { get; private set; }

    public void PlayCutAnimation()
    {
        if (IsCut)
        {
            return;
        }
        IsCut = true;
        Sounds.PlayAt(snip, Position);
        p_win?.Play();
        Find.First<targetFrameRate>()?.GrantWinReward();
        targetRenderer?.Order = cutSortingOrder;
        if (ropeAnimator?.HasValue(cutAnimTrigger) == true)
        {
            ropeAnimator.Trigger(cutAnimTrigger);
        }
        if (Zumi is not null)
        {
            Zumi.Object.ActiveSelf = true;
            Zumi.Trigger("Finish");
        }
        OnRopeCut?.Invoke();
    }

    public void ResetRope()
    {
        IsCut = false;
        targetRenderer?.Order = initialSortingOrder;
        ropeAnimator?.Play("Whole", 0);
    }

    protected override void OnCreate()
    {
        ropeAnimator ??= Get<Animator>();
        Get<Collider>()?.IsTrigger = true;
        if (autoCaptureInitialOrder && targetRenderer is not null)
        {
            initialSortingOrder = targetRenderer.Order;
        }
    }

    protected override void OnContactEnter(Collider other)
    {
        if (other.Object.Tag == "Player" || other.Object.GetAbove<SwimCharacterController>() is not null)
        {
            PlayCutAnimation();
        }
    }
}

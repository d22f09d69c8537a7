namespace Velundra.Kit;

/// <summary>
/// The star jar: it shows the wallet and never changes it. Who brings stars shows the jar, waits until it is ready,
/// opens the lid, hands over one star after the other, and asks it to close.
/// </summary>
public sealed class StarContainer : Component
{
    private const string Ready = "Idle";

    private Vector2 initialScale;
    private Routine? closeRoutine;
    private Tween? popRoutine;
    private bool isVisible;
    private bool isOpen;

    public Label? starCountText;
    public int capacity = 100;
    public int currentStars;
    public float closeDelay = 1;
    public SpriteRenderer? fillRenderer;

    /// <summary>From the empty jar to the full one, for a jar without a <see cref="heap"/>.</summary>
    public List<Picture> fillSprites = [];

    /// <summary>Shows every star by itself.</summary>
    public StarHeap? heap;
    public Animator animator = null!;
    public string downBoolName = "";
    public float popScaleMultiplier = 1.2f;
    public float popDuration = 0.2f;
    public ParticleSystem? reward;
    public SpriteRenderer? glowRenderer;
    public float minGlowAlpha = 0.1f;
    public float maxGlowAlpha = 1;
    public float moveDuration = 1.5f;
    public float curveHeight = 1;

    /// <summary>The mouth.</summary>
    public SceneObject point1 = null!;

    /// <summary>Where a star rests in a jar without a <see cref="heap"/>.</summary>
    public SceneObject? point2;
    public SceneObject? starBarMask;
    public SoundClip? arrival;
    public SoundClip? lid;

    /// <summary>Heard when somebody touches the jar to see how many stars there are.</summary>
    public SoundClip? rattle;

    /// <summary>The fill follows the wallet; off while somebody counts <see cref="currentStars"/> by himself.</summary>
    public bool updateMode = true;

    /// <summary>Stars of the wallet that are still seen somewhere else, such as today's in their row.</summary>
    [NotInScene]
    public int Elsewhere { get; set; }

    /// <summary>Whether it has been shown to its end and can be opened.</summary>
    [NotInScene]
    public bool IsReady => animator.State is { Name: Ready, Progress: >= 1 };

    private static int Wallet => Store.Int(ReturnProtocol.Coins);

    public void ShowContainer()
    {
        if (!isVisible)
        {
            isVisible = true;
            animator.Trigger("Show");
        }
    }

    public void OpenLid()
    {
        if (!isOpen)
        {
            starBarMask.Switch(true);
            isOpen = true;
            animator.Set("Open", true);
            Sounds.PlayAt(lid);
        }
    }

    public void PrepareContainer()
    {
        ShowContainer();
        OpenLid();
    }

    /// <summary>Flies a star to the mouth, counts it and lets it fall in.</summary>
    public Routine StartMoveToJar(SceneObject star) => Run(MoveToJar(star));

    public void AddStar()
    {
        currentStars = Math.Min(currentStars + 1, capacity);
        Elsewhere = Math.Max(0, Elsewhere - 1);
        UpdateFillSprite();
        if (starBarMask is { Parent: not null })
        {
            // It stays in its place while the jar pops.
            starBarMask.SetParent(null);
        }
        PlayPopEffect();
        reward?.Play();
        Sounds.PlayAt(arrival);
        UpdateStarCountText();
    }

    /// <summary>A second request begins the wait anew.</summary>
    public void StartCloseDelay()
    {
        Stop(closeRoutine);
        closeRoutine = Run(Close());
    }

    public void UpdateFillSprite()
    {
        heap?.Fill(currentStars);
        var full = (float)currentStars / capacity;
        if (fillRenderer is not null && fillSprites.Count > 0)
        {
            var index = (int)Math.Round((double)(full * (fillSprites.Count - 1)));
            fillRenderer.Picture = fillSprites[Math.Clamp(index, 0, fillSprites.Count - 1)];
        }
        else if (heap is null)
        {
            return;
        }
        glowRenderer?.Alpha = minGlowAlpha + Math.Clamp(full, 0, 1) * (maxGlowAlpha - minGlowAlpha);
    }

    /// <summary>A star was spent.</summary>
    public void InBuyFillSprite()
    {
        currentStars--;
        UpdateFillSprite();
    }

    public void UpdateStarCountText() => starCountText?.Text = $"{Wallet}";

    /// <summary>The number has been seen.</summary>
    public void HideCountSoon()
    {
        CancelCalls(HideCount);
        CallLater(HideCount, 3);
    }

    public void PlayPopEffect()
    {
        popRoutine?.Stop();
        popRoutine = Object.ScaleTo(initialScale * popScaleMultiplier, popDuration / 2).From(initialScale).Ease(Ease.Linear).BackAndForth(2);
    }

    protected override void OnCreate()
    {
        initialScale = Object.LocalScale;
        Object.Tag = "StarJar";
    }

    protected override void OnPress(Touch touch)
    {
        Sounds.PlayAt(rattle);
        heap?.Stir();
        PlayPopEffect();
        UpdateStarCountText();
        HideCountSoon();
    }

    protected override void OnFrame()
    {
        if (updateMode)
        {
            currentStars = Math.Max(0, Wallet - Elsewhere);
            UpdateFillSprite();
        }
        capacity = Math.Max(100, currentStars);
    }

    private void HideCount() => starCountText?.Text = "";

    private IEnumerator<Wait> MoveToJar(SceneObject star)
    {
        star.Get<Animator>()?.Enabled = false;
        star.SetParent(Object);
        if (heap is not null)
        {
            star.ScaleTo(heap.Scale, moveDuration);
        }
        yield return Run(StarFlight.Along(star, star.Position, point1.Position, curveHeight, moveDuration));
        if (heap is not null)
        {
            // From here on it is one of those in the heap, between the front of the glass and the back.
            heap.Drop(star.Position, star.Angle);
            star.Need<Renderer>().Visible = false;
            AddStar();
            yield break;
        }
        AddStar();
        if (point2 is not null)
        {
            yield return Run(StarFlight.Along(star, point1.Position, point2.Position, curveHeight, moveDuration));
        }
    }

    private IEnumerator<Wait> Close()
    {
        yield return Wait.Seconds(closeDelay);
        animator.Set("Open", false);
        starBarMask?.SetParent(Object);
        isOpen = false;
        // No animation is waited for without end.
        yield return Wait.Until(() => animator.State.Name == Ready, 5, "the jar to rest");
        if (downBoolName.Length > 0)
        {
            animator.Set(downBoolName, true);
            starBarMask.Switch(false);
            yield return Wait.Frame;
            animator.Set(downBoolName, false);
        }
        isVisible = false;
    }
}

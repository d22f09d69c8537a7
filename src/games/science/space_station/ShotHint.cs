namespace Velundra.Games.Science.SpaceStation;

/// <summary>Tells the hint hand where to pull Zumi to, for a shot that hits the nearest letter of the word. After vain shots it shows that.</summary>
public sealed class ShotHint : Component
{
    /// <summary>After so many the hand comes.</summary>
    private const int HandComes = 2;

    /// <summary>Seconds from one thought about the best shot to the next.</summary>
    private const float Thinking = 0.25f;

    public LetterFlock letters = null!;
    public SlingshotLauncher playerLauncher = null!;

    /// <summary>What there is to touch between two words.</summary>
    [NotInScene]
    public SceneObject? Toy { get; set; }

    private float nextThought;
    private int missed;

    public void CountMiss() => missed++;

    public void Succeed() => missed = 0;

    /// <summary>There is something new to hit.</summary>
    public void Think()
    {
        nextThought = Thinking;
        var hand = HandTutorial.Here;
        if (playerLauncher is not { isInputActive: true, IsAtRest: true } || letters.FindClosestLetter() is not { } letter)
        {
            // Where to pull to from there is known when he is there.
            hand?.Point(Toy);
            return;
        }
        Position = playerLauncher.aim.PullTo(letter.Position);
        hand?.gameType = "drag";
        hand?.GetObject(playerLauncher.Object, Object);
        if (missed >= HandComes)
        {
            missed = 0;
            hand?.SetTutorial("drag");
        }
    }

    protected override void OnStart()
    {
        // It shows one of many shots, and comes when some have missed: not after every three.
        HandTutorial.Here?.IsFree = true;
    }

    protected override void OnFrame()
    {
        if (!playerLauncher.IsDragging && (nextThought -= Clock.Delta) <= 0)
        {
            Think();
        }
    }
}

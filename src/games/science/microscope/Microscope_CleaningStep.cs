/*
 * Runs the wiping from the cloth's appearance to its return. It counts the bubbles below
 * bubblesParent at the start and listens to each one's Cleaned; the last burst starts Complete,
 * which takes the cloth back and then tells the game manager. The cloth can be dragged only
 * between its arrival and that last burst.
 */
namespace Velundra.Games.Science.Microscope;

/// <summary>Soap bubbles cover the microscope until the cloth has been everywhere.</summary>
public sealed class Microscope_CleaningStep : Component
{
    public Microscope_GameManager gameManager = null!;
    public SceneObject tissue = null!;
    public SceneObject bubblesParent = null!;
    public ParticleSystem? completeParticle;
    public float tissueSpawnDuration = 0.5f;
    public float tissueReturnDuration = 0.7f;
    public float completeDelay = 0.3f;

    private readonly List<Microscope_CleanableBubble> bubbles = [];
    private Microscope_CleanableBubble? shown;
    private Vector2 tissueDefaultPosition;

    [NotInScene]
    public int remainingBubbles { get; private set; }

    private Microscope_TissueDrag tissueDrag => tissue.Need<Microscope_TissueDrag>();

    public Microscope_CleanableBubble? Nearest(Vector2 place) =>
        bubbles.Where(bubble => !bubble.isCleaned).OrderBy(bubble => Vector2.Distance(bubble.Position, place)).FirstOrDefault();

    /// <summary>The one to be wiped next: the same until it has burst, wherever the cloth goes meanwhile.</summary>
    public Microscope_CleanableBubble? ToShow() => shown = shown is { isCleaned: false } ? shown : Nearest(tissue.Position);

    protected override void OnStart()
    {
        foreach (var bubble in bubblesParent.GetBelow<Microscope_CleanableBubble>())
        {
            bubbles.Add(bubble);
            bubble.Cleaned += BubbleCleaned;
        }
        remainingBubbles = bubbles.Count;
        // Kept before dragging is allowed, since Complete brings the cloth back here.
        tissueDefaultPosition = tissue.Position;
        tissueDrag.SetDragEnabled(false);
        tissue.ScaleTo(1, tissueSpawnDuration).From(Vector2.Zero).Ease(Ease.OutBack).Then(() => tissueDrag.SetDragEnabled(true));
    }

    private void BubbleCleaned()
    {
        // Comes after the bubble has shrunk, so this can lag behind the bubbles already marked as
        // cleaned.
        remainingBubbles--;
        if (remainingBubbles == 0)
        {
            Run(Complete());
        }
        else if (remainingBubbles % 4 == 0)
        {
            // With ten bubbles, this happens when eight and four are left; zero belongs to the
            // branch above.
            gameManager.Sneeze();
        }
    }

    private IEnumerator<Wait> Complete()
    {
        // Dragging ends first, so that the hand doesn't pull against the way home.
        tissueDrag.SetDragEnabled(false);
        completeParticle?.Play();
        yield return Wait.Seconds(completeDelay);
        yield return tissue.MoveTo(tissueDefaultPosition, tissueReturnDuration).Ease(Ease.InOutSine);
        gameManager.CompleteStep1();
    }
}

/*
 * Gathers spots during the three eating rounds and has them wiped off afterwards. Each spawn call
 * shows one group and adds it to remainingDirt, the list that both the wiping and the hand's hints
 * work from. StartCleaning brings out the cloth; its strokes go to every spot left, and
 * DirtCleaned takes a spot off the list. When the list is empty, FinishCleaning leads over to the
 * washing-up, which gets the colours in Eaten.
 */
namespace Velundra.Games.Cooking.DiningTable;

/// <summary>
/// Round 4: the child wipes Zumi's face. The spots come during the rounds before, in the colours of what he ate and drank.
/// </summary>
public sealed class Round4ManagerMizGhaza : Component
{
    public GameManagerMizGhaza gameManager = null!;
    public List<CleaningDirt> round1Dirt = [];
    public List<CleaningDirt> round2Dirt = [];
    public List<CleaningDirt> round3Dirt = [];
    public CleaningCloth cleaningCloth = null!;
    public Animator zumiAnimator = null!;

    public SoundClip[] gameStartVoices = [];
    public SoundClip[] ticklish = [];
    public SoundClip[] ThanksVoices = [];
    public SoundClip? wiped;

    private readonly List<CleaningDirt> remainingDirt = [];

    /// <summary>Of the drink, the main dish and the dessert.</summary>
    [NotInScene]
    public List<Color> Eaten { get; } = [];

    public void SpawnRound1Dirt(Color color) => SpawnDirtGroup(round1Dirt, color);

    public void SpawnRound2Dirt(Color color) => SpawnDirtGroup(round2Dirt, color);

    public void SpawnAllRemainingDirt(Color color) => SpawnDirtGroup(round3Dirt, color);

    public void StartCleaning()
    {
        cleaningCloth.Object.ActiveSelf = true;
        GameSounds.Narrator.SayWhenQuiet(Deck.Draw(gameStartVoices), () => remainingDirt.Count == 0);
        ShowNext(isNew: true);
    }

    /// <summary>The cloth has gone from one place to another.</summary>
    public void TryCleanAtPosition(Vector2 from, Vector2 to)
    {
        // Counts down because DirtCleaned removes from this list, and a spot that goes during its
        // own Rub must not make the loop skip another.
        for (var i = remainingDirt.Count - 1; i >= 0; i--)
        {
            remainingDirt[i].Rub(from, to);
        }
    }

    public CleaningDirt? Nearest(Vector2 place) => remainingDirt.MinBy(dirt => Vector2.Distance(dirt.Position, place));

    public void DirtCleaned(CleaningDirt dirt)
    {
        // Goes first, so that ShowNext can't point at the spot just wiped.
        remainingDirt.Remove(dirt);
        GameSounds.Effects?.PlayOneShot(wiped);
        if (remainingDirt.Count == 0)
        {
            Run(FinishCleaning());
            return;
        }
        ShowNext();
        // Of seven spots, he giggles when six and three are left; zero has already returned above.
        if (remainingDirt.Count % 3 == 0)
        {
            zumiAnimator.Trigger("Giggle");
            GameSounds.Narrator.Remark(ticklish);
        }
    }

    private void SpawnDirtGroup(List<CleaningDirt> spots, Color color)
    {
        // One colour for each course, however many spots it has, in the order of the rounds.
        Eaten.Add(color);
        foreach (var dirt in spots)
        {
            dirt.Show(this, color);
            remainingDirt.Add(dirt);
        }
    }

    /// <summary>
    /// Needs at least one spot left, as Nearest gives null for an empty list.
    /// </summary>
    private void ShowNext(bool isNew = false) =>
        GameManagerMizGhaza.ShowMove(cleaningCloth.Object, Nearest(cleaningCloth.Position)!.Object, gameStartVoices, isNew);

    private IEnumerator<Wait> FinishCleaning()
    {
        GameManagerMizGhaza.ShowNoMove();
        cleaningCloth.GoHome();
        zumiAnimator.Trigger("Happy");
        GameSounds.Narrator.SayWhenQuiet(Deck.Draw(ThanksVoices));
        yield return Wait.Seconds(1.8f);
        // The change of scene is passed along, not called here, so the transition decides when it
        // happens.
        yield return Run(TransitionManager.Instance!.PlayTransitionRoutine(gameManager.FinishRound4AndStartRound5));
    }
}

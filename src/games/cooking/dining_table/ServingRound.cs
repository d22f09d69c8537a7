namespace Velundra.Games.Cooking.DiningTable;

/// <summary>
/// A course of the meal: two carts bring four things, the child serves one of them and then gives it to Zumi.
/// </summary>
public abstract class ServingRound : Component
{
    private const int Offered = 4;

    public GameManagerMizGhaza gameManager = null!;
    public Round4ManagerMizGhaza cleaningManager = null!;
    public ServingCart leftCart = null!;
    public ServingCart rightCart = null!;

    /// <summary>All that there is; four of them come in a game, and the others have their turn in the next.</summary>
    public List<SceneObject> prefabs = [];

    /// <summary>Where the chosen thing goes: the glass, the plate.</summary>
    public DropPlace serving = null!;

    /// <summary>Takes what the child gives Zumi.</summary>
    public DropPlace mouth = null!;
    public Animator zumiAnimator = null!;

    /// <summary>The hand shows at once how he is fed: it is new.</summary>
    public bool showsGiving;

    public SoundClip[] gameStartVoices = [];

    /// <summary>One is chosen, and there is more to come out of it.</summary>
    public SoundClip? goOnVoice;
    public SoundClip[] giveVoices = [];
    public SoundClip[] ThanksVoices = [];

    private readonly List<ServedItem> offered = [];
    private ServedItem? selected;

    public bool roundStarted { get; private set; }

    protected void Start(IEnumerator<Wait> course)
    {
        if (!roundStarted)
        {
            roundStarted = true;
            Run(course);
        }
    }

    /// <summary>Until the child has served one of them.</summary>
    protected IEnumerator<Wait> Choose()
    {
        yield return MoveCartsTogether();
        PutOut();
        zumiAnimator.Trigger("Step3");
        Ask(gameStartVoices, () => !serving.IsOpen);
        serving.Object.ActiveSelf = true;
        GameManagerMizGhaza.ShowMove(offered[0].Object, serving.Object, gameStartVoices);
        yield return Wait.Until(() => !serving.IsOpen);
        GameManagerMizGhaza.ShowNoMove();
    }

    /// <summary>This one it is, and the others make room. Whoever comes later, even in the same moment, is told no.</summary>
    public bool Select(ServedItem chosen)
    {
        if (selected is not null)
        {
            return selected == chosen;
        }
        selected = chosen;
        foreach (var other in offered.Where(other => other != chosen))
        {
            other.Enabled = false;
            other.Object.StopTweens();
            other.Object.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => other.Object.Destroy());
        }
        GameManagerMizGhaza.ShowMove(chosen.Object, serving.Object, [goOnVoice]);
        return true;
    }

    /// <summary>It is in the glass, or on the plate.</summary>
    public void Served() => serving.Object.ActiveSelf = false;

    /// <summary>Until the child has brought it to Zumi's mouth.</summary>
    protected IEnumerator<Wait> Give(Feedable thing, Vector2 from, float angle)
    {
        thing.Offer(from, angle);
        mouth.Object.ActiveSelf = true;
        zumiAnimator.Set("IsHungry", true);
        Ask(giveVoices, () => thing.IsAtHome);
        GameManagerMizGhaza.ShowMove(thing.Object, mouth.Object, giveVoices, isNew: showsGiving);
        yield return Wait.Until(() => thing.IsAtHome);
        GameManagerMizGhaza.ShowNoMove();
        zumiAnimator.Set("IsHungry", false);
        mouth.Object.ActiveSelf = false;
    }

    protected static void Ask(SoundClip[] lines, Func<bool> isDone) => GameSounds.Narrator.SayWhenQuiet(Deck.Draw(lines), isDone);

    protected Tween ReturnCartsToStart()
    {
        leftCart.Leave();
        return rightCart.Leave();
    }

    private Tween MoveCartsTogether()
    {
        leftCart.Come();
        return rightCart.Come();
    }

    private void PutOut()
    {
        var places = rightCart.places.Concat(leftCart.places).ToList();
        var drawn = Deck.Draw($"DiningTable.{Object.Name}", prefabs, Math.Min(Offered, places.Count));
        for (var i = 0; i < drawn.Count; i++)
        {
            var item = drawn[i].Copy().Need<ServedItem>();
            item.Position = places[i].Position + new Vector2(0, item.height);
            item.Need<ComeIn>().delay = i * 0.08f;
            item.Setup(this, isFromLeft: leftCart.places.Contains(places[i]));
            offered.Add(item);
        }
    }
}

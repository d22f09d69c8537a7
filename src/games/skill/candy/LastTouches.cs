namespace Velundra.Games.Skill.Candy;

/// <summary>
/// What a whole sweet still gets from the child: a rain of coloured sugar, perhaps a face, and a push at a wheel, which blows it
/// through the pipe into the jar. Each colour and each face is right, and stays as the child chose it.
/// </summary>
public sealed class LastTouches : Component
{
    /// <summary>How small it is in the pipe.</summary>
    private const float InPipe = 0.24f;

    public List<SugarLamp> lamps = [];
    public List<Wheel> wheels = [];

    /// <summary>They stand on the shelf.</summary>
    public List<CandyFace> faces = [];

    public SceneObject shelf = null!;

    /// <summary>From the machine to the jar.</summary>
    public List<SceneObject> pipe = [];

    public Heap heap = null!;
    public ParticleSystem sugar = null!;
    public SoundClip? blowing;
    public SoundClip? askSugar;
    public SoundClip? askFace;
    public SoundClip? askWheel;

    private UnfinishedCandy? sweet;
    private SceneObject? shown;
    private int sent;
    private bool hasSugar;
    private bool isOnItsWay;

    /// <summary>The sweet lies in the jar.</summary>
    public event Action? Done;

    /// <summary>What is taken or tapped next, and where it goes.</summary>
    [NotInScene]
    public (SceneObject? Thing, SceneObject? Place) Next => sweet is null || isOnItsWay ? default
        : !hasSugar ? (shown, null)
        : WantsFace ? (faces.Find(face => !face.IsAtHome)?.Object, sweet.facePlace.Object)
        : (wheels[^1].Object, null);

    [NotInScene]
    public SoundClip? Ask => sweet is null || isOnItsWay ? null : !hasSugar ? askSugar : WantsFace ? askFace : askWheel;

    private bool WantsFace => sweet is not null && sweet.facePlace.IsOpen;

    public void Begin(UnfinishedCandy whole)
    {
        (sweet, hasSugar, isOnItsWay) = (whole, false, false);
        shown = lamps[Deck.Draw("Candy.lamp", lamps.Count)].Object;
        Say(askSugar, () => hasSugar);
        foreach (var lamp in lamps)
        {
            lamp.Object.Hop(0.2f);
        }
    }

    protected override void OnStart()
    {
        shelf.ActiveSelf = Plays.Bring(2);
        foreach (var lamp in lamps)
        {
            lamp.Pressed += Pour;
        }
        foreach (var wheel in wheels)
        {
            wheel.Pushed += Send;
        }
    }

    private void Pour(SugarLamp lamp)
    {
        if (sweet is null || isOnItsWay)
        {
            return;
        }
        // It may rain again, in another colour.
        sugar.Colors = [lamp.color];
        sugar.Play();
        sweet.Sugar(lamp.color);
        if (!hasSugar)
        {
            hasSugar = true;
            HandTutorial.Here?.Succeed();
            sweet.facePlace.Object.ActiveSelf = shelf.ActiveSelf;
            Say(WantsFace ? askFace : askWheel, () => isOnItsWay || Ask == askSugar);
        }
    }

    /// <summary>A wheel that is pushed too early only spins, and what is missing calls.</summary>
    private void Send()
    {
        if (sweet is null || isOnItsWay)
        {
            return;
        }
        if (hasSugar && !WantsFace)
        {
            isOnItsWay = true;
            HandTutorial.Here?.Succeed();
            Run(Blow(sweet));
        }
        else
        {
            Next.Thing?.Hop(0.2f);
        }
    }

    private IEnumerator<Wait> Blow(UnfinishedCandy candy)
    {
        var thing = candy.whole.Object;
        thing.SetParent(null);
        var group = thing.Need<SortingGroup>();
        group.Order = heap.flying;
        candy.Object.Destroy();
        GameSounds.Effects?.PlayOneShot(blowing);
        thing.ScaleTo(InPipe, 0.3f).Ease(Ease.InQuad);
        foreach (var place in pipe)
        {
            yield return thing.MoveTo(place.Position, 0.2f).Ease(Ease.Linear);
        }
        heap.Gather(thing);
        var order = heap.lying + ++sent;
        yield return Wait.Seconds(0.5f);
        group.Order = order;
        yield return Wait.Seconds(0.3f);
        Done?.Invoke();
    }

    /// <summary>Once; later the things themselves call.</summary>
    private void Say(SoundClip? line, Func<bool> isDone)
    {
        if (sent == 0)
        {
            GameSounds.Narrator.SayWhenQuiet(line, isDone);
        }
    }
}

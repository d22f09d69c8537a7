namespace Velundra.Games.Science.Farm;

/// <summary>Carrots come out of the basket one by one: big ones and small ones, each for its own box.</summary>
public sealed class SortingStep2Manager : Component
{
    /// <summary>From a carrot's middle down to its tip, on which it stands.</summary>
    private const float BigTip = 1.6f, SmallTip = 0.6f;

    public SceneObject spawnPoint = null!;

    /// <summary>Where they come from.</summary>
    public SceneObject basket = null!;
    public SceneObject carrotTemplate = null!;
    public float randomRotationRange = 15;
    public ParticleSystem? correctDropParticles;
    public int rounds = 4;
    public float delayBetweenRounds = 0.3f;
    public FarmGameManager farmGameManager = null!;
    public SceneObject bigBoxTransform = null!;
    public SceneObject smallBoxTransform = null!;

    /// <summary>So often a wrong carrot drives another one out of the box; then nobody has to begin again for ever.</summary>
    public int crowds = 5;

    /// <summary>Those still to come, and those that sit in their boxes.</summary>
    private readonly Queue<CarrotSizeType> left = [];
    private readonly List<DraggableCarrot> sorted = [];
    private DraggableCarrot? currentCarrot;

    [NotInScene]
    public int Mistakes { get; private set; }

    public (SceneObject? Thing, SceneObject? Place) Next => currentCarrot is { IsAtHome: false } carrot && carrot.CanBeTaken ? (carrot.Object, BoxOf(carrot.SizeType)) : default;

    public SoundClip? Ask => currentCarrot is null ? null : Content.Sound(currentCarrot.SizeType == CarrotSizeType.Big ? "farm/sort-big" : "farm/sort-small");

    /// <summary>A wrong one was put into a box: it climbs out, and whoever sat there last runs back to the basket with it.</summary>
    public void Crowd(DropPlace box)
    {
        Mistakes++;
        if (crowds-- > 0 && sorted.FindLast(carrot => BoxOf(carrot.SizeType) == box.Object) is { } pushed)
        {
            sorted.Remove(pushed);
            left.Enqueue(pushed.SizeType);
            pushed.Need<SpriteRenderer>().Order = 15;
            pushed.Object.JumpTo(basket.Position, 1.8f, 0.8f).Then(() => pushed.Object.Destroy());
        }
    }

    protected override void OnStart() => Run(Sort());

    private SceneObject BoxOf(CarrotSizeType size) => size == CarrotSizeType.Big ? bigBoxTransform : smallBoxTransform;

    private IEnumerator<Wait> Sort()
    {
        // Half of them big, so that nobody can learn an order.
        var sizes = Enumerable.Range(0, rounds).Select(i => (CarrotSizeType)(i % 2)).ToList();
        sizes.Shuffle();
        sizes.ForEach(left.Enqueue);
        while (left.TryDequeue(out var size))
        {
            var carrot = currentCarrot = carrotTemplate.Copy<DraggableCarrot>(Object, basket.Position);
            carrot.Be(size, Plays.Bring(5));
            carrot.Object.TurnTo(Chance.Range(-randomRotationRange, randomRotationRange), 0.6f);
            yield return carrot.Object.JumpTo(spawnPoint.Position + new Vector2(0, size == CarrotSizeType.Big ? BigTip : SmallTip), 2, 0.6f);
            carrot.Arrive();
            yield return Wait.Until(() => carrot.IsAtHome);
            sorted.Add(carrot);
            var box = BoxOf(size);
            yield return Wait.Seconds(0.25f);
            correctDropParticles?.Object.Position = box.Position;
            correctDropParticles?.Play();
            box.PunchScale(new Vector2(0.1f, -0.08f), 0.3f, 6);
            yield return Wait.Seconds(delayBetweenRounds);
        }
        currentCarrot = null;
        yield return Wait.Seconds(0.4f);
        farmGameManager.CompleteStep2();
    }
}

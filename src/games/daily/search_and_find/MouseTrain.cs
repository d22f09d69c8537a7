namespace Velundra.Games.Daily.SearchAndFind;

/// <summary>
/// The mouse train on its button wheels. It comes in empty; the child puts each find into a wagon, wherever it likes, and wakes
/// the driver.
/// </summary>
public sealed class MouseTrain : Component
{
    private const float Away = 18, Level = -1.4f, Station = -0.6f;

    /// <summary>The finds, which wait above the wagons.</summary>
    public Carried[] cargo = [];

    /// <summary>From the last to the first, and what lies on them.</summary>
    public DropPlace[] wagons = [];
    public SpriteRenderer[] loads = [];
    public SoundClip? whistle;
    public ParticleSystem? hurray;

    /// <summary>What the child has earned.</summary>
    public SceneObject star = null!;

    /// <summary>Sits in front, and has nodded off.</summary>
    public SceneObject driver = null!;

    /// <summary>They sit on the wagons, and hop at their station.</summary>
    public SceneObject[] passengers = [];
    public SceneObject cheese = null!;

    /// <summary>It rolls on a ruler.</summary>
    public SceneObject ruler = null!;

    private bool isAwake;

    public bool IsFull => wagons.All(wagon => wagon.room == 0);

    public IEnumerator<Wait> BeLoaded(IReadOnlyList<SearchAndFindItem> found)
    {
        (Object.LocalScale, Position) = (new Vector2(1.35f), new Vector2(-Away, Level));
        Sounds.PlayAt(whistle, Vector2.Zero);
        ruler.ActiveSelf = true;
        ruler.ScaleTo(1, 0.4f).From(new Vector2(1, 0)).Ease(Ease.OutBack);
        Roll(0, 1.8f, Ease.OutCubic);
        for (var i = 0; i < cargo.Length; i++)
        {
            cargo[i].Need<SpriteRenderer>().Picture = found[i].Picture;
            cargo[i].Object.ActiveSelf = true;
            yield return Wait.Seconds(0.2f);
        }
        yield return Wait.Seconds(1.1f);
        while (!IsFull)
        {
            PointHint();
            yield return Wait.Frame;
        }
        HandTutorial.Here?.Show(driver, () => Content.Sound("search_and_find/driver"));
        driver.TurnTo(-16, 0.4f);
        GameSounds.Narrator.SayWhenQuiet(Content.Sound("search_and_find/driver"), () => isAwake);
        yield return Wait.Until(() => isAwake);
        driver.TurnTo(0, 0.2f);
    }

    /// <summary>A tap on him is enough.</summary>
    public void Wake() => isAwake |= IsFull;

    public IEnumerator<Wait> RollOff()
    {
        hurray?.Play();
        star.ActiveSelf = true;
        star.ScaleTo(star.LocalScale, 0.6f).From(Vector2.Zero).Ease(Ease.OutBack);
        Sounds.PlayAt(Content.Sound("effects/star"), Vector2.Zero);
        foreach (var load in loads)
        {
            load.Object.JumpLocalTo(load.LocalPosition, 0.7f, 0.9f, 2);
            yield return Wait.Seconds(0.25f);
        }
        yield return Wait.Seconds(1);
        Sounds.PlayAt(whistle, Vector2.Zero);
        Roll(Away + 1, 2, Ease.InCubic);
        yield return Wait.Seconds(2.1f);
        // Next station: cheese.
        cheese.ActiveSelf = true;
        cheese.ScaleTo(1, 0.5f).From(Vector2.Zero).Ease(Ease.OutBack);
        Position = new Vector2(-Away, Level);
        Roll(Station, 2.2f, Ease.OutCubic);
        yield return Wait.Seconds(1.9f);
        Sounds.PlayAt(whistle, Vector2.Zero);
        foreach (var passenger in passengers)
        {
            passenger.JumpLocalTo(passenger.LocalPosition, 0.8f, 1.2f, 3);
            yield return Wait.Seconds(0.12f);
        }
    }

    protected override void OnCreate()
    {
        for (var i = 0; i < wagons.Length; i++)
        {
            var load = loads[i];
            wagons[i].Taken += thing => Load(load, thing);
        }
    }

    private static void Load(SpriteRenderer wagon, Carried thing)
    {
        wagon.Picture = thing.Need<SpriteRenderer>().Picture;
        wagon.Object.PunchScale(new Vector2(0.2f, -0.2f), 0.4f, 2);
        Sounds.PlayAt(Content.Sound("effects/drop-soft"), wagon.Position);
        thing.Object.ActiveSelf = false;
    }

    private void PointHint() =>
        HandTutorial.Here?.Point(cargo.FirstOrDefault(thing => !thing.IsAtHome)?.Object, wagons.FirstOrDefault(wagon => wagon.IsOpen)?.Object, () => Content.Sound("search_and_find/load"));

    private void Roll(float x, float seconds, Ease ease)
    {
        Object.MoveXTo(x, seconds).Ease(ease);
        foreach (var wheel in Object.GetBelow<SpriteRenderer>().Where(part => part.Object.Name.StartsWith("Wheel", StringComparison.Ordinal)))
        {
            wheel.Object.TurnBy(-1500, seconds).Ease(ease);
        }
    }
}

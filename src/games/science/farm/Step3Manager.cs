namespace Velundra.Games.Science.Farm;

/// <summary>Shadows of carrots lie over the ditch; the child takes carrots out of the basket and lays them there, side by side.</summary>
public sealed class Step3Manager : Component
{
    /// <summary>"Take carrots out of here!": who touches it means the one in it.</summary>
    public SceneObject basket = null!;
    public SceneObject sourceSpawnPoint = null!;
    public SceneObject carrotTemplate = null!;
    public SceneObject slotTemplate = null!;

    /// <summary>Middle of the ditch, and how wide the bridge is.</summary>
    public SceneObject middle = null!;
    public float width = 6;
    public ParticleSystem? correctDropParticles;
    public FarmGameManager farmGameManager = null!;
    public SoundClip? purple;

    private readonly List<DropPlace> targetSlots = [];
    private readonly List<SceneObject> planks = [];
    private DraggableCarrotStandard? inBasket;

    /// <summary>The bridge, from the right bank to the left.</summary>
    public IReadOnlyList<SceneObject> Planks => [.. planks.OrderByDescending(plank => plank.Position.X)];

    public (SceneObject? Thing, SceneObject? Place) Next => inBasket is { IsAtHome: false } carrot && targetSlots.Find(slot => slot.IsOpen) is { } free ? (carrot.Object, free.Object) : default;

    /// <summary>Only one shadow is left.</summary>
    public bool IsNearlyDone => targetSlots.Count(slot => slot.IsOpen) == 1;

    protected override void OnStart()
    {
        basket.Need<Collider>().Enabled = false;
        var count = Plays.Bring(3) ? 5 : 4;
        for (var i = 0; i < count; i++)
        {
            targetSlots.Add(slotTemplate.Copy<DropPlace>(Object, middle.Position + new Vector2(((i + 0.5f) / count - 0.5f) * width, 0)));
        }
        Run(Lay(count));
    }

    private IEnumerator<Wait> Lay(int count)
    {
        var purpleOne = Plays.Bring(3) ? Chance.Range(1, count) : -1;
        for (var i = 0; i < count; i++)
        {
            var carrot = inBasket = carrotTemplate.Copy<DraggableCarrotStandard>(Object, sourceSpawnPoint.Position);
            carrot.Get<SpriteRenderer>()?.Picture = Content.Picture(i == purpleOne ? "farm/plank-purple" : "farm/plank-orange");
            if (i == purpleOne)
            {
                GameSounds.Narrator.SayWhenQuiet(purple, () => carrot.IsAtHome);
            }
            yield return Wait.Until(() => carrot.IsAtHome);
            planks.Add(carrot.Object);
            yield return Wait.Seconds(0.25f);
            correctDropParticles?.Object.Position = carrot.Position;
            correctDropParticles?.Play();
        }
        farmGameManager.CompleteStep3();
    }
}

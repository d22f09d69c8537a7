namespace Velundra.Games.Skill.Fishing;

/// <summary>A fish that shows through where a finger has wiped can be tapped.</summary>
public sealed class ThinMist : Component
{
    private readonly Grip grip = new();

    protected override void OnPress(Touch touch) => grip.Take(touch);

    protected override void OnRelease(Touch touch)
    {
        if (grip.Release(touch, out var isTap) && isTap)
        {
            (Find.First<Fish2GameController>()?.WantedAt(touch.World)
                ?? Find.All<FishChecker>().FirstOrDefault(fish => fish.Need<Collider>().Contains(touch.World)))?.BeTapped();
        }
    }
}

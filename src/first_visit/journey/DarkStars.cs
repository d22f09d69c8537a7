namespace Velundra.FirstVisit.Journey;

/// <summary>In the dark of the cloud's hug shine the stars that were caught; who caught none sees Zumi's own little one.</summary>
public sealed class DarkStars : Component
{
    private const int Most = 12;

    public ManagerPlayer flown = null!;
    public SceneObject star = null!;

    protected override void OnEnable()
    {
        var count = Math.Clamp(flown.numnberCoin, 1, Most);
        for (var i = 0; i < count; i++)
        {
            // A garland from one side to the other.
            var way = count == 1 ? 0 : i / (count - 1f) * 2 - 1;
            var shining = star.Copy(Object);
            shining.Need<Element>().AnchoredPosition = new Vector2(way * 620, 120 - 190 * way * way + (i % 2 == 0 ? 46 : -46));
            shining.ActiveSelf = true;
            shining.Need<ComeIn>().delay = 0.3f + i * 0.09f;
        }
    }
}

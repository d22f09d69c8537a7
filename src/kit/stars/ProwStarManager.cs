namespace Velundra.Kit;

/// <summary>The wallet in a wardrobe: its number, and one more living star for every 25, on a stand that sways.</summary>
public sealed class ProwStarManager : Component
{
    private const int StarsForOne = 25;

    private int lastStarCount = -1;
    private int starIndex = -1;

    /// <summary>What sways; not the jar.</summary>
    public SceneObject? StarContainer;
    public SceneObject?[] idleStar = [];
    public Label? starTxt;

    /// <summary>Seconds from one side to the middle.</summary>
    public float duration = 0.2f;

    protected override void OnStart() => Run(Sway());

    protected override void OnFrame()
    {
        var stars = Store.Int(ReturnProtocol.Coins);
        if (stars == lastStarCount)
        {
            return;
        }
        starTxt?.Text = $"{stars}";
        if (stars > lastStarCount)
        {
            Show(stars / StarsForOne);
        }
        else
        {
            foreach (var star in idleStar.Skip(stars / StarsForOne + 1))
            {
                star.Switch(false);
            }
        }
        lastStarCount = stars;
        starIndex = stars / StarsForOne;
    }

    /// <summary>The first is always there.</summary>
    private void Show(int last)
    {
        for (var i = starIndex + 1; i <= last && i < idleStar.Length; i++)
        {
            if (idleStar[i] is { } star && star.Exists())
            {
                star.ActiveSelf = true;
                var idle = star.Need<StarIdleController>();
                idle.idleMode = IdleMode.On;
                idle.StartIdle(smoothScaleUp: false);
            }
        }
    }

    private IEnumerator<Wait> Sway()
    {
        while (true)
        {
            foreach (var angle in new[] { -8f, 0, 8, 0 })
            {
                yield return StarContainer.Exists() ? StarContainer.TurnTo(angle, duration).Ease(Ease.Linear) : Wait.Seconds(duration);
            }
        }
    }
}

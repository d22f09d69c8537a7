namespace Velundra.Kit;

/// <summary>
/// Counts three, two, one while something bakes or freezes, or before a photo. It comes down for that, and a tap makes it go
/// faster: whoever counts along helps.
/// </summary>
[InBundles]
public sealed class KitchenClock : Component
{
    private const float Darkness = 0.8f;
    private const int From = 3;

    /// <summary>Seconds from one number to the next, for whoever only looks on.</summary>
    private const float Longest = 1;

    /// <summary>The clock with ever less left on it.</summary>
    public SceneObject[] faces = [];
    public Label count = null!;

    /// <summary>Darkens what is behind it.</summary>
    public ImageView? shade;

    /// <summary>How high it comes down.</summary>
    public float hangsAt;

    private bool isTicked;

    /// <summary>How many numbers it has called.</summary>
    [NotInScene]
    public int Called { get; private set; }

    public void Tick() => isTicked = true;

    public IEnumerator<Wait> CountDown()
    {
        var away = Position;
        Shade(0, Darkness);
        yield return Object.MoveTo(away with { Y = hangsAt }, 0.8f).Ease(Ease.OutCubic);
        count.Object.ActiveSelf = true;
        for (Called = 0; Called <= From;)
        {
            Call(Called++);
            yield return Called <= From ? NextTick() : Wait.Seconds(0.4f);
        }
        Shade(Darkness, 0);
        Object.MoveTo(away, 1).Ease(Ease.OutCubic);
    }

    private void Shade(float from, float to)
    {
        shade?.Alpha = from;
        shade?.FadeTo(to, 0.6f).Ease(Ease.Linear);
    }

    private Wait NextTick()
    {
        isTicked = false;
        var atLatest = Clock.Now + Longest;
        return Wait.Until(() => isTicked || Clock.Now >= atLatest);
    }

    private void Call(int number)
    {
        var left = From - number;
        Sounds.PlayAt(Content.Sound("effects/count"), Position, 1, 0.8f + 0.2f * number);
        if (left > 0)
        {
            GameSounds.Narrator.SayWithin(Longest, Content.Sound($"Audio/Numbers/{left}"));
        }
        count.Text = $"{left}";
        count.Object.ScaleTo(count.Object.LocalScale * 1.2f, 0.45f).Ease(Ease.InOutSine).BackAndForth(2);
        for (var i = 0; i < faces.Length; i++)
        {
            faces[i].ActiveSelf = i == number + 1;
        }
    }
}

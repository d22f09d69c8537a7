using Velundra.Kit;

namespace Velundra.App;

/// <summary>Zumi says what to do, and again when nothing happens for a while, pointing at it.</summary>
public sealed class Greeting : Component
{
    public Zumi? zumi;
    public SoundClip? voice;
    public SceneObject? pointsAt;
    public float after = 0.6f;
    public float again = 9;

    protected override void OnEnable() => Run(Speak());

    private IEnumerator<Wait> Speak()
    {
        yield return Wait.Seconds(after);
        zumi?.Wave();
        while (zumi is not null)
        {
            yield return zumi.Say(voice);
            yield return Wait.Seconds(again);
            zumi.Point(pointsAt ?? Object);
        }
    }
}

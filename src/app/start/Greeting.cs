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

    /// <summary>So much longer is each pause than the last: somebody may have left the app open on the table.</summary>
    public float patience = 1.6f;

    protected override void OnEnable() => Run(Speak());

    private IEnumerator<Wait> Speak()
    {
        yield return Wait.Seconds(after);
        zumi?.Wave();
        for (var pause = again; zumi is not null; pause *= patience)
        {
            yield return zumi.Say(voice);
            yield return Wait.Seconds(pause);
            zumi.Point(pointsAt ?? Object);
        }
    }
}

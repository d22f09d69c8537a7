namespace Velundra.Kit;

/// <summary>Whenever it is switched on, it comes softly.</summary>
[InBundles]
public sealed class FadeIn : Component
{
    public float seconds = 0.5f;

    protected override void OnEnable()
    {
        var group = Need<Group>();
        group.Alpha = 0;
        group.FadeTo(1, seconds);
    }
}

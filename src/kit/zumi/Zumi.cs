namespace Velundra.Kit;

/// <summary>The mascot. It speaks every line that is marked as its own.</summary>
[InBundles]
public sealed class Zumi : Figure
{
    public void Wonder() => Do("Surprised");

    public void Sleep() => Do("Sleep");

    protected override bool Says(SoundClip clip) => Speakers.SaysZumi(clip);
}

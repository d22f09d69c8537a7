namespace Velundra.Kit;

/// <summary>When it is night outside, home sounds like it.</summary>
[InBundles]
public sealed class TuneOfHour : Component
{
    public SoundClip? night;

    protected override void OnCreate()
    {
        if (Landscape.Hour == "night" && Get<AudioSource>() is { } music)
        {
            music.Clip = night;
        }
    }
}

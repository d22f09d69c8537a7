namespace Velundra.Games.Vehicles.RoadWorld;

/// <summary>The picture of a land: a touch says its name and goes there.</summary>
public sealed class LandButton : Component
{
    public Operation? Click { get; set; }

    public SoundClip? line;
    public SoundClip? sound;

    protected override void OnClick(Touch touch)
    {
        Object.PunchScale(0.12f, 0.45f, 3);
        GameSounds.Effects?.PlayOneShot(sound);
        GameSounds.Narrator.SayNext(line);
        Click?.Invoke();
    }
}

namespace Velundra.Map;

/// <summary>
/// Furniture comes in several looks: a touch changes to the next one, and that stays. It says what it is; a look whose own
/// name was spoken ("room_police/motorcycle-2") has that one.
/// </summary>
public sealed class FurnitureLooks : Component
{
    public List<Picture> looks = [];
    public SpriteRenderer shown = null!;
    public SoundClip? voice;
    public ParticleSystem? sparkles;
    public SoundClip? sound;

    private string Key => $"FurnitureLook_{Need<EnvironmentInteractable>().RewardId}";

    public void Next()
    {
        Store.Set(Key, (Store.Int(Key) + 1) % looks.Count);
        Show();
        SayName();
        sparkles?.Play();
        AudioManager_Map.Instance?.PlayOneShot2(sound, 0.7f, 0.95f, 1.05f);
    }

    /// <summary>As soon as nobody speaks, unless it has become something else by then.</summary>
    public void SayName()
    {
        var look = shown.Picture;
        GameSounds.Narrator.SayWhenQuiet(look is not null && Content.HasSound(look.Name) ? Content.Sound(look.Name) : voice, () => shown.Picture != look);
    }

    protected override void OnCreate() => Show();

    private void Show() => shown.Picture = looks[Math.Clamp(Store.Int(Key), 0, looks.Count - 1)];
}

namespace Velundra.Map;

/// <summary>Furniture comes in several looks: a touch changes to the next one, and that stays.</summary>
public sealed class FurnitureLooks : Component
{
    public List<Picture> looks = [];
    public SpriteRenderer shown = null!;
    public ParticleSystem? sparkles;
    public SoundClip? sound;

    private string Key => $"FurnitureLook_{Need<EnvironmentInteractable>().RewardId}";

    public void Next()
    {
        Store.Set(Key, (Store.Int(Key) + 1) % looks.Count);
        Show();
        sparkles?.Play();
        AudioManager_Map.Instance?.PlayOneShot2(sound, 0.7f, 0.95f, 1.05f);
    }

    protected override void OnCreate() => Show();

    private void Show() => shown.Picture = looks[Math.Clamp(Store.Int(Key), 0, looks.Count - 1)];
}

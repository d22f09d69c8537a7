namespace Velundra.Games.Skill.Gun;

/// <summary>The narrator opens the game with one of three introductions.</summary>
public sealed class AudioGuner : Component
{
    public SoundClip[] AduioGun = [];
    public AudioSource? audioSource;

    protected override void OnStart()
    {
        var number = Chance.Range(0, 3);
        if (number < AduioGun.Length)
        {
            audioSource?.PlayOneShot(AduioGun[number]);
        }
    }
}

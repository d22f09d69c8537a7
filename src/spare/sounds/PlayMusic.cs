namespace Velundra.Spare;

/// <summary>Starts a sound when a button asks for it.</summary>
[InBundles]
public sealed class PlayMusic : Component
{
    public AudioSource? audioSource;

    public void PlaySound()
    {
        if (audioSource is null)
        {
            Log.Error("AudioSource is not assigned!");
            return;
        }
        audioSource.Play();
    }
}

namespace Velundra.Games.Daily.Dentist;

/// <summary>The dentist's voices and effects, and the one tool that hums.</summary>
public sealed class DentistGame_AudioManager : VoiceLineBank
{
    /// <summary>Goes on until <see cref="StopSFX"/>; a second call changes nothing.</summary>
    public void Hum(SoundClip? clip)
    {
        if (GameSounds.Trail is { Clip: null } silent)
        {
            silent.Play(clip);
        }
    }

    public void StopSFX() => GameSounds.Trail?.Clip = null;
}

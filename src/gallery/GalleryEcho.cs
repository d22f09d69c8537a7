/*
 * Records three seconds from the microphone and plays them back at another pitch, with an echo or
 * a distortion if asked. The public methods start the same coroutine with different settings.
 * Meanwhile the frame step lets the ear swell with the microphone while it listens, and with the
 * playback otherwise.
 */
namespace Velundra.Gallery;

/// <summary>Hears three seconds and gives them back: like a mouse, in the mountains, or out of a tin.</summary>
public sealed class GalleryEcho : Component
{
    private const float Seconds = 3;

    public Microphone microphone = null!;
    public AudioSource voice = null!;
    public EchoFilter echo = null!;
    public DistortionFilter tin = null!;

    /// <summary>Grows with what is heard.</summary>
    public SceneObject ear = null!;

    public SceneObject nobody = null!;

    public void AsMouse() => Run(Repeat(1.7f, false, false));

    public void InMountains() => Run(Repeat(1, true, false));

    public void FromTin() => Run(Repeat(0.8f, false, true));

    protected override void OnFrame()
    {
        var loud = microphone.IsListening ? microphone.Loudness : voice.Loudness;
        ear.LocalScale = Vector2.One * (1 + (0.35f * loud));
        nobody.ActiveSelf = microphone.IsMissing;
    }

    private IEnumerator<Wait> Repeat(float pitch, bool inMountains, bool fromTin)
    {
        // A press while it listens is dropped; otherwise two runs would share one microphone.
        if (microphone.IsListening)
        {
            yield break;
        }
        // Silenced first, or the last playback could be heard in the new recording.
        voice.Stop();
        microphone.Listen(Seconds);
        yield return Wait.Seconds(Seconds);
        (voice.Pitch, echo.Enabled, tin.Enabled) = (pitch, inMountains, fromTin);
        voice.Play(microphone.Finish());
    }
}

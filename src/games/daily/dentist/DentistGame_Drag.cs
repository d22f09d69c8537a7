namespace Velundra.Games.Daily.Dentist;

/// <summary>A dentist's tool in the child's hand: it swells a little, and hums while it works.</summary>
public abstract class DentistGame_Drag : HandTool
{
    private const float dragScaleMultiplier = 1.12f;

    public SoundClip? hum;

    protected static DentistGame_AudioManager Audio => (DentistGame_AudioManager)VoiceLineBank.Instance!;

    protected override void PickUp()
    {
        Audio.PlaySFX("Grab");
        Audio.Hum(hum);
        Object.ScaleTo(dragScaleMultiplier, 0.15f).Ease(Ease.OutCubic);
    }

    protected override void PutDown()
    {
        Audio.StopSFX();
        Object.ScaleTo(1, 0.15f).Ease(Ease.OutCubic);
    }

    protected override void OnDisable() => Audio.StopSFX();
}

namespace Velundra.Games.Art.Common;

/// <summary>The voice of a tool: it sounds while a finger paints, louder and higher the faster it goes.</summary>
public sealed class StrokeSound : Component
{
    private const float Fast = 0.35f;

    private AudioSource source = null!;
    private float loudness;

    /// <summary>To be told every frame.</summary>
    /// <param name="fingers">Those on the sheet.</param>
    /// <param name="loop">What the tool sounds like.</param>
    public void Follow(FingerPaint fingers, SoundClip? loop)
    {
        var haste = 0f;
        if (fingers.IsPainting)
        {
            foreach (var touch in Touches.All)
            {
                haste = Math.Max(haste, touch.Delta.Length() / Screen.PixelsPerUnit);
            }
        }
        var wanted = haste > 0 ? 0.35f + 0.65f * Math.Min(1, haste / Fast) : 0;
        loudness += (wanted - loudness) * Math.Min(1, Clock.Delta * (wanted > loudness ? 30 : 12));
        if (loudness < 0.02f)
        {
            source.Stop();
            return;
        }
        if (source.Clip != loop)
        {
            source.Clip = loop;
        }
        (source.Volume, source.Pitch) = (loudness, 0.9f + 0.25f * loudness);
        if (!source.IsPlaying)
        {
            source.Play();
        }
    }

    protected override void OnCreate()
    {
        source = Object.Add<AudioSource>();
        source.Loop = true;
    }
}

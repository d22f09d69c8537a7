/*
 * Bursts once when cleaned, and reports it through Cleaned only after it has shrunk away.
 */
namespace Velundra.Games.Science.Microscope;

/// <summary>A soap bubble: one touch of the cloth, and it bursts. A tap on it calls the cloth.</summary>
public sealed class Microscope_CleanableBubble : Component
{
    public float cleanDuration = 0.35f;
    public ParticleSystem? foam;
    public SoundClip? burst;

    [NotInScene]
    public bool isCleaned { get; private set; }

    public event Action? Cleaned;

    public void Clean()
    {
        if (isCleaned)
        {
            return;
        }
        // Set before the animation, so that a second touch while it shrinks changes nothing.
        isCleaned = true;
        HandTutorial.Here?.Succeed();
        // The foam moves up to the parent, or it would shrink and vanish with the bubble.
        foam?.Object.SetParent(Object.Parent);
        foam?.Play();
        Sounds.PlayAt(burst, Position);
        Need<SpriteRenderer>().FadeTo(0, cleanDuration);
        Object.ScaleTo(0, cleanDuration).Ease(Ease.InBack).Then(Vanish);
    }

    protected override void OnClick(Touch touch) => Find.First<Microscope_TissueDrag>()?.GoTo(Position);

    private void Vanish()
    {
        Object.ActiveSelf = false;
        Cleaned?.Invoke();
    }
}

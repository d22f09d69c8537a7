/*
 * Lets a germ sway around the place where it starts until a tap bursts it. A press is remembered,
 * and the release decides whether it was a tap; this counts only while the PartyStep has canDrag
 * set. Burst then plays out and reports to the step at its end, so the step's count lags a little
 * behind germDestroyed.
 */
namespace Velundra.Games.Daily.Dentist;

/// <summary>A germ that dances on a tooth. A tap bursts it like a berry.</summary>
public sealed class DentistGerm : Component
{
    public float wiggleAmount = 0.12f;
    public float speed = 4;

    /// <summary>A finger that goes farther than this doesn't tap.</summary>
    public float clickThreshold = 0.6f;
    public ParticleSystem splashParticle = null!;

    private Vector2 startPos;
    private Vector2 mouseDownPos;
    private float beat;

    [NotInScene]
    public bool germDestroyed { get; private set; }

    protected override void OnStart()
    {
        startPos = Position;
        // Each germ starts at a random point of its sway, so that they don't dance in step.
        beat = Chance.Range(0, 6f);
    }

    protected override void OnFrame()
    {
        if (!germDestroyed)
        {
            var time = Clock.Now * speed + beat;
            Position = startPos + wiggleAmount * new Vector2((float)Math.Sin(time), (float)Math.Cos(1.5f * time));
            Object.Angle = 7 * (float)Math.Sin(time * 0.7f);
        }
    }

    protected override void OnPress(Touch touch) => mouseDownPos = touch.World;

    protected override void OnRelease(Touch touch)
    {
        if (!germDestroyed && Find.First<PartyStep>() is { canDrag: true } party && Vector2.Distance(touch.World, mouseDownPos) < clickThreshold)
        {
            // Set before the burst begins: a second tap during it can't count twice, and OnFrame
            // stops swaying.
            germDestroyed = true;
            Run(Burst(party));
        }
    }

    private IEnumerator<Wait> Burst(PartyStep party)
    {
        yield return Object.ScaleTo(1.35f, 0.16f).Ease(Ease.OutCubic);
        splashParticle.Position = Position;
        splashParticle.Play();
        VoiceLineBank.Instance?.PlaySFX("BacteriaRemove");
        Need<SpriteRenderer>().Visible = false;
        Need<Collider>().Enabled = false;
        party.GermGone();
    }
}

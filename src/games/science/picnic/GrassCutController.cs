/*
 * Turns the mower's movement into cut grass. Each frame the cut point's place is turned into
 * pixels of the paint surface, and a stroke from the previous place to the new one erases the
 * grass between them. The same frame then looks for hidden litter around the cut point and sucks
 * it in. A click only sends the mower off; the cutting follows from its movement.
 */
namespace Velundra.Games.Science.Picnic;

/// <summary>Tall grass: it falls along the way of the mower, which swallows whatever lay hidden in it. A tap on it calls the mower.</summary>
public sealed class GrassCutController : Component
{
    /// <summary>Under the mower's blades.</summary>
    public SceneObject cutPoint = null!;
    public MowerTouchController mower = null!;
    public ParticleSystem? clippings;

    /// <summary>Plays each time something has been swallowed.</summary>
    public ParticleSystem? pa;
    public SoundClip? gulp;
    public float cutRadius = 1.3f;
    public float vacuumRadius = 1;
    public float suckDuration = 0.25f;

    private Vector2? last;

    private PaintSurface Grass => Need<PaintSurface>();

    public void CutTheRest() => Grass.FadeTo(0, 0.5f).Then(() => Object.ActiveSelf = false);

    protected override void OnFrame()
    {
        var at = Grass.ToPixels(cutPoint.Position);
        if (last != at)
        {
            // The first frame has no earlier place, so the stroke starts and ends at the same
            // point.
            Grass.Stroke(last ?? at, at, new PaintBrush(2 * cutRadius * Screen.PixelsPerUnit, new Color(1, 1, 1)) { Softness = 0.25f, Erases = true });
            if (Grass.Has(at))
            {
                clippings?.Play();
            }
            last = at;
        }
        foreach (var collider in Physics.InCircle(cutPoint.Position, vacuumRadius))
        {
            if (collider.Object.Get<HiddenLitter>() is not null)
            {
                Swallow(collider);
            }
        }
    }

    /// <summary>
    /// Forgotten, so that cutting after a pause doesn't begin with a stroke across from the old
    /// place.
    /// </summary>
    protected override void OnDisable() => last = null;

    protected override void OnClick(Touch touch) => mower.DriveTo(touch.World);

    private void Swallow(Collider litter)
    {
        // Off before the tweens start, so that the search in the next frame doesn't swallow it a
        // second time.
        litter.Enabled = false;
        litter.Object.MoveTo(cutPoint.Position, suckDuration).Ease(Ease.InQuad);
        litter.Object.ScaleTo(0, suckDuration).Ease(Ease.InQuad).Then(() =>
        {
            litter.Object.ActiveSelf = false;
            pa?.Play();
            Sounds.PlayAt(gulp, cutPoint.Position);
            mower.Object.Hop(0.08f);
        });
    }
}

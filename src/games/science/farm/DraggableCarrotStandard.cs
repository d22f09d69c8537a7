/*
 * Slides a carrot onto its shadow in the ditch once the drop place has taken it, and can't be
 * touched after that.
 */
namespace Velundra.Games.Science.Farm;

/// <summary>A carrot that becomes part of the bridge.</summary>
public sealed class DraggableCarrotStandard : ReturningItem
{
    public float placeDuration = 0.22f;
    public SoundClip[] laid = [];

    protected override void BeTaken(DropPlace place)
    {
        GameSounds.Effects?.PlayOneShot(CorrectSound);
        Need<Collider>().Enabled = false;
        Need<SpriteRenderer>().Order = 6;
        // The shadow is hidden only on arrival, so the gap never looks empty meanwhile.
        Object.MoveTo(place.Position, placeDuration).Ease(Ease.OutCubic).Then(() => place.Object.ActiveSelf = false);
        Object.PunchScale(new Vector2(0.06f, -0.06f), 0.4f, 3);
        ItsGame?.zumi?.Clap();
        ItsGame?.zumi?.Get<AudioSource>().Remark(laid);
    }
}

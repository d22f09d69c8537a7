namespace Velundra.Games.Skill.Candy;

/// <summary>Eyes and a mouth: whatever sweet gets them looks around, and blinks in the jar.</summary>
public sealed class CandyFace : ReturningItem
{
    private const float BetweenBlinks = 2.3f;

    public SoundClip[] alive = [];

    protected override void BeTaken(DropPlace place)
    {
        GameSounds.Effects?.PlayOneShot(CorrectSound);
        Object.SetParent(place.Object);
        Object.MoveLocalTo(Vector2.Zero, 0.15f);
        // Above its sweet, and within the same group.
        Need<SpriteRenderer>().Order = 60;
        Need<Collider>().Enabled = false;
        CallEvery(Blink, 0.6f, BetweenBlinks + Chance.Range(0, 1f));
        ItsGame?.zumi?.Wonder();
        ItsGame?.zumi?.Get<AudioSource>().Remark(alive);
    }

    private void Blink() => Object.PunchScale(new Vector2(0.04f, -0.8f), 0.3f, 1);
}

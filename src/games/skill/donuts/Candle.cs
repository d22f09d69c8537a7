namespace Velundra.Games.Skill.Donuts;

/// <summary>For somebody's birthday: it lights up on the plate, and a finger blows it out.</summary>
public sealed class Candle : ReturningItem
{
    public SceneObject flame = null!;
    public ParticleSystem? smoke;
    public SoundClip? blow;

    [NotInScene]
    public bool IsBurning { get; private set; }

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        Object.MoveTo(place.Position + new Vector2(0, 0.2f), 0.15f);
        Need<SpriteRenderer>().Order = 8;
        place.Object.ActiveSelf = false;
        IsBurning = flame.ActiveSelf = true;
        CallEvery(Flicker, 0.2f, 0.5f);
    }

    protected override void OnPress(Touch touch)
    {
        base.OnPress(touch);
        if (!IsBurning)
        {
            return;
        }
        IsBurning = flame.ActiveSelf = false;
        HandTutorial.Here?.Succeed();
        GameSounds.Effects?.PlayOneShot(blow);
        smoke?.Play();
        CancelCalls();
        Object.ScaleTo(0, 0.4f).Ease(Ease.InBack).After(0.8f).Then(() => Object.ActiveSelf = false);
    }

    private void Flicker() => flame.PunchScale(new Vector2(-0.12f, 0.18f), 0.45f, 3);
}

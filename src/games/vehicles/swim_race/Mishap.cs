namespace Velundra.Games.Vehicles.SwimRace;

/// <summary>Something gets in a swimmer's way; a touch sends it off in bubbles, and after a while it goes by itself.</summary>
public sealed class Mishap : Component
{
    private const float Stay = 4.5f;

    /// <summary>Each with its place beside the swimmer.</summary>
    public List<Picture> pictures = [];
    public Vector2[] places = [];
    public ParticleSystem? bubbles;
    public SoundClip? pop;

    private int times;

    public void Befall(Vector2 swimmer, int which)
    {
        var time = ++times;
        Need<SpriteRenderer>().Picture = pictures[which];
        Position = swimmer + places[which];
        Object.ActiveSelf = true;
        Object.StopTweens();
        Object.LocalAngle = 0;
        Object.ScaleTo(1, 0.4f).From(new Vector2(0.1f)).Ease(Ease.OutBack).Then(() => Object.PunchTurn(14, 1.4f, 5));
        CallLater(() => Go(time), Stay);
    }

    protected override void OnPress(Touch touch)
    {
        bubbles?.Object.Position = Position;
        bubbles?.Play();
        Sounds.PlayAt(pop, Position);
        Go(times);
    }

    private void Go(int time)
    {
        if (time == times && Object.ActiveSelf)
        {
            times++;
            Object.StopTweens();
            Object.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => Object.ActiveSelf = false);
        }
    }
}

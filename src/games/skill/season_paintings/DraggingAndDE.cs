namespace Velundra.Games.Skill.SeasonPaintings;

/// <summary>A painting that the child carries to the easel.</summary>
public sealed class DraggingAndDE : ReturningItem
{
    /// <summary>What is painted on it.</summary>
    public Picture? thing;

    private bool swings;
    private float phase;

    public void Hang(bool upsideDown, bool swinging)
    {
        Object.LocalAngle = upsideDown ? 180 : 0;
        (swings, phase) = (swinging, Chance.Range(0f, 6f));
    }

    protected override void OnFrame()
    {
        if (swings && !IsHeld)
        {
            Object.LocalAngle = (float)Math.Sin(Clock.Now * 2 + phase) * 7;
        }
    }

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        Object.TurnTo(0, 0.2f);
        Object.MoveTo(place.Position, 0.2f);
        Object.ScaleTo(0.1f, 0.3f).Ease(Ease.InQuad).Then(() => Object.Destroy());
    }
}

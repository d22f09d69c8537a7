namespace Velundra.Games.Skill.Phone;

/// <summary>A sheep that has stopped in the middle of the road. A tap, and it trots home.</summary>
public sealed class StraySheep : Component
{
    private const float Home = -11;

    public bool IsInTheWay { get; private set; }

    public void Come(float after)
    {
        Object.ActiveSelf = IsInTheWay = true;
        Object.ScaleTo(1, 0.4f).From(new Vector2(0.1f)).After(after).Ease(Ease.OutBack);
    }

    public void GoHome()
    {
        if (!IsInTheWay)
        {
            return;
        }
        IsInTheWay = false;
        HandTutorial.Here?.Succeed();
        var sheep = Need<Animal>();
        sheep.Answer();
        sheep.WalkTo(Position with { X = Home }, runs: true);
    }
}

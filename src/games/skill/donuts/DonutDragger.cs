namespace Velundra.Games.Skill.Donuts;

/// <summary>A donut in the basket. Who gives somebody a second one of a kind only sees it come back.</summary>
public sealed class DonutDragger : ReturningItem
{
    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        Position = place.Need<DonutChecker>().PlaceDonut(Object);
        Need<SpriteRenderer>().Order = 7;
        Need<DonutScaleUp>().ScaleUp();
    }

    protected override void BeRefused(DropPlace place)
    {
        GameSounds.Effects?.PlayOneShot(WrongSound);
        place.Need<DonutChecker>().Decline();
        ItsGame?.zumi?.Think();
    }
}

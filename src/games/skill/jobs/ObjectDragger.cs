namespace Velundra.Games.Skill.Jobs;

/// <summary>A tool on its way to whoever works with it.</summary>
public sealed class ObjectDragger : ReturningItem
{
    protected override void BeRefused(DropPlace place)
    {
        base.BeRefused(place);
        var box = place.Need<JobBox>();
        box.Run(box.Try());
    }

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        place.Need<JobBox>().Take(Object);
        // Nobody carries it off again.
        Destroy();
    }
}

namespace Velundra.Games.Cooking.DiningTable;

/// <summary>Who taps Zumi's open mouth means the spoon that waits beside the plate.</summary>
public sealed class TapFeeds : Component
{
    public DropPlace mouth = null!;

    protected override void OnClick(Touch touch)
    {
        if (mouth.IsOpen && Find.All<Feedable>().FirstOrDefault(thing => !thing.IsAtHome) is { } waiting)
        {
            waiting.GoTo(mouth);
        }
    }
}

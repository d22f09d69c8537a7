namespace Velundra.Games.Cooking.DiningTable;

/// <summary>Who taps the food on the plate, or Zumi's open mouth, means the spoon that waits beside them.</summary>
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

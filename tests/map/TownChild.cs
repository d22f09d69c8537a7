using Velundra.Map;

namespace Velundra.Tests.Map;

/// <summary>Goes to the house of its task as a child does: taps what the picture shows, and Zumi walks the whole way himself.</summary>
internal static class TownChild
{
    public static SceneObject Zumi => Find.Tagged("Player")!;

    public static StructureTargetClickHandler House => Find.Named(TaskManager.Instance!.ActiveTask!.TargetLocationId)!.Need<StructureTargetClickHandler>();

    /// <summary>Until games are on offer there, and nowhere else.</summary>
    public static void GoToTask(Play play, Random luck)
    {
        var (house, from) = (House, Zumi.Position);
        for (var taps = 0; !CategorizedGameSuggestionManager.IsOpen; taps++)
        {
            Assert.True(taps < 60, $"From {from} Zumi has come no farther than {Zumi.Position} on his way to {house.LocationId}");
            play.Tap(Shown(house, luck));
            play.Run(1.2f);
            Assert.True(Scenes.Active.Name == "Map", $"From {from} to {house.LocationId} Zumi has left the town for {Scenes.Active.Name}");
        }
        var entered = MapPlayerReturnState.Instance!.ReturnLocationId;
        Assert.True(house.LocationId == entered, $"From {from} to {house.LocationId} Zumi has come into {entered}");
    }

    /// <summary>The picture of the house, the light on the ground, or the house itself.</summary>
    private static Vector2 Shown(StructureTargetClickHandler house, Random luck)
    {
        // The hand shows it, too.
        if (luck.Next(3) > 0 && Find.First<LinePathGuideHandler>()!.NextSteps is { } light)
        {
            return light;
        }
        var pointer = Find.Named("Pointer")!;
        if (pointer.Need<Group>().CatchesTouches)
        {
            return pointer.Position;
        }
        // Nobody who stands before the house.
        return new Vector2[] { new(0.2f, 0.9f), new(-0.8f, 0.8f), new(0.9f, 1) }.Select(wall => house.Position + wall)
            .First(wall => Physics.AllAt(wall).All(thing => thing.Object.GetAbove<SideTaskInteractable>() is null));
    }
}

using Velundra.Map;

namespace Velundra.Tests.Map;

/// <summary>Goes where the light leads, as a child does: taps what the picture shows, and Zumi walks the whole way himself.</summary>
internal static class TownChild
{
    public static SceneObject Zumi => Find.Tagged("Player")!;

    /// <summary>That of its task, or one where a gift waits.</summary>
    public static StructureTargetClickHandler House => TaskGuidanceManager.Instance!.CurrentTarget!.Need<StructureTargetClickHandler>();

    /// <summary>Until games are on offer there, or the gift, and nowhere else.</summary>
    public static void GoToTask(Play play, Random luck)
    {
        var (house, goal, from) = (House, House.LocationId, Zumi.Position);
        for (var taps = 0; !CategorizedGameSuggestionManager.IsOpen && Scenes.Active.Name == "Map"; taps++)
        {
            Assert.True(taps < 60, $"From {from} Zumi has come no farther than {Zumi.Position} on his way to {goal}");
            var tapped = Shown(house, luck);
            if (tapped is { } place)
            {
                play.Tap(place);
            }
            play.Run(1.2f);
            Assert.True(Scenes.Active.Name == "Map" || Find.First<RewardPanelManager>() is not null, $"From {from} Zumi has left the town for {Scenes.Active.Name} after a tap at {tapped}");
        }
        var entered = MapPlayerReturnState.Instance!.ReturnLocationId;
        Assert.True(goal == entered, $"From {from} to {goal} Zumi has come into {entered}");
    }

    /// <summary>Beyond, a house lies under the buttons, or outside of the view.</summary>
    private const float InSight = 5;

    /// <summary>The picture of the house, the light on the ground, or the house itself; nothing while its picture is still to come.</summary>
    private static Vector2? Shown(StructureTargetClickHandler house, Random luck)
    {
        var pointer = Find.Named("Pointer")!;
        var isPointed = pointer.Need<Group>().CatchesTouches;
        // The hand shows it, too.
        if ((luck.Next(3) > 0 || !isPointed) && Find.First<LinePathGuideHandler>()!.NextSteps is { } light)
        {
            return light;
        }
        if (isPointed || Vector2.Distance(house.Position, Zumi.Position) > InSight)
        {
            return isPointed ? pointer.Position : null;
        }
        // Nobody who stands before the house.
        return new Vector2[] { new(0.2f, 0.9f), new(-0.8f, 0.8f), new(0.9f, 1) }.Select(wall => house.Position + wall)
            .First(wall => Physics.AllAt(wall).All(thing => thing.Object.GetAbove<SideTaskInteractable>() is null));
    }
}

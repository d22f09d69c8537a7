using Velundra.Games.Skill.Shapes;
using Velundra.Kit;

namespace Velundra.Tests.Games.Skill.Shapes;

public class ShapesGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("ShapesGame");
        Children.OnlyTaps("ShapesGame", seed: 2);
        Children.NeverStops("ShapesGame", seed: 3);
        Children.Guesses("ShapesGame");
        Children.Listens("ShapesGame", number: 3);
        Children.OnlyTaps("ShapesGame", number: 5);
    }

    /// <summary>Every picture can be finished: each of its places has a piece, and equal pieces may change places.</summary>
    [Fact]
    public void AlikePiecesFitIntoEachOthersPlaces()
    {
        using var play = new Play("ShapesGame");
        play.Run(2);
        var controller = Find.Named<ShapesGameController>("GameManager")!;
        var train = controller.Shape.Single(shape => shape.Object.Name == "Train");
        var wheels = train.Places.Where(place => place.Object.Name is "TrainObj1" or "TrainObj2" or "TrainObj3").ToList();

        Assert.Equal(3, wheels.Count);
        Assert.Single(wheels.Select(wheel => wheel.Need<DropPlace>().takes[0]).Distinct());
    }
}

using Velundra.Kit;

namespace Velundra.Tests.Kit.Hint;

public sealed class HintHandTests : IDisposable
{
    private readonly TestScenes scenes = new("Hinted=<Use template=\"HintHand\" hint=\"click\" /><Object name=\"Thing\" sprite=\"look/heart\" />");
    private readonly Play play = new("Hinted");

    public void Dispose()
    {
        play.Dispose();
        scenes.Dispose();
    }

    [Fact]
    public void Nobody_has_the_hand_on_a_photo()
    {
        var thing = Find.Named("Thing")!;
        var alone = Photo(thing);
        HandTutorial.Here!.Show(thing);
        play.Run(1.5f);
        Assert.True(HandTutorial.Here.IsShowing);
        Assert.Equal(alone, Photo(thing));
    }

    private static byte[] Photo(SceneObject thing)
    {
        var camera = new SceneObject("Eye") { Position = thing.Position }.Add<OffScreenCamera>();
        using var photo = camera.Shoot(200, 200);
        camera.Object.Destroy();
        return photo.GetPixelSpan().ToArray();
    }
}

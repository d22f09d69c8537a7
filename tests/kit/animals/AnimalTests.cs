using Velundra.Kit;

namespace Velundra.Tests.Kit;

public class AnimalTests
{
    [Fact]
    public void ATapLetsEachAnimalAnswerInItsOwnVoice()
    {
        using var play = new Play("Animals");
        foreach (var animal in Find.All<Animal>())
        {
            play.Tap(animal.Object);
            play.Run(0.3f);
            Assert.Equal(("open", animal.Need<Puppet>().Figure), (animal.Need<Puppet>().Mouth, animal.Need<AudioSource>().Clip?.Name));
        }
    }
}

/*
 * Brings the animals in one after another, each leaping from beyond the left edge to its own spot
 * in the scene, and then lets them answer in the same order.
 */
namespace Velundra.Games.Skill.FirstAid;

/// <summary>The animals of the meadow have seen the painted plaster, and all want one.</summary>
public sealed class WaitingRoom : Component
{
    private const float Outside = -12;

    public List<Animal> animals = [];

    public IEnumerator<Wait> Come()
    {
        foreach (var animal in animals)
        {
            // Kept before the animal is moved out, because this is where its jump has to land.
            var place = animal.Position;
            animal.Position = place with { X = Outside - Camera.Main.Outside.Aside };
            animal.Object.ActiveSelf = true;
            animal.Do("Run");
            animal.Object.JumpTo(place, 0.6f, 1.5f, 4).Ease(Ease.OutSine).Then(animal.Rest);
            yield return Wait.Seconds(0.5f);
        }
        yield return Wait.Seconds(1.2f);
        foreach (var animal in animals)
        {
            animal.Answer();
            animal.Object.JumpTo(animal.Position, 0.7f, 0.5f, 2);
            yield return Wait.Seconds(0.45f);
        }
    }
}

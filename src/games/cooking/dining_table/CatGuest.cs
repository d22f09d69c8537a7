/*
 * Runs the cat's feeding as a sequence of timed steps: fish and mouth appear, the sequence waits
 * for the fish to be home, then the cat eats and cheers.
 */
namespace Velundra.Games.Cooking.DiningTable;

/// <summary>Grandmother's cat has smelled lunch: between two courses the child gives it a fish.</summary>
public sealed class CatGuest : Component
{
    public Feedable fish = null!;
    public DropPlace mouth = null!;

    /// <summary>Where the fish lies until then.</summary>
    public Vector2 offered;
    public SoundClip? begging;
    public SoundClip? biting;
    public ParticleSystem? hearts;

    public IEnumerator<Wait> Eat()
    {
        var cat = Need<Animal>();
        cat.Answer();
        GameSounds.Narrator.SayWhenQuiet(begging, () => fish.IsAtHome);
        fish.Object.ActiveSelf = mouth.Object.ActiveSelf = true;
        fish.Offer(offered, 0);
        GameManagerMizGhaza.ShowMove(fish.Object, mouth.Object, [begging], isNew: true);
        // Everything below waits for this, so the move hint and the mouth stay until the fish has
        // arrived.
        yield return Wait.Until(() => fish.IsAtHome);
        GameManagerMizGhaza.ShowNoMove();
        mouth.Object.ActiveSelf = false;
        cat.Eat();
        GameSounds.Effects?.PlayOneShot(biting);
        // Shrinking takes half of the one-second wait below, so the fish is gone before the cat
        // cheers.
        fish.Object.ScaleTo(0, 0.5f).Ease(Ease.InBack).Then(() => fish.Object.ActiveSelf = false);
        hearts?.Play();
        yield return Wait.Seconds(1);
        cat.Cheer();
    }
}

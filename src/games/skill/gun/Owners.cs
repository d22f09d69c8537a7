/*
 * Plays the closing scene as a coroutine. The children come up, each is thrown the picture at its
 * own place in the list, and each landing makes its child glad. If a car is given, the same
 * children and thrown things pass to a second coroutine, which seats them and drives them out and
 * back. Fixed waits pace the jumps, so a longer jump needs a longer wait.
 */
namespace Velundra.Games.Skill.Gun;

/// <summary>The children to whom the lost things belong. They look over the wall, and the car gives back what was found.</summary>
public sealed class Owners : Component
{
    private const float Out = -13;

    public List<Person> children = [];

    /// <summary>"That's mine!"</summary>
    public SoundClip? thanks;
    public SoundClip? mayRide;
    public SoundClip? horn;
    public SoundClip? landing;

    /// <param name="things">One for each child.</param>
    /// <param name="from">Where they lie; the rest is brought home later.</param>
    /// <param name="ride">The car, if the children may come along.</param>
    public IEnumerator<Wait> Come(IReadOnlyList<Picture?> things, Heap from, SceneObject? ride)
    {
        var given = new List<SceneObject>();
        foreach (var child in children)
        {
            child.Object.ActiveSelf = true;
            child.Need<BehindLedge>().ComeUp();
        }
        yield return Wait.Seconds(0.6f);
        GameSounds.Narrator.SayWhenQuiet(thanks);
        for (var i = 0; i < children.Count && i < things.Count; i++)
        {
            var thing = new SceneObject("Found") { Position = from.Position };
            thing.Add<SpriteRenderer>().Picture = things[i];
            thing.Need<SpriteRenderer>().Order = 28;
            given.Add(thing);
            // Local to the loop's body, so the callback 0.8 seconds later still means this child.
            var child = children[i];
            thing.JumpTo(child.Position + new Vector2(0.95f, 1), 2.6f, 0.8f).Then(() => Land(child));
            yield return Wait.Seconds(0.5f);
        }
        // Throws start 0.5 seconds apart but fly for 0.8; the last lands 0.3 seconds into this
        // wait, before the heap is emptied.
        yield return Wait.Seconds(1.6f);
        from.Empty();
        if (ride is not null)
        {
            yield return Run(GetIn(ride, given));
        }
    }

    private void Land(Person child)
    {
        GameSounds.Effects?.PlayOneShot(landing);
        child.Feel(Feeling.Glad);
        child.Cheer();
    }

    private IEnumerator<Wait> GetIn(SceneObject car, List<SceneObject> things)
    {
        GameSounds.Narrator.SayWhenQuiet(mayRide);
        for (var i = 0; i < children.Count; i++)
        {
            var child = children[i];
            things[i].ScaleTo(0, 0.3f).Ease(Ease.InBack);
            child.Need<Puppet>().Order = 14 + i;
            child.Object.ScaleTo(0.6f, 0.6f);
            // Three children sit 0.42, 1.04 and 1.66 right of the car's middle. Hanging them on
            // the car once they land makes them travel with it.
            child.Object.JumpTo(car.Position + new Vector2(0.42f + i * 0.62f, 0.42f), 2.4f, 0.6f).Then(() => child.Object.SetParent(car));
            yield return Wait.Seconds(0.35f);
        }
        yield return Wait.Seconds(0.5f);
        children.ForEach(child => child.Wave());
        GameSounds.Effects?.PlayOneShot(horn);
        var home = car.Position.X;
        yield return car.MoveXTo(Out, 1.5f).Ease(Ease.InQuad);
        // From -13 the car is put at 13, so with a home between the two it drives leftwards both
        // times.
        car.Position = car.Position with { X = -Out };
        GameSounds.Effects?.PlayOneShot(horn);
        yield return car.MoveXTo(home, 1.5f).Ease(Ease.OutCubic);
        children.ForEach(child => child.Clap());
    }
}

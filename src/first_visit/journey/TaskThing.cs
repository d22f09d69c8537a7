namespace Velundra.FirstVisit.Journey;

/// <summary>A thing that waits for a finger: it hops to where it belongs, and is seen there.</summary>
public sealed class TaskThing : Component
{
    /// <summary>What hops; without it only the looks change.</summary>
    public SceneObject? thing;
    public SceneObject? target;

    /// <summary>Its name, or one line for each of several.</summary>
    public SoundClip[] says = [];
    public AudioSource voice = null!;

    /// <summary>How it looks afterwards.</summary>
    public Picture? after;

    /// <summary>What comes of it, such as a balloon that rises.</summary>
    public Operation? done;

    /// <param name="count">The how many-th it is.</param>
    public void Do(int count)
    {
        voice.Play(says.ElementAtOrDefault(Math.Min(count, says.Length) - 1));
        if (after is not null)
        {
            Need<ImageView>().Picture = after;
            Need<ImageView>().Color = new Color(1, 1, 1);
        }
        if (thing is not null && target is not null)
        {
            Need<ImageView>().Alpha = 0;
            Get<CarriedOff>()?.Enabled = false;
            thing.JumpTo(target.Position, 1.8f, 0.6f);
            thing.ScaleTo(0.42f, 0.6f);
        }
        done?.Invoke();
    }
}

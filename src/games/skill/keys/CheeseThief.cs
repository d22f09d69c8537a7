namespace Velundra.Games.Skill.Keys;

/// <summary>A mouse on the shelf has taken a key. For a piece of cheese it gives it back.</summary>
public sealed class CheeseThief : Component
{
    public SceneObject cheese = null!;

    /// <summary>Where the key hangs from its paws.</summary>
    public Vector2 paws;
    public SoundClip? squeak;
    public SoundClip? eating;

    private DragDropKey? key;
    private Vector2 hook;

    public event Action? GaveBack;

    /// <summary>Nobody gets that key before the mouse has its cheese.</summary>
    public bool Has(SceneObject thing) => key is not null && key.Object == thing;

    public void Steal(DragDropKey wanted)
    {
        (key, hook) = (wanted, wanted.Position);
        Object.ActiveSelf = cheese.ActiveSelf = true;
        wanted.Enabled = false;
        wanted.Position = Position + paws;
        Need<DropPlace>().Taken += _ => Run(GiveBack());
    }

    protected override void OnPress(Touch touch)
    {
        GameSounds.Effects?.PlayOneShot(squeak);
        Object.Hop();
    }

    private IEnumerator<Wait> GiveBack()
    {
        var stolen = key!;
        key = null;
        GameSounds.Effects?.PlayOneShot(eating);
        Object.Hop(0.2f);
        yield return stolen.Object.JumpTo(hook, 1, 0.6f);
        stolen.Enabled = true;
        GaveBack?.Invoke();
        yield return Wait.Seconds(1.5f);
        cheese.ActiveSelf = false;
        yield return Object.MoveBy(new Vector2(0, -1.4f), 0.4f).Ease(Ease.InBack);
        Object.ActiveSelf = false;
    }
}

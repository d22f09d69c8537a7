namespace Velundra.Games.Skill.Wool;

/// <summary>A vat: it swells when wool comes near, and says its colour.</summary>
public sealed class Movablegarbagecan : Component
{
    private const float Swelling = 1.06f;

    public SoundClip? GarbageColor;

    private readonly HashSet<Collider> near = [];
    private Vector2 initialScale;

    /// <summary>What the child has brought falls into it.</summary>
    public void Take(SceneObject wool)
    {
        Object.GetBelow<Heap>().First().Gather(wool);
        CallLater(() => Object.Child("Splash")?.Get<ParticleSystem>()?.Play(), 0.7f);
    }

    protected override void OnCreate() => initialScale = Object.LocalScale;

    protected override void OnPress(Touch touch) => GameSounds.Narrator.Remark(GarbageColor);

    protected override void OnContactEnter(Collider other)
    {
        if (other.Object.Get<DragDropBally>() is { IsAtHome: false } && near.Add(other))
        {
            Object.ScaleTo(initialScale * Swelling, 0.12f);
        }
    }

    protected override void OnContactLeave(Collider other)
    {
        if (near.Remove(other) && near.Count == 0)
        {
            Object.ScaleTo(initialScale, 0.12f);
        }
    }
}

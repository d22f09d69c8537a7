namespace Velundra.Games.Skill.Wool;

/// <summary>A vat: it swells when wool comes near, and says its colour.</summary>
public sealed class Movablegarbagecan : Component
{
    private const float Swelling = 1.06f;

    /// <summary>Who lets wool go above this has met the vat from above.</summary>
    public float accurateDropY = 0.7f;

    public SoundClip? GarbageColor;

    /// <summary>Wool of its colour.</summary>
    public Picture? dyed;

    private readonly HashSet<Collider> near = [];
    private Vector2 initialScale;

    /// <summary>What lies in it.</summary>
    public SteadyList<SceneObject> Wool => Object.GetBelow<Heap>().First().Object.Children;

    /// <summary>What the child has brought falls into it.</summary>
    public void Take(DragDropBally wool)
    {
        if (wool.Position.Y > accurateDropY && Find.Named<ParticleSystem>("StarExplosion") is { } stars)
        {
            stars.Object.Position = wool.Position;
            stars.Play();
        }
        CallLater(() => Object.Child("Splash")?.Get<ParticleSystem>()?.Play(), 0.7f);
        if (wool.isWhite)
        {
            wool.Need<SpriteRenderer>().Order = 9;
            wool.Object.JumpTo(Position + new Vector2(0, 0.4f), 1.4f, 0.75f);
            return;
        }
        Object.GetBelow<Heap>().First().Take(wool.Need<SpriteRenderer>());
        wool.Object.Destroy();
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

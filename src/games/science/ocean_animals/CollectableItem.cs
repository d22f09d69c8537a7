/*
 * Touching the player starts a short pull towards him while the animal shrinks; at its end Join
 * plays the sound, tells the listeners and removes the object.
 */
namespace Velundra.Games.Science.OceanAnimals;

/// <summary>A friend in the reef: when Zumi comes near, it swims into his arms and joins.</summary>
public sealed class CollectableItem : Component
{
    public float magnetDuration = 0.45f;
    public float collectScale = 0.2f;
    public SoundClip? gain;

    public static event Action<CollectableItem>? OnItemCollected;

    [NotInScene]
    public bool isCollected { get; private set; }

    public SeaKind Kind => Need<SeaAnimal>().Kind;

    protected override void OnContactEnter(Collider other)
    {
        if (!isCollected && other.Object.Tag == "Player")
        {
            // Set before the pull starts, so further contacts on the way don't start another.
            isCollected = true;
            Need<SeaAnimal>().IsLed = Need<SeaAnimal>().IsAwake = true;
            var start = Position;
            // The player's position is read anew at each step, so the animal reaches him even if
            // he swims on.
            this.Change(0, 1, magnetDuration, part => Position = Vector2.Lerp(start, other.Object.Position, part)).Ease(Ease.InQuad).Then(Join);
            Object.ScaleTo(collectScale, magnetDuration).Ease(Ease.InQuad);
        }
    }

    private void Join()
    {
        GameSounds.Effects?.PlayOneShot(gain);
        // Raised before the object is destroyed, so listeners can still ask for its Kind.
        OnItemCollected?.Invoke(this);
        Object.Destroy();
    }
}

namespace Velundra.Games.Cooking.Icecream;

/// <summary>Somebody has laid an egg into the cone. With every tap it opens a little more; the chick moves over to the sparrow.</summary>
public sealed class EggInCone : Component
{
    /// <summary>The egg, ever more open, and the chick.</summary>
    public Picture[] stages = [];

    /// <summary>Where the chick sits from then on.</summary>
    public SceneObject nest = null!;
    public SoundClip? crack;
    public SoundClip? peep;

    private int stage;

    public event Action? Hatched;

    public bool IsInCone => Object.IsActive && stage < stages.Length - 1;

    protected override void OnPress(Touch touch)
    {
        Object.Hop(0.14f);
        if (!IsInCone)
        {
            GameSounds.Effects?.PlayOneShot(peep);
            return;
        }
        HandTutorial.Here?.Succeed();
        GameSounds.Effects?.PlayOneShot(crack);
        Need<SpriteRenderer>().Picture = stages[++stage];
        if (!IsInCone)
        {
            GameSounds.Effects?.PlayOneShot(peep);
            Need<SpriteRenderer>().Order = 15;
            Object.JumpTo(nest.Position, 1.6f, 0.7f, 2).Then(() => Object.PunchScale(new Vector2(0.15f, -0.15f), 0.4f, 3));
            Hatched?.Invoke();
        }
    }
}

namespace Velundra.Games.Skill.Vases;

/// <summary>What comes out of the child's seed: with every round it is higher, and in the end taller than Zumi.</summary>
public sealed class Sprout : Component
{
    private const float Growing = 1.4f;
    private static readonly float[] Heights = [0.5f, 1.5f, 3, 5.1f];

    public LineRenderer stem = null!;

    /// <summary>On top of it, and what it looks like from time to time.</summary>
    public SpriteRenderer head = null!;
    public Picture[] looks = [];
    public SceneObject[] leaves = [];
    public SoundClip? sound;

    private int age;
    private float height;

    public void Grow()
    {
        if (age >= Heights.Length)
        {
            return;
        }
        GameSounds.Effects?.PlayOneShot(sound);
        head.Picture = looks[age];
        this.Change(height, Heights[age], Growing, Rise).Ease(Ease.OutBack);
        head.Object.Hop(0.3f);
        age++;
    }

    private void Rise(float high)
    {
        height = high;
        stem.Points = [Vector2.Zero, new Vector2(0.12f * MathF.Sin(high), high / 2), new Vector2(0, high)];
        head.Object.LocalPosition = new Vector2(0, high);
        for (var i = 0; i < leaves.Length; i++)
        {
            leaves[i].LocalPosition = new Vector2(0, high * (i + 1) / (leaves.Length + 1));
            leaves[i].LocalScale = new Vector2((i % 2 == 0 ? 1 : -1) * Math.Min(1, high / 3), Math.Min(1, high / 3));
        }
    }
}

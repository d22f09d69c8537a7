using Velundra.Games.Cooking.Common.Products;

namespace Velundra.Games.Cooking.Juice;

/// <summary>
/// The plate comes down on one fruit after the other, as the waterwheel drives it, and the jar fills with their colours. What is no
/// fruit makes it cough.
/// </summary>
public sealed class JuicePress : Component
{
    private const float Pressing = 0.35f;
    private const int UnderPlate = 8;

    /// <summary>So many fruits fill it.</summary>
    public int capacity = 4;

    public Liquid jar = null!;
    public SceneObject plate = null!;
    public Waterwheel wheel = null!;
    public ParticleSystem? BloodFlowing;

    /// <summary>By the numbers of the fruits.</summary>
    public Color[] colormaine = [];

    public SoundClip? squash;
    public SoundClip? cough;
    public SoundClip? bubble;

    private readonly Queue<JuiceGameDragger> waiting = new();
    private readonly List<int> pressed = [];
    private bool isPressing;

    public bool IsFull => pressed.Count == capacity;

    /// <summary>Takes the fruits.</summary>
    public DropPlace Mouth => jar.Need<DropPlace>();

    /// <summary>The plain mean of their colours.</summary>
    public Color Mix(IReadOnlyList<int> fruits)
    {
        var mix = Vector4.Zero;
        foreach (var number in fruits)
        {
            var color = colormaine[number];
            mix += new Vector4(color.Red, color.Green, color.Blue, color.Alpha) / fruits.Count;
        }
        return new Color(mix.X, mix.Y, mix.Z, mix.W);
    }

    public void Take(JuiceGameDragger fruit)
    {
        waiting.Enqueue(fruit);
        if (!isPressing)
        {
            Run(Press());
        }
    }

    /// <summary>It is out of breath for a while.</summary>
    public void Cough()
    {
        GameSounds.Effects?.PlayOneShot(cough);
        Object.PunchPlace(new Vector2(0.12f, 0), 0.9f, 8);
        plate.PunchScale(new Vector2(0.2f, 0.4f), 0.8f, 4);
        wheel.Hurry();
        Run(Hiccups.Have(Mouth, 3, () =>
        {
            GameSounds.Effects?.PlayOneShot(bubble);
            BloodFlowing?.Play();
            jar.Splash();
            plate.Hop(0.12f);
        }));
    }

    private IEnumerator<Wait> Press()
    {
        isPressing = true;
        while (waiting.TryDequeue(out var fruit))
        {
            wheel.Hurry();
            // Behind the glass and under the plate.
            fruit.Need<SpriteRenderer>().Order = UnderPlate;
            var top = plate.LocalPosition.Y;
            fruit.Object.MoveTo(jar.Object.ToWorld(new Vector2(0, jar.Surface + 0.5f)), 0.22f).Ease(Ease.InQuad);
            yield return plate.MoveLocalYTo(top - 1.5f, Pressing).Ease(Ease.InQuad);
            GameSounds.Effects?.PlayOneShot(squash);
            fruit.Object.ScaleTo(new Vector2(1.3f, 0.1f), 0.15f).Then(() => fruit.Object.ActiveSelf = false);
            pressed.Add(fruit.fruitIndex);
            jar.Color = Product.Fresh(Mix(pressed));
            BloodFlowing?.Colors = [jar.Color];
            BloodFlowing?.Play();
            jar.Splash();
            this.Change(jar.Level, pressed.Count / (float)capacity, 0.4f, level => jar.Level = level);
            yield return plate.MoveLocalYTo(top, Pressing).Ease(Ease.OutCubic);
        }
        isPressing = false;
    }
}

namespace Velundra.Games.Skill.ShapeSums;

/// <summary>What is no fuel for it gives it the hiccups; what is right runs into its tanks, and then it flies.</summary>
public sealed class Rocket : Component
{
    /// <summary>So many pats help against the first hiccups, one more against the next.</summary>
    private const int Pats = 4;
    private const int MostPats = 8;

    /// <summary>It is patted against the hiccups.</summary>
    public FewTouches belly = null!;
    public SoundClip? cough;
    public SoundClip? sneeze;

    /// <summary>Where the fuel of each sum goes.</summary>
    public List<SceneObject> tanks = [];
    public Picture? fuel;
    public SoundClip? stroke;

    public ParticleSystem? flames;
    public ParticleSystem? smoke;
    public SoundClip? roar;

    /// <summary>How often it had them.</summary>
    [NotInScene]
    public int Hiccups { get; private set; }

    /// <summary>Until it is patted; then it sneezes.</summary>
    public IEnumerator<Wait> Hiccup()
    {
        belly.Object.ActiveSelf = true;
        belly.times = Math.Min(Pats + Hiccups++, MostPats);
        var hiccuping = Run(KeepHiccuping());
        yield return Run(belly.Await());
        Stop(hiccuping);
        belly.Object.ActiveSelf = false;
        GameSounds.Effects?.PlayOneShot(sneeze);
        Object.PunchPlace(new Vector2(0.3f, 0), 0.6f, 4);
    }

    /// <summary>One stroke brings a drop from the hatch into the tank.</summary>
    public void Pump(Vector2 hatch, int tank)
    {
        GameSounds.Effects?.PlayOneShot(stroke);
        var drop = new SceneObject("Drop") { Position = hatch };
        var light = drop.Add<SpriteRenderer>();
        (light.Picture, light.Order) = (fuel, 41);
        drop.JumpTo(tanks[tank].Position, 0.5f, 0.4f).Then(() => drop.Destroy());
    }

    /// <summary>The emptied shape stays in the tank for the flight.</summary>
    public void Swallow(SceneObject shape, int tank)
    {
        shape.SetParent(tanks[tank]);
        shape.ScaleTo(0.24f, 0.5f);
        shape.JumpLocalTo(Vector2.Zero, 0.8f, 0.5f).Then(() => Object.PunchPlace(new Vector2(0.14f, 0), 0.5f, 6));
    }

    /// <summary>Up and away.</summary>
    public IEnumerator<Wait> Fly()
    {
        GameSounds.Effects?.PlayOneShot(roar);
        flames?.Play();
        smoke?.Play();
        Object.TurnTo(32, 1).Ease(Ease.InOutSine);
        yield return Object.MoveBy(new Vector2(0.6f, 0.6f), 1).Ease(Ease.InQuad);
        Object.MoveBy(new Vector2(18, 11.5f), 1.5f).Ease(Ease.InQuad);
        yield return Wait.Seconds(1.2f);
    }

    private IEnumerator<Wait> KeepHiccuping()
    {
        while (true)
        {
            GameSounds.Effects?.PlayOneShot(cough, 0.7f);
            Object.PunchPlace(new Vector2(0.06f, 0.1f), 0.4f, 3);
            yield return Wait.Seconds(1.1f);
        }
    }
}

using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.RollerCoaster;

/// <summary>The first car of the train, with Zumi in it: he throws up his arms and screams, the higher the faster it goes.</summary>
public sealed class RollerCoasterCar : Component
{
    /// <summary>Units between two clicks of the chain that draws it up.</summary>
    private const float Link = 0.5f;

    private const float Steep = 14;

    public Train train = null!;
    public Zumi zumi = null!;
    public SoundClip? scream;
    public SoundClip? chain;

    /// <summary>The wheels on the rail.</summary>
    public AudioSource rumble = null!;

    private float clicked;
    private double screamed = -9;

    /// <summary>How often the child has touched him.</summary>
    [NotInScene]
    public int Cheers { get; private set; }

    /// <summary>A touch: he likes it, and off they go even faster.</summary>
    public void Cheer()
    {
        Cheers++;
        if (train.Speed > 0)
        {
            HandTutorial.Here?.Succeed();
            train.Hurry();
        }
        RaiseArms();
    }

    public void RaiseArms()
    {
        zumi.Do("ArmsUp");
        if (train.Speed > 1 && Clock.Now > screamed + 0.8f)
        {
            screamed = Clock.Now;
            Sounds.PlayAt(scream, Position, 0.8f, 0.85f + train.Speed / 40);
        }
    }

    protected override void OnFrame()
    {
        rumble.Volume = Math.Min(0.6f, train.Speed / 26);
        if (Object.Angle is > Steep and < 90 && train.Way > clicked + Link)
        {
            clicked = train.Way;
            Sounds.PlayAt(chain, Position, 0.7f);
        }
    }
}

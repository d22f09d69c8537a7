using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.HillDrive;

/// <summary>
/// The lamp is out. The cans that the car has reached come back as night lights around it, one after the other, and are
/// counted; a touched one chimes. Then it is time to sleep.
/// </summary>
public sealed class NightLights : Component
{
    /// <summary>Seconds between two lights, so that each has its number.</summary>
    private const float Apart = 0.75f;
    private const int BeforeTheDark = 30;

    public SceneObject car = null!;
    public GroundManager ground = null!;
    public SceneObject light = null!;
    public Pedals pedals = null!;

    /// <summary>Nobody needs them any more.</summary>
    public List<Group> instruments = [];
    public AudioSource zumi = null!;

    /// <summary>Zumi in the car.</summary>
    public Zumi driver = null!;
    public SoundClip? chime;

    /// <summary>Sheep that came along leap over the car before everybody sleeps.</summary>
    public Dream dream = null!;

    public void Begin(int cans) => Run(Shine(cans));

    private IEnumerator<Wait> Shine(int cans)
    {
        pedals.Enabled = false;
        foreach (var group in instruments)
        {
            group.FadeTo(0, 0.6f);
        }
        if (cans > 0)
        {
            GameEnd.Begin();
        }
        yield return Wait.Seconds(1.2f);
        yield return Speech.Silence();
        // They count up to five.
        cans = Math.Min(cans, 5);
        for (var i = 0; i < cans; i++)
        {
            Put(i);
            GameSounds.Narrator?.Play(Content.Sound($"Audio/Numbers/{i + 1}"));
            yield return Wait.Seconds(Apart);
        }
        yield return Speech.Silence();
        yield return GetOut();
        driver.Cheer();
        yield return Run(dream.Leap());
        var words = cans == 0 ? Content.Sound("hill_drive/lights0") : Content.Sound($"hill_drive/lights{cans}");
        (cans == 0 ? zumi : GameSounds.Narrator)?.Play(words);
        yield return Speech.Silence();
        yield return Wait.Seconds(0.6f);
        zumi.Play(Deck.Draw([Content.Sound("hill_drive/win1"), Content.Sound("hill_drive/win2")]));
        yield return Speech.Silence();
        driver.Sleep();
        yield return Wait.Seconds(1.5f);
        GameEnd.ShowWhatIsNext();
    }

    /// <summary>Zumi wants to see how far he has come.</summary>
    private Tween GetOut()
    {
        var x = car.Position.X + 2.1f;
        LightUp();
        return driver.Need<Driver>().GetOut(new Vector2(x, ground.HeightAt(x) - 0.3f));
    }

    /// <summary>In the light of the cans one sees who is there.</summary>
    private void LightUp()
    {
        foreach (var sleeper in car.GetBelow<Puppet>())
        {
            sleeper.Order = sleeper.Order < BeforeTheDark ? sleeper.Order + BeforeTheDark : sleeper.Order;
        }
    }

    /// <summary>By turns before the car and behind it.</summary>
    private void Put(int number)
    {
        LightUp();
        // Zumi stands between the car and the first.
        var x = car.Position.X + (number % 2 == 0 ? 3.8f + number / 2 * 2.1f : -2.8f - number / 2 * 2.1f);
        var made = light.Copy(null, new Vector2(x, ground.HeightAt(x)));
        made.ScaleTo(1, 0.5f).From(new Vector2(0.1f)).Ease(Ease.OutBack);
        Sounds.PlayAt(chime, made.Position, 0.7f, MathF.Pow(2, number * 2 / 12f));
    }
}

namespace Velundra.Games.Vehicles.HillDrive;

/// <summary>
/// The drive: milk is the fuel, every 200 units stands a can of it, and when there is none left the car has arrived, wherever
/// that is.
/// </summary>
public sealed class CarGameManager : Component
{
    /// <summary>Milk used in a second.</summary>
    private const float Thirst = 2;

    /// <summary>Milk in a can.</summary>
    private const float CanFull = 20;

    private const int BetweenCans = 200;

    /// <summary>The last sip lasts to the first can for whoever still drives: nobody who tries goes to bed without a light.</summary>
    private const float LastSip = 3;

    /// <summary>After so many seconds without gas nobody drives any more, whatever else is touched.</summary>
    private const float Alone = 20;

    /// <summary>From the middle of the car to its nose: there the can stands when it is reached.</summary>
    private const float Nose = 2;

    /// <summary>The can, copied for each place.</summary>
    public SceneObject fuel = null!;

    /// <summary>The bottle of milk.</summary>
    public Slider fuelSlider = null!;
    public Label? fuelText;
    public Label? distanceRecord;

    /// <summary>How far the car has come, as a way with cans on it.</summary>
    public Slider? distanceSlider;

    /// <summary>Past these places the next can is put up, and the next one is reached.</summary>
    public int maxX = 100;
    public int fuelPosX = 150;

    public GroundManager ground = null!;
    public AudioSource audioSource = null!;
    public SoundClip? fuelClip;

    /// <summary>Zumi's voice, and his words: the first when the lamp goes out, the others as praise.</summary>
    public AudioSource playaudiosource = null!;
    public List<SoundClip> lernSound = [];

    /// <summary>Sparks for the praises.</summary>
    public List<ParticleSystem> rewarparticll = [];

    public NightLights finale = null!;

    /// <summary>Darkens all but the lights when the lamp goes out.</summary>
    public ImageView paneldark = null!;
    public float targetAlpha = 0.7f;

    /// <summary>Seconds until it is dark.</summary>
    public float duration = 3;

    private HillCar? car;
    private SceneObject? targetFuel;
    private bool fuelReached = true;
    private bool hasWon;
    private float undriven = Alone;
    private (int Distance, int Milk) shown = (-1, -1);

    /// <summary>A can has been reached; the first is 1.</summary>
    public event Action<int>? Refuelled;

    /// <summary>The milk is used up, or the bed is at its end.</summary>
    public event Action? Arrived;

    /// <summary>Cans put up so far.</summary>
    [NotInScene]
    public int fuelIndex { get; private set; }

    [NotInScene]
    public bool finish { get; private set; }

    /// <summary>Cans reached so far.</summary>
    [NotInScene]
    public int Reached { get; private set; }

    /// <summary>The next one may be put up.</summary>
    public void FuelReached() => fuelReached = true;

    public void IncreaseFuel()
    {
        fuelSlider.Value += CanFull;
        audioSource.PlayOneShot(fuelClip);
    }

    /// <summary>The car stays where it has come to, and the lamp goes out.</summary>
    public void Loss()
    {
        if (!hasWon)
        {
            hasWon = finish = true;
            car?.Stop();
            Arrived?.Invoke();
            Run(Losspanel());
        }
    }

    /// <summary>"A soft landing!"</summary>
    public void Scenario1() => Run(Praise(1, 9.5f, 0, 1));

    /// <summary>"We flew over a knee!"</summary>
    public void Scenario2() => Run(Praise(2, 6, 2));

    /// <summary>"Braked before the hollow!"</summary>
    public void Scenario3() => Run(Praise(3, 9.5f, 3));

    /// <summary>"Straightened out in the air!"</summary>
    public void Scenario4() => Run(Praise(4, 6, 4, 5));

    protected override void OnFrame()
    {
        car ??= FindCar();
        if (car is null)
        {
            return;
        }
        var x = car.Position.X;
        Show(Math.Max(0, x));
        if (finish)
        {
            return;
        }
        UseMilk();
        if (x - 5 >= maxX)
        {
            maxX += BetweenCans;
            fuelIndex++;
            if (fuelReached)
            {
                FuelSpawner();
            }
        }
        if (x >= fuelPosX)
        {
            fuelPosX += BetweenCans;
            ReachCan();
        }
        if (fuelSlider.Value <= 0)
        {
            Loss();
        }
    }

    private void UseMilk()
    {
        undriven = car!.Drives ? 0 : undriven + Clock.Delta;
        if (Reached > 0 || undriven > Alone || fuelSlider.Value > LastSip)
        {
            fuelSlider.Value -= Thirst * Clock.Delta;
        }
    }

    private void ReachCan()
    {
        if (++Reached == 1)
        {
            SkillRecords.CountPlay();
        }
        IncreaseFuel();
        if (targetFuel.Exists())
        {
            Run(FuelAnimation(targetFuel, targetFuel.Position + new Vector2(0, 6), 1));
        }
        Refuelled?.Invoke(Reached);
    }

    private static HillCar? FindCar()
    {
        var found = Find.Tagged("Player")?.Get<HillCar>();
        if (found is null)
        {
            Log.Error("There is no car with the tag Player");
        }
        return found;
    }

    private void FuelSpawner()
    {
        fuelReached = false;
        var x = fuelPosX + Nose;
        targetFuel = fuel.Copy(null, new Vector2(x, ground.HeightAt(x)));
        targetFuel.Name = $"Fuel{fuelIndex}";
        CallLater(FuelReached, 1);
    }

    /// <summary>The can flies up and is gone.</summary>
    private static IEnumerator<Wait> FuelAnimation(SceneObject target, Vector2 toScale, float duration)
    {
        var from = target.Position;
        for (var elapsed = 0f; elapsed < duration && target.Exists(); elapsed += Clock.Delta)
        {
            var share = elapsed / duration;
            target.Position = Vector2.Lerp(from, toScale, Ease.OutCubic.At(share));
            foreach (var part in target.GetBelow<SpriteRenderer>())
            {
                part.Alpha = 1 - share;
            }
            yield return Wait.Frame;
        }
        if (target.Exists())
        {
            target.Destroy();
        }
    }

    private IEnumerator<Wait> Praise(int line, float hold, params int[] sparks)
    {
        playaudiosource.Remark(lernSound[line]);
        foreach (var number in sparks)
        {
            rewarparticll[number].Play();
        }
        yield return Wait.Seconds(hold);
        foreach (var number in sparks)
        {
            rewarparticll[number].Stop();
        }
    }

    private IEnumerator<Wait> Losspanel()
    {
        Run(LerpAlpha());
        yield return Wait.Seconds(0.3f);
        playaudiosource.SayWhenQuiet(lernSound[0]);
        finale.Begin(Reached);
    }

    private IEnumerator<Wait> LerpAlpha()
    {
        var from = paneldark.Alpha;
        paneldark.Object.ActiveSelf = true;
        for (var elapsed = 0f; elapsed < duration; elapsed += Clock.Delta)
        {
            paneldark.Alpha = from + (targetAlpha - from) * elapsed / duration;
            yield return Wait.Frame;
        }
        paneldark.Alpha = targetAlpha;
    }

    private void Show(float x)
    {
        distanceSlider?.Value = x;
        var now = ((int)x, (int)fuelSlider.Value);
        if (now != shown)
        {
            shown = now;
            distanceRecord?.Text = $"{shown.Distance}";
            fuelText?.Text = $"{shown.Milk}";
        }
    }
}

using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.Garage.CarWash;

/// <summary>
/// Three pots of paint, of which one has the car's own colour. Another one makes it spotted like a ladybird, until it shakes the
/// spots off.
/// </summary>
public sealed class PaintPots : Component
{
    private const int Spots = 9;

    public List<PaintPot> pots = [];

    /// <summary>Knows the colours of all cars.</summary>
    public ColorSprayController spray = null!;
    public AudioSource zumi = null!;

    /// <summary>A spot on the car, to be coloured.</summary>
    public SceneObject spot = null!;
    public ParticleSystem gleam = null!;
    public SoundClip? splash;

    private DirtyCar car = null!;
    private Color wanted;
    private bool isFound;
    private bool isSpotted;

    /// <summary>Wait for it with <c>yield return</c>.</summary>
    public IEnumerator<Wait> Choose(GarageCar chosen)
    {
        (car, wanted, isFound) = (chosen.Need<DirtyCar>(), spray.carColor[chosen.selectedCar], false);
        var others = spray.carColor.Where(colour => colour != wanted).ToList();
        others.Shuffle();
        List<Color> colours = [wanted, .. others.Take(pots.Count - 1)];
        colours.Shuffle();
        for (var i = 0; i < pots.Count; i++)
        {
            pots[i].Come(colours[i], 0.12f * i);
        }
        GameSounds.Narrator.SayWhenQuiet(Line("colour"), () => isFound);
        Find.First<Reminder>()?.Task = () => Line("colour");
        // The hand comes only to who doesn't find it.
        var hand = HandTutorial.Here;
        hand?.ResetValues();
        hand?.gameType = "click";
        hand?.GetObject(pots[colours.IndexOf(wanted)].Object, null);
        yield return Wait.Until(() => isFound);
        hand?.PauseTutorial();
        Find.First<Reminder>()?.Forget();
        yield return Wait.Seconds(0.4f);
        foreach (var pot in pots)
        {
            pot.Go();
        }
    }

    public void Take(PaintPot pot)
    {
        if (isFound || isSpotted)
        {
            return;
        }
        Sounds.PlayAt(splash, pot.Position);
        if (pot.Colour == wanted)
        {
            isFound = true;
            gleam.Position = pot.Position;
            gleam.Play();
        }
        else
        {
            Run(MakeSpots(pot.Colour));
        }
    }

    private static SoundClip Line(string name) => Content.Sound($"car_wash/{name}");

    private IEnumerator<Wait> MakeSpots(Color colour)
    {
        isSpotted = true;
        var made = new List<SceneObject>();
        for (var i = 0; i < Spots; i++)
        {
            var place = car.Center + new Vector2((i % 5 - 2) * 1.05f + i / 5 * 0.5f, i / 5 * 0.9f - 0.5f);
            var one = spot.Copy(car.Object, place);
            one.Need<SpriteRenderer>().Tint = colour;
            one.ScaleTo(Chance.Range(0.2f, 0.3f), 0.25f).From(new Vector2(0.02f)).Ease(Ease.OutBack);
            made.Add(one);
            yield return Wait.Seconds(0.04f);
        }
        zumi.Remark(Line("spots1"), Line("spots2"));
        yield return Wait.Seconds(0.9f);
        car.Need<GarageCar>().Car.Do("Happy");
        foreach (var one in made)
        {
            one.FadeTo(0, 0.6f);
            one.MoveBy(new Vector2(0, -1.6f), 0.6f).Ease(Ease.InQuad).Then(() => one.Destroy());
        }
        yield return Wait.Seconds(0.6f);
        isSpotted = false;
    }
}

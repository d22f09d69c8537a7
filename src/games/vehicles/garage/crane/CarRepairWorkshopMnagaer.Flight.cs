namespace Velundra.Games.Vehicles.Garage.Crane;

/// <summary>The magnet carries the car from place to place, and in the end onto a ship.</summary>
public sealed partial class CarRepairWorkshopMnagaer
{
    /// <summary>From one place to the next, and how long a flight takes.</summary>
    private const float Apart = 1920f / 108, Flight = 2.6f;

    /// <summary>Heights on which cars stand: the quay, a ship's deck.</summary>
    private const float OnQuay = -3.537f, OnShip = -1.57f;

    public SceneObject ship = null!;

    /// <summary>Zumi's, on the crane.</summary>
    public SceneObject cabin = null!;

    /// <summary>Where old parts belong on the ship's bow.</summary>
    public SceneObject[] nose = [];

    /// <summary>From the third play on the magnet catches these as well; tapped, they fall off.</summary>
    public SceneObject[] strays = [];

    private int flights;

    /// <summary>Up, on to the next place, and down. Meanwhile a finger can swing the car.</summary>
    private IEnumerator<Wait> Fly()
    {
        flights++;
        yield return Run(magnetScript.GetCar(Car));
        view.target = magnetScript.Object;
        Car.Voice.SayWhenQuiet(Line($"fly-{Car.Car.Who}"), () => !magnetScript.gotCar || flights > 1);
        // Said and shown until the child has done it once.
        Ask(() => "swing", () => magnetScript.Pushes > 0 || !magnetScript.gotCar, () => (Car.body, null));
        if (Plays.Bring(3))
        {
            Run(Catch(strays[(flights - 1) % strays.Length]));
        }
        yield return magnetScript.Carry(magnetScript.Position.X + Apart, Flight);
        Rest();
        yield return Run(magnetScript.releaseCar(Car, OnQuay));
    }

    /// <summary>Something else of iron comes flying.</summary>
    private IEnumerator<Wait> Catch(SceneObject stray)
    {
        yield return Wait.Seconds(0.7f);
        stray.ActiveSelf = true;
        stray.Position = Camera.Main.Position + new Vector2(7, -2);
        stray.SetParent(magnetScript.magnet);
        yield return stray.JumpLocalTo(new Vector2(1.5f, -0.2f), 1.4f, 0.6f);
        Sounds.PlayAt(Line("clonk"), stray.Position, 0.7f, 1.4f);
        zumi.SayWhenQuiet(Line(stray.Tag));
    }

    /// <summary>Onto the ship; the old parts come after it and make a face on its bow.</summary>
    private IEnumerator<Wait> SailOff()
    {
        Find.Named<WinHandler>("WinManager")!.OnWin(finale: 13);
        fog.FadeTo(0, 0.5f);
        Car.Voice.SayWhenQuiet(Line($"mended-{Car.Car.Who}"));
        yield return Run(magnetScript.GetCar(Car));
        view.target = null;
        cabin.SetParent(null);
        Run(magnetScript.Size(Car, 0.56f, 1.4f));
        yield return magnetScript.Carry(ship.Position.X - 0.4f, 1.8f);
        yield return Run(magnetScript.releaseCar(Car, ship.Position.Y + OnShip));
        Car.Object.SetParent(ship);
        zumi.SayWhenQuiet(Line("figurehead"));
        for (var i = 0; i < damagedParts.Count; i++)
        {
            var old = damagedParts[i].Object;
            old.ActiveSelf = true;
            old.Position = Camera.Main.Position + new Vector2(-Camera.Main.HalfWidth - 1, -2);
            old.SetParent(ship);
            old.Need<SpriteRenderer>().Order = i == 0 ? 9 : 10;
            old.ScaleTo(old.LocalScale * (i == 0 ? 1.1f : 1.5f), 0.6f);
            old.JumpLocalTo(nose[i].LocalPosition, 3, 0.7f).Then(() => Sounds.PlayAt(Line("clonk"), old.Position, 0.6f, Chance.Range(0.9f, 1.4f)));
            yield return Wait.Seconds(0.22f);
        }
        yield return Wait.Seconds(1.8f);
        Sounds.PlayAt(Line("foghorn"), ship.Position);
        helper.Wave();
        zumi.SayWhenQuiet(Line(Chance.OneIn(2) ? "win1" : "win2"));
        ship.MoveBy(new Vector2(15, 0), 7).Ease(Ease.InQuad);
    }
}

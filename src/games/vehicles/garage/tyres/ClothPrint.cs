using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.Garage.Tyres;

/// <summary>
/// A long white cloth. The car rolls over it and prints its pattern, and wherever the child touches there is one more. It is kept:
/// it hangs on the line at the next visit, and later gets a second row.
/// </summary>
public sealed class ClothPrint : Component
{
    private const string Own = "tyres/";
    private const string Rows = "TyreChange_Rows";

    /// <summary>From one print to the next, in pixels of the cloth, and how large they are.</summary>
    private const float Apart = 150, Size = 112;

    /// <summary>So many the child prints itself, or stops after so many seconds.</summary>
    private const int ByHand = 4;
    private const float Longest = 40;

    /// <summary>As large as it hangs on the line.</summary>
    private const float Hung = 900f / 1560;

    /// <summary>Heights of the two rows on the cloth.</summary>
    private static readonly float[] Heights = [148, 52];

    public TIreChangeGameManager manager = null!;
    public PaintSurface surface = null!;
    public SceneObject shade = null!;

    /// <summary>Last time's cloth on its line.</summary>
    public SceneObject hanging = null!;

    /// <summary>Where the hand shows a touch.</summary>
    public SceneObject spot = null!;

    /// <summary>Walks over the cloth from the fifth play on.</summary>
    public SceneObject goat = null!;
    public ParticleSystem drops = null!;
    public SoundClip? stamp;

    private Picture print = null!;
    private int row;
    private bool isOpen;

    [NotInScene]
    public bool IsRolling { get; private set; }

    /// <summary>Prints that the child has made by itself.</summary>
    [NotInScene]
    public int Touched { get; private set; }

    public IEnumerator<Wait> Roll(Car car, string pattern)
    {
        surface.Object.ActiveSelf = true;
        var before = Store.Int(Rows);
        row = Plays.Bring(3) && before == 1 ? 1 : 0;
        if (row == 0)
        {
            surface.Clear();
        }
        Store.Set(Rows, row + 1);
        print = Content.Picture($"{Own}print-{pattern}-{(row == 0 ? "red" : "blue")}");
        yield return Run(Unroll());
        if (row == 1)
        {
            manager.zumi.SayWhenQuiet(Line("second-row"));
        }
        yield return Run(Print());
        manager.zumi.SayWhenQuiet(Line($"printed-{pattern}"));
        if (Plays.Bring(5))
        {
            yield return Run(Trot());
        }
        yield return Run(PrintByHand());
        surface.EndStep();
        Find.Named<WinHandler>("WinManager")!.OnWin(finale: 5);
        manager.zumi.SayWhenQuiet(Line(Chance.OneIn(2) ? "win1" : "win2"));
        yield return Wait.Seconds(0.6f);
        HangUp();
        yield return Wait.Seconds(0.7f);
        yield return Run(Admire(car));
    }

    /// <summary>The wheel rolls over the cloth and leaves its pattern.</summary>
    private IEnumerator<Wait> Print()
    {
        var (thing, wheel) = (manager.Standing, manager.tires[0]);
        IsRolling = true;
        thing.TurnTo(0, 0.2f);
        // The second row lies nearer.
        var ground = surface.ToWorld(new Vector2(0, Heights[row])).Y + 0.12f;
        yield return thing.MoveTo(new Vector2(thing.Position.X, ground), 0.3f).Ease(Ease.InOutSine);
        var next = Apart * 0.6f;
        var speed = 0f;
        while (thing.Position.X < Camera.Main.Position.X + Camera.Main.HalfWidth + 6)
        {
            speed = Math.Min(speed + 5 * Clock.Delta, 6.5f);
            thing.Position += new Vector2(speed * Clock.Delta, 0);
            for (var at = surface.ToPixels(wheel.Position).X; next < at && next < surface.Size.X - 40; next += Apart)
            {
                Stamp(new Vector2(next, Heights[row]), 0);
            }
            yield return Wait.Frame;
        }
    }

    /// <summary>Up to the line, where it is next time, too.</summary>
    private void HangUp()
    {
        isOpen = false;
        shade.FadeTo(0, 0.3f);
        hanging.ActiveSelf = false;
        surface.Object.TurnTo(-2, 0.6f).BackAndForth(6);
        surface.Object.ScaleTo(Hung, 1.4f).Ease(Ease.InOutSine);
        surface.Object.MoveTo(hanging.Position, 1.4f).Ease(Ease.InOutSine);
    }

    /// <summary>The printer comes back to see its work, and hops for joy under it.</summary>
    private IEnumerator<Wait> Admire(Car car)
    {
        var thing = manager.Standing;
        thing.Position = new Vector2(Camera.Main.Position.X - Camera.Main.HalfWidth - 4, thing.Position.Y);
        yield return thing.MoveXTo(Camera.Main.Position.X, 1.5f).Ease(Ease.OutCubic);
        car.Honk();
        yield return Wait.Seconds(0.5f);
        car.Cheer();
        manager.watcher.Cheer();
    }

    protected override void OnStart()
    {
        surface.Object.ActiveSelf = shade.ActiveSelf = goat.ActiveSelf = false;
    }

    protected override void OnPress(Touch touch)
    {
        if (isOpen)
        {
            Touched++;
            HandTutorial.Here?.Succeed();
            ShowSpot();
            Stamp(surface.ToPixels(touch.World), Chance.Range(-18f, 18f));
            surface.EndStep();
        }
    }

    /// <summary>Wherever the child touches there is one more. It may have begun while the car still rolled.</summary>
    private IEnumerator<Wait> PrintByHand()
    {
        if (Touched == 0)
        {
            HandTutorial.Here?.SetTutorial("");
        }
        var latest = Clock.Now + Longest;
        yield return Wait.Until(() => Touched >= ByHand || Clock.Now > latest);
        HandTutorial.Here?.PauseTutorial();
        Find.First<Reminder>()?.Forget();
        yield return Wait.Seconds(0.7f);
    }

    private void ShowSpot()
    {
        // Between those of the car.
        spot.Position = surface.ToWorld(new Vector2(Apart * (2 + Touched % ByHand * 2) + 15, Heights[1 - row]));
        HandTutorial.Here?.Point(spot);
    }

    private static SoundClip Line(string name) => TIreChangeGameManager.Line(name);

    private IEnumerator<Wait> Unroll()
    {
        manager.airPump.Leave();
        shade.ActiveSelf = true;
        Sounds.PlayAt(Content.Sound("effects/slide"), Position);
        shade.FadeTo(1, 0.8f).From(0);
        yield return surface.Object.ScaleTo(new Vector2(1), 0.8f).From(new Vector2(0.03f, 1)).Ease(Ease.OutCubic);
        isOpen = true;
        HandTutorial.Here?.ResetValues();
        ShowSpot();
        // Nobody has to wait until the car is gone.
        GameSounds.Narrator.SayWhenQuiet(Line("print"), () => Touched > 0);
        Find.First<Reminder>()?.Task = () => Line("print");
    }

    private void Stamp(Vector2 at, float angle)
    {
        surface.Stamp(print, at, new Vector2(Size), angle);
        drops.Position = surface.ToWorld(at);
        drops.Play();
        Sounds.PlayAt(stamp, drops.Position, 0.9f, 0.9f + at.X / surface.Size.X * 0.5f);
    }

    /// <summary>A goat has stepped into the paint.</summary>
    private IEnumerator<Wait> Trot()
    {
        var hoof = Content.Picture($"{Own}hoof");
        goat.ActiveSelf = true;
        manager.zumi.SayWhenQuiet(Line("goat"));
        for (var i = 0; i < 12; i++)
        {
            yield return goat.JumpTo(goat.Position - new Vector2(1.5f, 0), 0.3f, 0.24f);
            var at = surface.ToPixels(goat.Position - new Vector2(0, 1.05f));
            surface.Stamp(hoof, at + new Vector2(0, i % 2 * 22), new Vector2(46), 90);
            Sounds.PlayAt(Content.Sound("effects/drop-soft"), goat.Position, 0.6f);
        }
    }
}

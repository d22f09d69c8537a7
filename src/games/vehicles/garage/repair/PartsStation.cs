/*
 * Takes the damaged parts off the car and puts new ones on. Dent must have filled damagedParts
 * before Mend reads it. Mend is a coroutine that waits on two counters, which CountGone and
 * CountFixed raise from outside while it waits; a new part reports to CountFixed when it fits and
 * to Misfit when it is refused. The old pictures gathered on the way are hung in the gate when the
 * car drives out.
 */
namespace Velundra.Games.Vehicles.Garage.Repair;

/// <summary>What is dented comes off, what is new goes on.</summary>
public sealed class PartsStation : Station
{
    private const int PartsToMend = 3;

    /// <summary>Whatever fits nowhere on this car.</summary>
    private const string Stranger = "stranger";

    private static readonly string[] Parts = ["door", "headlight", "mirror", "bumper"];

    /// <summary>A new part.</summary>
    public SceneObject spare = null!;

    /// <summary>The old ones go in there.</summary>
    public Heap crate = null!;
    public SceneObject cat = null!;

    /// <summary>
    /// Filled by Dent and kept whole after that: torn parts stay in it, so the gaps and the new
    /// parts can be made from the same list.
    /// </summary>
    private readonly List<CarDamagedPartFinal> damagedParts = [];

    /// <summary>Torn off so far, and replaced.</summary>
    [NotInScene]
    public int DamagedPartsGone { get; private set; }

    [NotInScene]
    public int DamagedPartsFixed { get; private set; }

    /// <summary>How the old parts looked, in the order in which they came off.</summary>
    [NotInScene]
    public List<Picture> OldLooks { get; } = [];

    /// <summary>Three parts have been bent on the way here.</summary>
    public void Dent()
    {
        foreach (var part in Deck.Draw("RepairWorkshop.parts", Parts, PartsToMend))
        {
            damagedParts.Add(Hall.Loosen<CarDamagedPartFinal>(part));
        }
    }

    public void CountGone(CarDamagedPartFinal part)
    {
        DamagedPartsGone++;
        OldLooks.Add(part.Need<SpriteRenderer>().Picture!);
        // Plays.Bring is asked just for the first part, as && stops early otherwise. If it says
        // no, the else branch compares 1 with 3 and nothing is said.
        if (DamagedPartsGone == 1 && Plays.Bring(2))
        {
            Run(WakeCat(part.Position));
        }
        else if (DamagedPartsGone == PartsToMend)
        {
            Hall.zumi.Remark(Hall.Line("ripped"));
        }
    }

    public void CountFixed()
    {
        DamagedPartsFixed++;
        Hall.helper.Clap();
        if (DamagedPartsFixed == 1)
        {
            Hall.zumi.Remark(Hall.Line("fitted"));
        }
    }

    public void Misfit()
    {
        Car.Laugh();
        Hall.zumi.SaySoon(Hall.Line("misfit1"), Hall.Line("misfit2"));
    }

    public override IEnumerator<Wait> Mend()
    {
        foreach (var part in damagedParts)
        {
            part.IsFree = true;
        }
        // Counts down as parts come off: off3, off2, off1. The floor of 1 avoids off0 while the
        // last part is torn off but not yet in the crate.
        Hall.Ask(() => $"off{Math.Max(1, PartsToMend - DamagedPartsGone)}", () => DamagedPartsGone > 0, () => (damagedParts.Find(part => !part.IsOff)?.Object, crate.Object));
        // The count alone could be reached with a part not yet in the crate, so its parent is
        // checked too before the gaps open.
        yield return Wait.Until(() => DamagedPartsGone >= PartsToMend && damagedParts.TrueForAll(part => part.Object.Parent == crate.Object));
        Hall.Rest();
        var gaps = damagedParts.ConvertAll(part => Hall.OpenGap(part.Part));
        yield return Run(Board.Lower());
        OfferParts();
        // The pair to show is looked up at each call: a part still on the board, and the gap of
        // the same name. With nothing left it is default, a pair of nulls.
        Hall.Ask(
            () => $"on{Math.Max(1, PartsToMend - DamagedPartsFixed)}",
            () => DamagedPartsFixed > 0,
            () => Board.Left.FirstOrDefault(part => part.Object.Tag != Stranger) is { } part ? (part.Object, gaps.Find(gap => gap.Exists() && gap.Part == part.Part)?.Object) : default);
        yield return Wait.Until(() => DamagedPartsFixed >= PartsToMend);
        Hall.Rest();
        Board.Clear();
        Hall.TellDone();
    }

    /// <summary>Three that fit, and one that doesn't.</summary>
    private void OfferParts()
    {
        var places = Board.Places();
        for (var i = 0; i < PartsToMend; i++)
        {
            Offer(damagedParts[i].Part, places[i]);
        }
        // Places 0 to 2 went to the parts that fit, so this takes index 3, and four places must
        // hang there. They come shuffled, so the index doesn't give it away.
        var stranger = Offer(Plays.Bring(5) ? damagedParts[0].Part : "door", places[PartsToMend]);
        // The hint in Mend skips this tag, so it never points at the part that doesn't fit.
        stranger.Object.Tag = Stranger;
        if (Plays.Bring(5))
        {
            // The same once more, but for one bend.
            stranger.Need<SpriteRenderer>().Picture = Car.Look(stranger.Part, isDented: true);
            Hall.zumi.SayWhenQuiet(Hall.Line("twins"), () => DamagedPartsFixed > 0);
        }
        else
        {
            stranger.Need<SpriteRenderer>().Picture = Content.Picture($"cars/{Chance.Pick(SelectedCar.Names.Where(name => name != Car.Car.Who && name != "nokhodi").ToList())}-door");
        }
    }

    private SparePart Offer(string part, SceneObject place)
    {
        // The board keeps the copy in its list, which is how Left finds it and Clear removes it.
        var made = Board.Offer(spare, place);
        made.Be(Car, part, part switch { "door" => 0.58f, "bumper" => 1.25f, _ => 1.75f });
        return made;
    }

    /// <summary>Somebody slept behind the dented part, and stays with Zumi until the car drives out.</summary>
    private IEnumerator<Wait> WakeCat(Vector2 from)
    {
        // DriveOut reads this flag to learn whether there is a cat to take along.
        cat.ActiveSelf = true;
        cat.Position = from;
        Sounds.PlayAt(Hall.Line("meow"), from);
        Hall.zumi.SayWhenQuiet(Hall.Line("cat"), () => DamagedPartsFixed > 0);
        yield return cat.JumpTo(Hall.helper.Position + new Vector2(1.35f, 0.35f), 1.6f, 0.8f);
    }
}

using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Salad;

/// <summary>Vegetables are washed, peeled and cut; what the child likes comes on them; then everything is stirred.</summary>
public sealed partial class SaladGame_TaskManager
{
    private const float Stirring = 1.8f;

    /// <summary>Muddy, in a tub of water.</summary>
    public SaladGame_Drag[] fruits = [];

    /// <summary>Of these some come as well, each time others.</summary>
    public SaladGame_Drag[] others = [];
    public SceneObject[] otherPlaces = [];
    public Chopping? board;

    public Topping[] toppings = [];
    public KitchenTool? spoon;

    /// <summary>On some days it is among them, and makes the cook cry until he gets a tissue.</summary>
    public SaladGame_Drag? onion;
    public ParticleSystem? tears;
    public SceneObject? tissue;
    public DropPlace? nose;

    /// <summary>The vegetable that Zumi thinks of.</summary>
    public SaladGame_Drag? AskedVegetable => Array.Find(fruits, fruit => fruit.Exists());

    [NotInScene]
    public int quartersCount { get; private set; }

    [NotInScene]
    public int toppingsCount { get; private set; }

    private IEnumerator<Wait> Sequence1()
    {
        if (Plays.Number == 1)
        {
            Sounds.PlayVoiceLine("Entrance");
        }
        board!.Chopped += () => quartersCount++;
        yield return Wait.Seconds(sequenceStartDelay);
        var more = Deck.Draw("Salad.others", others, otherPlaces.Length);
        if (Plays.Bring(2))
        {
            more[^1] = onion!;
        }
        for (var i = 0; i < more.Count; i++)
        {
            more[i].Position = otherPlaces[i].Position;
        }
        fruits = [.. fruits, .. more];
        // One to wash is enough, and another one to peel.
        foreach (var fruit in fruits[1..])
        {
            fruit.mud!.Object.Destroy();
            fruit.mud = null;
        }
        foreach (var fruit in fruits)
        {
            fruit.Object.ActiveSelf = true;
        }
        yield return Wait.Frame;
        yield return Wait.Frame;
        var shown = new HashSet<string>();
        SaladGame_Drag? asked = null;
        while (quartersCount < fruits.Length)
        {
            if (AskedVegetable is { } next && next != asked)
            {
                (asked, Trips) = (next, 0);
                wish!.Think(next.Look);
            }
            var (line, from, to) = NextWork();
            if (from is not null && shown.Add(line))
            {
                Sounds.Ask(line, () => NextWork().Line != line);
                ShowHint("drag", from, to, line);
            }
            else
            {
                AimHint(from, to, line);
            }
            yield return Wait.Seconds(0.2f);
        }
        wish!.Leave();
        if (Plays.Bring(2))
        {
            yield return Run(Cry());
        }
        Celebrate(design.pot);
        yield return Run(HandOn());
    }

    private IEnumerator<Wait> Cry()
    {
        tears!.Play();
        tissue!.ActiveSelf = true;
        var isDry = false;
        nose!.Taken += _ => isDry = true;
        Sounds.Ask("Onion", () => isDry, since: 2);
        ShowHint("drag", tissue, nose.Object);
        yield return Wait.Until(() => isDry);
        EndHint();
        tears.Stop();
        Sounds.PlaySFX("Nose");
        zumiAnim!.Object.PunchScale(new Vector2(0.05f, -0.05f), 0.9f, 5);
        yield return Wait.Seconds(0.9f);
        tissue.ActiveSelf = false;
    }

    /// <summary>One vegetable after the other: from the water onto the board, out of its skin, under the knife.</summary>
    private (string Line, SceneObject? From, SceneObject? To) NextWork()
    {
        if (board!.Skin is { } skin)
        {
            return ("Peel", skin.from, skin.to);
        }
        if (board.IsReadyToCut)
        {
            return ("Cut", board.from, board.to);
        }
        if (!board.IsFree || AskedVegetable is not { } next)
        {
            return ("", null, null);
        }
        if (next.IsClean)
        {
            return ("Board", next.Object, board.Object);
        }
        next.mud!.Aim();
        return ("Wash", next.mud.from, next.mud.to);
    }

    private IEnumerator<Wait> Sequence2()
    {
        yield return Wait.Seconds(sequenceStartDelay);
        foreach (var topping in toppings)
        {
            topping.Given += () => toppingsCount++;
            topping.Object.ActiveSelf = true;
        }
        Sounds.Ask("Toppings", () => toppingsCount > 1);
        ShowHint("drag", toppings[0].Object, design.pot);
        // Two jars may well be emptied at once.
        while (toppingsCount < toppings.Length)
        {
            AimHint(Array.Find(toppings, topping => !topping.IsEmpty)?.Object, design.pot);
            yield return Wait.Seconds(0.2f);
        }
        EndHint();
        yield return Wait.Seconds(0.4f);
        spoon!.Come();
        Sounds.Ask("Stir", () => spoon is { IsAtWork: true });
        ShowHint("drag", spoon.Object, design.pot);
        yield return Run(Stir());
        Celebrate(design.pot);
        yield return Run(HandOn());
    }

    private IEnumerator<Wait> Stir()
    {
        var (stirred, heard, before) = (0f, 0f, spoon!.Position);
        while (stirred < Stirring)
        {
            yield return Wait.Frame;
            var work = spoon.Stir();
            stirred += work;
            heard += work;
            if (work > 0)
            {
                design.potHeap.Stir(spoon.Position - new Vector2(0, 1.9f), spoon.Position - before);
            }
            if (heard > 0.35f)
            {
                heard = 0;
                ProgressHint();
                Sounds.PlaySFX("Stir");
            }
            before = spoon.Position;
        }
        spoon.Leave();
    }
}

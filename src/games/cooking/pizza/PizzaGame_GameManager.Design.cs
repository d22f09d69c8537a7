using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Pizza;

/// <summary>Dough, sauce, cheese and toppings, all by the child's hands.</summary>
public sealed partial class PizzaGame_GameManager
{
    private const int SlicesForBell = 5;
    private const float LongestStrewing = 12;

    /// <summary>The pizza, with a collider where toppings may lie.</summary>
    public SceneObject? pizza;
    public Dough dough = null!;
    public RubOff sauce = null!;
    public Strewing cheese = null!;
    public SceneObject? sauceBowl;
    public SceneObject? cheeseBowl;

    public TossedDough toss = null!;

    /// <summary>What is left of the dough makes a fine moustache.</summary>
    public SceneObject? moustache;
    public DropPlace? face;

    /// <summary>It ends the decorating, and slides in when there are enough toppings.</summary>
    public SceneObject? bell;
    public SceneObject? bellPos;

    /// <summary>Where there is room for the next topping.</summary>
    public SceneObject? toppingPlace;

    private readonly List<Vector2> laid = [];

    [NotInScene]
    public int sliceCount { get; private set; }

    /// <summary>Where the next topping lies in the order of drawing.</summary>
    [NotInScene]
    public int sliceOrder { get; private set; } = 8;

    [NotInScene]
    public bool pizzaHasDesigned { get; private set; }

    private float PizzaRadius => pizza!.Need<CircleCollider>().Radius;

    /// <summary>For the bell.</summary>
    public void PizzaHasDesigned()
    {
        if (!pizzaHasDesigned && sliceCount >= SlicesForBell)
        {
            pizzaHasDesigned = true;
            Sounds.PlaySFX("Bell");
        }
    }

    /// <summary>A topping has landed, above all others.</summary>
    public void PlaceSlice(SceneObject piece)
    {
        piece.SetParent(pizzaSlicer.making);
        piece.Tag = "Topping";
        piece.Need<SpriteRenderer>().Order = sliceOrder;
        sliceOrder += 2;
        sliceCount++;
        laid.Add((piece.Position - pizza!.Position) / PizzaRadius);
        toppingPlace!.Position = FreeSpot();
        ProgressHint();
        if (sliceCount < SlicesForBell)
        {
            // Of each, something.
            var sources = Find.All<PizzaGame_IngredientsDrag>().Where(one => one.type == itemType.design).ToList();
            AimHint(sources[sliceCount % sources.Count].Object, toppingPlace);
        }
        CheckForSliceCount();
    }

    /// <summary>Where the next topping has the most room.</summary>
    public Vector2 FreeSpot() => pizza!.Position + KitchenItem.FreeSpot(laid) * PizzaRadius;

    private void CheckForSliceCount()
    {
        Sounds.PlayVoiceLine("DesignPizza");
        if (sliceCount == SlicesForBell)
        {
            bell!.ActiveSelf = true;
            bell.MoveTo(bellPos!.Position, 0.7f).Ease(Ease.InOutSine);
            Sounds.Ask("Bell", () => pizzaHasDesigned);
            ShowHint("click", bellPos);
        }
    }

    private IEnumerator<Wait> Design()
    {
        yield return Run(GoTo(0, LayOutDough()));
        playBackAudioSource?.Play(middleMusic);
        yield return Run(Knead());
        yield return Run(Smear());
        yield return Run(StrewCheese());
        spawner.SpawnSelectedIngredients(tray.selectedIngredients);
        Sounds.Ask("Toppings", () => sliceCount > 0);
        yield return Wait.Seconds(0.6f);
        ShowHint("drag", spawner.onBoard!.Children[0], toppingPlace);
        yield return Wait.Until(() => pizzaHasDesigned);
        canDrag = false;
        EndHint();
        step++;
        Celebrate(pizza!.Position);
        zumiAnim?.Trigger("Zumi_Happiness");
        yield return Wait.Seconds(0.6f);
    }

    private IEnumerator<Wait> LayOutDough()
    {
        pizza!.ActiveSelf = true;
        yield return Wait.Frame;
    }

    private IEnumerator<Wait> Knead()
    {
        Sounds.Ask("Knead", () => dough.Kneaded > 0.5f);
        ShowHint("drag", dough.from, dough.to);
        yield return Wait.Until(() => dough.Kneaded >= 1);
        Sounds.PlaySFX("StarParticle");
        Sounds.Ask("Spread", () => dough.IsSpread);
        ShowHint("drag", dough.from, dough.to);
        yield return Wait.Until(() => dough.IsSpread);
        EndHint();
        Celebrate(pizza!.Position);
        yield return Wait.Seconds(0.3f);
        if (Plays.Bring(2))
        {
            toss.Enabled = true;
            Sounds.Ask("Toss", () => toss.IsDone, since: 2);
            ShowHint("click", dough.Object);
            yield return Wait.Until(() => toss.IsDone);
            EndHint();
        }
        if (Plays.Bring(3))
        {
            yield return Run(StickMoustache());
        }
    }

    private IEnumerator<Wait> StickMoustache()
    {
        moustache!.ActiveSelf = true;
        var sticks = false;
        face!.Taken += _ => sticks = true;
        Sounds.Ask("Moustache", () => sticks, since: 3);
        ShowHint("drag", moustache, face.Object);
        yield return Wait.Until(() => sticks);
        EndHint();
        yield return moustache.ScaleTo(0.6f, 0.3f).Ease(Ease.OutBack);
        Sounds.PlayVoiceLine("Bearded");
        moustache.PunchTurn(14, 1.6f, 6);
        yield return Wait.Seconds(1.8f);
        // He has to laugh, and it falls off.
        moustache.MoveBy(new Vector2(0.6f, -8), 0.7f).Ease(Ease.InQuad).Then(() => moustache.ActiveSelf = false);
    }

    /// <summary>The sauce lies below the dough's upper side, which the finger wipes away.</summary>
    private IEnumerator<Wait> Smear()
    {
        yield return Wait.EndOfFrame;
        using (var pixels = Portraits.Take(dough.Object, 680, 680 / Screen.PixelsPerUnit / 2))
        {
            var surface = sauce.Need<PaintSurface>();
            surface.Stamp(Content.MakePicture(pixels, "dough"), surface.Size / 2, surface.Size);
        }
        pizzaSlicer.sauce.Object.ActiveSelf = true;
        dough.Object.ActiveSelf = false;
        sauceBowl!.ActiveSelf = true;
        sauce.Begin();
        Sounds.Ask("Sauce", () => sauce.Share > 0.4f);
        ShowHint("drag", sauce.from, sauce.to);
        yield return Wait.Until(() => sauce.IsDone);
        EndHint();
        Celebrate(pizza!.Position);
        yield return Wait.Seconds(0.3f);
        Leave(sauceBowl);
    }

    private IEnumerator<Wait> StrewCheese()
    {
        cheeseBowl!.ActiveSelf = true;
        cheese.Enabled = cheese.Need<CircleCollider>().Enabled = true;
        Sounds.Ask("Cheese", () => cheese.IsEnough);
        ShowHint("drag", cheese.from, cheese.to);
        yield return Wait.Until(() => cheese.IsEnough);
        EndHint();
        // Nobody takes the cheese out of a busy hand.
        var atLatest = Clock.NowExact + LongestStrewing;
        for (var rest = 0f; rest < 0.8f && Clock.NowExact < atLatest; rest = cheese.IsStrewing ? 0 : rest + Clock.Delta)
        {
            yield return Wait.Frame;
        }
        cheese.Enabled = cheese.Need<CircleCollider>().Enabled = false;
        Celebrate(pizza!.Position);
        Leave(cheeseBowl);
    }

    private static void Leave(SceneObject bowl) =>
        bowl.MoveBy(new Vector2(0, 9), 0.6f).Ease(Ease.InCubic).Then(() => bowl.ActiveSelf = false);
}

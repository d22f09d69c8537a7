using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Pizza;

/// <summary>Into the clay oven, golden in the fire's light, out again, and cut.</summary>
public sealed partial class PizzaGame_GameManager
{
    private static readonly Vector2 Lying = new(0.62f, 0.24f);

    public Animator? ovenDoorAnim;

    /// <summary>Where the pizza lies on its peel, in the oven, and on the dish.</summary>
    public SceneObject? pizzaPos;
    public SceneObject? microwave;
    public SceneObject? dish;

    public KitchenClock? clock;
    public ParticleSystem? fire;
    public ParticleSystem? smokeParticle;
    public SpriteRenderer? ovenGlow;
    public PizzaCutter cutter = null!;
    public SceneObject? cuttingPlace;

    [NotInScene]
    public bool pizzaIsInMicrowave { get; private set; }

    private PizzaGame_IngredientsDrag PizzaDrag => pizza!.Need<PizzaGame_IngredientsDrag>();

    /// <summary>For a tap on the fire: it flares, and the pizza is done sooner.</summary>
    public void Stoke()
    {
        ProgressHint();
        fire?.Emit(14);
        clock?.Tick();
        ovenGlow?.Object.Hop(0.08f);
    }

    private IEnumerator<Wait> Bake()
    {
        yield return Run(GoTo(1, LayOnPeel()));
        var isBaked = false;
        ovenDoorAnim!.Enabled = true;
        Sounds.PlaySFX("OvenDoorOpen");
        zumiAnim?.Trigger("Dialog");
        Sounds.Ask("PlacePizza", () => pizzaIsInMicrowave);
        Run(SingMeanwhile("PizzaSong", () => pizzaIsInMicrowave));
        PizzaDrag.Await(microwave!, () => pizzaIsInMicrowave = true);
        ShowHint("drag", pizza, microwave);
        yield return Wait.Until(() => pizzaIsInMicrowave);
        EndHint();
        canDrag = false;
        LieDown(3);
        Celebrate(microwave!.Position);
        zumiAnim?.Set("IsWaiting", true);
        ovenDoorAnim.Trigger("DoorClose");
        Sounds.PlaySFX("OvenDoorClose");
        Run(Brown());
        yield return Run(clock!.CountDown());
        ovenDoorAnim.Trigger("DoorOpen");
        Sounds.PlaySFX("OvenDoorDone");
        smokeParticle?.Play();
        zumiAnim?.Set("IsWaiting", false);
        zumiAnim?.Set("PizzaIsReady", true);
        yield return Wait.Until(() => zumiAnim?.State.Name == "Excited", 3, "Zumi's excitement");
        zumiAnim?.Set("PizzaIsReady", false);
        canDrag = true;
        Sounds.Ask("PizzaReady", () => isBaked);
        PizzaDrag.Await(dish!, () => isBaked = true);
        ShowHint("drag", pizza, dish);
        yield return Wait.Until(() => isBaked);
        EndHint();
        smokeParticle?.Stop();
        LieDown(30);
        Celebrate(dish!.Position);
        yield return Wait.Seconds(0.8f);
    }

    private IEnumerator<Wait> LayOnPeel()
    {
        yield return Run(pizzaSlicer.Portray());
        pizza!.Position = pizzaPos!.Position;
        LieDown(30);
        pizza.Need<CircleCollider>().Enabled = true;
        PizzaDrag.Enabled = true;
        bell.Switch(false);
        yield return Wait.Frame;
    }

    /// <summary>Seen from the side.</summary>
    private void LieDown(int order)
    {
        pizza!.StopTweens();
        pizza!.ScaleTo(Lying, 0.15f).Ease(Ease.OutCubic);
        pizza!.Need<SortingGroup>().Order = order;
    }

    /// <summary>As far as the clock has come.</summary>
    private IEnumerator<Wait> Brown()
    {
        var golden = pizzaSlicer.baked;
        while (golden.Alpha < 1)
        {
            golden.Alpha = Math.Min(golden.Alpha + 0.5f * Clock.Delta, clock!.Called / 4f);
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> SlicePizza()
    {
        yield return Run(GoTo(2, LayOnBoard()));
        step++;
        var cuts = 0;
        cutter.HasCut += stage =>
        {
            cuts = stage;
            Sounds.PlayVoiceLine(stage == 1 ? "Half" : "Quarters");
            Find.First<PizzaGame_UIManager>()?.TitlePopUp(stage == 1 ? "نصف" : "چهار قسمت", new Color(1, 0.5f, 0), false);
        };
        cutter.Begin();
        Sounds.Ask("Cut", () => cuts > 0);
        ShowHint("drag", cutter.from, cutter.to);
        yield return Wait.Until(() => cuts > 1);
        EndHint();
        yield return Wait.Seconds(0.4f);
        foreach (var (piece, thing) in pizzaSlicer.Slices)
        {
            thing.MoveBy(Vector2.Normalize(piece.Heart) * 0.25f, 0.6f).Ease(Ease.OutCubic);
        }
        Celebrate(cuttingPlace!.Position);
        yield return Wait.Seconds(0.9f);
    }

    private IEnumerator<Wait> LayOnBoard()
    {
        PizzaDrag.Enabled = false;
        pizza!.Need<CircleCollider>().Enabled = false;
        pizza.StopTweens();
        pizza.Position = cuttingPlace!.Position;
        pizza.LocalScale = Vector2.One;
        yield return Wait.Frame;
    }
}

/*
 * Takes the pizza from its peel into the oven and on to the dish, in three parts that run one
 * after the other. Each drag ends by setting a flag that its part waits for. While the pizza
 * bakes, the clock sets the pace for both the countdown and the browning.
 */
namespace Velundra.Games.Cooking.Pizza;

/// <summary>Into the clay oven, golden in the fire's light, and out again.</summary>
public sealed class OvenStep : PizzaStep
{
    /// <summary>It is taken by its crust, too.</summary>
    private const float Crust = 3.2f;
    /// <summary>
    /// Squeezed to well under half its height, so that the round pizza looks as if it lay flat.
    /// </summary>
    private static readonly Vector2 Lying = new(0.62f, 0.24f);

    public Animator ovenDoorAnim = null!;

    /// <summary>Where the pizza lies on its peel, in the oven, and on the dish.</summary>
    public SceneObject pizzaPos = null!;
    public SceneObject microwave = null!;
    public SceneObject dish = null!;

    public KitchenClock clock = null!;
    public ParticleSystem fire = null!;
    public ParticleSystem smokeParticle = null!;
    public SpriteRenderer ovenGlow = null!;

    [NotInScene]
    public bool pizzaIsInMicrowave { get; private set; }

    private WholePizza Pizza => Game.pizza.Need<WholePizza>();

    /// <summary>For a tap on the fire: it flares, and the pizza is done sooner.</summary>
    public void Stoke()
    {
        fire.Emit(14);
        // Brown takes its limit from the same clock, so the crust can follow a tick.
        clock.Tick();
        ovenGlow.Object.Hop(0.08f);
    }

    protected override IEnumerator<Wait> Arrange()
    {
        // The portrait has to be finished before the pizza is moved and flattened below.
        yield return Run(pizzaSlicer.Portray());
        Game.pizza.Position = pizzaPos.Position;
        LieDown(30);
        var touch = Game.pizza.Need<CircleCollider>();
        (touch.Radius, touch.Enabled) = (Crust, true);
        Pizza.Enabled = true;
        yield return Wait.Frame;
    }

    protected override IEnumerator<Wait> Play()
    {
        ovenDoorAnim.Enabled = true;
        Sounds.PlaySFX("OvenDoorOpen");
        zumiAnim?.Trigger("Dialog");
        yield return Run(PutIn());
        yield return Run(Bake());
        yield return Run(TakeOut());
        HandOn();
    }

    private IEnumerator<Wait> PutIn()
    {
        Sounds.Ask("PlacePizza", () => pizzaIsInMicrowave);
        // Not waited for: the song runs beside the dragging and gets the same condition as the
        // question.
        Run(SingMeanwhile("PizzaSong", () => pizzaIsInMicrowave));
        Pizza.Await(microwave, () => pizzaIsInMicrowave = true);
        ShowHint("drag", Game.pizza, microwave);
        yield return Wait.Until(() => pizzaIsInMicrowave);
        EndHint();
        // No dragging while it bakes; TakeOut allows it again.
        canDrag = false;
        // A low order puts it behind things in the oven that are drawn later; outside it lies at
        // 30.
        LieDown(3);
        Celebrate(microwave.Position);
    }

    private IEnumerator<Wait> Bake()
    {
        zumiAnim?.Set("IsWaiting", true);
        ovenDoorAnim.Trigger("DoorClose");
        Sounds.PlaySFX("OvenDoorClose");
        // Runs beside the countdown, which alone decides when the door opens.
        Run(Brown());
        yield return Run(clock.CountDown());
        ovenDoorAnim.Trigger("DoorOpen");
        Sounds.PlaySFX("OvenDoorDone");
        smokeParticle.Play();
        zumiAnim?.Set("IsWaiting", false);
        zumiAnim?.Set("PizzaIsReady", true);
        yield return Wait.Until(() => zumiAnim?.State.Name == "Excited", 3, "Zumi's excitement");
        // Taken back only after the wait for the excited state, so that the animator has had time
        // to see it.
        zumiAnim?.Set("PizzaIsReady", false);
    }

    private IEnumerator<Wait> TakeOut()
    {
        var isOut = false;
        canDrag = true;
        Sounds.Ask("PizzaReady", () => isOut);
        Pizza.Await(dish, () => isOut = true);
        ShowHint("drag", Game.pizza, dish);
        yield return Wait.Until(() => isOut);
        EndHint();
        smokeParticle.Stop();
        LieDown(30);
        Celebrate(dish.Position);
        yield return Wait.Seconds(0.8f);
    }

    /// <summary>Seen from the side.</summary>
    private void LieDown(int order)
    {
        // Ends any movement or scaling still under way, which would work against the new one.
        Game.pizza.StopTweens();
        Game.pizza.ScaleTo(Lying, 0.15f).Ease(Ease.OutCubic);
        Game.pizza.Need<SortingGroup>().Order = order;
    }

    /// <summary>As far as the clock has come.</summary>
    private IEnumerator<Wait> Brown()
    {
        var golden = pizzaSlicer.baked;
        while (golden.Alpha < 1)
        {
            // Rises by 0.5 a second, but never beyond a quarter for each call of the clock: after
            // one call it stops at 0.25 and waits for the next. It needs four calls to reach 1 and
            // end the loop.
            golden.Alpha = Math.Min(golden.Alpha + 0.5f * Clock.Delta, clock.Called / 4f);
            yield return Wait.Frame;
        }
    }
}

/*
 * Lets the child strew until there is enough cheese, waits for the hand to rest, then clears the
 * bowl away and reports the step as completed.
 */
namespace Velundra.Games.Cooking.Pizza;

/// <summary>Cheese rains from the child's hand.</summary>
public sealed class CheeseStep : PizzaStep
{
    private const float LongestStrewing = 12;

    public Strewing cheese = null!;
    public SceneObject cheeseBowl = null!;

    protected override IEnumerator<Wait> Play()
    {
        cheeseBowl.ActiveSelf = true;
        cheese.Enabled = cheese.Need<CircleCollider>().Enabled = true;
        Sounds.Ask("Cheese", () => cheese.IsEnough);
        ShowHint("drag", cheese.from, cheese.to);
        yield return Wait.Until(() => cheese.IsEnough);
        EndHint();
        // Nobody takes the cheese out of a busy hand.
        var atLatest = Clock.Now + LongestStrewing;
        // Rest adds up only while nothing is strewn and starts again from 0 with every new
        // strewing. It takes 0.8 seconds of quiet; a hand that never rests is stopped after 12.
        for (var rest = 0f; rest < 0.8f && Clock.Now < atLatest; rest = cheese.IsStrewing ? 0 : rest + Clock.Delta)
        {
            yield return Wait.Frame;
        }
        cheese.Enabled = cheese.Need<CircleCollider>().Enabled = false;
        Celebrate(Game.pizza.Position);
        Leave(cheeseBowl);
        Game.StepCompleted();
    }
}

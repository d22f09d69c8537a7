using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Pizza;

/// <summary>What the steps of the pizza share.</summary>
public abstract class PizzaStep : CookingStep
{
    private const float Uncovering = 0.35f;

    /// <summary>The camera goes there, and Zumi with it; without a place the step goes on where the last one ended.</summary>
    public SceneObject? place;

    protected PizzaGame_GameManager Game { get; private set; } = null!;

    protected PizzaGame_SpawnIngredients spawner { get; private set; } = null!;

    protected PizzaGame_PizzaSlicer pizzaSlicer { get; private set; } = null!;

    protected static VoiceLineBank Sounds => VoiceLineBank.Instance!;

    protected override void OnStart()
    {
        Game = Find.First<PizzaGame_GameManager>()!;
        spawner = Game.Need<PizzaGame_SpawnIngredients>();
        pizzaSlicer = Game.Need<PizzaGame_PizzaSlicer>();
        base.OnStart();
    }

    protected override IEnumerator<Wait> ProgressSequence()
    {
        if (place is not null)
        {
            canDrag = false;
            var way = place.Position - Camera.Main.Position;
            Camera.Main.Position += way;
            zumiAnim!.Object.Position += way;
            yield return Run(Arrange());
            Game.Uncover();
            yield return Wait.Seconds(Uncovering);
            canDrag = true;
        }
        yield return Run(Play());
    }

    /// <summary>What is put in its place there while nobody sees it.</summary>
    protected virtual IEnumerator<Wait> Arrange()
    {
        yield return Wait.Frame;
    }

    protected abstract IEnumerator<Wait> Play();

    protected void Celebrate(Vector2 place)
    {
        Sounds.PlaySFX("StarParticle");
        starParticle_1!.Position = place;
        starParticle_1.Play();
    }

    /// <summary>The step is done.</summary>
    protected void HandOn()
    {
        canDrag = false;
        EndHint();
        Game.StepCompleted();
    }

    /// <summary>A bowl that isn't needed any more.</summary>
    protected static void Leave(SceneObject bowl) =>
        bowl.MoveBy(new Vector2(0, 9), 0.6f).Ease(Ease.InCubic).Then(() => bowl.ActiveSelf = false);
}

using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Jelly;

/// <summary>What happens in the four steps: picking up, design, freezer, reveal. Each step sets what it needs.</summary>
public sealed partial class JellyGame_TaskManager : CookingStep
{
    public SceneObject? spwanParent;

    /// <summary>Every ingredient by its index; 3 to 6 are the packets.</summary>
    public SceneObject[] allIngredients = [];

    /// <summary>The jelly of this step, and how it looks in each colour.</summary>
    public SpriteRenderer? jellySp;
    public Picture[] jellies = [];
    public SpriteRenderer? jellyDishSp;
    public Picture[] jellyDishSprites = [];

    private JellyGame_GameManager gameManager = null!;
    private JellyGame_SpawnIngredients spawner = null!;

    private static VoiceLineBank Sounds => VoiceLineBank.Instance!;

    public override void ProgressSequence(int index)
    {
        switch (index)
        {
            case 0:
                Run(Sequence1());
                break;
            case 1:
                Run(Sequence2());
                break;
            case 2:
                Run(Sequence3());
                break;
            case 3:
                Run(Sequence4());
                break;
        }
    }

    protected override void OnStart()
    {
        gameManager = Find.First<JellyGame_GameManager>()!;
        spawner = Find.First<JellyGame_SpawnIngredients>()!;
        base.OnStart();
    }

    /// <summary>The whole step shows the colour of the chosen packet.</summary>
    private void AssignJellyColor()
    {
        if (spawner.JellyColor is not { } color)
        {
            return;
        }
        jellySp?.Picture = jellies[color];
        jellyDishSp?.Picture = jellyDishSprites[color];
        if (setDishes.Length > 0)
        {
            jellyDishIn!.Need<JellyGame_IngredientDrag>().jellyDishSp = setDishes[color];
        }
        if (jelly is not null)
        {
            jelly.Children[1].Need<Wobble>().Fill(jellySprites[color]);
            shine!.Picture = jellySprites[color];
            plateLight!.Tint = lights[color];
        }
    }

    private static void Celebrate(ParticleSystem? stars)
    {
        Sounds.PlaySFX("StarParticle");
        stars?.Play();
    }
}

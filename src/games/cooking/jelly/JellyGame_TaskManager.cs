using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Jelly;

/// <summary>What the steps of the jelly share.</summary>
public abstract class JellyGame_TaskManager : CookingStep
{
    protected static VoiceLineBank Sounds => VoiceLineBank.Instance!;

    protected JellyGame_GameManager gameManager { get; private set; } = null!;

    /// <summary>Knows what the child has chosen and laid so far.</summary>
    protected JellyGame_SpawnIngredients spawner { get; private set; } = null!;

    protected override void OnStart()
    {
        gameManager = Find.First<JellyGame_GameManager>()!;
        spawner = Find.First<JellyGame_SpawnIngredients>()!;
        base.OnStart();
    }

    protected static void Celebrate(ParticleSystem? stars)
    {
        Sounds.PlaySFX("StarParticle");
        stars?.Play();
    }

    /// <summary>The step is done.</summary>
    protected IEnumerator<Wait> HandOn()
    {
        yield return Wait.Seconds(sequenceEndDelay);
        gameManager.StepCompleted();
    }
}

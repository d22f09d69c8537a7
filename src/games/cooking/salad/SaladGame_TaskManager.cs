using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Salad;

/// <summary>What the steps of the salad share.</summary>
public abstract class SaladGame_TaskManager : CookingStep
{
    /// <summary>Where this step wants the pot and the bowl; what has no place isn't there.</summary>
    public SceneObject? potPlace;
    public SceneObject? servedPlace;

    protected SaladGame_DesignManager Design { get; private set; } = null!;

    protected static VoiceLineBank Sounds => VoiceLineBank.Instance!;

    protected override void OnStart()
    {
        Design = Find.First<SaladGame_DesignManager>()!;
        SaladGame_DesignManager.Put(Design.pot, potPlace);
        SaladGame_DesignManager.Put(Design.served, servedPlace);
        base.OnStart();
    }

    protected void Celebrate(SceneObject place)
    {
        Sounds.PlaySFX("StarParticle");
        starParticle_1!.Position = place.Position;
        starParticle_1.Play();
        zumiAnim?.Trigger("Zumi_Happiness");
    }

    /// <summary>Something big is done.</summary>
    protected static void Praise() => GameSounds.Narrator.SayWhenQuiet(Sounds.Clip("Excitement"));

    /// <summary>The step is done.</summary>
    protected IEnumerator<Wait> HandOn()
    {
        canDrag = false;
        EndHint();
        yield return Wait.Seconds(sequenceEndDelay);
        Find.First<SaladGame_GameManager>()!.StepCompleted();
    }
}

using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Salad;

/// <summary>What happens in the seven steps. Each step sets what it needs.</summary>
public sealed partial class SaladGame_TaskManager : CookingStep
{
    /// <summary>Where this step wants the pot and the bowl; what has no place isn't there.</summary>
    public SceneObject? potPlace;
    public SceneObject? servedPlace;

    /// <summary>Ends a step that could go on: sauce, decoration.</summary>
    public SceneObject? btnDone;

    /// <summary>Zumi thinks of what comes next, and these carry off what he doesn't.</summary>
    public WishCloud? wish;
    public Ladybirds? ladybirds;

    private SaladGame_GameManager gameManager = null!;
    private SaladGame_DesignManager design = null!;
    private bool isConfirmed;

    /// <summary>How often the ladybirds have flown for the present wish.</summary>
    [NotInScene]
    public int Trips { get; private set; }

    private static VoiceLineBank Sounds => VoiceLineBank.Instance!;

    public override void ProgressSequence(int index)
    {
        Func<IEnumerator<Wait>>[] sequences = [Sequence1, Sequence2, Sequence3, Sequence4, Sequence5, Sequence6, Sequence7];
        if (index >= 0 && index < sequences.Length)
        {
            Run(sequences[index]());
        }
    }

    /// <summary>Not that one: everybody watches how it flies away.</summary>
    /// <param name="thing">What nobody has asked for.</param>
    /// <param name="to">Where it is let go.</param>
    /// <param name="then">What becomes of it there.</param>
    public void CarryOff(SceneObject thing, Vector2 to, Action then) => Run(WatchLadybirds(thing, to, then));

    /// <summary>For the button that says "done".</summary>
    public void Confirm()
    {
        isConfirmed = true;
        Sounds.PlaySFX("StarParticle");
    }

    protected override void OnStart()
    {
        gameManager = Find.First<SaladGame_GameManager>()!;
        design = Find.First<SaladGame_DesignManager>()!;
        SaladGame_DesignManager.Put(design.pot, potPlace);
        SaladGame_DesignManager.Put(design.served, servedPlace);
        base.OnStart();
    }

    private IEnumerator<Wait> WatchLadybirds(SceneObject thing, Vector2 to, Action then)
    {
        canDrag = false;
        Trips++;
        HandTutorial.Here?.CountWrong();
        Sounds.PlayVoiceLine("Ladybirds");
        yield return Run(ladybirds!.Carry(thing, to));
        thing.Angle = 0;
        then();
        canDrag = !isConfirmed;
    }

    private IEnumerator<Wait> HandOn()
    {
        canDrag = false;
        EndHint();
        yield return Wait.Seconds(sequenceEndDelay);
        gameManager.StepCompleted();
    }

    private void Celebrate(SceneObject place)
    {
        Sounds.PlaySFX("StarParticle");
        starParticle_1!.Position = place.Position;
        starParticle_1.Play();
        zumiAnim?.Trigger("Zumi_Happiness");
    }

    /// <param name="line">For whoever doesn't know the button yet.</param>
    private IEnumerator<Wait> AskWhetherDone(string? line = null)
    {
        LetChoose();
        btnDone!.ActiveSelf = true;
        btnDone.ScaleTo(btnDone.LocalScale, 0.5f).From(Vector2.Zero).Ease(Ease.OutBack);
        if (line is not null)
        {
            Sounds.Ask(line, () => isConfirmed);
        }
        yield return Wait.Until(() => isConfirmed);
    }
}

namespace Velundra.Games.Cooking.Salad;

/// <summary>Three scoops, from the pot into the bowl.</summary>
public sealed class FillStep : SaladGame_TaskManager
{
    public const int Portions = 3;

    /// <summary>Where the scoop takes from.</summary>
    public SceneObject saladPos = null!;

    /// <summary>Scoops that have come into the bowl.</summary>
    [NotInScene]
    public int fillIndex { get; set; }

    protected override IEnumerator<Wait> ProgressSequence()
    {
        yield return Wait.Seconds(sequenceStartDelay);
        Sounds.Ask("Fill", () => fillIndex > 0);
        ShowHint("drag", saladPos, Design.served);
        while (fillIndex < Portions)
        {
            var before = fillIndex;
            yield return Wait.Until(() => fillIndex > before);
            ProgressHint();
        }
        canDrag = false;
        EndHint();
        yield return Wait.Seconds(0.5f);
        Celebrate(Design.served);
        yield return Run(HandOn());
    }
}

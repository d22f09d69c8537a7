namespace Velundra.Games.Cooking.Salad;

/// <summary>A bowl is chosen and filled.</summary>
public sealed partial class SaladGame_TaskManager
{
    private const int Portions = 3;

    /// <summary>The bowls to choose from; the second stands in the middle.</summary>
    public SceneObject[] pots = [];

    /// <summary>The scoop takes from here, and brings it there.</summary>
    public SceneObject? saladPos;

    private int? potIndex;

    /// <summary>Scoops that have come into the bowl.</summary>
    [NotInScene]
    public int fillIndex { get; set; }

    public void ChoosePot(int index) => potIndex ??= index;

    private IEnumerator<Wait> Sequence3()
    {
        yield return Wait.Seconds(sequenceStartDelay);
        Sounds.Ask("Bowl", () => potIndex is not null);
        ShowHint("click", pots[1]);
        yield return Wait.Until(() => potIndex is not null);
        EndHint();
        canDrag = false;
        var chosen = pots[potIndex!.Value];
        design.SetSaladPot(potIndex.Value);
        chosen.Hop(0.14f);
        Celebrate(chosen);
        yield return Wait.Seconds(0.5f);
        var middle = pots[1].Position;
        foreach (var pot in pots)
        {
            if (pot != chosen)
            {
                MoveToPos(pot, pot.Position - new Vector2(0, 12), 1.6f);
            }
        }
        if (chosen != pots[1])
        {
            yield return MoveToPos(chosen, middle, 0.6f, 0.3f);
        }
        yield return Run(HandOn());
    }

    private IEnumerator<Wait> Sequence4()
    {
        yield return Wait.Seconds(sequenceStartDelay);
        Sounds.Ask("Fill", () => fillIndex > 0);
        ShowHint("drag", saladPos, design.served);
        while (fillIndex < Portions)
        {
            var before = fillIndex;
            yield return Wait.Until(() => fillIndex > before);
            ProgressHint();
        }
        canDrag = false;
        EndHint();
        yield return Wait.Seconds(0.5f);
        Celebrate(design.served);
        yield return Run(HandOn());
    }
}

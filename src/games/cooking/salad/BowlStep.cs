namespace Velundra.Games.Cooking.Salad;

/// <summary>The child chooses one of three bowls to serve the salad in.</summary>
public sealed class BowlStep : SaladGame_TaskManager
{
    /// <summary>The second stands in the middle.</summary>
    public SceneObject[] pots = [];

    private int? potIndex;

    public void ChoosePot(int index) => potIndex ??= index;

    protected override IEnumerator<Wait> ProgressSequence()
    {
        var middle = pots[1].Position;
        yield return Wait.Seconds(sequenceStartDelay);
        Sounds.Ask("Bowl", () => potIndex is not null);
        ShowHint("click", pots[1]);
        yield return Wait.Until(() => potIndex is not null);
        EndHint();
        canDrag = false;
        var chosen = pots[potIndex!.Value];
        Design.SetSaladPot(potIndex.Value);
        chosen.Hop(0.14f);
        Celebrate(chosen);
        yield return Wait.Seconds(0.5f);
        foreach (var pot in pots)
        {
            if (pot != chosen)
            {
                MoveToPos(pot, pot.Position - new Vector2(0, 12), 1.6f);
            }
        }
        if (chosen.Position != middle)
        {
            yield return MoveToPos(chosen, middle, 0.6f, 0.3f);
        }
        yield return Run(HandOn());
    }
}

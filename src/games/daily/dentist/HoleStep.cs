/*
 * Gives the child the dropper and waits until three holes have reported themselves through
 * HoleFilled, then puts the dropper away, praises and moves on.
 */
namespace Velundra.Games.Daily.Dentist;

/// <summary>Three holes for the dropper.</summary>
public sealed class HoleStep : DentistGame_TaskManager
{
    private const int Holes = 3;

    public DentistDropper liquid = null!;

    [NotInScene]
    public int filledCount { get; private set; }

    public void HoleFilled() => filledCount++;

    protected override IEnumerator<Wait> ProgressSequence()
    {
        yield return Wait.Seconds(sequenceStartDelay);
        Begin(liquid, new Vector2(0, 6), "Fill", () => filledCount >= Holes);
        // Names what is still open, not what is done: after two filled holes the line is
        // fill-left1.
        Find.First<Reminder>()?.Task = () => Line(filledCount == 2 ? "fill-left1" : filledCount == 1 ? "fill-left2" : "fill1");
        yield return Wait.Until(() => filledCount >= Holes);
        End(liquid);
        Audio.PlayVoiceLine("Filled");
        yield return Run(Advance(mouth?.Object));
    }
}

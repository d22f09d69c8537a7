/*
 * Gives the child the hose and counts the spots that report through StainGone. Bar, reminder and
 * the end of the waiting all read that one count, so they agree.
 */
using Velundra.Games.Daily.Common;

namespace Velundra.Games.Daily.Dentist;

/// <summary>Thirteen spots for the hose.</summary>
public sealed class StainStep : DentistGame_TaskManager
{
    private const int totalStains = 13;

    public DentistHose tool = null!;
    public TaskBar fillBar = null!;

    [NotInScene]
    public int cleanedStains { get; private set; }

    private int Left => totalStains - cleanedStains;

    public void StainGone()
    {
        cleanedStains++;
        // Kept aside so that the condition below can tell when another spot has gone since.
        var left = Left;
        if (left is 1 or 3)
        {
            GameSounds.Narrator.SayWhenQuiet(Line($"clean-left{left}"), () => Left != left);
        }
    }

    protected override IEnumerator<Wait> ProgressSequence()
    {
        yield return Wait.Seconds(sequenceStartDelay);
        Begin(tool, new Vector2(7, -3), "Clean", () => Left == 0);
        // Without the cast the division would be in whole numbers, and 12 of 13 would show as 0.
        fillBar.Show(() => (float)cleanedStains / totalStains);
        Find.First<Reminder>()?.Task = () => Line(Left is 1 or 2 or 3 ? $"clean-left{Left}" : "clean-left-many");
        yield return Wait.Until(() => Left == 0);
        End(tool);
        fillBar.Hide();
        // "Only one spot left" may just be on its way.
        GameSounds.Narrator.SayWhenQuiet(Audio.Clip("HasCleaned"));
        yield return Run(Advance(mouth?.Object));
    }
}

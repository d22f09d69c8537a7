/*
 * Lets the child burst three germs, and now and then gives one of them another picture first. Each
 * germ reports through GermGone, which raises the count and moves the hint. The sequence waits on
 * that count, then shows the glad tooth and moves on.
 */
namespace Velundra.Games.Daily.Dentist;

/// <summary>Three germs have a party on a tooth, and the child bursts them. On some days one has dressed up.</summary>
public sealed class PartyStep : DentistGame_TaskManager
{
    private const int Germs = 3;

    public List<DentistGerm> germs = [];
    public SpriteRenderer tooth = null!;
    public Picture? toothGlad;
    public SceneObject? glow;

    /// <summary>What germs dress up as.</summary>
    public Picture[] disguises = [];

    [NotInScene]
    public int germDestroyedCount { get; private set; }

    public void GermGone()
    {
        germDestroyedCount++;
        // A germ has to set germDestroyed before it reports, or the hint may stay on it. After the
        // last one Find gives null.
        AimHint(germs.Find(germ => !germ.germDestroyed)?.Object, null);
    }

    protected override IEnumerator<Wait> ProgressSequence()
    {
        var (line, since) = Plays.Bring(3) ? (DressUp(), 3) : ("Germ", 1);
        yield return Wait.Seconds(sequenceStartDelay);
        canDrag = true;
        Audio.Ask(line, () => germDestroyedCount >= Germs, since);
        ShowHint("click", germs[0].Object);
        Find.First<Reminder>()?.Task = () => Line((Germs - germDestroyedCount) switch
        {
            1 => "germs-left1",
            2 => "germs-left2",
            _ => "germs1",
        });
        yield return Wait.Until(() => germDestroyedCount >= Germs);
        End();
        tooth.Picture = toothGlad;
        tooth.Object.PunchScale(0.12f, 0.8f, 3);
        glow.Switch(true);
        Audio.PlayVoiceLine("GermsGone");
        yield return Run(Advance(tooth.Object));
    }

    /// <returns>What is said of it.</returns>
    private string DressUp()
    {
        var disguise = Deck.Draw("DentistGame.disguise", disguises.Length);
        // The order of disguises matters: index 0 is announced as GermCrumb, any other as
        // GermStar.
        Chance.Pick(germs).Need<SpriteRenderer>().Picture = disguises[disguise];
        return disguise == 0 ? "GermCrumb" : "GermStar";
    }
}

/*
 * Plays the seven stages of a visit to the dentist as coroutines, from Zumi's greeting to the look
 * into the mirror. A stage with a task sets up its toys, asks for the task and gives the Reminder
 * a line that is worked out when it is wanted, then waits on a flag or counter, which the public
 * methods raise. After that it closes input with End and goes on through Advance; the last stage
 * calls GameIsFinished instead. The order of the brace passes from the sixth stage to the seventh
 * through gameManager.Brace.
 */
using Velundra.Games.Daily.Common;

namespace Velundra.Games.Daily.Dentist;

public sealed partial class DentistGame_TaskManager
{
    // Spots.
    public DentistHose? tool;
    public TaskBar? fillBar;

    // The hidden germ.
    public DentistCamera? monitor;
    public List<SceneObject> germPos = [];

    // Its party.
    public List<DentistGerm> germs = [];
    public SpriteRenderer? tooth;
    public Picture? toothGlad;
    public SceneObject? glow;

    /// <summary>What germs dress up as.</summary>
    public Picture[] disguises = [];

    // Holes.
    public DentistDropper? liquid;

    // The brace.
    public DentistGame_ShapesSpawner? spawner;
    public SceneObject? shapeHolder;

    // The last look.
    public SceneObject? mirror;
    public List<SpriteRenderer> mirrored = [];
    public Picture[] pieces = [];
    public ParticleSystem? thrown;

    [NotInScene]
    public int cleanedStains { get; private set; }

    [NotInScene]
    public bool germFound { get; private set; }

    [NotInScene]
    public int germDestroyedCount { get; private set; }

    [NotInScene]
    public int filledCount { get; private set; }

    [NotInScene]
    public int shapePlacedCount { get; private set; }

    public void StainGone()
    {
        cleanedStains++;
        var left = totalStains - cleanedStains;
        // With thirteen spots this speaks after the tenth and the twelfth.
        if (left is 1 or 3)
        {
            // The line names a number, so the condition turns true as soon as another spot goes
            // and the number is wrong.
            GameSounds.Narrator.SayWhenQuiet(Line($"clean-left{left}"), () => totalStains - cleanedStains != left);
        }
    }

    public void GermWasFound() => germFound = true;

    public void GermGone()
    {
        germDestroyedCount++;
        // The hint may still point at the germ that has just burst; this moves it to the next one,
        // or to nothing after the last.
        AimAtGerm();
    }

    public void HoleFilled() => filledCount++;

    public void ShapePlaced()
    {
        shapePlacedCount++;
        AimAtPiece();
    }

    /// <summary>He says what he ate.</summary>
    private IEnumerator<Wait> Sequence1()
    {
        yield return Wait.Seconds(sequenceStartDelay);
        GameSounds.Narrator?.Play(Line($"entrance-{gameManager.Food.ToString().ToLowerInvariant()}"));
        yield return Speech.Silence(6);
        yield return Run(Advance());
    }

    /// <summary>Thirteen spots for the hose.</summary>
    private IEnumerator<Wait> Sequence2()
    {
        yield return Wait.Seconds(sequenceStartDelay);
        Begin(tool!, new Vector2(7, -3), "Clean", () => cleanedStains >= totalStains);
        // The cast comes before the division: 6 of 13 gives 0.46, where whole numbers would give 0
        // until the last spot.
        fillBar!.Show(() => (float)cleanedStains / totalStains);
        Find.First<Reminder>()?.Task = () => Line((totalStains - cleanedStains) switch
        {
            1 => "clean-left1",
            2 => "clean-left2",
            3 => "clean-left3",
            _ => "clean-left-many",
        });
        yield return Wait.Until(() => cleanedStains >= totalStains);
        End(tool);
        fillBar.Hide();
        Audio.PlayVoiceLine("HasCleaned");
        yield return Run(Advance());
    }

    /// <summary>A germ hides where only the camera sees it.</summary>
    private IEnumerator<Wait> Sequence3()
    {
        monitor!.Places = germPos;
        monitor.germ.Position = Deck.Draw("DentistGame.hiding", germPos).Position;
        yield return Wait.Seconds(sequenceStartDelay);
        Begin(monitor, new Vector2(7, 0), "XRay", () => germFound);
        Find.First<Reminder>()?.Task = () => Line("xray-left");
        yield return Wait.Until(() => germFound);
        // Null keeps the camera from going home, as it is to glide onto the germ.
        End(null);
        monitor.Enabled = false;
        monitor.Object.MoveTo(monitor.germ.Position, 0.25f).Ease(Ease.OutCubic);
        monitor.germ.PunchScale(0.3f, 0.8f, 3);
        Audio.PlayVoiceLine("GermFound");
        yield return Run(Advance());
    }

    /// <summary>Three germs to burst. Later they dress up.</summary>
    private IEnumerator<Wait> Sequence4()
    {
        var line = "Germ";
        if (Plays.Bring(3))
        {
            // Index 0 has to be the crumb picture, for it gets the crumb's line; any other index
            // gets the star's. One germ is dressed up, the others keep their picture.
            var disguise = Deck.Draw("DentistGame.disguise", disguises.Length);
            Chance.Pick(germs).Need<SpriteRenderer>().Picture = disguises[disguise];
            line = disguise == 0 ? "GermCrumb" : "GermStar";
        }
        yield return Wait.Seconds(sequenceStartDelay);
        // The germs are tapped and no tool is handed over, so this stage does without Begin and
        // sets the flag, question and hint itself. End takes the flag back.
        canDrag = true;
        Audio.Ask(line, () => germDestroyedCount >= Germs);
        ShowHint("click", germs[0].Object);
        Find.First<Reminder>()?.Task = () => Line((Germs - germDestroyedCount) switch
        {
            1 => "germs-left1",
            2 => "germs-left2",
            _ => "germs1",
        });
        yield return Wait.Until(() => germDestroyedCount >= Germs);
        End(null);
        tooth!.Picture = toothGlad;
        tooth.Object.PunchScale(0.12f, 0.8f, 3);
        glow.Switch(true);
        Audio.PlayVoiceLine("GermsGone");
        yield return Run(Advance());
    }

    /// <summary>Three holes for the dropper.</summary>
    private IEnumerator<Wait> Sequence5()
    {
        yield return Wait.Seconds(sequenceStartDelay);
        Begin(liquid!, new Vector2(0, 6), "Fill", () => filledCount >= Holes);
        // Of three holes, 1 filled leaves two and so gives fill-left2; 2 filled gives fill-left1.
        Find.First<Reminder>()?.Task = () => Line(filledCount == 2 ? "fill-left1" : filledCount == 1 ? "fill-left2" : "fill1");
        yield return Wait.Until(() => filledCount >= Holes);
        End(liquid);
        Audio.PlayVoiceLine("Filled");
        yield return Run(Advance());
    }

    /// <summary>Five pieces, each onto its outline.</summary>
    private IEnumerator<Wait> Sequence6()
    {
        // Has to come before Spawn: a piece finds its coloured outline by the tags that Shuffle
        // gives the blanks.
        spawner!.Shuffle();
        // This is the spawner's own list, not a copy, so a change to it there shows in the mirror
        // too.
        gameManager.Brace = spawner.SpriteIndexes;
        yield return Wait.Seconds(sequenceStartDelay);
        Audio.PlaySFX("Slide");
        yield return shapeHolder!.MoveTo(shapeHolder!.Position, 0.6f).From(shapeHolder.Position - new Vector2(0, 5)).Ease(Ease.OutCubic);
        // Spawn reads the positions of the slots at this moment, so it waits until the tray has
        // come to rest.
        spawner.Spawn();
        Audio.Ask(Plays.Bring(5) ? "TeethBraceTurned" : "TeethBrace", () => shapePlacedCount >= Pieces);
        // Null once all pieces are at home: then there is nothing to remind of.
        Find.First<Reminder>()?.Task = () => NextPiece is { } next ? Line($"brace-{next.Object.Tag.ToLowerInvariant()}") : null;
        yield return Wait.Seconds(0.5f);
        AimAtPiece();
        ShowHint("drag", NextPiece?.Object, PlaceOf(NextPiece)?.Object);
        yield return Wait.Until(() => shapePlacedCount >= Pieces);
        End(null);
        yield return Run(Advance());
    }

    /// <summary>Zumi looks into the mirror, and the brace throws its shapes among the cranes.</summary>
    private IEnumerator<Wait> Sequence7()
    {
        for (var i = 0; i < mirrored.Count; i++)
        {
            // Tooth i shows the kind dealt to it: with a Brace of 3, 0, 4, 1, 2 the first gets
            // pieces[3]. Where Brace is too short, as when nothing was dealt, i itself serves as
            // the kind.
            mirrored[i].Picture = pieces[gameManager.Brace.Count > i ? gameManager.Brace[i] : i];
        }
        yield return Wait.Seconds(sequenceStartDelay);
        Audio.PlaySFX("Slide");
        mirror!.MoveTo(mirror!.Position, 0.6f).From(mirror.Position - new Vector2(0, 9)).Ease(Ease.OutBack);
        gameManager.zumi.LookAt(mirror.Position, 6);
        yield return Wait.Seconds(0.7f);
        if (Deck.Draw("DentistGame.end", 2) == 1)
        {
            zumiAnim?.FadeTo("Sing", 0.2f);
            Audio.PlayVoiceLine("Sing");
            yield return Speech.Silence(9);
        }
        gameManager.zumi.Cheer();
        thrown?.Play();
        Audio.PlaySFX("StarParticle");
        foreach (var crane in Find.All<PaperCrane>())
        {
            crane.Swoop();
        }
        Audio.PlayVoiceLine("Happy");
        yield return Wait.Seconds(1.5f);
        yield return Speech.Silence(4);
        GameIsFinished(sequenceEndDelay);
    }

    private DentistGame_Shape? NextPiece => Find.All<DentistGame_Shape>().FirstOrDefault(piece => !piece.IsAtHome);

    /// <summary>
    /// A null piece matches no blank, so the hint then gets no goal.
    /// </summary>
    private DropPlace? PlaceOf(DentistGame_Shape? piece) => spawner!.blanks.Find(blank => piece is not null && blank.Takes(piece.Object));

    private void AimAtGerm() => AimHint(germs.Find(germ => !germ.germDestroyed)?.Object, null);

    private void AimAtPiece() => AimHint(NextPiece?.Object, PlaceOf(NextPiece)?.Object);
}

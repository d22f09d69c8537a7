/*
 * Runs the step in which five pieces of a brace are put onto their blanks. ProgressSequence
 * shuffles and spawns them, asks for them and waits, while each call of ShapePlaced raises the
 * count it waits for. At five it ends the step and advances.
 */
namespace Velundra.Games.Daily.Dentist;

/// <summary>A brace of five pieces, each onto its outline.</summary>
public sealed class BraceStep : DentistGame_TaskManager
{
    private const int Pieces = 5;

    public DentistGame_ShapesSpawner spawner = null!;
    public SceneObject shapeHolder = null!;

    [NotInScene]
    public int shapePlacedCount { get; private set; }

    private static DentistGame_Shape? NextPiece => Find.All<DentistGame_Shape>().FirstOrDefault(piece => !piece.IsAtHome);

    public void ShapePlaced()
    {
        shapePlacedCount++;
        // After the last piece NextPiece is null, and the hint gets neither a piece nor a place.
        AimHint(NextPiece?.Object, PlaceOf(NextPiece));
    }

    protected override IEnumerator<Wait> ProgressSequence()
    {
        spawner.Shuffle();
        // Read after the shuffle, so that the brace gets the indexes of this play.
        gameManager.Brace = spawner.SpriteIndexes;
        yield return Wait.Seconds(sequenceStartDelay);
        Audio.PlaySFX("Slide");
        yield return shapeHolder.MoveTo(shapeHolder.Position, 0.6f).From(shapeHolder.Position - new Vector2(0, 5)).Ease(Ease.OutCubic);
        spawner.Spawn();
        var (line, since) = Plays.Bring(5) ? ("TeethBraceTurned", 5) : ("TeethBrace", 1);
        Audio.Ask(line, () => shapePlacedCount >= Pieces, since);
        Find.First<Reminder>()?.Task = () => NextPiece is { } next ? Line($"brace-{next.Object.Tag.ToLowerInvariant()}") : null;
        yield return Wait.Seconds(0.5f);
        ShowHint("drag", NextPiece?.Object, PlaceOf(NextPiece));
        yield return Wait.Until(() => shapePlacedCount >= Pieces);
        End();
        yield return Run(Advance(Find.First<DentistGame_Shape>()?.Object));
    }

    /// <summary>
    /// Without a piece no blank matches, so the place is null too.
    /// </summary>
    private SceneObject? PlaceOf(DentistGame_Shape? piece) => spawner.blanks.Find(blank => piece is not null && blank.Takes(piece.Object))?.Object;
}

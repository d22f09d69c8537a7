namespace Velundra.Kit;

/// <summary>
/// The family's own copy of a painting: whenever the child leaves the sheet, what it has done since lies among their pictures.
/// That is one picture for each visit, which changes with the painting. It stands beside the <see cref="PaintSurface"/>.
/// </summary>
public sealed class FamilyCopy : Component
{
    private PaintSurface surface = null!;
    private string? file;
    private int known;

    /// <summary>Lays the painting on paper, with all that belongs to it; nothing where the sheet is blank.</summary>
    [NotInScene]
    public Func<PaintingPrint?>? Print { get; set; }

    /// <summary>The last one on its way to the family.</summary>
    [NotInScene]
    public PictureSaving? Saving { get; private set; }

    /// <summary>Something else has changed: a sticker came or went.</summary>
    public void Renew() => known = -1;

    /// <summary>What stands there now is theirs as it is; what comes next gets a picture of its own.</summary>
    public void Close()
    {
        Save();
        file = null;
    }

    /// <summary>For a camera button: what stands there now is theirs, once; it isn't saved again when the child leaves.</summary>
    /// <param name="picture">Not to be disposed of until it is saved.</param>
    public PictureSaving Take(PaintingPrint picture)
    {
        surface.EndStep();
        if (Saving is null || known != surface.Edits)
        {
            Saving = PictureSaving.Keep(picture.Pixels, file ?? FamilyAlbum.NewFile());
        }
        (file, known) = (null, surface.Edits);
        return Saving;
    }

    /// <param name="always">Even if nothing was painted in this visit.</param>
    public void Save(bool always = false)
    {
        // A finger may still be on it.
        surface.EndStep();
        if ((known != surface.Edits || always) && Print?.Invoke() is { } print)
        {
            Saving = PictureSaving.Keep(print.Pixels, file ??= FamilyAlbum.NewFile());
        }
        known = surface.Edits;
    }

    protected override void OnCreate() => surface = Need<PaintSurface>();

    protected override void OnDisable() => Save();
}

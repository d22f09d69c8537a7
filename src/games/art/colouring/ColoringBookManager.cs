using Velundra.Games.Art.Common;

namespace Velundra.Games.Art.Colouring;

/// <summary>
/// The colouring book. On its road of pages the child picks one; there it paints with pencil, marker, bucket and stickers, and
/// the colour never leaves the area that it touched. Each page stays as it was left, under its own name.
/// </summary>
public sealed partial class ColoringBookManager : Component
{
    /// <summary>The child picks a page in the book itself.</summary>
    public const int Choose = -2;

    private const float AwakeTime = 8;
    private const string Visits = "artGame_Painted";
    private const int FirstPages = 6;
    private const int MorePages = 2;

    /// <summary>The page on which the scene opens, once: from 0 on a picture, -1 the blank page.</summary>
    public static int maskTexIndex = Choose;

    public List<ArtData> maskTexList = [];
    public ScrollListManager road = null!;
    public managerArtPanel blanket = null!;

    /// <summary>What lies around the road.</summary>
    public SceneObject picnic = null!;

    public SceneObject butterfly = null!;

    /// <summary>The button that leads back to the road.</summary>
    public SceneObject toRoad = null!;

    /// <summary>Where the open page lies, and everything that is only there with it.</summary>
    public SceneObject book = null!;
    public SceneObject pagePlace = null!;

    /// <summary>The ends of a stroke, for the hint hand.</summary>
    public SceneObject strokeFrom = null!;
    public SceneObject strokeTo = null!;
    public SceneObject snail = null!;
    public Nodding nodding = null!;
    public Figure zumi = null!;
    public StrokeSound strokeSound = null!;
    public ParticleSystem? sparkles;

    public SoundClip? choose;
    public SoundClip? remind;

    /// <summary>Where more pages are.</summary>
    public SoundClip? another;
    public SoundClip? newPages;
    public SoundClip? newColours;

    private readonly Patience patience = new(9);
    private List<ArtData> pages = [];
    private PaintSurface? surface;
    private FingerPaint? fingers;
    private FamilyCopy? copy;
    private SceneObject? board;
    private int open = Choose;
    private bool isBusy;
    private bool isFinished;

    /// <summary>The hand was there in the last frame.</summary>
    private bool wasShown;

    /// <summary>Which time the child colours here: a visit counts as soon as something is painted, with a star or without.</summary>
    private int visit;

    /// <summary>Something was painted in this visit.</summary>
    [NotInScene]
    public bool HasPainted { get; private set; }

    public bool IsPainting => fingers is { IsPainting: true };

    public bool IsOpen => surface is not null && !isBusy;

    /// <param name="index">A picture of the road, or the blank page behind them.</param>
    public void Open(int index)
    {
        if (!isBusy && surface is null && index >= 0 && index < pages.Count)
        {
            Run(Grow(index));
        }
    }

    /// <summary>Back to the road; the page lies there as it is now.</summary>
    public void Close()
    {
        if (IsOpen && !IsPainting)
        {
            Run(Shrink(surface!));
        }
    }

    protected override void OnStart()
    {
        visit = Math.Max(Store.Int(Visits), Plays.Won(Scenes.Active.Name)) + 1;
        var count = Math.Min(maskTexList.Count - 1, Math.Max(maskTexIndex + 1, FirstPages + MorePages * (visit - 1)));
        pages = [.. maskTexList.Take(count), maskTexList[^1]];
        road.Fill(pages, KeepOf);
        SetUpControls();
        HideControls();
        book.ActiveSelf = false;
        var wanted = maskTexIndex;
        maskTexIndex = Choose;
        if (wanted != Choose)
        {
            Open(wanted < 0 ? count : Math.Min(wanted, count));
            return;
        }
        Invite();
        CallLater(Doze, AwakeTime);
    }

    protected override void OnFrame()
    {
        if (fingers is not null)
        {
            SetBrush(fingers);
            strokeSound.Follow(fingers, toolSounds[(int)drawMode]);
        }
        // The star ends other games; here the play goes on, and nobody waits in silence.
        Find.First<Reminder>()?.Task ??= () => surface is null ? choose : HasPainted ? another : remind;
        if (patience.IsOver(isBusy) && (surface is null || HasPainted))
        {
            HandTutorial.Here?.Show(surface is null ? road.Items[NextPage].Object : toRoad);
        }
        var isShown = HandTutorial.Here is { IsShowing: true };
        if (isShown && !wasShown && surface is null && HandTutorial.Here?.NextMove is { Thing: var page })
        {
            // The child may have drawn the road away, or looked at the colours until it didn't know how to go on.
            blanket.ShowImages();
            road.Bring(page);
        }
        wasShown = isShown;
    }

    private void Doze()
    {
        if (surface is null)
        {
            zumi.Do("Sleep");
        }
    }

    private string KeepOf(int index) => pages[index].artSprite is null ? "page-blank" : $"page-{index + 1:00}";

    /// <summary>The first one on which nothing is painted.</summary>
    private int NextPage => Enumerable.Range(0, pages.Count).FirstOrDefault(page => !PaintSurface.IsKept(KeepOf(page)));

    private void Invite()
    {
        road.Reveal(NextPage);
        HandTutorial.Here?.Show(road.Items[NextPage].Object);
        if (visit > 1 && !Store.Has($"artGame_Shown{pages.Count}"))
        {
            Store.Set($"artGame_Shown{pages.Count}", 1);
            GameSounds.Narrator.SayWhenQuiet(newPages, () => surface is not null);
        }
        GameSounds.Narrator.SayWhenQuiet(choose, () => surface is not null);
    }

    private IEnumerator<Wait> Grow(int index)
    {
        (isBusy, open) = (true, index);
        HandTutorial.Here?.PauseTutorial();
        var page = pages[index];
        var item = road.Items[index].Object;
        item.Need<SortingGroup>().Order = 50;
        item.ScaleTo(pagePlace.LocalScale.X * 2.5f, 0.45f).Ease(Ease.InOutSine);
        yield return item.MoveTo(pagePlace.Position, 0.45f).Ease(Ease.InOutSine);
        blanket.Object.ActiveSelf = picnic.ActiveSelf = butterfly.ActiveSelf = false;
        book.ActiveSelf = true;
        Lay(page);
        zumi.Object.ActiveSelf = false;
        ShowControls();
        isBusy = false;
        var isNew = !PaintSurface.IsKept(KeepOf(index));
        if (isNew)
        {
            GameSounds.Narrator.SayNext(page.voice);
        }
        CallLater(AimHint, 1);
        CallLater(Remind, 13);
    }

    /// <summary>Who waits before a page sees how one paints: somewhere between its lines, for on them nothing takes colour.</summary>
    private void AimHint()
    {
        if (IsPainting || fingers is null)
        {
            return;
        }
        var page = pages[open];
        var middle = page.alive == Vector2.Zero ? surface!.Size / 2 : page.alive;
        var from = Enumerable.Range(0, 12).Select(step => middle + new Vector2(MathF.Cos(step), MathF.Sin(step)) * step * 14).FirstOrDefault(place => surface!.AreaAround(place, 1) is not null, middle);
        (strokeFrom.Position, strokeTo.Position) = (surface!.ToWorld(from), surface.ToWorld(from + new Vector2(120, 50)));
        HandTutorial.Here?.ResetValues();
        HandTutorial.Here?.Point(strokeFrom, strokeTo, () => remind);
    }

    /// <summary>A new sheet with the lines of a page, or with none.</summary>
    private void Lay(ArtData page)
    {
        board = new SceneObject("PaintingBoard", pagePlace);
        surface = (PaintSurface)board.Add(new PaintSurface { Size = new Vector2(1600, 900), Lines = page.artSprite, Keep = KeepOf(open), Order = 2 });
        board.Add(new BoxCollider { Size = surface.Size / Screen.PixelsPerUnit, IsTrigger = true });
        fingers = (FingerPaint)board.Add(new FingerPaint { StaysWithinLines = page.artSprite is not null, BesideLines = 15, Tolerance = page.artSprite is null ? 0.5f : 1 });
        fingers.Painted += Painted;
        var sheet = surface;
        copy = board.Add<FamilyCopy>();
        copy.Print = () => sheet.IsBlank ? null : Print(sheet, 1600);
        isFinished = IsFinished(page);
        if (page.artSprite is not null)
        {
            new SceneObject("Lines", board).Add(new SpriteRenderer { Picture = page.artSprite, Order = 4 });
            // It has come a little farther on each page.
            snail.Switch(true);
            snail.Position = pagePlace.Position + new Vector2(-6.3f + 12.6f * open / (maskTexList.Count - 2), -3.1f);
        }
        else
        {
            snail.Switch(false);
        }
    }

    private IEnumerator<Wait> Shrink(PaintSurface painted)
    {
        isBusy = true;
        CancelCalls(AimHint);
        CancelCalls(Remind);
        HideControls();
        var item = road.Items[open];
        using (var print = Print(painted, 1280))
        {
            item.image.Show(print.ToPicture());
        }
        item.blank.Switch(false);
        fingers = null;
        surface = null;
        board?.Destroy();
        blanket.Object.ActiveSelf = picnic.ActiveSelf = butterfly.ActiveSelf = true;
        book.ActiveSelf = false;
        zumi.Object.ActiveSelf = true;
        item.Object.ScaleTo(1, 0.45f).Ease(Ease.InOutSine);
        yield return item.Object.MoveLocalTo(road.PlaceOf(open), 0.45f).Ease(Ease.InOutSine);
        item.Object.Need<SortingGroup>().Order = 5;
        HandTutorial.Here?.ResetValues();
        HandTutorial.Here?.Point(road.Items[NextPage].Object);
        isBusy = false;
    }

    private PaintingPrint Print(PaintSurface painted, int width) => new PaintingPrint(painted.Size, width).Add(painted.Copy()).Add(painted.Lines);

    private void Remind()
    {
        if (!HasPainted)
        {
            GameSounds.Narrator.SayWhenQuiet(remind, () => HasPainted);
        }
    }

    private void Painted()
    {
        HasPainted = true;
        Store.Set(Visits, visit);
        HandTutorial.Here?.PauseTutorial();
        RefreshHistory();
        if (!isFinished && IsFinished(pages[open]))
        {
            isFinished = true;
            ComeAlive(pages[open]);
        }
    }

    /// <summary>What is the page's own has colour everywhere, but for a few spots.</summary>
    private bool IsFinished(ArtData page)
    {
        const int Steps = 12;
        if (page.aliveSize == Vector2.Zero)
        {
            return false;
        }
        var white = 0;
        for (var i = 0; i < Steps * Steps; i++)
        {
            var color = surface!.ColorAt(page.alive + (new Vector2(i % Steps + 0.5f, i / Steps + 0.5f) / Steps - new Vector2(0.5f)) * page.aliveSize / 2);
            white += color is { Red: > 0.98f, Green: > 0.98f, Blue: > 0.98f } ? 1 : 0;
        }
        return white < Steps * Steps * 0.15f;
    }

    /// <summary>A finished thing moves, once.</summary>
    private void ComeAlive(ArtData page)
    {
        using var print = Print(surface!, 1600);
        nodding.Begin(print.ToPicture(), surface!.Size, page.alive, page.aliveSize, page.nod, 2.6f);
        GameSounds.Effects?.PlayOneShot(aliveSound);
        if (sparkles is not null)
        {
            sparkles.Position = surface!.ToWorld(page.alive);
            sparkles.Play();
        }
        GameSounds.Narrator.Remark(moved);
    }
}

using Velundra.Games.Art.Colouring;
using Velundra.Kit;

namespace Velundra.Tests.Games.Art.Colouring;

public class ColouringBookTests
{
    private const int Step = 8;

    /// <summary>Where they are on the open first page.</summary>
    private static readonly Vector2 Sky = new(-4, 3.2f);
    private static readonly Vector2 Cap = new(0, 2.7f);

    private static ColoringBookManager Book => Find.Named<ColoringBookManager>("GameManager")!;

    private static PaintSurface Page => Find.Named<PaintSurface>("PaintingBoard")!;

    [Fact]
    public void EveryChildIsShownHowToPaintUntilTheStarFalls()
    {
        Children.WithMistakes("artGame");
        Children.OnlyTaps("artGame");
        Children.NeverStops("artGame", number: 5);
    }

    /// <summary>A gap in a line lets the bucket flood half the page, and what is too small no child can hit.</summary>
    [Fact]
    public void AllPagesHaveAreasEnoughThatAreClosedAndCanBeHit()
    {
        for (var number = 1; number <= 16; number++)
        {
            using var play = new Play();
            var page = (PaintSurface)new SceneObject("Page").Add(new PaintSurface { Size = new Vector2(1600, 900), Lines = Content.Picture($"colouring/page-{number:00}") });
            using var lines = SKBitmap.FromImage(page.Lines!.Image);
            var areas = new List<(int Size, Vector2 Place)>();
            for (var white = White(page, lines); white is [var first, ..];)
            {
                page.Fill(first, new Color(0.2f, 0.5f, 0.9f), 1);
                var left = White(page, lines);
                areas.Add(((white.Count - left.Count) * Step * Step, first));
                white = left;
            }
            // A glint in an eye is nothing to colour.
            areas.RemoveAll(area => area.Size < 300);
            Assert.True(areas.Count is >= 10 and <= 32 && areas.Min(area => area.Size) > 1500, $"page {number}: {string.Join(' ', areas.OrderBy(area => area.Size))}");
        }
    }

    [Fact]
    public void ColourStaysInItsAreaAndEachStrokeGoesBackAlone()
    {
        using var home = new TestHome();
        using var play = new Play("artGame");
        OpenPage(play, 0);
        play.Drag(Cap, Sky, 0.2f);
        Assert.NotEqual(White(), At(Cap));
        Assert.Equal(White(), At(Sky));
        play.Tap(Button("ToolBucket"));
        play.Tap(Sky);
        Assert.Equal(Book.paintColor, At(Sky));

        play.Tap(Button("Clear"));
        Assert.Equal((White(), White()), (At(Sky), At(Cap)));
        play.Tap(Button("Undo"));
        Assert.Equal(Book.paintColor, At(Sky));
        play.Tap(Button("Undo"));
        Assert.Equal(White(), At(Sky));
        Assert.NotEqual(White(), At(Cap));
        play.Tap(Button("Redo"));
        Assert.Equal(Book.paintColor, At(Sky));
    }

    /// <summary>What the family has switched off stays off, and outside the book there are voices again.</summary>
    [Fact]
    public void TheSoundButtonSilencesEverythingAndGivesItBack()
    {
        using var play = new Play("artGame");
        SoundSettings.MusicOn = false;
        OpenPage(play, 0);
        play.Tap(Button("MusicButton"));
        Assert.Equal(0, Mixer.Master);
        play.Tap(Button("MusicButton"));
        Assert.Equal((1, false, true), (Mixer.Master, SoundSettings.MusicOn, SoundSettings.EffectsOn));
        play.Tap(Button("MusicButton"));
        // Among the pages there is no such button.
        play.Tap(Button("ToRoad"));
        play.Run(1);
        Assert.Equal(1, Mixer.Master);
        OpenPage(play, 0);
        play.Tap(Button("MusicButton"));
        play.Open("Gallery");
        Assert.Equal(1, Mixer.Master);
        SoundSettings.MusicOn = true;
    }

    [Fact]
    public void TheGrownUpsBellIsHeardInASilentBook()
    {
        using var play = new Play("artGame");
        using var ear = new Ear(play);
        OpenPage(play, 0);
        play.Tap(Button("MusicButton"));
        ear.Hear(0.5f);
        Assert.True(ear.Hear(1) < -100);
        Scenes.Put("BreakBell");
        Assert.True(ear.Hear(2) > -50);
    }

    /// <summary>What was left yesterday is the ground of today: undo never takes it away.</summary>
    [Fact]
    public void APageIsThereAgainAndNobodyCanUndoYesterday()
    {
        using var home = new TestHome();
        using var play = new Play("artGame");
        OpenPage(play, 0);
        play.Tap(Button("ToolBucket"));
        play.Tap(Sky);
        play.Open("PaintBoard");
        ColoringBookManager.maskTexIndex = 0;
        play.Open("artGame");
        play.RunUntil(() => Book.IsOpen, "the page that was asked for", 3);
        play.Run(0.5f);
        var sky = At(Sky);
        Assert.NotEqual(White(), sky);
        play.Tap(Button("Undo"));
        Assert.Equal(sky, At(Sky));
    }

    /// <summary>Forty of them, each at another moment: what the sky was half a second before is on the disk, or something newer.</summary>
    [Fact]
    public void APowerCutCostsHalfASecondOfColouringAtMost()
    {
        using var home = new TestHome();
        using var play = new Play("artGame");
        OpenPage(play, 0);
        play.Tap(Button("ToolBucket"));
        var sky = Page.ToPixels(Sky);
        var seen = new List<Color> { White() };
        for (var cut = 0; cut < 40; cut++)
        {
            var paint = Book.themes[0].colors[Chance.Range(0, Book.themes[0].colors.Count)];
            Book.OnBrushButtonClicked(Book.themes[0].colors.IndexOf(paint));
            play.Tap(Sky, hold: 0);
            for (var frames = Chance.Range(1, 60); frames > 0; frames--)
            {
                play.Run(1 / 60f);
                PictureSaving.Finish();
                seen.Add(At(Sky));
            }
            using var kept = SKBitmap.Decode(Folders.DataFile("paintings", "page-01.png"));
            var left = kept is null ? White() : (Color)kept.GetPixel((int)sky.X, (int)(Page.Size.Y - 1 - sky.Y));
            Assert.Contains(seen.TakeLast(30), color => Math.Abs(color.Red - left.Red) + Math.Abs(color.Green - left.Green) + Math.Abs(color.Blue - left.Blue) < 0.02f);
        }
    }

    /// <summary>A touch on the snowflake, and the page is put away: it comes back by undo, and the family has it in any case.</summary>
    [Fact]
    public void AClearedPageComesBackAlsoWhenItWasClosed()
    {
        using var home = new TestHome();
        using var play = new Play("artGame");
        OpenPage(play, 0);
        play.Tap(Button("ToolBucket"));
        play.Tap(Sky);
        var sky = Page.ToPixels(Sky);
        // Taken with the camera it is the family's, and not once more on the way out.
        play.Tap(Button("Camera"));
        play.Run(0.5f);
        play.Tap(Button("Clear"));
        Book.Close();
        play.Run(1);
        PictureSaving.Finish();
        using var saved = SKBitmap.Decode(Assert.Single(Directory.GetFiles(Folders.Album)));
        Assert.NotEqual(SKColors.White, saved.GetPixel((int)sky.X, saved.Height - (int)sky.Y));

        OpenPage(play, 0);
        Assert.Equal(White(), At(Sky));
        play.Tap(Button("Undo"));
        Assert.Equal(Book.paintColor, At(Sky));
    }

    [Fact]
    public void TwoMinutesOfPaintingEarnOneStarAndAPlaceAmongTheArtists()
    {
        using var home = new TestHome();
        using var play = new Play("artGame");
        play.Run(130);
        Assert.Equal(0, Store.Int("Coins"));
        OpenPage(play, 1);
        play.Drag(Cap, Sky);
        play.Run(121);
        Assert.Equal((1, "artGame|"), (Store.Int("Coins"), Store.Text("Artist")));
        // Nobody can paint wrongly, so nobody is marked.
        Assert.Equal((0f, 0), SkillRecords.Results("artGame"));
        // Nobody is left in silence after the star.
        play.Drag(Cap, Sky);
        play.RunUntil(() => Sounds.Said?.Name == "colouring/another", "the word about more pages", 25);
        play.Run(130);
        Assert.Equal(1, Store.Int("Coins"));

        // The next visit brings two more pages.
        play.Open("PaintBoard");
        play.Open("artGame");
        Assert.Equal(9, Find.First<ScrollListManager>()!.Items.Count);
    }

    /// <summary>Ninety seconds, and the child goes: the next time there are two more pages all the same.</summary>
    [Fact]
    public void AVisitWithoutAStarBringsNewPagesToo()
    {
        using var home = new TestHome();
        using var play = new Play("artGame");
        for (var visit = 0; visit < 3; visit++)
        {
            Assert.Equal(7 + 2 * visit, Find.First<ScrollListManager>()!.Items.Count);
            OpenPage(play, 0);
            play.Drag(Cap, Sky);
            play.Drag(Cap, Sky);
            play.Open("PaintBoard");
            play.Open("artGame");
        }
    }

    /// <summary>The road was drawn to its end, or the boxes of colours lie there: the page that the hand shows comes into view.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheHandPointsAtAPageThatIsSeen(bool looksAtColours)
    {
        using var home = new TestHome();
        using var play = new Play("PaintBoard");
        Store.Set("artGame_Plays", 4);
        play.Open("artGame");
        play.Run(1);
        if (looksAtColours)
        {
            play.Tap(Find.Named("Tin")!);
        }
        for (var pull = 0; pull < 4; pull++)
        {
            play.Drag(new Vector2(5, 0), new Vector2(-7, 0));
        }
        var hand = HandTutorial.Here!;
        play.RunUntil(() => !hand.IsShowing, "the end of the first hint", 9);
        play.RunUntil(() => hand.IsShowing, "the hand", 20);
        play.Run(1);
        Assert.InRange(hand.NextMove!.Value.Thing.Position.X, 3 - Camera.Main.HalfWidth, Camera.Main.HalfWidth - 3);
    }

    /// <summary>Lines are as broad as a small fingertip is careless.</summary>
    [Theory]
    [InlineData("ToolBucket")]
    [InlineData("ToolPencil")]
    public void ATouchOnALineColoursWhatLiesBesideIt(string tool)
    {
        using var home = new TestHome();
        using var play = new Play("artGame");
        OpenPage(play, 0);
        play.Tap(Button(tool));
        var line = Enumerable.Range(0, 400).Select(step => Cap + new Vector2(0, 0.01f * step)).First(place => Page.AreaAround(Page.ToPixels(place)) is null);
        var edits = Page.Edits;
        play.Tap(line);
        play.Run(0.2f);
        Assert.Equal(edits + 1, Page.Edits);
    }

    /// <summary>Who has found the second box paints with its colours; who looks at the page alone paints nothing.</summary>
    [Fact]
    public void ABoxOfColoursIsTakenAndAPageIsLookedAt()
    {
        using var home = new TestHome();
        using var play = new Play("PaintBoard");
        Store.Set("artGame_Plays", 2);
        play.Open("artGame");
        play.Run(1);
        play.Tap(Find.Named("Tin")!);
        play.Run(0.5f);
        play.Tap(Find.Named("Boxes")!.Children[1]);
        play.Run(1);
        OpenPage(play, 0);
        Assert.Equal(Book.themes[1].colors[0], Book.paintColor);
        play.Tap(Button("Look"));
        play.Run(0.5f);
        play.Tap(Cap);
        play.Run(0.5f);
        Assert.Equal(White(), At(Cap));
        play.Tap(Cap);
        Assert.Equal(Book.paintColor, At(Cap));
    }

    private static void OpenPage(Play play, int index)
    {
        play.Run(1);
        play.Tap(Find.First<ScrollListManager>()!.Items[index].Object);
        play.RunUntil(() => Book.IsOpen, "the page", 3);
        play.Run(0.5f);
    }

    private static SceneObject Button(string name) => Find.Named(name)!;

    private static Color White() => new(1, 1, 1);

    private static Color At(Vector2 world) => Page.ColorAt(Page.ToPixels(world));

    /// <summary>Places without colour, lines excepted.</summary>
    private static List<Vector2> White(PaintSurface page, SKBitmap lines)
    {
        var places = new List<Vector2>();
        for (var y = Step / 2; y < page.Size.Y; y += Step)
        {
            for (var x = Step / 2; x < page.Size.X; x += Step)
            {
                if (page.ColorAt(new Vector2(x, y)) == White() && lines.GetPixel(x, (int)page.Size.Y - 1 - y).Alpha < 10)
                {
                    places.Add(new Vector2(x, y));
                }
            }
        }
        return places;
    }
}

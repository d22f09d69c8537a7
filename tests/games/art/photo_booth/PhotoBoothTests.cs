using Velundra.Games.Art.PhotoBooth;
using Velundra.Hub;
using Velundra.Kit;
using Velundra.Map;

namespace Velundra.Tests.Games.Art.PhotoBooth;

public sealed class PhotoBoothTests : IDisposable
{
    private readonly TestHome home = new();

    private static CameraManager Booth => Find.Named<CameraManager>("GameManager")!;

    public void Dispose()
    {
        LiveCamera.Made = null;
        home.Dispose();
    }

    [Fact]
    public void ThreePosesMakeThreePhotosOneStarAndAnotherShootCanFollow()
    {
        LiveCamera.Made = Somebody;
        using (var play = new Play("PhotoBooth"))
        {
            play.Run(1);
            Shoot(play);
            Assert.Equal((3, 1), (Find.First<PhotoCord>()!.Count, Store.Int("Coins")));
            // Their frames can be changed there, too; a tap on the wood below puts them away.
            var frame = Booth.oreBorders[1];
            var before = frame.Picture;
            play.Tap(frame.Object);
            Assert.NotEqual(before, frame.Picture);
            Assert.False(Booth.mirror.ActiveSelf);
            play.Tap(Find.Named("Panel2")!.Position - new Vector2(0, 2));
            Assert.True(Booth.mirror.ActiveSelf);
            Shoot(play);
            Assert.Equal((6, 1), (Find.First<PhotoCord>()!.Count, Store.Int("Coins")));

            play.Open("PaintBoard");
            play.Open("PhotoBooth");
            play.Run(0.2f);
            Assert.Equal(3, Find.First<PhotoCord>()!.Count);
        }
        using var photo = SKBitmap.Decode(Folders.DataFile("photo_booth", "photo_2.png"));
        // The square in the middle, seen as in a mirror: the red sleeve is on the right now.
        Assert.Equal((360, 360), (photo.Width, photo.Height));
        Assert.True(photo.GetPixel(290, 300).Red > 200 && photo.GetPixel(70, 300).Blue > 200);
        Assert.Empty(Directory.GetFiles(home.Folder.FullName, "*.png"));
    }

    /// <summary>The family may have what it sees at any time: the mirror with the child in it, and the photos of earlier visits.</summary>
    [Fact]
    public void WhatIsSeenCanBeSavedBeforeAnyShoot()
    {
        LiveCamera.Made = Somebody;
        using var play = new Play("PhotoBooth");
        play.Run(1);
        play.Tap(Find.Named("KeepPicture")!);
        play.Run(0.5f);
        PictureSaving.Finish();
        Assert.Single(Directory.GetFiles(Folders.Album, "screenshot_*.png"));
    }

    [Fact]
    public void TheBackdropThatFellHangsAgainInTheNextShoot()
    {
        LiveCamera.Made = Somebody;
        using var play = new Play("PhotoBooth", number: 5);
        play.Run(1);
        var hangs = Booth.backdrop.Position;
        Shoot(play);
        Assert.NotEqual(hangs, Booth.backdrop.Position);
        play.Tap(Find.Named("Ball")!);
        play.Run(1.5f);
        Assert.Equal((hangs, 0f), (Booth.backdrop.Position, Booth.backdrop.Angle));
    }

    [Fact]
    public void WhoIsReadyPressesTheBallAgainAndIsPhotographedAtOnce()
    {
        LiveCamera.Made = Somebody;
        using var play = new Play("PhotoBooth");
        play.Run(1);
        play.Tap(Find.Named("Ball")!);
        var cord = Find.First<PhotoCord>()!;
        for (var photo = 1; photo <= 3; photo++)
        {
            play.RunUntil(() => Booth.countdownText.Text == "5", "the count", 15);
            play.Tap(Find.Named("Ball")!);
            play.RunUntil(() => cord.Count == photo, "the photo", 1.5f);
        }
    }

    /// <summary>To be a tree takes longer to say than two seconds.</summary>
    [Fact]
    public void EachPhotoIsCountedDownAloud()
    {
        LiveCamera.Made = Somebody;
        using var play = new Play("PhotoBooth");
        play.Run(1);
        Booth.poses.RemoveAll(pose => pose.name is not ("Tree" or "Rabbit" or "Teapot"));
        var said = new List<SoundClip>();
        play.Seen += () =>
        {
            if (Sounds.Said is { } line && Booth.audios.Contains(line) && line != said.LastOrDefault())
            {
                said.Add(line);
            }
        };
        Shoot(play);
        Assert.Equal([.. Booth.audios, .. Booth.audios, .. Booth.audios], said);
    }

    /// <summary>The camera goes out with the window and takes its time to come back: no photo is missing for that.</summary>
    [Fact]
    public void AWindowThatWasAwayInTheMiddleOfTheCountCostsNoPhoto()
    {
        LiveCamera.Made = Somebody;
        using var play = new Play("PhotoBooth");
        play.Run(1);
        play.Tap(Find.Named("Ball")!);
        play.RunUntil(() => Booth.countdownText.Text == "2", "the count", 20);
        LiveCamera.Made = _ => null!;
        Booth.rawImage.Object.ActiveSelf = false;
        play.Run(0.1f);
        Booth.rawImage.Object.ActiveSelf = true;
        play.Run(4);
        LiveCamera.Made = Somebody;
        play.RunUntil(() => !Booth.isScenarioRunning, "the end of the shoot", 90);
        Assert.Equal(3, Find.First<PhotoCord>()!.Count);
    }

    [Fact]
    public void TheFamilyDeletesWhatTheBoothHasKept()
    {
        LiveCamera.Made = Somebody;
        using var play = new Play("PhotoBooth");
        play.Run(1);
        Shoot(play);
        play.Open("Parents");
        Scenes.Put("BoothPhotosPage");
        play.Run(1);
        play.Tap(Find.Named("DeletePhotos")!);
        PictureSaving.Finish();
        Assert.Equal(3, Directory.GetFiles(Path.Combine(home.Folder.FullName, "photo_booth")).Length);
        play.Tap(Find.Named("DeletePhotos")!);
        play.Run(0.2f);
        Assert.Empty(Directory.GetFiles(Path.Combine(home.Folder.FullName, "photo_booth")));
        play.Open("PhotoBooth");
        play.Run(0.2f);
        Assert.Equal(0, Find.First<PhotoCord>()!.Count);
    }

    /// <summary>Nothing is photographed, nobody waits, the way out is shown, and nobody leads here again and again: neither the day's path nor the photographer.</summary>
    [Fact]
    public void WithoutACameraZumiSaysSoAndTheDoorLeadsOut()
    {
        using var play = new Play();
        var day = Enumerable.Range(0, 99).First(IsOnPath);
        play.Open("PhotoBooth");
        play.Run(0.5f);
        Assert.Equal("photo_booth/no-camera", Sounds.Said?.Name);
        Assert.Equal((5, false), (DayPlan.For(day).Count, IsOnPath(day)));
        Assert.Equal("Door", Find.Named<HandTutorial>("HandTutorial")!.NextMove?.Thing.Name);
        play.Tap(Find.Named("Ball")!);
        play.Run(1);
        Assert.False(Booth.isScenarioRunning);
        play.Tap(Find.Named("Door")!);
        play.RunUntil(() => Scenes.Active.Name != "PhotoBooth", "the way out", 5);
        play.Open("Map");
        Find.First<CategorizedGameSuggestionManager>(inactive: true)!.homeGames = [Catalogue.Of("PhotoBooth")!, Catalogue.Of("KeysGame")!];
        TownFlow.Instance!.EnterRewardLocationFromMap("Photo");
        Assert.All(["Game1", "Game2", "Game3"], card => Assert.Equal(Catalogue.Of("KeysGame")!.titlegame, Find.Named(card)!.Child("titlegame/Text")!.Need<Label>().Text));

        static bool IsOnPath(int day) => DayPlan.For(day).Exists(game => game.nameScene == "PhotoBooth");
    }

    [Theory]
    [InlineData("Door")]
    [InlineData("HoldToExit")]
    public void TheTownsPhotographerLetsTheChildInAndOutAgain(string wayOut)
    {
        LiveCamera.Made = Somebody;
        using var play = new Play("Map");
        TownFlow.Instance!.EnterRewardLocationFromMap("Photo");
        play.RunUntil(() => Scenes.Active.Name == "PhotoBooth", "the salon", 5);
        play.Run(1);
        Shoot(play);
        var finger = play.Press(Find.Named(wayOut)!.Position);
        play.Run(1.2f);
        play.Release(finger, Find.Named(wayOut)?.Position ?? default);
        play.RunUntil(() => Scenes.Active.Name == "Map", "the town", 5);
    }

    private static void Shoot(Play play)
    {
        play.Tap(Find.Named("Ball")!);
        play.RunUntil(() => Booth.isScenarioRunning, "the shoot", 1);
        play.RunUntil(() => !Booth.isScenarioRunning, "its end", 90);
    }

    /// <summary>A child in front of the camera, 640 × 360: a red sleeve on its left, a blue one on its right.</summary>
    internal static SKImage Somebody(double time)
    {
        using var surface = SKSurface.Create(new SKImageInfo(640, 360));
        var canvas = surface.Canvas;
        canvas.Clear(new SKColor(190, 205, 200));
        using var paint = new SKPaint { IsAntialias = true };
        Draw(new SKColor(240, 60, 60), 160, 250, 120, 130);
        Draw(new SKColor(50, 90, 240), 360, 250, 120, 130);
        Draw(new SKColor(250, 205, 80), 250, 230, 140, 140);
        paint.Color = new SKColor(240, 190, 150);
        canvas.DrawCircle(320 + 8 * MathF.Sin((float)time * 3), 150, 74, paint);
        paint.Color = new SKColor(70, 40, 30);
        canvas.DrawOval(320, 92, 80, 36, paint);
        canvas.DrawCircle(296, 146, 8, paint);
        canvas.DrawCircle(344, 146, 8, paint);
        canvas.DrawOval(320, 184, 22, 9, paint);
        return surface.Snapshot();

        void Draw(SKColor color, float x, float y, float width, float height)
        {
            paint.Color = color;
            canvas.DrawRoundRect(x, y, width, height, 30, 30, paint);
        }
    }
}

using Velundra.Kit;

namespace Velundra.Tests.Kit.End;

/// <summary>After a win a page asks what to play next. In a window of another shape than the view it covers what lies around that as well.</summary>
public sealed class AroundThePageTests : IDisposable
{
    /// <summary>Pictures in which it fades in, and until the last of that is seen: who only watches sees it in larger steps.</summary>
    private const int Steps = 10, Rest = 6;

    public static TheoryData<string> Games => [.. Catalogue.Games.Select(game => game.nameScene)];

    public void Dispose()
    {
        Screen.Window = default;
        DrawOrder.LeaveWindow();
    }

    [Theory]
    [MemberData(nameof(Games))]
    public void Nothing_shows_there_of_the_game_that_was_won(string game)
    {
        Win(game, new(1280, 800), new(1366, 705));
        Win(game, new SKSizeI(700, 1100));
    }

    private static void Win(string game, params SKSizeI[] sizes)
    {
        Screen.Window = sizes[0];
        using var play = new Play(game);
        var asks = Find.First<GameSuggestionList>(inactive: true) ?? (Component?)Find.First<NextGameScreen>(inactive: true);
        if (asks is null || Find.First<WinHandler>() is null)
        {
            // It leads on in another way.
            return;
        }
        play.Win();
        play.RunUntil(() => asks.Object.IsActive && Find.First<SceneCurtain>() is null, "The question", 20);
        asks.Need<Group>().StopTweens();
        foreach (var size in sizes)
        {
            Screen.Window = size;
            using var window = SKSurface.Create(new SKImageInfo(size.Width, size.Height));
            for (var step = 0; step <= Steps + Rest; step++)
            {
                asks.Need<Group>().Alpha = Math.Min(1, (float)step / Steps);
                Game.Frame();
                Game.Draw(window.Canvas, size.Width, size.Height, holdsPicture: true);
            }
            var shown = Around(window);
            // The same moment drawn anew, with nothing behind the page.
            var behind = DrawOrder.Sorted.TakeWhile(seen => !IsPartOf(seen.Object, asks.Object)).Where(seen => seen.Visible).ToList();
            behind.ForEach(seen => seen.Visible = false);
            DrawOrder.LeaveWindow();
            Game.Draw(window.Canvas, size.Width, size.Height, holdsPicture: true);
            behind.ForEach(seen => seen.Visible = true);
            var left = shown.Zip(Around(window)).Count(both => Math.Abs(both.First - both.Second) > 12);
            Assert.True(left == 0, $"{left} colours of it in a window of {size.Width} × {size.Height}");
        }
    }

    private static bool IsPartOf(SceneObject? thing, SceneObject whole) => thing is not null && (thing == whole || IsPartOf(thing.Parent, whole));

    /// <summary>All that the window shows outside of the view.</summary>
    private static byte[] Around(SKSurface window)
    {
        using var seen = window.Snapshot();
        using var pixels = SKBitmap.FromImage(seen);
        pixels.Erase(SKColors.Black, SKRectI.Round(Screen.Place));
        return pixels.GetPixelSpan().ToArray();
    }
}

using Velundra.Parents.Report;

namespace Velundra.Tests.Parents;

/// <summary>What grown-ups read about the child's play.</summary>
public sealed class ReportTests : IDisposable
{
    private static readonly string[] Skills = ["Promptitude", "Intelligence", "Memory", "Attention", "PersonalSkill", "SocialSkill"];

    private readonly Play play = new();

    public void Dispose() => play.Dispose();

    [Theory]
    [InlineData("10 80 80 30 80 10", "مهارت فردی حافظه هوش", "مهارت اجتماعی", 3)]
    [InlineData("50 50 50 50 50 50", "مهارت اجتماعی مهارت فردی توجه", "حافظه", 3)]
    [InlineData("18 22 9 35 12 62", "مهارت اجتماعی توجه هوش", "حافظه", 1)]
    public void Of_equal_skills_the_later_one_counts_and_none_is_both_strong_and_weak(string averages, string strongest, string weakest, int stars)
    {
        Keep([.. averages.Split(' ').Select(average => average + "|")]);
        Open();
        Assert.Equal(strongest, $"{Text("Strong1Name")} {Text("Strong2Name")} {Text("Strong3Name")}");
        Assert.Equal(stars, Enumerable.Range(1, 3).Count(place => Find.Named($"Strong{place}Sign")!.Child("Star")!.IsActive));
        Assert.Equal(stars == 3, Text("StrongestTitle").StartsWith("قوی"));
        Assert.EndsWith(weakest, Text("SuggestionText"));
        Assert.Equal("اولین گزارش", Text("ReportChangeText"));
    }

    [Fact]
    public void The_change_since_the_last_new_play_stays_until_the_next()
    {
        Keep("50|", "50|", "50|", "50|", "50|", "50|");
        Open();
        // Half written, or by a machine that wrote numbers in another way.
        Store.Set("Memory", "50|80|oops|65٫0|70");
        Open();
        Assert.Equal(("%2.50", true), (Text("ReportChangeText"), PointsUp(Find.Named("ReportArrow")!)));
        Open();
        Assert.Equal("%2.50", Text("ReportChangeText"));
        Store.Set("Memory", "50|");
        Open();
        Assert.Equal(("%-2.50", false), (Text("ReportChangeText"), PointsUp(Find.Named("ReportArrow")!)));
        // Too little to be seen.
        Store.Set("Memory", "50|49.99|");
        Open();
        Assert.Equal("مثل گزارش قبلی", Text("ReportChangeText"));
    }

    [Fact]
    public void A_game_without_a_clock_of_its_own_counts_as_well_and_what_is_missing_is_named()
    {
        ChildProfile.Begin();
        play.Open("SilhouetteGame");
        play.Run(0.5f);
        play.Win();
        Open();
        Assert.Null(Find.Named("ReportReady"));
        Assert.DoesNotContain("توجه", Text("ReportNeeds"));
        Assert.StartsWith("از سرعت عمل، حافظه، مهارت فردی و مهارت اجتماعی هنوز", Text("ReportNeeds"));

        foreach (var game in (string[])["SofaGame", "firstAidGame"])
        {
            play.Open(game);
            play.Run(0.5f);
            play.Touch();
            Find.First<Velundra.Games.Skill.Common.ClassicSkillGame>()!.FinalTime();
            play.Win();
        }
        play.Open("ParentsMenu");
        play.Run(0.3f);
        Assert.EndsWith("%", Text("GlanceAverage"));
        Open();
        Assert.Equal("3 بازی تمام شده", Text("ReportActivity"));
        // The town has its games, and so has who comes from here.
        Store.Set("CutSceneHasPlayed", 1);
        var game2 = Text("Suggested2Name");
        play.Tap(Find.Named("Suggested2")!);
        play.RunUntil(() => Catalogue.Of(Scenes.Active.Name)?.titlegame == game2, "The game that was tapped", 6);
    }

    /// <summary>Other games lie beside the balloon: who takes one of them on the first visit plays without having flown.</summary>
    [Fact]
    public void A_suggested_game_opens_also_for_a_child_that_has_not_flown()
    {
        Store.Set("EnteredCategory", 1);
        Keep("50|", "50|", "50|", "50|", "50|", "50|");
        Open();
        var game = Text("Suggested1Name");
        play.Tap(Find.Named("Suggested1")!);
        play.RunUntil(() => Catalogue.Of(Scenes.Active.Name)?.titlegame == game, "The game that was tapped", 6);
    }

    /// <summary>Of what is seen of it, the upper half is narrower.</summary>
    private bool PointsUp(SceneObject arrow)
    {
        const int Half = 16;
        using var window = new SKBitmap((int)Screen.Width, (int)Screen.Height);
        using var canvas = new SKCanvas(window);
        Game.Draw(canvas, window.Width, window.Height);
        // The page before fades away.
        play.Run(1);
        Game.Draw(canvas, window.Width, window.Height);
        var middle = Vector2.Abs(new Vector2(0, window.Height) - Camera.Main.ToScreen(arrow.Position));
        var ground = window.GetPixel((int)middle.X - Half, (int)middle.Y - Half);
        return Width(-Half / 2) < Width(Half / 2);

        int Width(int from) => Enumerable.Range(-Half, 2 * Half).Where(x => Enumerable.Range(from - 4, 8)
            .Any(y => Math.Abs(window.GetPixel((int)middle.X + x, (int)middle.Y + y).Green - ground.Green) > 60)).DefaultIfEmpty().Max(Math.Abs);
    }

    private static void Keep(params string[] scores)
    {
        ChildProfile.Begin();
        foreach (var (skill, score) in Skills.Zip(scores))
        {
            Store.Set(skill, score);
        }
    }

    private static string Text(string name) => Find.Named<Label>(name)!.Text;

    private void Open()
    {
        play.Open("Parents");
        play.Run(0.3f);
        play.Tap(Find.Named("PlaceReport")!);
        play.Run(1);
        Assert.NotNull(Find.First<PlayerResults>());
    }
}

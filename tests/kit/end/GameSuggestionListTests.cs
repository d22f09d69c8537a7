using Velundra.Kit;

namespace Velundra.Tests.Kit.End;

public sealed class GameSuggestionListTests : IDisposable
{
    private const string Overlay = "<Use template=\"WhatNext\" /><Use template=\"Launcher\" />";

    private readonly TestScenes scenes = new(
        $"Game={Overlay}", $"HealthcareExit={Overlay}", "A", "B", "C", "D", "_CategoryORS");

    private readonly Play play = new();

    public GameSuggestionListTests() => Clock.WallClock = () => new DateTime(2026, 5, 4, 10, 0, 0);

    private static GameSuggestionList List => Find.First<GameSuggestionList>(inactive: true)!;

    public void Dispose()
    {
        play.Dispose();
        scenes.Dispose();
    }

    [Theory]
    [InlineData("Game", "Game A B C D", "", "Game", "A B C D")]
    [InlineData("Game", "Game A B C D", "A", "Game", "B C D")]
    [InlineData("Game", "Game A B C D", "A|B|C", "Game", "A B C D")]
    [InlineData("Game", "A B", "", "", "A B")]
    [InlineData("HealthcareExit", "Healthcare A B", "", "Healthcare", "A B")]
    public void Two_games_that_were_not_chosen_today_and_the_same_again(string scene, string games, string clicked, string again, string offered)
    {
        Store.Set("Suggestion_LastDate", "20260504");
        Store.Set("Suggestion_ClickedScenes", clicked);
        Open(scene, games);
        Assert.Equal(again, TitleOf(List.gameAgain!));
        var titles = new[] { TitleOf(List.game1!), TitleOf(List.game2!) };
        Assert.Equal(2, titles.Distinct().Count());
        Assert.All(titles, title => Assert.Contains(title, offered.Split(' ')));
    }

    [Fact]
    public void Yesterdays_choices_are_forgotten()
    {
        Store.Set("Suggestion_LastDate", "20260503");
        Store.Set("Suggestion_ClickedScenes", "A|B");
        Open("Game", "Game A B C");
        Assert.Empty(SuggestionClickLog.Read());
    }

    [Fact]
    public void Whoever_cannot_decide_gets_another_game_after_ten_seconds()
    {
        Open("Game", "Game A");
        play.Run(9.8f);
        Assert.False(List.isProcessingClick);
        play.RunUntil(() => Scenes.Active.Name == "A", "The other game", atMost: 6);
    }

    /// <summary>The app lies open on a table, and the game has ended by itself.</summary>
    [Fact]
    public void Before_an_empty_chair_no_game_opens_another()
    {
        play.Run(62);
        Open("Game", "Game A");
        play.Run(40);
        Assert.Equal("Game", Scenes.Active.Name);
        Assert.False(List.isProcessingClick);
        play.Touch();
        play.RunUntil(() => Scenes.Active.Name == "A", "The other game for who has come back", atMost: 16);
    }

    [Fact]
    public void The_chosen_card_stays_in_the_middle_until_its_game_opens()
    {
        Open("Game", "Game A");
        play.Run(1.5f);
        var (list, chosen) = (List, List.game1!);
        play.Tap(chosen);
        play.Run(0.9f);
        for (var size = chosen.LocalScale; Scenes.Active.Name == "Game"; play.Run(0.02f))
        {
            Assert.True(list.isProcessingClick && chosen.LocalScale.X >= size.X);
        }
    }

    [Fact]
    public void A_game_that_cannot_be_fetched_leaves_the_choice()
    {
        Open("Game", "Missing Game");
        play.Run(1.5f);
        play.Tap(List.game1!);
        play.Run(3);
        Assert.True(List.isProcessingClick);
        play.Tap(Find.Named("Back")!);
        play.Run(1.5f);
        play.Tap(List.gameAgain!);
        play.RunUntil(() => Scenes.Active.Name == "Game" && !List.Object.ActiveSelf, "The same game again");
    }

    [Fact]
    public void When_the_days_play_time_is_over_the_way_leads_home()
    {
        Store.Set("timeOver", 1);
        Open("Game", "Game A B");
        play.RunUntil(() => Scenes.Active.Name == "_CategoryORS", "The way home", atMost: 1);
    }

    [Fact]
    public void Who_taps_beside_the_cards_is_asked_again()
    {
        Open("Game", "Game A B");
        play.RunUntil(() => Sounds.Said is not null, "The question");
        play.RunUntil(() => Sounds.Said is null, "Its end");
        play.Tap(Find.Named<Zumi>("AskingZumi")!.Position + new Vector2(0, 5));
        play.Run(0.6f);
        Assert.StartsWith("end/next", Sounds.Said?.Name);
        Assert.False(List.isProcessingClick);
    }

    [Fact]
    public void The_house_leads_home()
    {
        Open("Game", "Game A B");
        play.Run(1);
        play.Tap(Find.Named("GoHome")!);
        play.Run(0.1f);
        Assert.Equal("_CategoryORS", Scenes.Active.Name);
    }

    private static string TitleOf(SceneObject card) => card.ActiveSelf ? card.Child("titlegame/Text")!.Need<Label>().Text : "";

    private void Open(string scene, string games)
    {
        play.Open(scene);
        List.gamesToSuggestVelundra = [.. games.Split(' ').Select(name => new GamePurchaseData { nameScene = name, titlegame = name, serverURL = "https://games.example/" })];
        List.Object.ActiveSelf = true;
        play.Run(0.1f);
    }
}

/*
 * Plays through the home scene "Category" as a child would: the path of games, the shelf, the gift
 * box, the jar of stars and the sets of books. The constructor notes the first visit as done and
 * opens the scene, so a test starts on a home that already stands. Tests put their state into
 * Store, Day or the lists of the manager; where the home has to be built from that state, they
 * open the scene once more or call the manager's building method. After that play.Tap and
 * play.Drag are the finger, play.Run lets time pass, and the asserts read what Find, Home and
 * Store then give.
 */
using Velundra.Hub;
using Velundra.Kit;

namespace Velundra.Tests.Hub;

/// <summary>What the home shows of the lists that it is given.</summary>
public sealed class HomeTests : IDisposable
{
    private readonly Play play = new();

    public HomeTests()
    {
        // Not the first visit, which begins with a greeting.
        Store.Set("FirstCategoryEntered", 1);
        play.Open("Category");
    }

    /// <summary>
    /// Searched for at each use and not kept in a field, so that after a further play.Open the test
    /// talks to the manager that is found then.
    /// </summary>
    private static ManagerCategoryOR Home => Find.First<ManagerCategoryOR>()!;

    public void Dispose() => play.Dispose();

    [Fact]
    public void A_long_path_leaves_one_place_free_and_scrolls_under_the_finger()
    {
        Home.fehrestHa[0].gamePurchaseDataList = Games(10);
        Home.panelGame();
        play.Run(1);
        var content = Home.fehrestHa[0].scrollrect!.Content!.Object;
        string[] shown = [.. content.Children.Where(child => child.ActiveSelf).Select(child => child.Name)];
        // Ten games become nine buttons. The gaps differ: the names skip 5, while the numbers on
        // the signposts skip 4, so a button's name can't stand in for its number.
        Assert.Equal(["Button_0", "Button_1", "Button_2", "Button_3", "Button_4", "Button_6", "Button_7", "Button_8", "Button_9"], shown);
        Assert.Equal([0, 1, 2, 3, 5, 6, 7, 8, 9], Home.createdButtons.Select(button => button.Need<Signpost>().Number));

        // Only the first fits in view; drawn to the right, the path brings the others, and the ground goes along.
        var last = Home.createdButtons[^1];
        Assert.True(last.Position.X < -8.9f);
        for (var i = 0; i < 4; i++)
        {
            // One stroke is 7 units to the right, from -3 to 4, and four of them bring the last
            // post from beyond -8.9 to between -8 and 0.
            play.Drag(new Vector2(-3, -2.5f), new Vector2(4, -2.5f));
            play.Run(0.6f);
        }
        play.Run(1);
        Assert.InRange(last.Position.X, -8, 0);
        Assert.True(Find.First<GroundFollows>()!.ground.Shift > 500);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void From_the_path_the_boxes_begin_anew_and_from_the_shelf_where_the_child_was(bool isOnPath)
    {
        // Written with 0 because the test asks whether the key exists, not what it counts. Begun
        // from the path, the game finds the key gone; begun from the shelf, the key is still
        // there.
        Store.Set("BoxSoundGameRounds", 0);
        var boxes = Catalogue.Of("BoxSound")!;
        Home.fehrestHa[0].gamePurchaseDataList = [boxes];
        Home.panelGame();
        play.Run(1);
        if (isOnPath)
        {
            play.Tap(Home.createdButtons[0]);
        }
        else
        {
            Home.LoadSceneWithDownloadCheck(boxes);
        }
        play.RunUntil(() => Scenes.Active.Name == "BoxSound", "the game");
        Assert.Equal(!isOnPath, Store.Has("BoxSoundGameRounds"));
    }

    [Fact]
    public void Where_no_star_can_be_kept_the_grown_ups_are_told_once()
    {
        using var home = new TestHome();
        // A folder stands where the store wants a file.
        home.Folder.CreateSubdirectory("store.txt");
        Store.Open(Path.Combine(home.Folder.FullName, "store.txt"));
        // The store isn't opened anew between the visits, so the second one must remember that the
        // trouble was already told, although nothing could be written to the file.
        for (var visit = 0; visit < 2; visit++)
        {
            play.Open("Category");
            play.Run(9);
            Assert.Equal(visit == 0, Find.Named("SavingTrouble") is not null);
        }
        // Takes the store off the folder's path before home is disposed of at the end of the
        // method.
        Store.OpenInMemory();
    }

    [Fact]
    public void Every_kind_of_games_has_its_page_and_a_way_back()
    {
        // The new list is filled completely before it is assigned, so st1 to st3 can still be read
        // from the first entry of the old one. Just the first and the third list of games are set,
        // which matters for the rows below.
        Home.dasthbandyList = [.. Enumerable.Range(0, 30).Select(i => new dasthbandySimpleCategories
        {
            namedasthbandy = $"kind {i}",
            gamePurchaseDataListst1 = Games(4),
            gamePurchaseDataListst3 = Games(2),
            st1 = Home.dasthbandyList[0].st1,
            st2 = Home.dasthbandyList[0].st2,
            st3 = Home.dasthbandyList[0].st3,
        })];
        Home.CreateSimpleCategories();
        play.Tap(Find.Named("TabGames")!);
        play.Run(1);
        var buttons = Home.simpleCategoryScrollRect!.Content!.Object.Children.Where(child => child.ActiveSelf).ToArray();
        // Of the thirty kinds 23 get a button. They keep their order from 0, so the button at
        // index 1 opens "kind 1".
        Assert.Equal(23, buttons.Length);
        play.Tap(buttons[1]);
        play.Run(1.2f);
        Assert.Equal("kind 1", Find.Named("KindTitle")!.Need<Label>().Text);
        // Games(4) makes the scenes "0" to "3" and Games(2) stops at "1", so a card for 3 must
        // come from the longer list. The second list was left out, and its row has to be missing.
        Assert.NotNull(Find.Named("CategoryGame_3_3"));
        Assert.Null(Find.Named("KindRow2"));
        play.Tap(Find.Named("CloseKind")!);
        play.Run(0.5f);
        Assert.Null(Find.Named("KindPage"));
        play.Tap(Find.Named("CloseShelf")!);
        play.Run(0.5f);
        Assert.Null(Find.Named("Shelf"));
    }

    [Fact]
    public void Rows_are_short_enough_to_look_through_and_nothing_is_left_out()
    {
        play.Tap(Find.Named("TabGames")!);
        play.Run(1);
        // The row of the kinds is left out, since it holds no games. Splitting into at most four
        // parts keeps a scene's own underscores: "a_b_c_my_game" gives "my_game".
        var rows = Find.Named("GamesRows")!.GetBelow<ScrollView>().Where(row => row != Home.simpleCategoryScrollRect)
            .Select(row => row.Content!.Object.Children.Where(card => card.ActiveSelf).Select(card => card.Name.Split('_', 4)[3]).ToArray()).ToList();
        Assert.All(rows, row => Assert.InRange(row.Length, 1, 8));
        // Both sides are sorted, so the order of the rows doesn't matter, but a game that is
        // missing or stands in two rows makes the lists differ.
        Assert.Equal(Catalogue.All.Where(game => game.section is not ("film" or "book")).Select(game => game.nameScene).Order(), rows.SelectMany(row => row).Order());
    }

    [Fact]
    public void While_a_game_opens_neither_shelf_nor_gift_comes_in_between()
    {
        // Enough stars for the gift to open, so that its absence below comes from the game that is
        // opening and not from a lack of stars.
        Day.Stars = 5;
        play.Tap(Home.createdButtons[0]);
        play.Tap(Find.Named("TabGames")!);
        play.Tap(Find.Named("DayGift")!);
        // Short enough that the home is still there to be asked whether it is opening.
        play.Run(0.2f);
        Assert.True(Home.IsOpening);
        Assert.Null(Find.Named("Shelf") ?? Find.Named("Gift"));
    }

    [Fact]
    public void Whoever_only_looks_at_the_shelf_sees_its_games_move_and_is_asked_again()
    {
        play.Tap(Find.Named("TabGames")!);
        play.RunUntil(() => Find.Named("Shelf")!.GetBelow<Button>().Any(card => MathF.Abs(card.Object.LocalAngle) > 1), "a game that moves", 4);
        // Silence has to come first. Otherwise the next wait could end at once with the question
        // that is still being spoken.
        play.RunUntil(() => Sounds.Said is null, "the end of the question", 4);
        play.RunUntil(() => Sounds.Said?.Name.StartsWith("hub/shelf", StringComparison.Ordinal) == true, "the question once more", 11);
    }

    [Fact]
    public void In_a_window_that_was_made_tall_the_whole_path_is_in_sight()
    {
        // The window's size is shared by whatever runs later, so it is given back in the finally
        // block even when an assert fails. The picture doesn't take the new shape at once, hence
        // the wait before anything is measured.
        Screen.Window = new SKSizeI(540, 960);
        try
        {
            play.RunUntil(() => Screen.Height > Screen.Width, "the other shape", 12);
            play.Run(1);
            Assert.All(Home.createdButtons, post =>
            {
                var place = Camera.Main.ToScreen(post.Position);
                Assert.InRange(place.X, 100, Screen.Width - 100);
                Assert.InRange(place.Y, 300, 1500);
            });
        }
        finally
        {
            Screen.Window = default;
        }
    }

    [Fact]
    public void The_stars_of_a_gift_fly_into_the_jar_when_the_child_comes_from_the_wardrobe()
    {
        // These seven stars are waiting in the store before the visit. On the way home the jar
        // must first show 2 and then reach 7, so five are still to come when it is looked at for
        // the first time.
        Store.Set(ReturnProtocol.Coins, 7);
        Day.Stars = Day.STARS_REQUIRED_FOR_GIFT;
        play.Open("Category");
        play.Run(1);
        play.Tap(Find.Named("DayGift")!);
        play.Run(2);
        play.Tap(Find.Named("GiftBox")!);
        play.Run(4.5f);
        // "Which one shall I wear?" It may be handed to him as well.
        play.Drag(Find.Named("Shirt2")!.Position, Find.Named("Zumi")!.Position);
        play.RunUntil(() => Scenes.Active.Name == "Prow", "the wardrobe", 8);
        play.Run(1);
        play.Tap(Find.Named("Leave")!);
        play.RunUntil(() => Scenes.Active.Name == "Category", "the way home", 3);
        play.Run(0.3f);
        var jar = Find.First<StarContainer>()!;
        Assert.Equal(2, jar.currentStars);
        play.RunUntil(() => jar.currentStars == 7, "all stars in the jar", 10);
    }

    [Theory]
    [InlineData("Category", "ZumiTouch")]
    [InlineData("Home", "Zumi")]
    public void Who_tickles_Zumi_without_end_hears_whole_words(string scene, string zumi)
    {
        play.Open(scene);
        play.Run(1);
        var heard = new HashSet<string>();
        // 24 touches at 0.6 seconds each are over 14 seconds of tickling, so many of them fall
        // into a line that is still being spoken.
        for (var time = 0; time < 24; time++)
        {
            play.Tap(Find.Named(zumi)!);
            play.Run(0.6f);
            heard.Add(Sounds.Said?.Name ?? "");
        }
        Assert.Empty(play.CutLines);
        // The set keeps a line once however often it was heard, so this asks for at least two
        // different tickle lines.
        Assert.True(heard.Count(line => line.Contains("tickle", StringComparison.Ordinal)) > 1);
    }

    [Fact]
    public void With_the_whole_path_won_Zumi_invites_to_all_the_other_places_in_turn()
    {
        // Cuts "Button_" off each name and joins the rest: Button_a and Button_b would be stored
        // as "a|b". With the whole path in that list, NextPost has to be null.
        Store.Set("MyGame_WonToday", string.Join('|', Home.createdButtons.Select(button => button.Name["Button_".Length..])));
        var invitations = new HashSet<string>();
        for (var visit = 0; visit < 4; visit++)
        {
            play.Open("Category");
            Assert.Null(Home.NextPost);
            play.RunUntil(() => Sounds.Said?.Name.StartsWith("hub/to-", StringComparison.Ordinal) == true, "an invitation", 8);
            invitations.Add(Sounds.Said!.Name);
            play.RunUntil(() => HandTutorial.Here is { IsShowing: true }, "the hand", 4);
        }
        // Four visits and four different names: no invitation was heard twice.
        Assert.Equal(4, invitations.Count);
    }

    [Fact]
    public void What_was_begun_is_noted_for_the_reminders_until_it_is_won()
    {
        play.Run(1);
        play.Tap(Home.NextPost!.Object);
        play.RunUntil(() => Scenes.Active.Name != "Category", "a game", 3);
        Assert.Equal(1, Store.Int("unfinished_session"));
        ReturnProtocol.MarkWon();
        // The app may be closed before the child is home.
        Assert.False(Store.Has("unfinished_session"));
    }

    [Fact]
    public void As_long_as_there_are_new_clothes_the_box_brings_no_others()
    {
        // One digit stands for one shirt that was given. Ten digits are the whole wardrobe, as a
        // test below shows, so these eight leave two new ones, and just those two may hang there.
        Store.Set("ShirtGift_ExecCount", 6);
        Store.Set("ShirtsCollected", "01234567");
        play.Open("Category");
        Home.ShirtRandomizer();
        var shown = Home.giftPanel!.shirtObj.Where(shirt => shirt.ActiveSelf).Select(shirt => shirt.GetBelow<ImageView>(inactive: true).Last().Picture!);
        Assert.Equal(["zumi/shirt-SpaceMan", "zumi/shirt-Violet"], shown.Select(shirt => shirt.Name).Order());
    }

    [Fact]
    public void Who_has_all_clothes_is_told_so()
    {
        // Nine of ten are given, so the shirt that is taken below completes the wardrobe.
        Store.Set("ShirtsCollected", "012345678");
        Day.Stars = 5;
        play.Open("Category");
        play.Run(1);
        play.Tap(Find.Named("DayGift")!);
        play.Run(2);
        play.Tap(Find.Named("GiftBox")!);
        play.Run(5);
        play.Tap(Home.giftPanel!.shirtObj.First(shirt => shirt.ActiveSelf));
        play.RunUntil(() => Sounds.Said?.Name == "hub/all", "the word about it", 1);
    }

    /// <summary>The clothes come to hang where the box was.</summary>
    [Fact]
    public void Who_drums_on_the_box_chooses_nothing_unseen()
    {
        Day.Stars = 5;
        play.Open("Category");
        play.Run(1);
        play.Tap(Find.Named("DayGift")!);
        play.Run(2);
        // The place is remembered, not the box, because the box is gone after a while and the taps
        // must go on where the clothes appear.
        var box = Find.Named("GiftBox")!.Position;
        // The loop is bounded by the game's clock, which moves on in play.Run. Without that step
        // it would not end.
        for (var end = Clock.Now + 5; Clock.Now < end; play.Run(0.3f))
        {
            play.Tap(box);
        }
        // After five seconds of drumming the gift is still to be had and no shirt is noted. After
        // a short pause a single tap on a shirt does count.
        Assert.Equal((true, ""), (Day.HasGift, Store.Text("ShirtsCollected")));
        play.Run(0.7f);
        play.Tap(Find.Named("Shirt2")!);
        Assert.Single(Store.Text("ShirtsCollected"));
    }

    /// <summary>The box is never empty: it brings clothes that hang in the wardrobe.</summary>
    [Fact]
    public void With_all_clothes_given_the_child_chooses_what_Zumi_wears_and_the_next_five_begin()
    {
        Store.Set("ShirtsCollected", "0123456789");
        Store.Set("Coins", 12);
        Day.Stars = 5;
        play.Open("Category");
        play.Run(1);
        // With nothing new left to draw, the choice must still succeed, so it is made twenty times
        // over.
        for (var days = 20; days > 0; days--)
        {
            Home.ShirtRandomizer();
        }
        play.Tap(Find.Named("DayGift")!);
        play.Run(2);
        play.Tap(Find.Named("GiftBox")!);
        play.Run(5);
        play.Tap(Find.Named("Shirt2")!);
        play.Run(12);
        Assert.Null(Find.Named("Gift"));
        Assert.NotEqual("", Find.Named("Zumi")!.Need<Puppet>().Outfit);
        // A shirt that he already has is put on but not noted a second time. The five stars are
        // used up, and the twelve coins stay untouched.
        Assert.Equal(("0123456789", 0, 12), (Store.Text("ShirtsCollected"), Day.Stars, Find.First<StarHeap>()!.Count));
    }

    [Fact]
    public void A_set_of_books_opens_goes_back_and_leaves_everything_as_it_was()
    {
        var sets = Find.First<BookSetPanel>()!;
        var cover = sets.bookAnimation!;
        // A picture of the places in words, compared with a second one after the way back.
        var before = Places();
        var card = Home.rowTilePrefab;
        // One entry of each sort: a minigame with titleGame and a book with bookGame. Their scenes
        // are "0" and "1", so they can be told apart.
        sets.databookMinigame =
        [
            new() { titleGame = card, DatagamePurchaseData = Games(1)[0], bookGameOrMinigame = true },
            new() { bookGame = card, DatagamePurchaseData = Games(2)[1] },
        ];
        // Has to follow the new list, from which it makes the cards that are tapped below.
        sets.SetupDataBookMiniGames();
        Home.SelectLibrery();
        play.Run(0.5f);
        play.Tap(sets.databookMinigamescrollrect!.Content!.Object.Children[0]);
        play.Run(1.2f);
        Assert.Equal(0, cover.LocalAngle, 0.01f);

        play.Tap(cover);
        play.Run(0.5f);
        // Too early to go back: the books are still coming.
        sets.PlayReverseAnimation();
        play.Run(2.5f);
        Assert.InRange(Find.Named("SetContent")!.Children[0].Position.X, -2, 2);

        play.Tap(Find.Named("SetBack")!);
        play.Run(0.2f);
        // Another finger meets the cover on its way back: the books don't come out again.
        play.Tap(cover);
        play.Run(2.5f);
        play.Tap(Find.Named("SetExit")!);
        play.Run(0.5f);
        Assert.False(sets.lesson!.ActiveSelf);
        Assert.Equal(before, Places());

        // Who only waits gets the books as well.
        play.Tap(sets.databookMinigamescrollrect!.Content!.Object.Children[0]);
        play.Run(5.5f);
        Assert.InRange(Find.Named("SetContent")!.Children[0].Position.X, -2, 2);
        // And sees them move, not the cards below.
        play.RunUntil(() => Find.Named("SetBooks")!.GetBelow<Button>().Any(card => MathF.Abs(card.Object.LocalAngle) > 1), "a book that moves", 4);

        // One decimal is enough: a tiny remainder of an animation must not count as a change.
        string Places() => $"{cover.LocalPosition:0.0} {cover.LocalScale:0.0} {cover.LocalAngle:0.0} {sets.contentRect!.AnchoredPosition:0.0}";
    }

    /// <summary>
    /// Scene and title are both the index, so Games(3) gives "0", "1" and "2". Lists from two calls
    /// share names, beginning with "0".
    /// </summary>
    private static List<GamePurchaseData> Games(int count) =>
        [.. Enumerable.Range(0, count).Select(i => new GamePurchaseData { nameScene = $"{i}", titlegame = $"{i}", serverURL = "https://games.example/" })];
}

/*
 * Plays the rooms of the town by touch and checks the gifts, the furniture, the spoken lines, the
 * rest between two gifts and the limits of the view. xUnit builds the class anew for each case, so
 * every case has a Play of its own, which Dispose ends. A test puts what it needs into Store or
 * Clock, opens scenes, lets time run through Play and then reads positions, looks and stored
 * values. TaskManager is asked only after the town has been opened. OpenGift and Piece look things
 * up in the scene that is open at that moment, so they are called again after each change of
 * scene.
 */
using Velundra.Kit;
using Velundra.Map;

namespace Velundra.Tests.Map;

public sealed class RoomTests : IDisposable
{
    private readonly Play play = new();

    /// <summary>
    /// Looked up at each read, so null means that no gift panel is there now; the tests wait for
    /// that null as the end of a gift.
    /// </summary>
    private static RewardPanelManager? Gift => Find.First<RewardPanelManager>();

    /// <summary>
    /// The ids of the rewards as one text with commas between them; a new id is added at the end,
    /// and the text is empty while nothing is owned.
    /// </summary>
    private static string Owned => Store.Text("UnlockedRewards");

    public void Dispose() => play.Dispose();

    [Fact]
    public void A_gift_becomes_furniture_that_stays_as_the_child_has_put_it()
    {
        // With one piece owned already, the gift has to be appended: the text must begin with
        // "101," afterwards, whatever id follows the comma.
        Store.Set("UnlockedRewards", "101");
        play.Open("Map_Home");
        OpenGift();
        play.RunUntil(() => Gift is null, "the new piece in its place", 10);
        Assert.StartsWith("101,", Owned, StringComparison.Ordinal);
        play.RunUntil(() => Find.Named<Element>("Back")!.AnchoredPosition.Y < 0, "the way back", 5);
        play.Run(1);

        // What the child does not have yet can be moved as well.
        var (bed, other) = (Piece("bed"), Piece("korsi"));
        // Both places are noted before the drag, because it moves the pieces and the second point
        // would otherwise be read too late.
        var (left, right) = (bed.Position, other.Position);
        Assert.True(left.X < right.X);
        play.Drag(left + new Vector2(0, 0.5f), right + new Vector2(0, 0.5f));
        play.Run(0.5f);
        // The bed began on the left, so being on the right now means that the two have changed
        // places.
        Assert.True(bed.Position.X > other.Position.X);
        // A little aside of its place it stays there, too.
        play.Drag(bed.Position + new Vector2(0, 0.5f), bed.Position + new Vector2(0.25f, 0.5f));
        // This tap is meant for the look, not the place: the picture must then differ from the
        // first of the looks, while the offset of 0.25 from the drag before it remains.
        play.Tap(bed.Position + new Vector2(0, 0.5f));
        play.Run(0.5f);
        var (place, look) = (bed.Position, bed.Get<FurnitureLooks>()!.shown.Picture);
        Assert.Equal(0.25f, bed.CurrentMicroOffset.X, 0.01f);
        Assert.NotEqual(bed.Get<FurnitureLooks>()!.looks[0], look);

        // Leaving the room and coming back makes the pieces load from what was stored. They are
        // fetched by name again, since bed and other belong to the earlier visit.
        play.Open("Category");
        play.Open("Map_Home");
        Assert.Equal(place.X, Piece("bed").Position.X, 0.01f);
        Assert.Equal(look, Piece("bed").Get<FurnitureLooks>()!.shown.Picture);
        Assert.True(Piece("korsi").Position.X < place.X);
        // A touch changes its look, and neither its place nor its neighbour's.
        OpenGift();
        play.RunUntil(() => Gift is null, "the next piece in its place", 10);
        var neighbour = Piece("korsi");
        // A box of 20 by 20 reaches far over the bed, so the tap lands within the neighbour's box
        // as well. The bed alone must answer it, and the two must not change places.
        neighbour.swapBoxSize = new Vector2(20);
        play.Tap(place + new Vector2(0, 0.5f));
        play.Run(0.5f);
        Assert.Equal(place.X, Piece("bed").Position.X, 0.01f);
        Assert.True(neighbour.Position.X < place.X);
        Assert.NotEqual(look, Piece("bed").Get<FurnitureLooks>()!.shown.Picture);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_hand_taps_a_gift_that_nobody_opens_and_leaves_when_it_opens(bool restsAHand)
    {
        play.Open("Map_Home");
        if (restsAHand)
        {
            // The finger goes down away from the middle before the gift is ready, and the test
            // makes no call to lift it. The hand has to come in spite of it, though it is given up
            // to 13 seconds instead of 5.
            play.Press(Camera.Main.Position + new Vector2(-8, -3));
        }
        play.RunUntil(() => Gift is { IsWaitingForPlayerInput: true }, "the gift", 5);
        play.RunUntil(() => HandTutorial.Here is { IsShowing: true }, "the hand", restsAHand ? 13 : 5);
        play.Run(1.5f);
        Assert.True(Vector2.Distance(HandTutorial.Here!.Position, Find.Named("GiftBox")!.Position) < 1);
        // Anywhere will do.
        play.Tap(Camera.Main.Position + new Vector2(6, 3));
        // Asked directly after the tap, without letting more time run, and again once the gift is
        // over, so the hand may neither linger nor return.
        Assert.False(HandTutorial.Here.IsShowing);
        play.RunUntil(() => Gift is null, "the end of the gift", 10);
        Assert.False(HandTutorial.Here.IsShowing);
    }

    /// <summary>Each piece says in each of its looks what it is, and between them Zumi has something to say, too.</summary>
    [Theory]
    [InlineData("Map_Home", "room_home", 101)]
    [InlineData("RoomPolice", "room_police", 201)]
    [InlineData("RoomIceCream", "room_icecream", 301)]
    [InlineData("RoomGarage", "room_garage", 401)]
    public void Who_touches_all_furniture_hears_its_names_and_nobody_interrupts_them(string room, string folder, int first)
    {
        // Nine ids in a row, for example 101 to 109, make every piece of the room one that the
        // child owns.
        Store.Set("UnlockedRewards", string.Join(',', Enumerable.Range(first, 9)));
        play.Open("Map");
        // Starts the rest before the room opens, so that no gift panel takes the taps meant for
        // the furniture.
        TaskManager.Instance!.StartRewardGiftCooldown(room);
        var said = new HashSet<string>();
        // Gathers the name of whatever is being said at each call of Seen; silence goes in as an
        // empty text, which does no harm to the checks below.
        play.Seen += () => said.Add(Sounds.Said?.Name ?? "");
        play.Open(room);
        play.Run(5);
        foreach (var piece in Find.All<EnvironmentInteractable>().OrderBy(piece => piece.Position.X).ToList())
        {
            // Only the number of looks matters here: one tap for each, so that the piece goes
            // through all of them.
            foreach (var _ in piece.Need<FurnitureLooks>().looks)
            {
                // The view would otherwise be free to move away from where the next line puts it,
                // and the tap would miss the piece.
                Camera.Main.Get<RewardCameraDrag>()!.Enabled = false;
                Camera.Main.Position = new Vector2(piece.Position.X, Camera.Main.Position.Y);
                play.Tap(piece.SwapBoxWorldCenter);
                // Long enough for a line to end before the next tap; a line broken off would turn
                // up in CutLines.
                play.Run(4);
            }
        }
        Assert.Empty(play.CutLines);
        Assert.Contains(said, line => line is "rooms/move1" or "rooms/look1" or "rooms/idle1" or "rooms/idle2");
        var names = Content.Table($"{folder}/lines").Select(row => $"{folder}/{row[0]}").Where(name => !name.Contains("hello", StringComparison.Ordinal));
        // Leaves the names from the table that were never heard, so a failure lists just the
        // missing lines.
        Assert.Empty(names.Except(said));
    }

    [Fact]
    public void A_room_that_is_left_early_keeps_its_gift_and_one_that_gave_it_rests_for_eight_hours()
    {
        var now = new DateTime(2026, 3, 2, 9, 0, 0);
        // The clock reads the variable at each call, so giving it a new value later moves the time
        // for the game, too.
        Clock.WallClock = () => now;
        play.Open("Map");
        play.Open("Map_Home");
        play.RunUntil(() => Gift is { IsWaitingForPlayerInput: true }, "the gift", 5);
        play.Open("Map");
        Assert.Equal("", Owned);

        play.Open("Map_Home");
        OpenGift();
        // The reward is stored while the piece is still on its way, which lets the test leave
        // between the two.
        play.RunUntil(() => Owned.Length > 0, "the gift in the child's hands", 5);
        // Gone before the piece has flown to its place.
        play.Open("Map");
        play.Open("Map_Home");
        play.Run(2);
        Assert.Null(Find.Named("GiftBox"));
        // Single fails unless exactly one piece is unlocked, so this also checks that the
        // interrupted gift was given once. Its picture must be visible although the flight was
        // never seen.
        Assert.True(Piece(Find.All<EnvironmentInteractable>().Single(item => item.IsUnlocked).Object.Name).Get<FurnitureLooks>()!.shown.Object.IsActive);

        // Six minutes more than eight hours: from 9:00 to 17:06, just past the end of the rest.
        now = now.AddHours(8.1);
        play.Open("Map");
        play.Open("Map_Home");
        play.RunUntil(() => Gift is { IsWaitingForPlayerInput: true }, "the next gift", 5);
    }

    [Fact]
    public void A_room_can_be_visited_without_a_game_and_gives_nothing_then()
    {
        play.Open("Map");
        play.RunUntil(() => Find.First<MapEntryGreeting>() is { IsGreetingCompleted: true }, "Zumi's greeting", 20);
        TownFlow.Instance!.EnterMiniGameSuggestionByLocation("Police");
        play.Run(1);
        play.Tap(Find.Named("ToRoom")!);
        play.RunUntil(() => Scenes.Active.Name == "RoomPolice", "the room", 3);
        play.Run(2.5f);
        Assert.Null(Find.Named("GiftPanel"));
        play.Tap(Find.Named("Back")!);
        play.RunUntil(() => Scenes.Active.Name == "Map", "the way back to the town", 3);
        play.Run(1);
        // Coming back from a mere visit must not open the choice of games again.
        Assert.Null(Find.First<CategorizedGameSuggestionManager>());
    }

    [Theory]
    [InlineData("Map_Home", 101)]
    [InlineData("RoomPolice", 201)]
    [InlineData("RoomIceCream", 301)]
    [InlineData("RoomGarage", 401)]
    public void Who_has_everything_of_a_room_finds_a_star(string room, int first)
    {
        Store.Set("UnlockedRewards", string.Join(',', Enumerable.Range(first, 9)));
        play.Open(room);
        OpenGift();
        play.RunUntil(() => Gift is null, "the end of the gift", 10);
        Assert.Equal(1, Store.Int("Coins"));
        Assert.Null(Find.Named("GiftPanel"));
    }

    [Fact]
    public void A_gift_taken_while_the_clock_was_far_ahead_does_not_close_the_room_until_then()
    {
        var now = new DateTime(2026, 3, 2, 11, 0, 0);
        // The rest is stored with an end more than 400 days ahead. Once the clock is right again,
        // an end so far away must not count, though it still lies in the future.
        Clock.WallClock = () => now.AddDays(400);
        play.Open("Map");
        TaskManager.Instance!.StartRewardGiftCooldown("Map_Home");
        Assert.True(TaskManager.Instance.IsRewardGiftOnCooldown("Map_Home"));
        Clock.WallClock = () => now;
        Assert.False(TaskManager.Instance.IsRewardGiftOnCooldown("Map_Home"));
        TaskManager.Instance.KeepGift("Map_Home");
        Assert.True(TaskManager.Instance.HasGift("Map_Home"));
    }

    [Fact]
    public void A_finger_beside_the_furniture_moves_the_view_no_farther_than_the_walls()
    {
        play.Open("Map");
        play.Open("Map_Home");
        // Seven hours ahead is within the usual eight, so this end is believed and the room opens
        // without a gift that would catch the drags.
        Store.Set("RewardGiftCooldownEndTime_Map_Home", $"{DateTime.UtcNow.AddHours(7).Ticks}");
        play.Open("Map_Home");
        play.Run(1);
        var start = Camera.Main.Position;
        var wall = new Vector2(5, -4.8f);
        // A twitch of 0.05 must leave the view exactly where it was; only a longer drag may move
        // it.
        play.Drag(wall, wall - new Vector2(0.05f, 0));
        play.Run(0.5f);
        Assert.Equal(start, Camera.Main.Position);
        play.Drag(wall, wall - new Vector2(9, 2));
        play.Run(1);
        // The walls lie evenly around the middle: a view that starts at -3 would have to stop at
        // 3. The drag also goes 2 downwards, and the height must not change at all.
        Assert.Equal(start.X * -1, Camera.Main.Position.X, 0.02f);
        Assert.Equal(start.Y, Camera.Main.Position.Y);
    }

    /// <summary>
    /// Three pieces of width 1 with gaps of 0.5 make a row 4 wide. Centred between 0 and 10 it
    /// starts at 3, which gives 3.5, 5 and 6.5. Between 0 and 3 it does not fit: it starts at 0 and
    /// the last piece is held back from 3.5 to 2.5. An offset of 7 is drawn back to 6 so that the
    /// row ends at 10, and one of -1 is raised to 0.
    /// </summary>
    [Theory]
    [InlineData(LaneAlignment.Center, 0, 10, new[] { 3.5f, 5, 6.5f })]
    [InlineData(LaneAlignment.Center, 0, 3, new[] { 0.5f, 2, 2.5f })]
    [InlineData(LaneAlignment.Custom, 7, 10, new[] { 6.5f, 8, 9.5f })]
    [InlineData(LaneAlignment.Custom, -1, 10, new[] { 0.5f, 2, 3.5f })]
    public void A_lane_lays_its_furniture_out(LaneAlignment alignment, float offset, float end, float[] places)
    {
        var items = Enumerable.Range(1, 3)
            .Select(id => (EnvironmentInteractable)new SceneObject($"Piece{id}").Add(new EnvironmentInteractable { rewardId = id, swapBoxSize = Vector2.One }))
            .ToList();
        var to = new SceneObject("To") { Position = new Vector2(end, 3) };
        new SceneObject("Lanes").Add(new EnvironmentSwapManager { interactables = items, floorAlignment = alignment, floorCustomStartOffset = offset, floorStartPoint = new SceneObject("From"), floorEndPoint = to });
        play.Run(0.1f);
        Assert.Equal(places, items.Select(item => item.Position.X));
    }

    private static EnvironmentInteractable Piece(string name) => Find.Named<EnvironmentInteractable>(name)!;

    /// <summary>
    /// Taps only once the panel waits for it. It returns while the gift is still being unpacked, so
    /// the caller has to wait for whatever it needs next.
    /// </summary>
    private void OpenGift()
    {
        play.RunUntil(() => Gift is { IsWaitingForPlayerInput: true }, "the gift", 5);
        play.Tap(Camera.Main.Position);
    }
}

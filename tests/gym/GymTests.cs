/*
 * Takes a child through the week's exercises: choosing the day, stopping and going on in the film,
 * earning stars and leaving. The constructor puts the test's own clock in place before it opens
 * the scene, and Dispose gives the real one back. To save time the tests set the player shortly
 * before a stop and let the film run into it by itself.
 */
using Velundra.Gym;
using Velundra.Kit;

namespace Velundra.Tests.Gym;

public sealed class GymTests : IDisposable
{
    private readonly Play play = new();

    private DateTime now = new(2026, 3, 2, 11, 0, 0); // A Monday.

    public GymTests()
    {
        // The function reads the field at each call, so a test changes the day just by setting
        // now, without opening the scene again.
        Clock.WallClock = () => now;
        play.Open("Gym");
        play.Run(1);
    }

    private static GymManager Gym => Find.First<GymManager>()!;

    public void Dispose()
    {
        // WallClock is static and would otherwise keep the Monday of this test for those that
        // follow.
        Clock.WallClock = () => DateTime.Now;
        play.Dispose();
    }

    [Fact]
    public void TheFilmWaitsWhereTheChildJoinsInAndLightsItsStars()
    {
        Assert.Equal(1, Store.Int("Executed-gym"));
        play.Tap(Find.Named("Tuesday")!);
        play.Run(0.5f);
        Assert.Null(Find.Named("Screen"));

        play.Tap(Find.Named("Monday")!);
        play.RunUntil(() => Gym.player.IsPlaying && Gym.player.IsPrepared, "the film");
        Assert.Null(Sounds.Said);
        Gym.player.Time = 14;
        play.RunUntil(() => Gym.isPaused, "the first stop");
        Assert.InRange(Gym.player.Time, 15, 15.2f);
        play.RunUntil(() => Sounds.Said?.Name == "gym/clip11", "the praise for who has got up", 5);
        play.Run(3);
        // The praise alone does not let the film go on, and no star is lit yet; both wait for the
        // touch on GoOn.
        Assert.True(Gym.isPaused);
        Assert.Equal([false, false, false], Lit());
        GoOnAt(33);
        play.RunUntil(() => Gym.isPaused, "the second stop");
        Assert.InRange(Gym.player.Time, 34, 34.2f);
        // A star belongs to the stretch that was finished: the first shines only when the second
        // stop is reached.
        Assert.Equal([true, false, false], Lit());
        GoOnAt(49);
        play.RunUntil(() => Gym.isPaused, "the third stop");
        GoOnAt(Gym.player.Length - 1);
        // At a stop the film may not be playing either, so the end is known only when isPaused is
        // false as well.
        play.RunUntil(() => !Gym.player.IsPlaying && !Gym.isPaused, "the end");
        play.Run(0.1f);
        Assert.Equal([true, true, true], Lit());

        play.Run(4);
        Assert.NotNull(Find.Named("Week"));
        Assert.Null(Find.Named("Screen"));
        Assert.False(Find.Named("Tuesday")!.Need<Button>().Interactable);
        play.Tap(Find.Named("Monday")!);
        play.RunUntil(() => Gym.player.IsPlaying, "the same once more");
    }

    [Fact]
    public void AfterMidnightTheNewDaysExerciseShinesAndCanBeTaken()
    {
        // Eleven in the morning and fourteen hours make one o'clock on Tuesday.
        now = now.AddHours(14);
        play.Run(0.1f);
        Assert.True(Find.Named("Tuesday")!.Child("Halo")!.ActiveSelf);
        Assert.False(Find.Named("Monday")!.Child("Halo")!.ActiveSelf);
        play.Tap(Find.Named("Tuesday")!);
        play.RunUntil(() => Gym.player.IsPlaying && Gym.player.IsPrepared, "the film");
        Assert.Equal("gym/lean", Gym.player.Film!.Name);
        // Held, it tells a child that waits how to go on.
        Gym.player.Time = 14;
        play.RunUntil(() => Sounds.Said?.Name == "gym/ask-go-on", "the word to go on", 20);
        Assert.True(HandTutorial.Here!.IsShowing);
    }

    [Fact]
    public void OnlyASecondTapLeaves()
    {
        Store.Set("SavedScene", "Category");
        play.Tap(Find.Named("Leave")!);
        play.Run(6);
        play.Tap(Find.Named("Leave")!);
        // Whoever listens to the end has time to do it.
        play.RunUntil(() => Sounds.Said?.Name == "gym/clip1", "The question", 1);
        play.RunUntil(() => Sounds.Said is null, "Its end", 5);
        play.Run(2);
        Assert.Equal("Gym", Scenes.Active.Name);
        play.Tap(Find.Named("Leave")!);
        play.Run(0.1f);
        Assert.Equal("Category", Scenes.Active.Name);
    }

    private void GoOnAt(float seconds)
    {
        play.Tap(Find.Named("GoOn")!);
        // No praise goes on into the film.
        Assert.Null(Sounds.Said);
        // Set only after the touch on GoOn, so the jump happens in a film that was released from
        // its stop.
        Gym.player.Time = seconds;
    }

    /// <summary>
    /// Leaves out the first entry of stars and takes a red part above 0.5 as lit, which gives the
    /// three values that the tests compare.
    /// </summary>
    private static bool[] Lit() => [.. Gym.stars.Skip(1).Select(star => star.star!.Need<ImageView>().Color.Red > 0.5f)];
}

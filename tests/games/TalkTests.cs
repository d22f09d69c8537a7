using Velundra.Kit;

namespace Velundra.Tests.Games;

public class TalkTests
{
    public static TheoryData<string> All => [.. Catalogue.Games.Select(game => game.nameScene)];

    /// <summary>A small child understands neither of two lines when the second begins within the first.</summary>
    [Theory]
    [MemberData(nameof(All))]
    public void NobodySpeaksIntoThePraiseOrTheNextTask(string scene)
    {
        using var play = new Play(scene);
        var ear = new SceneObject("Ear").Add<Ear>();
        var (praised, moves) = (0, 0);
        Children.FollowHints(play, () =>
        {
            var stars = Find.First<StageStars>()?.Stars.Count(star => star.Alpha >= 1) ?? 0;
            // The child listens to what comes after a stage.
            play.Run(stars > praised ? 9 : 1);
            praised = stars;
            // Some games can't show their next move: in one it would be the answer, in others the child makes what it likes.
            return Store.Int("Coins") > 0 || ++moves == 200;
        });
        play.Run(9);
        Assert.True(ear.Interrupted.Count == 0, string.Join("\n", ear.Interrupted));
    }

    /// <summary>Hears who is cut short, but for a child who has touched something meanwhile.</summary>
    private sealed class Ear : Component
    {
        private SoundClip? said;
        private double since;
        private double touched;

        public List<string> Interrupted { get; } = [];

        protected internal override void OnFrame()
        {
            if (Touches.All.Any())
            {
                touched = Clock.UnscaledNow;
            }
            if (Sounds.Said == said)
            {
                return;
            }
            var heard = Clock.UnscaledNow - since;
            if (said is not null && heard < said.Length - 0.1 && touched < since)
            {
                Interrupted.Add($"{Sounds.Said?.Name ?? "silence"} after {heard:0.0} of {said.Length:0.0} s of {said.Name}");
            }
            (said, since) = (Sounds.Said, Clock.UnscaledNow);
        }
    }
}

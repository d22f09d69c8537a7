using Velundra.Games.Skill.Common;

namespace Velundra.Tests.Games.Skill.Common;

public class TalkTests
{
    /// <summary>A small child understands neither of two lines when the second begins within the first.</summary>
    [Theory]
    [InlineData("BasketGame")]
    [InlineData("CandyGame")]
    [InlineData("DonutGame")]
    [InlineData("FeelingsGame")]
    [InlineData("FeelingsLogicGame")]
    [InlineData("FishFeedingGame")]
    [InlineData("FishingGame")]
    [InlineData("FreezerGame")]
    [InlineData("Gun")]
    [InlineData("JobsGame")]
    [InlineData("JuiceGame")]
    [InlineData("KeysGame")]
    [InlineData("MoneyGame")]
    [InlineData("PhoneGame")]
    [InlineData("SeasonPaintings")]
    [InlineData("SeasonsGame")]
    [InlineData("SecondGarden")]
    [InlineData("ShapeSumsGame")]
    [InlineData("ShapesGame")]
    [InlineData("SilhouetteGame")]
    [InlineData("SofaGame")]
    [InlineData("SwingGame")]
    [InlineData("TrashGame")]
    [InlineData("VaseGame")]
    [InlineData("ballsGame")]
    [InlineData("firstAidGame")]
    [InlineData("gardenGame")]
    [InlineData("keshoGame")]
    [InlineData("mapGame")]
    [InlineData("prisonGame")]
    [InlineData("tableGame")]
    public void NobodySpeaksIntoThePraiseOrTheNextTask(string scene)
    {
        using var play = new Play(scene);
        var ear = new SceneObject("Ear").Add<Ear>();
        var praised = 0;
        Children.FollowHints(play, () =>
        {
            var stars = Find.First<ClassicSkillGame>()?.loadMain.Count(star => star.Alpha >= 1) ?? 0;
            // The child listens to what comes after a stage.
            play.Run(stars > praised ? 9 : 1);
            praised = stars;
            return Store.Int("Coins") > 0;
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
            if (Touches.All.Any(touch => touch.Phase == TouchPhase.Began))
            {
                touched = Clock.UnscaledNowExact;
            }
            if (Sounds.Said == said)
            {
                return;
            }
            var heard = Clock.UnscaledNowExact - since;
            if (said is not null && heard < said.Length - 0.1 && touched < since)
            {
                Interrupted.Add($"{Sounds.Said?.Name ?? "silence"} after {heard:0.0} of {said.Length:0.0} s of {said.Name}");
            }
            (said, since) = (Sounds.Said, Clock.UnscaledNowExact);
        }
    }
}

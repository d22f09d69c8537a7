using Velundra.Kit;

namespace Velundra.Tests.Kit;

public sealed class SpokenTests
{
    [Fact]
    public void The_bubble_shows_what_is_said_without_marks_for_pronouncing()
    {
        using var play = new Play("KeysGame");
        Find.First<AskingZumi>(inactive: true)!.questions = [Content.Sound("end/next3")];
        play.Win();
        play.RunUntil(() => Sounds.Said?.Name == "end/next3", "the question");
        play.Run(0.1f);

        var words = Find.Named("Question")!.GetBelow<Label>().Single();
        Assert.Equal("بیا یه بازی دیگه انتخاب کن!", words.Text);
        play.RunUntil(() => words.Text == "حالا چی بازی کنیم؟", "the bubble's own words", 6);
    }
}

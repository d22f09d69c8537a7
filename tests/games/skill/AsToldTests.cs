using Velundra.Kit;

namespace Velundra.Tests.Games.Skill;

/// <summary>A child does what the words say with the thing that they name, wherever it takes hold of that, and gets on.</summary>
public class AsToldTests
{
    /// <param name="game">Its scene.</param>
    /// <param name="next">Name or tag of what the hand shows when this is asked for.</param>
    /// <param name="line">What is said then.</param>
    /// <param name="from">Where the child's finger comes down.</param>
    /// <param name="to">Where it goes.</param>
    [Theory]
    [InlineData("BasketGame", "Trunk", "apples/shake", "Place1", "Place10")]
    [InlineData("keshoGame", "Khab", "tidy/ask-bed", "Khab", "Bed")]
    [InlineData("SwingGame", "Friend(Clone)", "swings/push", "Zumi", "Zumi")]
    public void WhatIsAskedForIsUnderstood(string game, string next, string line, string from, string to)
    {
        using var play = new Play(game);
        Children.FollowHints(play, () => HandTutorial.Here?.NextMove is { } move && (move.Thing.Name == next || move.Thing.Tag == next));
        var asked = HandTutorial.Here!.NextMove!.Value.Thing;
        play.RunUntil(() => Sounds.Said?.Name == line, line);
        play.Drag(Thing(from).Position, Thing(to).Position);
        play.Run(2);
        Assert.NotEqual(asked, HandTutorial.Here.NextMove?.Thing);
    }

    private static SceneObject Thing(string name) => Find.Named(name) ?? Find.Tagged(name)!;
}

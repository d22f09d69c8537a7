using Velundra.Kit;
using Velundra.Tests.Games.Art.PhotoBooth;

namespace Velundra.Tests.Games.Art;

/// <summary>A child who can't read has only the words: who does what they say, with the thing that they name, gets on.</summary>
public sealed class AsToldTests : IDisposable
{
    private readonly TestHome home = new();

    private static string? Asked => Find.First<Reminder>()?.Line()?.Name;

    /// <param name="game">Its scene.</param>
    /// <param name="line">What is asked for.</param>
    /// <param name="thing">What it names.</param>
    /// <param name="x">Where the child takes that, from its middle.</param>
    /// <param name="y">And how high.</param>
    /// <param name="pull">How far towards the middle the finger goes then; nowhere is a tap.</param>
    [Theory]
    [InlineData("WizardGame", "wizard/unfold-again", "MiddleCard", -2.6f, -3.2f, 2)]
    [InlineData("WizardGame", "wizard/unfold-again", "MiddleCard", 2.6f, -3.2f, 2)]
    [InlineData("WizardGame", "wizard/unfold-again", "MiddleCard", -2.6f, 3.2f, 2)]
    [InlineData("WizardGame", "wizard/unfold-again", "MiddleCard", 2.6f, 3.2f, 2)]
    [InlineData("PhotoBooth", "photo_booth/leave", "Door", 0, 1, 0)]
    public void WhatIsNamedHears(string game, string line, string thing, float x, float y, float pull)
    {
        LiveCamera.Made = PhotoBoothTests.Somebody;
        using var play = new Play(game);
        Children.FollowHints(play, () => Asked == line);
        play.Run(1);
        var (middle, hold) = (Find.Named(thing)!.Position, new Vector2(x, y));
        play.Drag(middle + hold, middle + hold - Vector2.Normalize(hold) * pull, 0.8f);
        play.RunUntil(() => Asked != line, line, 3);
    }

    public void Dispose()
    {
        LiveCamera.Made = null;
        home.Dispose();
    }
}

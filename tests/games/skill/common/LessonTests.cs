using Velundra.Kit;

namespace Velundra.Tests.Games.Skill.Common;

public class LessonTests
{
    /// <summary>A short opening leaves time for somebody to speak before the lesson, a long one would be cut off by it.</summary>
    [Theory]
    [InlineData("ShapesGame", "Zumi", "shapes/lesson")]
    [InlineData("keshoGame", "Lamp", "tidy/lesson")]
    public void ALessonIsToldWhenItsOpeningAndWhoeverSpeaksThenHaveFinished(string game, string teller, string lesson)
    {
        using var play = new Play(game);
        var told = new HashSet<string>();
        play.Run(1);
        play.RunUntil(() => Sounds.Said is null, "silence");
        play.Tap(Find.Named(teller)!);
        Assert.Equal($"{lesson}0", Sounds.Said?.Name);
        play.RunUntil(() => Sounds.Said?.Name != $"{lesson}0", "the end of the opening");
        if (Sounds.Said is null)
        {
            GameSounds.Narrator!.Play(Content.Sound("exit/hold"));
        }
        play.Seen += () => told.Add(Sounds.Said?.Name ?? "");
        play.Run(12);
        Assert.True(play.CutLines.Count == 0, string.Join("\n", play.CutLines));
        Assert.Contains(told, line => line.StartsWith(lesson, StringComparison.Ordinal));
    }

    [Fact]
    public void WhatZumiRemarksWaitsUntilNobodySpeaks()
    {
        using var play = new Play("BasketGame");
        var told = new HashSet<string>();
        play.Run(Find.First<Velundra.Games.Skill.Apples.AppleSpawner>()!.resetInterval - 0.5f);
        GameSounds.Narrator!.Play(Content.Sound("exit/hold"));
        play.Seen += () => told.Add(Sounds.Said?.Name ?? "");
        play.Run(8);
        Assert.Contains(told, line => line.StartsWith("apples/zumi", StringComparison.Ordinal));
    }
}

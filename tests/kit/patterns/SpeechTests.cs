/*
 * Checks what is said in a game and when, by letting time run and reading Sounds.Said. In the
 * first two tests the Children helpers do the playing; the other two touch the screen or hand
 * clips to the speaker themselves. Since lines wait, end and lapse with time, the length of each
 * Run is part of what is tested.
 */
using Velundra.Kit;

namespace Velundra.Tests.Kit.Patterns;

public class SpeechTests
{
    /// <summary>Where every touch has a name, a reason or a number, a child who plays on needs some silence all the same.</summary>
    [Theory]
    [InlineData("MagnetLab", 1)]
    [InlineData("FeelingsLogicGame", 1)]
    [InlineData("DonutGame", 3)]
    [InlineData("KeysGame", 3)]
    [InlineData("RoadQuiz", 5)]
    public void ABriskChildIsNotTalkedAtAllTheTime(string game, int number)
    {
        // Three seeds give three amounts of talk, and the middle one in order is their median, so
        // a single odd run decides nothing.
        var talk = Enumerable.Range(1, 3).Select(seed => Children.Brisk(game, seed, number: number).Talk).Order().ElementAt(1);
        Assert.InRange(talk, 1, 69);
    }

    [Fact]
    public void WhoWaitsForTheEndHearsWhatEachThingIsCalled()
    {
        using var play = new Play("KeysGame");
        var toys = new HashSet<string>();
        Children.FollowHints(play, () =>
        {
            // One step is run before the first look at Sounds.Said, and more follow until nobody
            // speaks, so a name that comes later in a chain of lines is collected too.
            do
            {
                play.Run(0.1f);
                if (Sounds.Said?.Name is { } line && line.StartsWith("keys/toy-", StringComparison.Ordinal))
                {
                    toys.Add(line);
                }
            }
            while (Sounds.Said is not null);
            return Store.Int("Coins") > 0;
        });
        Assert.Equal(9, toys.Count);
    }

    [Fact]
    public void WhoHasTalkedOverMuchAndThenRestsListensAgain()
    {
        using var play = new Play("KeysGame");
        var (name, other) = (Content.Sound("keys/toy-bear"), Content.Sound("keys/toy-robot"));
        for (var touch = 0; touch < 4; touch++)
        {
            play.Touch();
            play.Run(0.8f);
        }
        GameSounds.Narrator.SayWhenQuiet(name);
        play.Run(0.5f);
        play.Touch();
        GameSounds.Narrator.SayWhenQuiet(other);
        // Either name ends the wait, so a wrong one fails at the comparison below and not by
        // running out of time.
        play.RunUntil(() => Sounds.Said == name || Sounds.Said == other, "a name");
        Assert.Equal(other, Sounds.Said);
    }

    /// <summary>A joke waits for a word, but after a long speech nobody remembers what it was about.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(3, false)]
    public void WhatHasHappenedIsToldSoonOrNever(float left, bool isTold)
    {
        using var play = new Play("KeysGame");
        var joke = Content.Sound("keys/toy-bear");
        var speech = Alphabet.Words.Select(word => word.Voice).Append(Content.Sound("keys/intro1")).MaxBy(clip => clip!.Length)!;
        play.Run(8);
        GameSounds.Narrator!.Play(speech);
        // With left = 1 the joke is asked for one second before the speech ends and must be heard;
        // with 3 it must not.
        play.Run(speech.Length - left);
        Find.Named<AudioSource>("SoundManager").SaySoon(joke);
        var heard = false;
        play.Seen += () => heard |= Sounds.Said == joke;
        play.Run(5);
        Assert.Equal(isTold, heard);
    }
}

using Velundra.Games.Daily.Claw;
using Velundra.Games.Daily.Pipes;
using Velundra.Games.Daily.SearchAndFind;
using Velundra.Games.Science.Microscope;

namespace Velundra.Tests.Games.Daily;

/// <summary>A child who can't read has only the words: who does what they say, with the very thing that they name, gets on.</summary>
public sealed class AsToldTests
{
    private static BoxSoundGameManager Post => Find.First<BoxSoundGameManager>()!;

    /// <param name="game">Its scene.</param>
    /// <param name="says">What is said.</param>
    /// <param name="taps">So many of them, as quickly as small fingers tap.</param>
    /// <param name="times">So often the child does so at most.</param>
    [Theory]
    [InlineData("PipeGame", "Tap it three times!", 3, 1)]
    [InlineData("SearchAndFind", "First catch me!", 1, 3)]
    [InlineData("BoxSoundClaw", "Not this one, take mine!", 1, 3)]
    [InlineData("MicroscopeGame", "Whose picture is this? Tap on it!", 1, 1)]
    public void WhatIsNamedHears(string game, string says, int taps, int times)
    {
        using var play = new Play(game);
        var (named, hasHeard) = game switch
        {
            "PipeGame" => Jetty(play),
            "SearchAndFind" => Mouse(play),
            "MicroscopeGame" => Specimen(play),
            _ => Parcel(play),
        };
        for (var time = 0; time < times; time++)
        {
            for (var tap = 0; tap < taps; tap++)
            {
                play.Tap(named.Position, 0.05f);
                play.Run(0.06f);
            }
            play.Run(2);
        }
        Assert.True(hasHeard(), says);
    }

    /// <summary>The laziest one, on the last way.</summary>
    private static (SceneObject Named, Func<bool> HasHeard) Jetty(Play play)
    {
        var game = Find.First<GameManagerIknowT>()!;
        Children.FollowHints(play, () => game.CanInteract && Lazy() is not null);
        var lazy = Lazy()!;
        return (lazy.Object, () => game.TapsLeft()!.Find(tap => tap.Tile == lazy).Taps == 0);

        PipeTile? Lazy() => game.TapsLeft()?.Find(tap => tap.Taps == 3).Tile;
    }

    /// <summary>The one that wears what is looked for.</summary>
    private static (SceneObject Named, Func<bool> HasHeard) Mouse(Play play)
    {
        var game = Find.First<SearchAndFindManager>()!;
        play.RunUntil(() => !game.inAnimation, "the child's turn", 8);
        var thing = game.targetItems.Find(item => item.way == Hiding.Used)!;
        return (thing.Object.Parent!.Parent!.Child("Mouse")!, () => thing.selected);
    }

    /// <summary>After a wrong one, and when its picture is sharp again.</summary>
    private static (SceneObject Named, Func<bool> HasHeard) Specimen(Play play)
    {
        var game = Find.First<Microscope_GameManager>()!;
        Children.FollowHints(play, () => game.question is { IsOpen: true, takes.Count: > 0 });
        play.Tap(game.specimens.Find(thing => !game.question.Takes(thing.Object))!.Object);
        play.RunUntil(() => !game.wheel.IsSharp, "the blurred picture", 3);
        Children.FollowHints(play, () => game.question.IsOpen);
        var right = game.specimens.Find(thing => game.question.Takes(thing.Object))!;
        return (right.Object, () => right.IsAtHome);
    }

    /// <summary>After a wrong one.</summary>
    private static (SceneObject Named, Func<bool> HasHeard) Parcel(Play play)
    {
        Children.FollowHints(play, () => Post.targetItem is not null);
        play.Run(1);
        var right = Post.boxes.First(box => box.item == Post.targetItem);
        Post.hook.Grab(Post.boxes.First(box => box != right));
        play.RunUntil(() => !Post.shuffled, "the laughing parcels", 6);
        play.RunUntil(() => Post.shuffled, "the end of their dance", 6);
        return (right.Object, () => !Post.IsOnTable(right));
    }
}

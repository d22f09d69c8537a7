/*
 * Tests movements over time on a single object: eases, delays, loops, knocks and sequences. Each
 * test starts tweens, lets Run pass frames of a sixtieth of a second, and compares the object's
 * values with those worked out by hand. Where several movements touch the same value, the end must
 * be exact and not merely near.
 */
namespace Velundra.Tests.Engine.Motion;

[Collection("engine")]
public sealed class TweenTests : IDisposable
{
    private readonly SceneObject thing;

    public TweenTests()
    {
        Game.Begin(new GameSetup());
        thing = new SceneObject("Star");
    }

    public void Dispose() => Game.End();

    [Fact]
    public void EveryEaseRunsFromStartToEndWithoutLeaps()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal((0, 1), (ease.At(0), ease.At(1)));
            for (var t = 0f; t < 1; t += 0.001f)
            {
                // A thousandth of the time may change the value by less than 0.05, which leaves
                // room for steep eases but not for a jump.
                Assert.True(Math.Abs(ease.At(t + 0.001f) - ease.At(t)) < 0.05f, $"{ease} leaps at {t}");
            }
        }
        // OutBack overshoots its goal by a tenth. InOutQuad at 0.4 is 2 × 0.4², which is 0.32.
        Assert.Equal(1.1f, Enumerable.Range(0, 100).Max(i => Ease.OutBack.At(i / 100f)), 0.001f);
        Assert.Equal(0.32f, Ease.InOutQuad.At(0.4f), 0.001f);
    }

    [Fact]
    public void ASentenceWaitsMovesArrivesAndReportsOnce()
    {
        var arrivals = 0;
        var tween = thing.MoveTo(new Vector2(4, 0), 0.5f).Ease(Ease.Linear).After(0.5f).Then(() => arrivals++);

        Run(0.25f);
        thing.Position = new Vector2(2, 0); // The start counts when it begins.
        Run(0.5f);
        // The delay ends at 0.5 seconds, so at 0.75 the move is half-way from 2 to 4. Had it kept
        // the start from the time of the call, it would be at 2.
        Assert.Equal(3, thing.Position.X, 0.05f);
        Run(0.25f);
        Assert.Equal((new Vector2(4, 0), 1, true), (thing.Position, arrivals, tween.IsDone));
        Run(1);
        Assert.Equal(1, arrivals);
    }

    [Fact]
    public void StoppedMovementsLeaveTheValueAndSayNothing()
    {
        var told = false;
        thing.TurnBy(90, 1).Ease(Ease.Linear).Then(() => told = true);
        thing.ScaleTo(3, 1).Then(() => told = true);
        Run(0.5f);

        thing.StopTweens();
        Run(1);
        // Half of 90 degrees was done when the tweens stopped; stopping neither finishes the turn
        // nor calls Then.
        Assert.Equal(45, thing.LocalAngle, 0.1f);
        Assert.False(told);

        thing.ScaleTo(1, 0.2f).Then(() => told = true);
        // Destroying the object ends its tweens just as silently.
        thing.Destroy();
        Run(1);
        Assert.False(told);
    }

    [Fact]
    public void LoopsGoBackAndForthOrAnewAndOutliveAStoppedClock()
    {
        thing.MoveYTo(1, 0.5f).Ease(Ease.Linear).BackAndForth(2).InRealTime();
        thing.TurnTo(360, 0.5f).Ease(Ease.Linear).Repeat();
        Run(0.75f);
        // At 0.75 seconds the move is half-way back down, and the turn, which starts anew each
        // half second, is half-way through its second round.
        Assert.Equal(0.5f, thing.Position.Y, 0.05f);
        Assert.Equal(180, thing.LocalAngle, 1f);

        // With the clock at 0 only the movement in real time goes on and comes back to 0; the turn
        // keeps its 180 degrees.
        Clock.Scale = 0;
        Run(0.5f);
        Assert.Equal(0, thing.Position.Y, 0.001f);
        Assert.Equal(180, thing.LocalAngle, 1f);
    }

    [Fact]
    public void KnocksShakesAndJumpsEndWhereTheyShould()
    {
        var farthest = 0f;
        thing.PunchScale(0.5f, 0.4f).EachFrame(() => farthest = Math.Max(farthest, thing.LocalScale.X));
        thing.ShakeTurn(30, 0.4f);
        thing.JumpTo(new Vector2(2, 1), 3, 0.4f, jumps: 2);
        Run(0.1f);
        // Two jumps in 0.4 seconds put the top of the first at 0.1. A quarter of the climb to 1
        // plus the height of 3 gives 3.25.
        Assert.Equal(3.25f, thing.Position.Y, 0.05f);
        Run(0.4f);

        Assert.InRange(farthest, 1.3f, 1.5f);
        Assert.Equal((new Vector2(2, 1), Vector2.One, 0), (thing.Position, thing.LocalScale, thing.LocalAngle));
    }

    /// <summary>As a child does who taps on and on.</summary>
    [Fact]
    public void WhatIsKnockedAgainAndAgainKeepsItsSizePlaceAndAngle()
    {
        // Each knock lasts 0.5 seconds and the next comes after 0.1, so several overlap. One that
        // took the displaced value for the resting one would leave the object shifted for good.
        for (var time = 0; time < 9; time++)
        {
            thing.PunchScale(0.3f, 0.5f, 2);
            thing.PunchPlace(new Vector2(0.4f, 0), 0.5f, 2);
            thing.PunchTurn(20, 0.5f, 2);
            Run(0.1f);
        }
        Run(0.5f);

        Assert.Equal((Vector2.Zero, Vector2.One, 0), (thing.Position, thing.LocalScale, thing.LocalAngle));
    }

    /// <summary>A card that turns while a child taps on it ends neither squashed nor half-way.</summary>
    [Fact]
    public void WhatIsKnockedOnItsWayArrivesAllTheSame()
    {
        thing.PunchScale(0.3f, 0.5f, 2);
        Run(0.1f);
        // The two scalings take 0.4 seconds together, as does the move, so both arrive just as the
        // loop ends, with a new knock every 0.1 seconds.
        thing.ScaleTo(new Vector2(0, 1), 0.2f).Then(() => thing.ScaleTo(1, 0.2f));
        thing.MoveTo(new Vector2(3, 0), 0.4f);
        for (var time = 0; time < 4; time++)
        {
            Run(0.1f);
            thing.PunchScale(0.3f, 0.5f, 2);
            thing.PunchPlace(new Vector2(0.4f, 0), 0.5f, 2);
        }
        Run(0.2f);
        // The last knocks have run for only 0.2 of their 0.5 seconds, so stopping must also take
        // away what they still add.
        thing.StopTweens();

        Assert.Equal((new Vector2(3, 0), Vector2.One), (thing.Position, thing.LocalScale));
    }

    [Fact]
    public void ASequenceKeepsItsOrderInEveryRound()
    {
        var diary = "";
        // One round lasts 0.6 seconds: the move to 1 until 0.2 with the turn beside it, then "b",
        // a wait until 0.4 and the move to 3. CallAt counts from the start of the round, so "1"
        // comes before "a".
        var sequence = Tweens.Sequence()
            .Append(thing.MoveXTo(1, 0.2f).Ease(Ease.Linear).Then(() => diary += "a"))
            .Join(thing.TurnTo(90, 0.1f))
            .Call(() => diary += "b")
            .Wait(0.2f)
            .Append(thing.MoveXTo(3, 0.2f).Ease(Ease.Linear))
            .CallAt(0.1f, () => diary += "1")
            .Repeat(2)
            .Then(() => diary += "!");

        Run(0.3f);
        Assert.Equal((1, 90, "1ab"), (thing.Position.X, thing.LocalAngle, diary));
        Run(0.4f); // 0.1 s into the second round.
        // Half-way to 1 again: the second round starts from the place where the first one started,
        // not from 3.
        Assert.Equal(0.5f, thing.Position.X, 0.05f);
        Run(0.6f);
        Assert.Equal((3, "1ab1ab!", true), (thing.Position.X, diary, sequence.IsDone));
    }

    [Fact]
    public void ManyMovementsCostNoMemoryPerFrame()
    {
        for (var i = 0; i < 100; i++)
        {
            thing.MoveTo(new Vector2(i, 1), 1).BackAndForth();
            thing.ShakeTurn(3, 1).Repeat();
        }
        // These frames run unmeasured, so that costs which arise only once are not counted.
        Run(0.1f);
        // 200 movements over 60 frames make 12,000 steps, so a cost of even 1 per step would break
        // the limit of 5,000.
        Assert.InRange(Garbage.Of(() => Run(1)), 0, 5000);
    }

    private static void Run(float seconds)
    {
        for (var frames = MathF.Round(seconds * 60); frames > 0; frames--)
        {
            Game.Frame();
        }
    }
}

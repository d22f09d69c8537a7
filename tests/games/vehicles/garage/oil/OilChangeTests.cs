/*
 * Plays the oil change: open the bonnet, put the jug under, pour from the can, then fill the tank
 * and stop on green. Game finds the manager of the open scene; its Tool tells whose turn it is,
 * and the tests follow the hints until that is the thing they want. The dial currentFule starts
 * far below zero and climbs while petrol runs; a stop counts once it is in the green, and a burp
 * throws it back. Store's "Coins" shows whether the star was given.
 */
using Velundra.Games.Vehicles.Common;
using Velundra.Games.Vehicles.Garage;
using Velundra.Games.Vehicles.Garage.Oil;
using Velundra.Kit;

namespace Velundra.Tests.Games.Vehicles.Garage.Oil;

public class OilChangeTests
{
    private static OilChangeGameManager Game => Find.First<OilChangeGameManager>()!;

    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("OilChange");
        Children.OnlyTaps("OilChange");
        Children.NeverStops("OilChange");
        Children.Listens("OilChange", number: 5);
        Children.Fumbles("OilChange");
    }

    /// <summary>Bonnets lie high and low: the hand shows a way that opens each.</summary>
    [Fact]
    public void TheHandOpensTheBonnetOfEveryCar()
    {
        // Each luck gets a play of its own, closed before the next, so the twelve openings don't
        // touch each other.
        for (var luck = 1; luck <= 12; luck++)
        {
            using var play = new Play("OilChange", luck, number: 3);
            play.Run(1);
            play.Drag(Find.Named("Lid")!.Position, Find.Named("LidUp")!.Position, 0.15f);
            Assert.True(Find.First<CarLid>()!.IsOpen, Find.First<Car>()!.Who);
        }
    }

    /// <summary>Let go too early the bonnet claps shut; what was poured stays poured.</summary>
    [Fact]
    public void EachJobWaitsForTheOneBeforeIt()
    {
        using var play = new Play("OilChange");
        var (lid, jug, can) = (Find.First<CarLid>()!, Find.First<OilGlass>()!, Find.First<OilGallon>()!);
        play.Run(0.3f);
        // Too short a pull: the bonnet must fall back to an angle of 0, within half a degree.
        play.Drag(lid.Position, lid.Position + new Vector2(-0.4f, 0.4f), 0.5f);
        play.Run(1);
        Assert.False(lid.IsOpen);
        Assert.Equal(0, lid.carLid.LocalAngle, 0.5f);
        // Kept before the drag, as it is the place that the can must come back to, here and after
        // pouring.
        var home = can.Position;
        play.Drag(home, can.target.Position);
        play.Run(1);
        Assert.True(Vector2.Distance(home, can.Position) < 0.1f, "Nobody has put the jug under it yet");
        Children.FollowHints(play, () => Game.Tool == can);
        play.Drag(can.Position, can.target.Position, 0.6f);
        play.RunUntil(() => jug.liquid.Level > 0.05f, "oil in the jug", 3);
        play.RunUntil(() => Vector2.Distance(home, can.Position) < 0.1f, "the can at home", 4);
        // The can was let go after a short drag: some oil has run, the jug isn't full, and going
        // home takes none of it back.
        Assert.InRange(jug.liquid.Level, 0.05f, 0.8f);
    }

    /// <summary>Held too long the car burps and the dial begins anew; stopped on green the tank is full.</summary>
    [Fact]
    public void ThePetrolIsStoppedOnGreen()
    {
        using var play = new Play("OilChange");
        // Looked up with the inactive ones, as the nozzle may not be out yet when the play begins.
        var nozzle = Find.First<FuleNozzle>(inactive: true)!;
        Children.FollowHints(play, () => Game.Tool == nozzle);
        // When to let go is said to whoever knows where it belongs.
        play.RunUntil(() => Sounds.Said?.Name is "oil/nozzle" or "oil/stop", "the task");
        Assert.Equal("oil/nozzle", Sounds.Said?.Name);
        play.Run(1.5f);
        var finger = Hold();
        // The finger stays down past the green, until the nozzle refuses to fill.
        play.RunUntil(() => !nozzle.canFule, "the burp", 8);
        play.Release(finger, Game.Filler);
        // The dial is back near its start and there is no coin, so letting go after the burp
        // doesn't count as a stop.
        Assert.True(nozzle.currentFule < -80 && Store.Int("Coins") == 0);
        play.RunUntil(() => nozzle.canFule, "the nozzle again", 4);
        play.Run(1);
        finger = Hold();
        play.RunUntil(() => nozzle.currentFule > 30, "green", 8);
        play.Release(finger, Game.Filler);
        play.Run(0.1f);
        Assert.Equal((true, 1), (nozzle.IsDone, Store.Int("Coins")));

        long Hold()
        {
            var held = play.Press(nozzle.Position);
            Assert.Equal("نازل بنزین", Find.First<Velundra.Ui.ObjectIdentfier>()!.objectName!.Text);
            // Goes in ten small moves, as a finger does. The limit is 1.01 because adding 0.1 as a
            // float can end a little above 1, and the last move has to reach the tank.
            for (var part = 0.1f; part < 1.01f; part += 0.1f)
            {
                play.Move(held, Vector2.Lerp(nozzle.Position, Game.Filler, part));
            }
            return held;
        }
    }

    /// <summary>Who never lets go in time is told again until when to hold it, and after the third burp it stops by itself.</summary>
    [Fact]
    public void ThePetrolHelpsWhoHoldsItTooLong()
    {
        using var play = new Play("OilChange");
        var nozzle = Find.First<FuleNozzle>(inactive: true)!;
        Children.FollowHints(play, () => Game.Tool == nozzle);
        play.Run(1.5f);
        for (var burp = 1; burp <= 3; burp++)
        {
            // One tap is enough to set it filling; nobody stops it, so it runs into the burp.
            play.Tap(nozzle.Object);
            play.RunUntil(() => !nozzle.canFule, "the burp", 8);
            play.RunUntil(() => nozzle.canFule, "the nozzle again", 4);
            // Help is looked for after the second burp, before the third one changes how the
            // nozzle behaves.
            if (burp == 2)
            {
                play.RunUntil(() => HandTutorial.Here!.IsShowing && Sounds.Said?.Name == "oil/stop", "help", 3);
            }
        }
        // The fourth time nobody lets go either, and it must still end as done.
        play.Tap(nozzle.Object);
        play.RunUntil(() => nozzle.IsDone, "green", 8);
    }

    /// <summary>Pulled out of the tank on green, with the finger still down, it has been stopped as well; pulled out earlier it stays in the hand.</summary>
    [Fact]
    public void WhoTakesTheNozzleOutOnGreenIsDone()
    {
        using var play = new Play("OilChange");
        var nozzle = Find.First<FuleNozzle>(inactive: true)!;
        Children.FollowHints(play, () => Game.Tool == nozzle);
        play.Run(1.5f);
        var (finger, outside) = (play.Press(nozzle.Position), Game.Filler + new Vector2(-1, 4));
        Pull(nozzle.Position, Game.Filler);
        // Well below green, so that pulling it out now can't finish the job.
        play.RunUntil(() => nozzle.currentFule > -50, "a little petrol", 4);
        Pull(Game.Filler, outside);
        var level = nozzle.currentFule;
        play.Run(0.5f);
        // The level is exactly the same half a second later: out of the tank nothing runs, and
        // nothing is lost.
        Assert.Equal((false, level), (nozzle.IsDone, nozzle.currentFule));
        Assert.True(Vector2.Distance(nozzle.Position, outside) < 2, "It hangs on the finger");
        Pull(outside, Game.Filler);
        play.RunUntil(() => nozzle.currentFule > 30, "green", 8);
        Pull(Game.Filler, outside);
        // Checked before the finger is lifted, as leaving the tank is what stops it.
        Assert.Equal((true, 1), (nozzle.IsDone, Store.Int("Coins")));
        play.Release(finger, outside);

        // Takes both ends by value, so the way stays straight while the nozzle follows the finger.
        void Pull(Vector2 from, Vector2 to)
        {
            for (var part = 0.1f; part < 1.01f; part += 0.1f)
            {
                play.Move(finger, Vector2.Lerp(from, to, part));
            }
        }
    }

    /// <summary>Soap is no petrol: the car sneezes, and the hose hangs there again.</summary>
    [Fact]
    public void TheSecondHoseBlowsBubblesInTheThirdPlay()
    {
        using var play = new Play("OilChange", number: 3);
        Children.FollowHints(play, () => Game.Tool == Game.nozzle);
        play.Run(1);
        // The place is noted before the tap, while the hose still hangs at home.
        var (soap, home) = (Game.soap.Object, Game.soap.Position);
        play.Tap(soap);
        play.Run(0.8f);
        Assert.True(Find.Named<ParticleSystem>("SoapBubbles")!.Count > 0);
        play.Run(2.5f);
        Assert.True(Vector2.Distance(home, soap.Position) < 0.1f);
        Assert.False(Game.nozzle.IsDone);
    }

    /// <summary>Also while it blows: nothing hangs before the car that drives out.</summary>
    [Fact]
    public void TheSoapNozzleLeavesWithThePetrol()
    {
        using var play = new Play("OilChange", number: 3);
        var soap = Find.First<SoapNozzle>(inactive: true)!;
        Children.FollowHints(play, () => Game.nozzle.IsWanted);
        play.Run(1.5f);
        play.Tap(Game.nozzle.Object);
        play.RunUntil(() => Game.nozzle.currentFule > 22, "petrol in the green", 10);
        // The soap is set off first and the petrol stopped right after, so the job ends while the
        // bubbles are still blowing.
        play.Tap(soap.Object);
        play.Tap(Game.nozzle.Object);
        Assert.True(Game.nozzle.IsDone);
        play.Run(3);
        // Higher than half the camera's height, so it hangs out of sight.
        Assert.True(soap.Position.Y > Camera.Main.HalfHeight);
    }
}

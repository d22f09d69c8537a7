/*
 * Takes a balloon from the pump to its rope: CreateBalloon hangs it on the airship, Pump scales it
 * by currentScore, and CompleteBalloon counts and releases it, then starts two routines, one
 * lifting the airship a storey and one tying the next balloon after a second. In between
 * currentBalloon is null, and a press moves only Zumi and the handle. Both routines look at
 * gameOver after their wait, so the end of play halts the climb and brings no new balloon.
 */
namespace Velundra.Games.Daily.Balloon;

/// <summary>The balloons: they grow, rise on their ropes, and lift the airship.</summary>
public sealed partial class ButtonManager
{
    private const int PressesOfABalloon = 15;
    private const float Storey = 6;

    public SceneObject balloon = null!;

    /// <summary>Where ropes end.</summary>
    public SceneObject balloonAnchor = null!;

    /// <summary>Where balloons are pumped.</summary>
    public SceneObject balloonSpawnPos = null!;

    /// <summary>One for each balloon that can rise, from the second on: the first place stays free.</summary>
    public List<RopePhysic> _rope = [];

    /// <summary>How quickly the airship follows its balloons, per second.</summary>
    public float climbPace = 0.6f;

    /// <summary>Hangs from the third play on at the height reached last time.</summary>
    public SceneObject? ribbon;
    public SoundClip? ribbonVoice;

    private const string LastHeight = "BalloonGame_Balloons";

    private readonly List<SceneObject> released = [];
    private readonly List<Picture?> filled = [];
    private SceneObject? currentBalloon;
    private Vector2 handleRests;
    private float zeppelinStartY;
    private Routine? zeppelinMoveUp;
    private Routine? nextBalloon;

    private void CreateBalloon()
    {
        currentBalloon = balloon.Copy(zeppelin, balloonSpawnPos.Position);
        currentBalloon.LocalScale = new Vector2(SizeNow);
        var colours = currentBalloon.Need<BalloonGame_ColorManager>();
        colours.currentColor = (BalloonColor)Deck.Draw("BalloonGame.colours", 5);
        colours.ApplyColor();
    }

    /// <summary>
    /// From 0.32 without a press to 1 at fifteen; five presses give 0.32 + 0.68 * 5 / 15, about
    /// 0.55.
    /// </summary>
    private float SizeNow => 0.32f + 0.68f * currentScore / PressesOfABalloon;

    private void Pump()
    {
        zumiAnim.Do("Pump");
        // Starts from the resting place, not from where the handle is now, so quick presses don't
        // push it lower and lower.
        handle.LocalPosition = handleRests - new Vector2(0, 0.5f);
        handle.MoveLocalTo(handleRests, 0.25f);
        audioManager.PlaySFX("Pump");
        if (currentBalloon is null)
        {
            return;
        }
        currentBalloon.ScaleTo(SizeNow, 0.25f).Ease(Ease.OutBack);
        // True at 3, 6, 9 and 12 presses; at fifteen the balloon is full and leaves the pump
        // instead.
        if (currentScore % 3 == 0 && currentScore < PressesOfABalloon)
        {
            CallLater(() => audioManager.PlaySFX("StateChange"), 0.2f);
            currentBalloon.Child("Skin")?.Hop(0.12f);
        }
    }

    private void CompleteBalloon()
    {
        Log.Info("Great!");
        currentScore = 0;
        // Has to come before Release and Climb, which use the new count as rope index and floor.
        balloonCount++;
        audioManager.PlaySFX("MoveUp");
        audioManager.PlaySFX("Reward");
        audioManager.Raise(balloonCount);
        Darken();
        Release();
        // An older climb would go on pulling toward its lower floor; the new one starts from
        // wherever the airship has got to.
        Stop(zeppelinMoveUp);
        zeppelinMoveUp = Run(Climb(balloonCount));
        nextBalloon = Run(TieNext());
        if (balloonCount == 1)
        {
            camFollow.Change(7, 1);
        }
    }

    private void Release()
    {
        var full = currentBalloon!;
        currentBalloon = null;
        filled.Add(full.Need<BalloonGame_ColorManager>().skin?.Picture);
        released.Add(full);
        full.SetParent(null);
        full.ScaleTo(1, 0.2f);
        // The first balloon takes _rope[1]. Where the list has no rope, the balloon just floats
        // off upward, without a body.
        if (_rope.ElementAtOrDefault(balloonCount) is not { } rope)
        {
            full.MoveBy(new Vector2(0, 16), 5).Ease(Ease.InQuad);
            return;
        }
        var body = full.Add<Body>();
        body.Damping = 1.6f;
        body.FreezeRotation = true;
        // Negative, so the balloon is drawn upward and pulls on its rope.
        body.GravityScale = -2.5f;
        rope.startPoint = full.Child("Tie");
        rope.endPoint = balloonAnchor;
        rope.balloonRb = body;
        rope.segmentLength = Chance.Range(30, 50);
        // Switched on last, when its ends, body and length are set.
        rope.Object.ActiveSelf = true;
    }

    private IEnumerator<Wait> Climb(int floor)
    {
        yield return Wait.Seconds(1);
        // Measured from the starting height, so a climb cut short loses nothing: floor 3 is 18
        // above the start in any case.
        var target = zeppelinStartY + Storey * floor;
        if (!gameOver)
        {
            audioManager.PlayClip(HasPassedRibbon(floor) ? ribbonVoice : dwellers.Greeting(floor));
        }
        var isThere = false;
        while (!gameOver && MathF.Abs(target - zeppelin.Position.Y) > 0.001f)
        {
            var place = zeppelin.Position;
            place.Y += (target - place.Y) * Math.Clamp(FrameConsistentSmoothnes.Smoothness(climbPace), 0, 1);
            zeppelin.Position = place;
            // The approach slows as the gap shrinks, so the welcome comes 1.5 early, once a climb.
            // A climb replaced before that point skips its welcome.
            if (!isThere && target - place.Y < 1.5f)
            {
                isThere = true;
                dwellers.Welcome(floor);
            }
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> TieNext()
    {
        yield return Wait.Seconds(1);
        if (!gameOver)
        {
            CreateBalloon();
            LightOne(Left);
            LightOne(Right);
            PointHint();
        }
    }

    /// <summary>
    /// The stored height is a number of balloons. With 4 stored the ribbon hangs 1 above floor 4,
    /// so floor 5 is the first beyond it.
    /// </summary>
    private bool HasPassedRibbon(int floor) => ribbon?.ActiveSelf == true && floor == Store.Int(LastHeight) + 1;

    private void HangRibbon()
    {
        ribbon?.ActiveSelf = Plays.Bring(3) && Store.Int(LastHeight) > 0;
        ribbon?.Position = new Vector2(0, zeppelinStartY + Storey * Store.Int(LastHeight) + 1);
    }
}

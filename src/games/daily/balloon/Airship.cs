namespace Velundra.Games.Daily.Balloon;

/// <summary>Balloons grow at its pump, rise on their ropes, and lift it along the cypress, storey by storey.</summary>
public sealed class Airship : Component
{
    public const int PressesOfABalloon = 15;
    private const float Storey = 6;
    private const string LastHeight = "BalloonGame_Balloons";

    public SceneObject zeppelin = null!;
    public Zumi zumiAnim = null!;
    public SceneObject handle = null!;

    /// <summary>One to pump, and where that happens.</summary>
    public SceneObject balloon = null!;
    public SceneObject balloonSpawnPos = null!;

    /// <summary>Where ropes end.</summary>
    public SceneObject balloonAnchor = null!;

    /// <summary>One for each balloon that can rise, from the second on: the first place stays free.</summary>
    public List<RopePhysic> _rope = [];

    /// <summary>How quickly it follows its balloons, per second.</summary>
    public float climbPace = 0.6f;

    /// <summary>Holds it in the end, on the side of its hosts.</summary>
    public RopePhysic mooring = null!;
    public SceneObject[] bollards = [];
    public Dwellers dwellers = null!;

    /// <summary>Hangs from the third play on at the height reached last time.</summary>
    public SceneObject? ribbon;
    public SoundClip? ribbonVoice;

    private readonly List<SceneObject> released = [];
    private SceneObject? currentBalloon;
    private Vector2 handleRests;
    private float zeppelinStartY;
    private Routine? zeppelinMoveUp;

    /// <summary>How each full balloon looks.</summary>
    [NotInScene]
    public List<Picture?> Filled { get; } = [];

    private BalloonGame_AudioManager Audio => Need<BalloonGame_AudioManager>();

    /// <summary>On the ground, with an empty balloon.</summary>
    public void Prepare()
    {
        zeppelinStartY = zeppelin.Position.Y;
        TieBalloon();
        ribbon?.ActiveSelf = Plays.Bring(3) && Store.Int(LastHeight) > 0;
        ribbon?.Position = new Vector2(0, zeppelinStartY + Storey * Store.Int(LastHeight) + 1);
    }

    public void TieBalloon()
    {
        currentBalloon = balloon.Copy(zeppelin, balloonSpawnPos.Position);
        currentBalloon.LocalScale = new Vector2(Size(0));
        var colours = currentBalloon.Need<BalloonGame_ColorManager>();
        colours.currentColor = (BalloonColor)Deck.Draw("BalloonGame.colours", 5);
        colours.ApplyColor();
    }

    /// <param name="presses">So many are in the balloon now.</param>
    public void Pump(int presses)
    {
        zumiAnim.Do("Pump");
        handle.LocalPosition = handleRests - new Vector2(0, 0.5f);
        handle.MoveLocalTo(handleRests, 0.25f);
        Audio.PlaySFX("Pump");
        if (currentBalloon is null)
        {
            return;
        }
        currentBalloon.ScaleTo(Size(presses), 0.25f).Ease(Ease.OutBack);
        if (presses % 3 == 0 && presses < PressesOfABalloon)
        {
            CallLater(() => Audio.PlaySFX("StateChange"), 0.2f);
            currentBalloon.Child("Skin")?.Hop(0.12f);
        }
    }

    /// <summary>The balloon is full: it rises, and soon the airship with it.</summary>
    public void Lift()
    {
        Release();
        Stop(zeppelinMoveUp);
        zeppelinMoveUp = Run(Climb(Filled.Count));
    }

    /// <summary>Here it stays. All to whom it has come wave, and the last of them throw a rope over.</summary>
    public void Stay()
    {
        Stop(zeppelinMoveUp);
        zumiAnim.Cheer();
        dwellers.Wave(Filled);
        if (dwellers.Hosts(Filled.Count) is { } host)
        {
            mooring.startPoint = host;
            mooring.endPoint = bollards.MinBy(bollard => Vector2.Distance(bollard.Position, host.Position));
            mooring.ropeSegLen = 1.12f * Vector2.Distance(host.Position, mooring.endPoint!.Position) / mooring.segmentLength;
            mooring.Object.ActiveSelf = true;
        }
    }

    public void Remember() => Store.Set(LastHeight, Filled.Count);

    /// <summary>Down again, without anything that this game has made.</summary>
    public void Land()
    {
        StopAll();
        foreach (var rope in _rope.Append(mooring))
        {
            rope.ResetRope();
            rope.Object.ActiveSelf = false;
        }
        foreach (var one in released)
        {
            one.Destroy();
        }
        released.Clear();
        Filled.Clear();
        currentBalloon?.Destroy();
        dwellers.TakeBack();
        zeppelin.Position = new Vector2(0, 1);
        Prepare();
    }

    protected override void OnStart()
    {
        handleRests = handle.LocalPosition;
        foreach (var rope in _rope.Append(mooring))
        {
            rope.Object.ActiveSelf = false;
        }
    }

    private static float Size(int presses) => 0.32f + 0.68f * presses / PressesOfABalloon;

    private void Release()
    {
        var full = currentBalloon!;
        currentBalloon = null;
        Filled.Add(full.Need<BalloonGame_ColorManager>().skin?.Picture);
        released.Add(full);
        full.SetParent(null);
        full.ScaleTo(1, 0.2f);
        if (_rope.ElementAtOrDefault(Filled.Count) is not { } rope)
        {
            full.MoveBy(new Vector2(0, 16), 5).Ease(Ease.InQuad);
            return;
        }
        var body = full.Add<Body>();
        body.Damping = 1.6f;
        body.FreezeRotation = true;
        body.GravityScale = -2.5f;
        rope.startPoint = full.Child("Tie");
        rope.endPoint = balloonAnchor;
        rope.balloonRb = body;
        rope.segmentLength = Chance.Range(30, 50);
        rope.Object.ActiveSelf = true;
    }

    private IEnumerator<Wait> Climb(int floor)
    {
        yield return Wait.Seconds(1);
        var target = zeppelinStartY + Storey * floor;
        Audio.PlayClip(HasPassedRibbon(floor) ? ribbonVoice : dwellers.Greeting(floor));
        for (var isThere = false; MathF.Abs(target - zeppelin.Position.Y) > 0.001f;)
        {
            var place = zeppelin.Position;
            place.Y += (target - place.Y) * Math.Clamp(FrameConsistentSmoothnes.Smoothness(climbPace), 0, 1);
            zeppelin.Position = place;
            if (!isThere && target - place.Y < 1.5f)
            {
                isThere = true;
                dwellers.Welcome(floor);
            }
            yield return Wait.Frame;
        }
    }

    private bool HasPassedRibbon(int floor) => ribbon?.ActiveSelf == true && floor == Store.Int(LastHeight) + 1;
}

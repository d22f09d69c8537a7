namespace Velundra.Games.Daily.Boxes;

/// <summary>Zumi in the attic: he runs to the box that the child touches, lifts it and shakes it.</summary>
public sealed class BoxSoundZumi : Component
{
    private const float Lifted = 0.5f;

    public BoxSoundFinalNarrative bsbfn = null!;
    public Zumi zumi = null!;
    public SoundClip? dash;

    private Vector2 zumiInitilaPos;

    [NotInScene]
    public bool shakingBox { get; private set; }

    public void PickUp(BoxSoundBoxFinal box)
    {
        shakingBox = true;
        // He has no hand free for another one.
        HandTutorial.Here?.GetObject(null, null);
        Run(ShakeBox(box));
    }

    public void GoHome() => Run(ZumiDash(zumiInitilaPos.X));

    protected override void OnStart() => zumiInitilaPos = zumi.Position;

    private IEnumerator<Wait> ZumiDash(float x)
    {
        var way = x - zumi.Position.X;
        if (Math.Abs(way) < 0.5f)
        {
            yield break;
        }
        GameSounds.Effects?.PlayOneShot(dash, 0.5f);
        zumi.Turn(new Vector2(way, 0));
        zumi.Do("Run");
        yield return zumi.Object.MoveXTo(x, 0.25f + Math.Abs(way) * 0.05f).Ease(Ease.InOutSine);
        zumi.Turn(Vector2.Zero);
        zumi.Rest();
    }

    private IEnumerator<Wait> ShakeBox(BoxSoundBoxFinal box)
    {
        yield return Run(ZumiDash(box.Position.X));
        zumi.Do("Juggle");
        yield return box.body.MoveLocalTo(new Vector2(0, Lifted), 0.25f).Ease(Ease.OutBack);
        yield return Run(box.Shake(Lifted));
        yield return box.body.MoveLocalTo(Vector2.Zero, 0.2f).Ease(Ease.InQuad);
        zumi.Rest();
        shakingBox = false;
        bsbfn.CountShaken();
    }
}

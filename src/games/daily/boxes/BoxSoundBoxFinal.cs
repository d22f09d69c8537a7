namespace Velundra.Games.Daily.Boxes;

/// <summary>
/// A box of the attic. It swallows a thing, shuts its lid and shakes itself; later Zumi shakes it for the child, and in the end a
/// tap opens it.
/// </summary>
public sealed class BoxSoundBoxFinal : Component
{
    private const float LowerEachTime = 0.12f;

    private static readonly Vector2 LidOff = new(-1.75f, 0.5f);

    public BoxSoundFinalNarrative bsfns = null!;

    /// <summary>All that is to be seen of it, which moves when it is shaken.</summary>
    public SceneObject body = null!;

    public SceneObject lid = null!;

    /// <summary>To be seen only while it is open.</summary>
    public SceneObject inside = null!;

    /// <summary>Tells the boxes apart in the first round.</summary>
    public SceneObject bow = null!;

    /// <summary>Shines while the box waits to be shaken.</summary>
    public SceneObject outline = null!;

    public float boxMoveSmoothness = 9;
    public SoundClip? boxClose;
    public SoundClip? boxOpen;

    private Vector2 lidOn;
    private float pitch = 1;
    private Tween? bobbing;

    [NotInScene]
    public BoxSoundObjectFinal? containedObject { get; set; }

    /// <summary>Something is in it or on its way there.</summary>
    [NotInScene]
    public bool isTaken { get; set; }

    [NotInScene]
    public bool isBoxFull { get; set; }

    /// <summary>Zumi has shaken it.</summary>
    [NotInScene]
    public bool isBoxShaked { get; private set; }

    /// <summary>It leans towards the thing that is held above it.</summary>
    [NotInScene]
    public bool isBoxReady { get; private set; }

    [NotInScene]
    public bool selectIsForbidden { get; set; } = true;

    /// <summary>Where it glides to.</summary>
    [NotInScene]
    public Vector2 pos { get; set; }

    public void Appear()
    {
        Object.ActiveSelf = true;
        body.ScaleTo(1, 0.4f).From(Vector2.Zero).Ease(Ease.OutBack);
    }

    /// <summary>Closed again, with its thing in it.</summary>
    public void ComeBack()
    {
        containedObject?.spr.Visible = false;
        (lid.LocalPosition, lid.Angle, inside.ActiveSelf) = (lidOn, 0, false);
        Appear();
    }

    /// <summary>It wants to be shaken, for the first time or once more.</summary>
    public void AskForShake()
    {
        (selectIsForbidden, isBoxShaked, outline.ActiveSelf) = (false, false, true);
    }

    public void Disappear() => body.ScaleTo(0, 0.35f).Ease(Ease.InBack).Then(() => Object.ActiveSelf = false);

    public void OpenBox()
    {
        Sounds.PlayAt(boxOpen, Position, 0.7f, pitch);
        inside.ActiveSelf = true;
        lid.MoveLocalTo(lidOn + LidOff, 0.3f).Ease(Ease.OutBack);
        lid.TurnTo(68, 0.3f).Ease(Ease.OutBack);
    }

    /// <summary>Each time a little lower: it is getting full.</summary>
    public void CloseBox()
    {
        pitch -= LowerEachTime;
        Sounds.PlayAt(boxClose, Position, 0.8f, pitch);
        lid.MoveLocalTo(lidOn, 0.22f).Ease(Ease.InQuad).Then(() => inside.ActiveSelf = false);
        lid.TurnTo(0, 0.22f).Ease(Ease.InQuad);
    }

    public void BeReady(bool ready)
    {
        if (isBoxReady != ready)
        {
            isBoxReady = ready;
            body.ScaleTo(ready ? 1.09f : 1, 0.18f).Ease(Ease.OutBack);
        }
    }

    /// <summary>It sounds, and moves as its thing does: whoever can't hear sees the difference.</summary>
    /// <param name="height">How high somebody holds it meanwhile.</param>
    public IEnumerator<Wait> Shake(float height = 0)
    {
        if (containedObject is not { } thing)
        {
            yield break;
        }
        Sounds.PlayAt(thing.audioClip, Position, isSubject: true);
        for (var time = 0f; time < Shaking.Length; time += Clock.Delta)
        {
            var (way, turn) = Shaking.At(thing.material, time);
            (body.LocalPosition, body.Angle) = (way + new Vector2(0, height), turn);
            yield return Wait.Frame;
        }
        (body.LocalPosition, body.Angle) = (new Vector2(0, height), 0);
    }

    /// <summary>Zumi comes and shakes it, once.</summary>
    public void BoxShake()
    {
        if (isBoxFull && !isBoxShaked && !bsfns.zumiController.shakingBox)
        {
            isBoxShaked = true;
            outline.ActiveSelf = false;
            bsfns.zumiController.PickUp(this);
        }
        else
        {
            Bob();
        }
    }

    protected override void OnCreate()
    {
        pos = Position;
        lidOn = lid.LocalPosition;
        outline.ActiveSelf = false;
    }

    protected override void OnFrame() =>
        Position += (pos - Position) * Math.Clamp(FrameConsistentSmoothnes.Smoothness(boxMoveSmoothness), 0, 1);

    protected override void OnPress(Touch touch)
    {
        if (bsfns.canPickResult && isBoxFull && bsfns is { canPickBox: true, gameWon: false } && containedObject is { } thing)
        {
            thing.Run(thing.ShowObjectFromBox(this));
        }
        else if (!bsfns.canPickResult && !selectIsForbidden)
        {
            BoxShake();
        }
        else
        {
            Bob();
        }
    }

    private void Bob()
    {
        Sounds.PlayAt(boxClose, Position, 0.4f, 1.3f);
        if (bobbing is null or { IsDone: true })
        {
            bobbing = lid.PunchScale(0.07f, 0.4f, 3);
        }
    }
}

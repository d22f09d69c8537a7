namespace Velundra.Games.Vehicles.RoadWorld;

/// <summary>
/// Somebody or something beside the road. It answers every touch in its own way, and something hops out of it. At the first
/// touch of a ride a friend says who it is.
/// </summary>
public sealed class RoadFriend : Component
{
    /// <summary>The name of what it says; plants say nothing.</summary>
    public string line = "";
    public SoundClip? call;

    /// <summary>How it answers: one of the movements below.</summary>
    public string way = "";

    private SceneObject body = null!;
    private SceneObject surprise = null!;
    private Vector2 home;
    private Vector2 hidden;
    private bool isBusy;

    /// <summary>A friend was touched, and this is its picture.</summary>
    public static event Action<RoadFriend, Picture>? Touched;

    protected override void OnCreate()
    {
        (body, surprise) = (Object.Child("Body")!, Object.Child("Surprise")!);
        (home, hidden) = (body.LocalPosition, surprise.LocalPosition);
    }

    protected override void OnDisable()
    {
        (body.LocalPosition, body.LocalScale, body.LocalAngle, isBusy) = (home, Vector2.One, 0, false);
        body.Child("Look")!.Need<SpriteRenderer>().Alpha = 1;
        surprise.ActiveSelf = false;
    }

    protected override void OnPress(Touch touch)
    {
        Sounds.PlayAt(call, Position, 0.8f);
        Touched?.Invoke(this, body.Child("Look")!.Need<SpriteRenderer>().Picture!);
        if (!isBusy)
        {
            isBusy = true;
            Run(Answer());
            Run(Surprise());
        }
    }

    private IEnumerator<Wait> Answer()
    {
        var look = body.Child("Look")!;
        switch (way)
        {
            case "clap":
                yield return body.PunchTurn(15, 1.2f, 6);
                break;
            case "roll":
                yield return look.TurnBy(360, 0.9f).Ease(Ease.InOutSine);
                look.LocalAngle = 0;
                break;
            case "hop":
                yield return body.JumpLocalTo(home, 0.8f, 1.2f, 3);
                break;
            case "dive":
                look.TurnBy(-360, 0.9f);
                yield return body.JumpLocalTo(home, 1.8f, 0.9f);
                look.LocalAngle = 0;
                break;
            case "hide":
                yield return body.ScaleTo(new Vector2(1.08f, 0.12f), 0.25f);
                yield return Wait.Seconds(0.7f);
                yield return body.ScaleTo(1, 0.4f).Ease(Ease.OutBack);
                break;
            case "vanish":
                yield return look.FadeTo(0.12f, 0.3f);
                yield return Wait.Seconds(0.9f);
                yield return look.FadeTo(1, 0.4f);
                break;
            case "shake":
                yield return body.ShakePlace(0.16f, 0.9f, 14);
                break;
            case "sneeze":
                yield return body.ScaleTo(new Vector2(1.14f, 1.12f), 0.6f);
                yield return body.ScaleTo(new Vector2(0.9f, 0.82f), 0.1f);
                yield return body.ScaleTo(1, 0.5f).Ease(Ease.OutBack);
                break;
            case "run":
                body.JumpLocalTo(home + new Vector2(-1.6f, 0), 0.3f, 0.7f, 4);
                yield return Wait.Seconds(0.8f);
                yield return body.JumpLocalTo(home, 0.3f, 0.9f, 4);
                break;
            case "turn":
                yield return body.ScaleTo(new Vector2(-1, 1), 0.4f);
                yield return Wait.Seconds(0.8f);
                yield return body.ScaleTo(1, 0.4f);
                break;
            case "chew":
                for (var i = 0; i < 3; i++)
                {
                    yield return body.ScaleTo(new Vector2(1.05f, 0.95f), 0.2f);
                    yield return body.ScaleTo(1, 0.2f);
                }
                break;
            default:
                yield return body.PunchScale(0.14f, 0.8f, 4);
                break;
        }
        isBusy = false;
    }

    private IEnumerator<Wait> Surprise()
    {
        surprise.ActiveSelf = true;
        surprise.ScaleTo(1, 0.3f).From(new Vector2(0.1f)).Ease(Ease.OutBack);
        yield return surprise.MoveLocalTo(hidden + new Vector2(0, 1.5f), 0.5f).From(hidden).Ease(Ease.OutBack);
        yield return surprise.PunchTurn(20, 0.6f, 3);
        yield return surprise.MoveLocalTo(hidden, 0.35f).Ease(Ease.InBack);
        surprise.ActiveSelf = false;
    }
}

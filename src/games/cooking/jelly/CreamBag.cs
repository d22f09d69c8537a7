namespace Velundra.Games.Cooking.Jelly;

/// <summary>As long as there is cream, every touch leaves a rosette on the jelly, which wobbles along.</summary>
public sealed class CreamBag : Component
{
    private const float Room = 0.62f;

    /// <summary>So many rosettes are in it.</summary>
    public int left = 4;
    public SceneObject rosette = null!;

    /// <summary>The bag itself waits beside the jelly, and its nozzle comes to every rosette.</summary>
    public SceneObject bag = null!;
    public SoundClip? squeeze;

    /// <summary>Where the hand shows the next one.</summary>
    public SceneObject next = null!;

    private readonly List<Vector2> laid = [];
    private bool isHere;

    public bool IsEmpty => left == 0;

    public void Come()
    {
        isHere = bag.ActiveSelf = true;
        bag.MoveTo(bag.Position, 0.4f).From(bag.Position + new Vector2(0, 7)).Ease(Ease.OutBack);
        Aim();
    }

    protected override void OnPress(Touch touch)
    {
        if (!isHere || IsEmpty)
        {
            return;
        }
        left--;
        // A touch on the bag leaves one, too.
        var place = Need<Collider>().Contains(touch.World) ? Object.ToLocal(touch.World) : FreePlace();
        for (var tries = 0; tries < 20 && laid.Exists(other => Vector2.Distance(other, place) < Room); tries++)
        {
            // One beside the other, not one on the other.
            place = FreePlace();
        }
        laid.Add(place);
        var one = rosette.Copy(Object);
        one.LocalPosition = place;
        one.ScaleTo(1, 0.35f).From(Vector2.Zero).Ease(Ease.OutBack);
        Need<Wobble>().Carry(one);
        GameSounds.Effects?.PlayOneShot(squeeze);
        HandTutorial.Here?.Succeed();
        bag.StopTweens();
        bag.Position = one.Position + new Vector2(0.75f, 1.1f);
        bag.PunchScale(new Vector2(-0.15f, 0.1f), 0.3f, 2);
        if (IsEmpty)
        {
            HandTutorial.Here?.PauseTutorial();
            bag.MoveBy(new Vector2(4, 9), 0.6f).Ease(Ease.InCubic).Then(() => bag.ActiveSelf = false);
        }
        else
        {
            Aim();
        }
    }

    private static Vector2 FreePlace() => new(Chance.Range(-1.1f, 1.1f), Chance.Range(2.4f, 3.3f));

    private void Aim()
    {
        next.Position = Object.ToWorld(FreePlace());
        HandTutorial.Here?.Show(next);
    }
}

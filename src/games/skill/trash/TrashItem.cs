namespace Velundra.Games.Skill.Trash;

/// <summary>One thing that lies where it doesn't belong.</summary>
public sealed class TrashItem : ReturningItem
{
    private Vector2 washed;

    /// <summary>A wave lays it down; a quick hand catches it on its way.</summary>
    public void WashUp(Vector2 place)
    {
        washed = place;
        Object.TurnTo(0, 0.6f).From(Chance.Range(-160f, 160f)).Ease(Ease.OutCubic);
        Object.MoveTo(place, 0.6f).Ease(Ease.OutBounce);
    }

    /// <summary>The seal has had its fun with it.</summary>
    public void ComeBack()
    {
        Object.StopTweens();
        Object.ScaleTo(1, 0.5f);
        Object.TurnTo(0, 0.5f);
        Object.JumpTo(washed, 1.6f, 0.6f).Then(() => Need<BoxCollider>().Enabled = true);
    }

    protected override void OnStart()
    {
        base.OnStart();
        StartPosition = washed;
    }

    protected override void PickUp()
    {
        Object.StopTweens();
        Object.Angle = 0;
        base.PickUp();
    }

    protected override void BeRefused(DropPlace place)
    {
        base.BeRefused(place);
        Need<BoxCollider>().Enabled = false;
        // It was spat out so far that it rolls on into the sea.
        CallLater(() => Find.First<PlayfulSeal>()?.Catch(this), 0.95f);
    }

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        Object.ScaleTo(0.2f, 0.2f);
        Object.MoveTo(place.Position + new Vector2(0, 0.9f), 0.2f).Ease(Ease.InQuad).Then(() => Object.Destroy());
    }
}

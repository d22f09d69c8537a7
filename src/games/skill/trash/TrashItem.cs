namespace Velundra.Games.Skill.Trash;

/// <summary>One thing that lies where it doesn't belong.</summary>
public sealed class TrashItem : ReturningItem
{
    private Vector2 washed;

    /// <summary>Spat out so far that it fell into the sea: the next wave brings it again.</summary>
    private void DriftBack()
    {
        Need<BoxCollider>().Enabled = false;
        Object.MoveTo(washed + new Vector2(0, 2.4f), 0.5f).Ease(Ease.InOutSine).Then(() => WashUp(washed));
        CallLater(() => Need<BoxCollider>().Enabled = true, 0.9f);
    }

    /// <summary>A wave lays it down; a quick hand catches it on its way.</summary>
    public void WashUp(Vector2 place)
    {
        washed = place;
        Object.TurnTo(0, 0.6f).From(Chance.Range(-160f, 160f)).Ease(Ease.OutCubic);
        Object.MoveTo(place, 0.6f).Ease(Ease.OutBounce);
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
        CallLater(DriftBack, 0.95f);
    }

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        Object.ScaleTo(0.2f, 0.2f);
        Object.MoveTo(place.Position + new Vector2(0, 0.9f), 0.2f).Ease(Ease.InQuad).Then(() => Object.Destroy());
    }
}

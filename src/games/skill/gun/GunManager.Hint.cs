namespace Velundra.Games.Skill.Gun;

/// <summary>The helping hand rides on a bubble that the child can pop.</summary>
public sealed partial class GunManager
{
    private SceneObject? pointedAt;

    // Whoever does not know yet what to do sees it with the very first bubble.
    private bool owesHint = true;

    /// <summary>The hand shows what can still be reached, and lets go of what leaves.</summary>
    private void Guide(HandTutorial hand)
    {
        if (hand.IsShowing)
        {
            if (pointedAt.Exists() && pointedAt.Position.Y > 4)
            {
                hand.CancelTutorialVisuals();
                hand.StopTutorialRoutine();
            }
            return;
        }
        pointedAt = pump.IsAwaited ? pump.Hand : Reachable();
        hand.GetObject(pointedAt ?? EmptyBubble, null);
        if (owesHint && pointedAt is { Position.Y: < 0 })
        {
            owesHint = false;
            hand.ResetValues();
            hand.SetTutorial("");
        }
    }

    /// <summary>Until something is found there is this to pop.</summary>
    private static SceneObject? EmptyBubble => Find.All<Balloon>().Where(bubble => bubble.Position.Y is > -2 and < 3).MinBy(bubble => bubble.Position.Y)?.Object;

    /// <summary>The wanted thing that can be reached longest: the lowest that has come up behind the wall and the car.</summary>
    private SceneObject? Reachable()
    {
        var best = (SceneObject?)null;
        foreach (var thing in spawnedObjects)
        {
            if (thing.Tag == Wanted && thing.Exists() && thing.Position.Y is > -2.6f and < 2 && thing.Get<ClickableObject>() is { IsFound: false }
                && (best is null || thing.Position.Y < best.Position.Y))
            {
                best = thing;
            }
        }
        return best;
    }
}

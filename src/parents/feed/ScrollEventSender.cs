namespace Velundra.Parents.Feed;

/// <summary>How far a list has to be scrolled for the makers to hear of it, once.</summary>
public sealed record ScrollTrigger
{
    public Element? scrollContent;

    /// <summary>Sideways; else up and down.</summary>
    public bool useX = true;
    public bool useMin = true;
    public float minTrigger = -47.4f;
    public bool useMax;
    public float maxTrigger = 140;
    public string eventName = "PP_Scroll_Reached";

    [NotInScene]
    public bool eventSent;
}

/// <summary>Tells the makers that parents look further than the first picture.</summary>
public sealed class ScrollEventSender : Component
{
    public List<ScrollTrigger> triggers = [];

    public void ResetAll() => triggers.ForEach(trigger => trigger.eventSent = false);

    protected override void OnFrame()
    {
        foreach (var trigger in triggers)
        {
            if (trigger.eventSent || trigger.scrollContent is not { } content)
            {
                continue;
            }
            var place = trigger.useX ? content.AnchoredPosition.X : content.AnchoredPosition.Y;
            if ((trigger.useMin && place <= trigger.minTrigger) || (trigger.useMax && place >= trigger.maxTrigger))
            {
                trigger.eventSent = true;
                DesignEvents.Send(trigger.eventName);
            }
        }
    }
}

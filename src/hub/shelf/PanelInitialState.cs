/*
 * Records the state of a BookSetPanel on construction and puts it back on demand. Each part read
 * in the constructor adds an action to one list, and Restore runs them in that order; the list
 * isn't emptied, so it can be restored repeatedly. Parts the panel lacks are passed over.
 */
namespace Velundra.Hub;

/// <summary>How the panel was when the hub woke.</summary>
internal sealed class PanelInitialState
{
    private readonly List<Action> restore = [];

    public PanelInitialState(BookSetPanel panel)
    {
        // Both fields may hold the same list; Distinct records it once.
        foreach (var list in new[] { panel.scrollRect, panel.databookMinigamescrollrectOpen }.OfType<ScrollView>().Distinct())
        {
            var (isEnabled, position) = (list.Enabled, list.NormalizedPosition);
            restore.Add(() =>
            {
                (list.Velocity, list.Enabled) = (Vector2.Zero, isEnabled);
                // Set after the velocity is zero, so that a list still gliding doesn't drift away
                // from it.
                list.NormalizedPosition = position;
            });
        }
        if (panel.rectMask2D is { } mask)
        {
            var isEnabled = mask.Enabled;
            restore.Add(() => mask.Enabled = isEnabled);
        }
        foreach (var thing in new[] { panel.lesson, panel.bookAnimation, panel.textObject, panel.backitAndtex, panel.texitAndback }.OfType<SceneObject>())
        {
            var isActive = thing.ActiveSelf;
            restore.Add(() => thing.ActiveSelf = isActive);
        }
        Book = Keep(panel.bookAnimation?.Get<Element>());
        Text = Keep(panel.textObject?.Get<Element>());
        Scrollbar = Keep(panel.scrollbarRect);
        // Added last, so its offsets are written after the scroll positions.
        Keep(panel.contentRect);
    }

    public Placed? Book { get; }

    public Placed? Text { get; }

    public Placed? Scrollbar { get; }

    public void Restore() => restore.ForEach(action => action());

    private Placed? Keep(Element? element)
    {
        if (element is null)
        {
            return null;
        }
        var thing = element.Object;
        var placed = new Placed(element.AnchoredPosition, thing.LocalScale, thing.LocalAngle, element.OffsetMin, element.OffsetMax);
        restore.Add(() =>
        {
            // A tween still running would go on overwriting the restored values.
            thing.StopTweens();
            element.StopTweens();
            (element.OffsetMin, element.OffsetMax) = (placed.Min, placed.Max);
            (thing.LocalScale, thing.LocalAngle) = (placed.Scale, placed.Angle);
        });
        // Place is only for readers of the properties; restoring uses the two offsets, scale and
        // angle.
        return placed;
    }
}

internal sealed record Placed(Vector2 Place, Vector2 Scale, float Angle, Vector2 Min, Vector2 Max);

namespace Velundra.Ui;

/// <summary>Brings a sideways list to places that the scene lists, such as one for each tab.</summary>
public sealed class ScrollControllerAnimator : Component
{
    public ScrollView? scrollRect;
    public float moveDuration = 0.5f;

    /// <summary>The content's x for each index.</summary>
    public List<float> positions = [];

    private bool isMoving;

    /// <summary>For buttons of a scene: glides there.</summary>
    public void MoveToIndex(int index) => MoveToIndex(index, false);

    /// <param name="smoothMove">True is there at once; false glides.</param>
    public void MoveToIndex(int index, bool smoothMove)
    {
        if (isMoving || positions.Count == 0 || scrollRect?.Content is not { } content || !content.Exists())
        {
            return;
        }
        if (index < 0 || index >= positions.Count)
        {
            Log.Warn($"Index {index} out of range in ScrollControllerAnimator");
            return;
        }
        scrollRect.Velocity = Vector2.Zero;
        if (smoothMove)
        {
            content.AnchoredPosition = content.AnchoredPosition with { X = positions[index] };
        }
        else
        {
            Run(GlideTo(content, positions[index]));
        }
    }

    protected override void OnDisable() => isMoving = false;

    private IEnumerator<Wait> GlideTo(Element content, float x)
    {
        isMoving = true;
        var from = content.AnchoredPosition.X;
        var way = Gliding.Over(moveDuration, share =>
            content.AnchoredPosition = content.AnchoredPosition with { X = from + (x - from) * share });
        // A finger that takes hold of the list has the last word.
        while (!scrollRect!.IsDragged && way.MoveNext())
        {
            yield return way.Current;
        }
        isMoving = false;
    }
}

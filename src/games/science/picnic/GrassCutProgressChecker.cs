namespace Velundra.Games.Science.Picnic;

/// <summary>How much grass is cut, and where some is left: there a last tuft looks about.</summary>
public sealed class GrassCutProgressChecker : Component
{
    private const int Columns = 14, Rows = 7;

    /// <summary>From then on the tuft is seen.</summary>
    private const float Nearly = 60;

    /// <summary>Percent that a touch has to cut, so that it wasn't in vain.</summary>
    private const float Swath = 4;

    public PicnicManager manager = null!;
    public PaintSurface grass = null!;
    public SceneObject mower = null!;
    public SceneObject cutPoint = null!;
    public SceneObject tuft = null!;

    /// <summary>Where the mower has to stand to cut what is left, far enough away for a whole swath.</summary>
    public SceneObject next = null!;
    public float completionThresholdPercent = 85;
    public float checkInterval = 0.25f;

    private float noticed;

    /// <summary>Where grass is left. It stays the next until it is cut: else whoever swipes quickly would be called back halfway, time after time.</summary>
    private Vector2 farthest;

    /// <summary>Of the whole rectangle.</summary>
    public float CalculateCleanPercent() => 100 * (1 - grass.Covered);

    protected override void OnEnable() => CallEvery(Check, 0, checkInterval);

    protected override void OnDisable()
    {
        CancelCalls();
        tuft.ActiveSelf = false;
    }

    private void Check()
    {
        var cut = CalculateCleanPercent();
        if (cut > noticed + Swath)
        {
            noticed = cut;
            HandTutorial.Here?.Succeed();
        }
        if (cut >= completionThresholdPercent)
        {
            manager.CompleteStep1();
            return;
        }
        var left = Enumerable.Range(0, Columns * Rows)
            .Select(i => new Vector2((i % Columns + 0.5f) / Columns, (i / Columns + 0.5f) / Rows) * grass.Size)
            .Where(place => grass.ColorAt(place).Alpha > 0.5f).Select(grass.ToWorld).ToList();
        if (left.Count == 0)
        {
            return;
        }
        farthest = left.Contains(farthest) ? farthest : left.MaxBy(place => Vector2.Distance(place, cutPoint.Position));
        next.Position = farthest + mower.Position - cutPoint.Position;
        if (cut > Nearly && (!tuft.ActiveSelf || !left.Exists(other => Vector2.Distance(other, tuft.Position) < 0.5f)))
        {
            tuft.ActiveSelf = true;
            tuft.Position = farthest;
            tuft.ScaleTo(1, 0.3f).From(Vector2.Zero).Ease(Ease.OutBack);
        }
    }
}

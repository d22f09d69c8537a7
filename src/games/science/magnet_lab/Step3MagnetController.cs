namespace Velundra.Games.Science.MagnetLab;

/// <summary>One of the two magnets, and the way that leads it to the other.</summary>
public sealed class MagnetSide
{
    public Step3PathDrag dragGuide = null!;
    public SceneObject magnet = null!;

    /// <summary>Red and blue; it turns while the face stays upright.</summary>
    public SceneObject bar = null!;
    public SceneObject connectPoint = null!;

    internal Vector2 MagnetStartPosition { get; set; }
}

/// <summary>
/// Two magnets long for each other, but red faces red. The child leads one of them; they push each other off, one turns, and
/// then nothing can hold them.
/// </summary>
public sealed class Step3MagnetController : Component
{
    public MagnetSide leftSide = null!;
    public MagnetSide rightSide = null!;
    public float magnetSpawnDuration = 0.45f;
    public float magnetSpawnStagger = 0.12f;
    public float guideSpawnDuration = 0.35f;
    public float guideDespawnDuration = 0.25f;
    public float connectDuration = 0.6f;
    public float rotateAnimationDuration = 0.8f;
    public ParticleSystem? connectionParticle;
    public SoundClip? push;
    public SoundClip? hug;

    private MagnetSide selectedSide = null!;
    private bool isCompleted;

    public event Action? Turning;

    public event Action? Connected;

    /// <summary>What the hand can show: the handle and the end of its way.</summary>
    public (SceneObject Handle, SceneObject End)? Next =>
        isCompleted || selectedSide is null || !selectedSide.dragGuide.circle.IsActive ? null : (selectedSide.dragGuide.circle, selectedSide.dragGuide.endPoint);

    protected override void OnEnable()
    {
        selectedSide = Deck.Draw("MagnetLab.side", [leftSide, rightSide]);
        foreach (var side in new[] { leftSide, rightSide })
        {
            side.dragGuide.Object.ActiveSelf = false;
            side.MagnetStartPosition = side.magnet.Position;
            side.magnet.LocalScale = Vector2.Zero;
        }
        Run(SpawnRoutine());
    }

    protected override void OnFrame()
    {
        // Whoever is led leans forward, and the other one is pushed off a little: red doesn't like red.
        if (selectedSide is { } side && !isCompleted)
        {
            var other = side == leftSide ? rightSide : leftSide;
            var way = side.connectPoint.Position - side.MagnetStartPosition;
            var near = side.dragGuide.Progress;
            side.magnet.Position = side.MagnetStartPosition + way * 0.55f * near;
            other.magnet.Position = other.MagnetStartPosition + way * 0.1f * near * near + new Vector2(0, 0.03f * near * (float)Math.Sin(Clock.Now * 40));
        }
    }

    private IEnumerator<Wait> SpawnRoutine()
    {
        leftSide.magnet.ScaleTo(1, magnetSpawnDuration).Ease(Ease.OutBack);
        yield return rightSide.magnet.ScaleTo(1, magnetSpawnDuration).After(magnetSpawnStagger).Ease(Ease.OutBack);
        var guide = selectedSide.dragGuide;
        guide.Object.ActiveSelf = true;
        guide.Initialize(OnDragCompleted);
        yield return guide.Object.ScaleTo(1, guideSpawnDuration).From(new Vector2(0, 1)).Ease(Ease.OutBack);
        guide.ShowCircle(0.2f);
    }

    private void OnDragCompleted()
    {
        if (!isCompleted)
        {
            isCompleted = true;
            Run(CompletionRoutine());
        }
    }

    private IEnumerator<Wait> CompletionRoutine()
    {
        var (one, other) = (selectedSide, selectedSide == leftSide ? rightSide : leftSide);
        one.dragGuide.Object.ScaleTo(0, guideDespawnDuration).Ease(Ease.InBack);
        GameSounds.Effects?.PlayOneShot(push);
        yield return one.magnet.MoveTo(one.MagnetStartPosition, 0.35f).Ease(Ease.OutBack);
        one.dragGuide.Object.ActiveSelf = false;
        Turning?.Invoke();
        yield return one.bar.TurnBy(180, rotateAnimationDuration).Ease(Ease.InOutBack);
        one.magnet.MoveTo(one.connectPoint.Position, connectDuration).Ease(Ease.InCubic);
        yield return other.magnet.MoveTo(other.connectPoint.Position, connectDuration).Ease(Ease.InCubic);
        GameSounds.Effects?.PlayOneShot(hug);
        connectionParticle?.Play();
        one.magnet.Hop(0.14f);
        other.magnet.Hop(0.14f);
        Connected?.Invoke();
    }
}

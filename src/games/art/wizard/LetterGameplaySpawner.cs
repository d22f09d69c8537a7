namespace Velundra.Games.Art.Wizard;

/// <summary>
/// Puts the play's letter on the board whenever its object is switched on: pale, with dots along its strokes, and with the
/// light that the child leads. When the letter is written, everything but the writing goes.
/// </summary>
public sealed class LetterGameplaySpawner : Component
{
    public PathDragHandle pathHandlePrefab = null!;

    /// <summary>A written stroke, and a written dot.</summary>
    public LineRenderer progressLinePrefab = null!;
    public LineRenderer dotLinePrefab = null!;

    /// <summary>The whole letter, as it waits to be written.</summary>
    public LineRenderer? palePrefab;

    /// <summary>In the order in which children learn them.</summary>
    public List<LetterPath> letterPrefabs = [];
    public SceneObject dotPointPrefab = null!;

    /// <summary>Runs the way once before the child, where no dots show it.</summary>
    public SceneObject? blot;
    public float blotSpeed = 7;

    public float dotSpawnInterval = 0.03f;
    public float dotPopDuration = 0.2f;
    public ParticleSystem? completeParticle;
    public float clearAnimDuration = 0.25f;
    public Color normalDotColor = new(1, 1, 1);
    public Color activeDotColor = new(0.2f, 0.9f, 0.3f);
    public float pathSampleStep = 0.06f;

    /// <summary>A dot at every so-manieth point of the way.</summary>
    public int dotEvery = 1;

    /// <summary>How many dots a letter has at most; those of the end are left out.</summary>
    [NotInScene]
    public int dotsShown = int.MaxValue;

    /// <summary>How the written line looks, and its dots.</summary>
    [NotInScene]
    public Picture? ink;

    [NotInScene]
    public Color? dotInk;

    private readonly List<List<SceneObject>> strokeSpawnedDots = [];
    private readonly List<LineRenderer> activeProgressLines = [];
    private LetterPath? targetLetterPrefab;
    private LetterPath? currentLetterInstance;
    private readonly SmallHand hand = new();
    private bool isCompleting;

    public event Action? OnLetterCompleted;

    public event Action? OnStrokeStarted;

    /// <summary>A finished stroke, and whether it was a dot.</summary>
    public event Action<int, bool>? OnStrokeCompleted;

    /// <summary>The light, while it can be led.</summary>
    [NotInScene]
    public PathDragHandle? currentHandleInstance { get; private set; }

    /// <summary>What the child has written last; whoever takes it keeps it.</summary>
    [NotInScene]
    public SceneObject? Writing { get; private set; }

    /// <summary>The play's letter.</summary>
    public LetterPath? Target
    {
        get
        {
            if (targetLetterPrefab is null)
            {
                SelectTargetLetter(1);
            }
            return targetLetterPrefab;
        }
    }

    /// <summary>Of the strokes that are left, how many are dots; 0 while the body is being written.</summary>
    public int DotsLeft { get; private set; }

    /// <param name="play">Which letters the child knows by now: all that came first in this play or before.</param>
    public void SelectTargetLetter(int play)
    {
        if (letterPrefabs.Count > 0)
        {
            targetLetterPrefab = letterPrefabs[Deck.Draw("Wizard.letters", letterPrefabs.Count, letter => letterPrefabs[letter].from <= play)];
        }
    }

    public void SetTargetLetter(LetterPath letterPrefab) => targetLetterPrefab = letterPrefab;

    /// <summary>The letter's thing for that card: its picture and its word.</summary>
    public Word? GetStickerForCard(int cardIndex) => Target?.GetStickerData(cardIndex);

    public void SpawnCurrentTargetLetter()
    {
        if (Target is not { } target)
        {
            return;
        }
        ClearCurrentLetter();
        isCompleting = false;
        currentLetterInstance = target.Object.Copy(Object, Position).Need<LetterPath>();
        Run(SpawnDots(currentLetterInstance));
    }

    public void ClearCurrentLetter()
    {
        StopAll();
        currentHandleInstance = null;
        activeProgressLines.Clear();
        strokeSpawnedDots.Clear();
        blot.Switch(false);
        currentLetterInstance?.Object.Destroy();
        currentLetterInstance = null;
        DotsLeft = 0;
    }

    protected override void OnEnable() => SpawnCurrentTargetLetter();

    protected override void OnDisable() => ClearCurrentLetter();

    private IEnumerator<Wait> SpawnDots(LetterPath letter)
    {
        var strokes = letter.GenerateStrokePathPoints(pathSampleStep);
        var ways = strokes.ConvertAll(stroke => Array.ConvertAll(stroke.Points, letter.Object.ToWorld));
        DrawLines(letter, strokes);
        var left = dotsShown;
        foreach (var way in ways)
        {
            var dots = new List<SceneObject>();
            for (var at = 0; at < way.Length && left > 0; at += dotEvery, left--)
            {
                dots.Add(PlaceDot(way[at], letter.Object));
                if (dotSpawnInterval > 0)
                {
                    yield return Wait.Seconds(dotSpawnInterval);
                }
            }
            strokeSpawnedDots.Add(dots);
        }
        if (dotsShown == 0 && blot is not null)
        {
            yield return Run(RunAhead(blot, ways));
        }
        if (ways.Count > 0)
        {
            GiveHandle(letter, strokes, ways);
        }
    }

    /// <summary>For each stroke a pale line, if there is one to follow, and the ink that will cover it.</summary>
    private void DrawLines(LetterPath letter, List<(bool IsDot, Vector2[] Points)> strokes)
    {
        var writing = new SceneObject("Writing", letter.Object);
        for (var i = 0; i < strokes.Count; i++)
        {
            var prefab = strokes[i].IsDot ? dotLinePrefab : progressLinePrefab;
            if (palePrefab is not null)
            {
                var pale = Line(palePrefab, letter.Object, $"Pale_{i}");
                pale.Width = prefab.Width;
                pale.Points = strokes[i].Points;
            }
            var line = Line(prefab, writing, $"ProgressLine_Stroke_{i}");
            if (strokes[i].IsDot)
            {
                line.Colors = dotInk is { } color ? [color] : line.Colors;
            }
            else
            {
                line.Picture = ink ?? line.Picture;
            }
            activeProgressLines.Add(line);
        }
    }

    /// <summary>What the child writes with.</summary>
    private void GiveHandle(LetterPath letter, List<(bool IsDot, Vector2[] Points)> strokes, List<Vector2[]> ways)
    {
        var handle = pathHandlePrefab.Object.Copy(letter.Object, ways[0][0]).Need<PathDragHandle>();
        handle.Hand = hand;
        handle.Init(ways, activeProgressLines, strokeSpawnedDots, activeDotColor);
        handle.OnStrokeStarted += _ => OnStrokeStarted?.Invoke();
        handle.OnStrokeCompleted += index =>
        {
            DotsLeft = strokes.Skip(index + 1).All(stroke => stroke.IsDot) ? strokes.Count - index - 1 : 0;
            OnStrokeCompleted?.Invoke(index, strokes[index].IsDot);
        };
        handle.OnDrawingCompleted += HandleLetterCompleted;
        currentHandleInstance = handle;
    }

    private SceneObject PlaceDot(Vector2 place, SceneObject parent)
    {
        var dot = dotPointPrefab.Copy(parent, place);
        dot.Get<SpriteRenderer>()?.Tint = normalDotColor;
        var scale = dot.LocalScale;
        dot.LocalScale = Vector2.Zero;
        dot.ScaleTo(scale, dotPopDuration).Ease(Ease.OutBack);
        return dot;
    }

    private static LineRenderer Line(LineRenderer prefab, SceneObject parent, string name)
    {
        var line = prefab.Object.Copy(parent, parent.Position);
        line.Name = name;
        return line.Need<LineRenderer>();
    }

    private IEnumerator<Wait> RunAhead(SceneObject runner, List<Vector2[]> ways)
    {
        runner.ActiveSelf = true;
        foreach (var points in ways)
        {
            var way = new Way(points);
            yield return runner.MoveTo(way.At(0), 0.15f).Ease(Ease.InOutSine);
            for (var at = 0f; at < way.Length; at += blotSpeed * Clock.Delta)
            {
                runner.Position = way.At(at);
                runner.Angle = 12 * MathF.Sin(at * 5);
                yield return Wait.Frame;
            }
        }
        yield return runner.ScaleTo(0, 0.2f).Ease(Ease.InBack);
        runner.LocalScale = Vector2.One;
        runner.ActiveSelf = false;
    }

    private void HandleLetterCompleted()
    {
        if (!isCompleting)
        {
            isCompleting = true;
            Run(Complete());
        }
    }

    private IEnumerator<Wait> Complete()
    {
        completeParticle?.Play();
        foreach (var dot in strokeSpawnedDots.SelectMany(dots => dots).Where(dot => dot.Exists()))
        {
            dot.ScaleTo(0, clearAnimDuration).Ease(Ease.InBack);
        }
        yield return Wait.Seconds(clearAnimDuration);
        Writing = currentLetterInstance!.Object.Child("Writing");
        Writing!.SetParent(null);
        ClearCurrentLetter();
        OnLetterCompleted?.Invoke();
    }
}

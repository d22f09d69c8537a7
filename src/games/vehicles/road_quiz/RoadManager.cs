namespace Velundra.Games.Vehicles.RoadQuiz;

/// <summary>
/// A road seen from above, laid piece by piece, and a question on the way: a right answer leads round a bend and on, a wrong
/// one onto a dirt road. Each <see cref="StartRide"/> asks once.
/// </summary>
public sealed class RoadManager : Component
{
    /// <summary>Pieces of the same road after the bend.</summary>
    private const int RouteLength = 5;

    public SceneObject? straightTemplate;
    public SceneObject? curveTemplate;
    public SceneObject? dirtTransitionTemplate;
    public SceneObject? dirtTemplate;

    /// <summary>Where the next piece comes to lie, if there is none that it can join.</summary>
    public float spawnY = 12;
    public float segmentHeight = 12;
    public float moveSpeed = 6;
    public float destroyY = -15;
    public float questionDelay = 2;

    /// <summary>The question with its answers.</summary>
    public SceneObject? questionPanel;

    private readonly Queue<SceneObject?> routeQueue = [];
    private readonly List<RoadSegment> segments = [];
    private bool questionShown;
    private bool answerSelected;
    private bool routeIsWrong;

    public bool IsAsking => questionShown && !answerSelected;

    /// <summary>The last answer led onto the dirt road.</summary>
    public bool RouteIsWrong => answerSelected && routeIsWrong;

    /// <summary>From the lowest to the highest.</summary>
    public IReadOnlyList<RoadSegment> Segments => segments;

    /// <summary>A new question, on the running road.</summary>
    public void StartRide()
    {
        (questionShown, answerSelected, routeIsWrong) = (false, false, false);
        questionPanel.Switch(false);
        Run(Ask());
    }

    public void AnswerCorrect() => SelectRoute(false);

    public void AnswerWrong() => SelectRoute(true);

    /// <summary>Only the first answer counts, and none before the question.</summary>
    public void SelectRoute(bool wrongAnswer)
    {
        if (!IsAsking)
        {
            return;
        }
        (answerSelected, routeIsWrong) = (true, wrongAnswer);
        questionPanel.Switch(false);
        routeQueue.Clear();
        routeQueue.Enqueue(curveTemplate);
        if (wrongAnswer)
        {
            routeQueue.Enqueue(dirtTransitionTemplate);
        }
        for (var i = 0; i < RouteLength; i++)
        {
            routeQueue.Enqueue(wrongAnswer ? dirtTemplate : straightTemplate);
        }
    }

    /// <summary>Joins a piece to the upper end of the road.</summary>
    public SceneObject? SpawnSegment(SceneObject? template)
    {
        if (template is null)
        {
            Log.Error("RoadManager: a piece of road is missing.");
            return null;
        }
        var made = template.Copy(null, new Vector2(0, segments.Count > 0 ? segments[^1].Position.Y + segmentHeight : spawnY));
        if (made.Get<RoadSegment>() is { } segment)
        {
            (segment.moveSpeed, segment.destroyY) = (moveSpeed, destroyY);
            segments.Add(segment);
        }
        return made;
    }

    /// <summary>The whole road at once.</summary>
    public void SetSpeed(float speed)
    {
        moveSpeed = speed;
        segments.ForEach(segment => segment.moveSpeed = speed);
    }

    /// <summary>The piece at a height, and how far up in it that is, from 0 to 1.</summary>
    public (RoadSegment? Segment, float Part) At(float y)
    {
        var found = segments.Find(segment => Math.Abs(segment.Position.Y - y) <= segmentHeight / 2);
        return (found, found is null ? 0 : (y - found.Position.Y) / segmentHeight + 0.5f);
    }

    protected override void OnStart()
    {
        questionPanel.Switch(false);
        FillView();
    }

    protected override void OnLateFrame()
    {
        segments.RemoveAll(segment => segment.Position.Y < destroyY);
        FillView();
    }

    private void FillView()
    {
        // A missing piece is skipped, not waited for.
        for (var tries = 0; tries < 12 && (segments.Count == 0 || segments[^1].Position.Y + segmentHeight / 2 < Camera.Main.HalfHeightSeen + 1); tries++)
        {
            var isRoute = routeQueue.TryDequeue(out var next);
            var made = SpawnSegment(isRoute ? next : straightTemplate);
            if (made is not null && next is not null && next == curveTemplate)
            {
                made.LocalScale = made.LocalScale with { X = -Math.Abs(made.LocalScale.X) };
            }
        }
    }

    private IEnumerator<Wait> Ask()
    {
        yield return Wait.Seconds(questionDelay);
        questionShown = true;
        questionPanel.Switch(true);
    }
}

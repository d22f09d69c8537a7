namespace Velundra.Games.Vehicles.Garage.Repair;

/// <summary>
/// The stations as signs on a tray. It comes down when one is done, its sign shines, and it goes up again. Play goes on meanwhile.
/// </summary>
public sealed class DynamicTaskManager : Component
{
    private const float Hidden = 240, Shown = 2.2f;

    public sealed class GameTask
    {
        /// <summary>parts, tyres, oil or petrol: the face of the station's hanging sign, too.</summary>
        public string taskName = "";
        public ImageView taskIcon = null!;
    }

    public List<GameTask> tasks = [];
    public Element bar = null!;
    public SpriteRenderer face = null!;
    public SoundClip? done;

    private float height;

    [NotInScene]
    public int currentTask { get; private set; }

    /// <summary>The last one stays out of sight on plays that don't have it, and the tray is shorter.</summary>
    public void Leave(int count)
    {
        var signs = tasks.Select(task => task.taskIcon.Object.Need<Element>()).ToArray();
        var room = (signs[0].AnchoredPosition.X - signs[1].AnchoredPosition.X) * (tasks.Count - count);
        bar.Width -= room;
        for (var i = 0; i < signs.Length; i++)
        {
            signs[i].AnchoredPosition -= new Vector2(room / 2, 0);
            signs[i].Object.ActiveSelf = i < count;
        }
        tasks.RemoveRange(count, tasks.Count - count);
    }

    /// <summary>What was to do here is done.</summary>
    public IEnumerator<Wait> NextTask()
    {
        var task = tasks[currentTask];
        yield return bar.MoveYTo(height, 0.4f).Ease(Ease.OutBack);
        task.taskIcon.Alpha = 1;
        task.taskIcon.Object.PunchScale(0.5f, 0.7f, 3);
        GameSounds.Effects?.PlayOneShot(done);
        yield return Wait.Seconds(Shown);
        bar.MoveYTo(height + Hidden, 0.4f).Ease(Ease.InBack);
        if (currentTask + 1 < tasks.Count)
        {
            currentTask++;
        }
    }

    /// <summary>The hanging sign tells where the car has come.</summary>
    public void Show(int task) => face.Picture = Content.Picture($"repair/sign-{tasks[task].taskName}");

    protected override void OnStart()
    {
        height = bar.AnchoredPosition.Y;
        bar.AnchoredPosition += new Vector2(0, Hidden);
        foreach (var task in tasks)
        {
            task.taskIcon.Alpha = 0.3f;
        }
    }
}

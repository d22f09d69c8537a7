namespace Velundra.Games.Daily.Hands;

/// <summary>
/// All that was found tonight. When every plate is full, the guests stack the things upon each other, and the child topples
/// them: again and again.
/// </summary>
public sealed class Tower : Component
{
    /// <summary>A tower that nobody touches falls by itself.</summary>
    private const float Patience = 5;

    private const int Times = 3;

    public Treasure[] treasures = [];

    /// <summary>The korsi's board, on which things fall.</summary>
    public SceneObject board = null!;
    public SoundClip? crash;

    private bool isStanding;
    private int toppled;

    /// <summary>It has fallen often enough.</summary>
    public bool IsOver => toppled >= Times;

    public bool IsFull => treasures.All(treasure => treasure.thing is not null);

    public IReadOnlyList<YaldaThing> Found => [.. treasures.Select(treasure => treasure.thing).OfType<YaldaThing>()];

    public void Keep(BoxSoundRItem item) => treasures.First(treasure => treasure.thing is null).Keep(item);

    /// <param name="fallen">Each time the child has toppled it.</param>
    public IEnumerator<Wait> Play(Action<int> fallen)
    {
        board.ActiveSelf = true;
        while (!IsOver)
        {
            yield return Run(Build());
            isStanding = true;
            if (toppled == 0)
            {
                HandTutorial.Here?.Show(Object);
            }
            var before = toppled;
            var end = Clock.Now + Patience;
            yield return Wait.Until(() => toppled > before || Clock.Now > end);
            HandTutorial.Here?.PauseTutorial();
            if (toppled == before)
            {
                Topple(Position);
            }
            fallen(toppled);
            yield return Wait.Seconds(1.7f);
        }
    }

    /// <summary>Away from the finger, the higher the farther.</summary>
    /// <returns>Whether there was a tower to topple.</returns>
    public bool Topple(Vector2 finger)
    {
        if (!isStanding)
        {
            return false;
        }
        isStanding = false;
        toppled++;
        Sounds.PlayAt(crash, Position);
        var side = finger.X > Position.X ? -1 : 1;
        foreach (var treasure in treasures)
        {
            var height = treasure.Position.Y - Position.Y;
            treasure.Fall(new Vector2(side * (0.6f + height * 1.1f) + Chance.Range(-1f, 1f), Chance.Range(0.5f, 2.5f)));
        }
        return true;
    }

    /// <summary>What is broad and flat goes first.</summary>
    private IEnumerator<Wait> Build()
    {
        var foot = Position;
        foreach (var treasure in treasures.OrderBy(treasure => treasure.Height))
        {
            treasure.Stand(foot);
            foot.Y += treasure.Height;
            yield return Wait.Seconds(0.16f);
        }
        yield return Wait.Seconds(0.3f);
    }
}

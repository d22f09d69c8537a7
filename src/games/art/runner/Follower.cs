namespace Velundra.Games.Art.Runner;

/// <summary>A hen that runs after the runner and does everything he has done, a little later.</summary>
public sealed class Follower : Component
{
    private readonly Queue<Vector2> trail = [];

    public SceneObject leader = null!;

    /// <summary>Steps of physics that it is behind, and how far from him it stops.</summary>
    public int behind = 24;
    public float apart = 1;

    private bool runs = true;

    protected override void OnEnable()
    {
        trail.Clear();
        runs = true;
        Get<Animator>()?.Play("Run");
        Position = leader.Position - new Vector2(12, 0);
    }

    protected override void OnStep()
    {
        trail.Enqueue(leader.Position);
        if (trail.Count > behind)
        {
            var goal = trail.Dequeue();
            // A new one comes running until it has caught up.
            var way = Math.Clamp(Math.Min(goal.X, leader.Position.X - apart) - Position.X, 0, 0.2f);
            Position = new Vector2(Position.X + way, Math.Max(0, goal.Y));
            if (runs != way > 0.01f)
            {
                runs = !runs;
                Get<Animator>()?.FadeTo(runs ? "Run" : "Idle", 0.15f);
            }
        }
    }
}

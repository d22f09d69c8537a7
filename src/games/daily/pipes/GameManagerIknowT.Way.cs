/*
 * Searches the jetties outwards from the one under Zumi, and two jetties count as joined when both
 * are open towards each other. The same search gives the path to the goal and the part that
 * shines, while the hint asks FewestTaps which jetty to turn. MovePlayer takes a path that begins
 * under Zumi, walks it, serves the tea and lets the goal marker fade. Its steps wait for one
 * another as routines, and isMoving stays true until the last has ended.
 */
namespace Velundra.Games.Daily.Pipes;

/// <summary>The way: how far it is open, whether it is whole, and how Zumi runs along it.</summary>
public sealed partial class GameManagerIknowT
{
    /// <summary>
    /// Ends the walk to a jetty; the rest is closed by setting the exact place, so no error adds up
    /// along the way.
    /// </summary>
    private const float NearEnough = 0.02f;

    /// <summary>He runs a little left of the middle, so that his tray is over it.</summary>
    private static readonly Vector2 Runs = Stands + new Vector2(-0.1f, 0);

    /// <summary>The neighbour on that side, if one can see it.</summary>
    public PipeTile? GetNeighbor(PipeTile tile, Direction direction) =>
        tileMap.GetValueOrDefault(tile.gridPosition + direction.GetOffset()) is { IsVisible: true } neighbour ? neighbour : null;

    /// <summary>The one under Zumi.</summary>
    public PipeTile? GetPlayerTile() =>
        player is null ? null : allTiles.Where(tile => tile.IsVisible).MinBy(tile => Vector2.DistanceSquared(tile.Position, player.Position));

    /// <summary>The shortest open way from Zumi to the goal; null when there is none.</summary>
    public List<PipeTile>? FindPath()
    {
        if (currentRound?.goalTile is not { } goal)
        {
            Log.Error("PATH ERROR: Current round or goalTile is null.");
            return null;
        }
        if (GetPlayerTile() is not { } start)
        {
            Log.Error("PATH ERROR: Player start tile not found.");
            return null;
        }
        // The search passes visible jetties only, so a hidden goal would look like a closed way. A
        // way that is merely not open yet gives null without an error.
        if (!goal.IsVisible)
        {
            Log.Error($"PATH ERROR: Goal tile '{goal.Object.Name}' is hidden.");
            return null;
        }
        var cameFrom = Explore(start, goal);
        if (!cameFrom.ContainsKey(goal))
        {
            return null;
        }
        var path = new List<PipeTile>();
        // Walks back from the goal until the start, whose entry is null. Inserting in front turns
        // the order round, so the path begins under Zumi; if he is already at the goal, it holds
        // that one jetty.
        for (var tile = goal; tile is not null; tile = cameFrom[tile])
        {
            path.Insert(0, tile);
        }
        return path;
    }

    /// <summary>The fewest taps that open the way, in its order; null when nothing can open it.</summary>
    public List<(PipeTile Tile, int Taps)>? TapsLeft() =>
        currentRound?.goalTile is { } goal && GetPlayerTile() is { } start ? new FewestTaps(this, goal).From(start) : null;

    /// <summary>
    /// Jetties that already lie right have 0 taps and are skipped. With no way or nothing to turn,
    /// the hint gets null.
    /// </summary>
    protected override void PointHint() => Hint?.GetObject(TapsLeft()?.Find(tap => tap.Taps > 0).Tile?.Object, null);

    /// <summary>All that can be reached, nearest first, each with the jetty before it.</summary>
    private Dictionary<PipeTile, PipeTile?> Explore(PipeTile start, PipeTile? goal = null)
    {
        // Also marks what has been visited, so the start must be in it before the search begins.
        var cameFrom = new Dictionary<PipeTile, PipeTile?> { [start] = null };
        var queue = new Queue<PipeTile>([start]);
        // Without a goal this runs until everything reachable is found.
        while (queue.TryDequeue(out var tile) && tile != goal)
        {
            foreach (var direction in Directions.All)
            {
                // TryAdd must come last: it records the jetty just when both sides are open, and
                // refuses one already found. So the first, shortest way to it stays, and rings
                // cannot go on for ever.
                if (tile.HasConnection(direction) && GetNeighbor(tile, direction) is { } next
                    && next.HasConnection(direction.Opposite()) && cameFrom.TryAdd(next, tile))
                {
                    queue.Enqueue(next);
                }
            }
        }
        return cameFrom;
    }

    /// <summary>As far as one could walk now, the jetties shine; each that is new adds its note.</summary>
    private void ShowOpenWay()
    {
        if (GetPlayerTile() is not { } start)
        {
            return;
        }
        var open = Explore(start);
        var news = 0;
        foreach (var tile in open.Keys.Where(tile => !tile.IsReached).ToList())
        {
            // Fixed now, because the note sounds later, when news has moved on. The fourth new
            // jetty waits 0.21 seconds. A step of 12 doubles the pitch, and beyond the last step
            // the pitch stays there.
            var (place, delay, pitch) = (tile.Position, 0.07f * news, MathF.Pow(2, Steps[Math.Min(news, Steps.Length - 1)] / 12f));
            tile.Shine(true, delay);
            CallLater(() => Sounds.PlayAt(note, place, 0.7f, pitch), delay);
            news++;
        }
        foreach (var tile in allTiles.Where(tile => !open.ContainsKey(tile)))
        {
            tile.Shine(false);
        }
    }

    private IEnumerator<Wait> MovePlayer(List<PipeTile> path)
    {
        (isMoving, CanInteract) = (true, false);
        Hint?.PauseTutorial();
        if (player is null)
        {
            Log.Error("MovePlayer: Player Transform is not assigned!");
            isMoving = false;
            yield break;
        }
        walked.Add(path);
        // A jetty that is walked again keeps its latest direction.
        path.ForEach(tile => trodden[tile] = tile.CurrentDirection);
        Cheer();
        // He already stands on the first.
        foreach (var tile in path.Skip(1))
        {
            var target = tile.Position + Runs;
            var way = target - player.Position;
            // Normalizing a way of no length would give NaN.
            playerAnimation?.PlayMove(way.Length() < 0.00001f ? Vector2.Zero : Vector2.Normalize(way));
            Sounds.PlayAt(clatter, target);
            while (Vector2.Distance(player.Position, target) > NearEnough)
            {
                var left = target - player.Position;
                // Min keeps him from running past: with 0.05 left and 0.06 to go in this frame, he
                // lands exactly on the target.
                player.Position += left * Math.Min(1, moveSpeed * Clock.Delta / left.Length());
                yield return Wait.Frame;
            }
            player.Position = target;
        }
        playerAnimation?.PlayHappy();
        ServeTea();
        if (playerAnimation is not null)
        {
            yield return Run(playerAnimation.WaitForHappyToFinish());
        }
        if (goalDiscoveryUI is not null)
        {
            // Not waited for, so it runs beside the pause that follows.
            Run(goalDiscoveryUI.RevealNextGoal());
        }
        yield return Wait.Seconds(1);
        yield return Run(PlayGoalReachedSequence());
        isMoving = false;
    }

    private void ServeTea()
    {
        if (currentRound?.friend is { } friend && glasses.Count > 0)
        {
            var glass = glasses[^1];
            // Taken off the list before it is handed over, so no glass is served twice. Without a
            // friend or a glass nothing happens.
            glasses.RemoveAt(glasses.Count - 1);
            glass.SetParent(null);
            Run(friend.Drink(glass));
        }
    }

    private IEnumerator<Wait> FadeInGoalMarker()
    {
        if (currentRound?.goalMarker is not { } marker)
        {
            yield break;
        }
        if (currentRound.goalTile is { } goal)
        {
            marker.Position = goal.Position;
        }
        marker.Object.ActiveSelf = true;
        // Invisible before the fade begins, or the marker would flash up at full strength.
        marker.Alpha = 0;
        // A duration of 0 or less becomes 0.01.
        yield return marker.FadeTo(1, Math.Max(0.01f, goalMarkerFadeDuration)).Ease(Ease.Smooth);
        PlayAt(goalAppearParticle, marker.Position);
    }

    private IEnumerator<Wait> PlayGoalReachedSequence()
    {
        yield return Wait.Seconds(goalReachedDelay);
        // Asked after the delay, since the round may have gone in the meantime.
        if (currentRound is null)
        {
            yield break;
        }
        PlayAt(goalReachedParticle, currentRound.goalTile?.Position ?? player!.Position);
        if (currentRound.goalMarker is { } marker)
        {
            yield return marker.FadeTo(0, Math.Max(0.01f, goalMarkerFadeOutDuration)).Ease(Ease.Smooth);
            marker.Object.ActiveSelf = false;
        }
    }

    private static void PlayAt(ParticleSystem? particles, Vector2 place)
    {
        particles?.Position = place;
        particles?.Clear();
        particles?.Play();
    }
}

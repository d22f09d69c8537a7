namespace Velundra.Games.Daily.Pipes;

/// <summary>Zumi with his tray: he runs over the jetties and brings everybody a glass of tea. A touch spurs him on.</summary>
public sealed class TeaWaiter : Component
{
    private const float NearEnough = 0.02f;

    /// <summary>Where his place is, above the middle of a jetty; he runs a little left of it, so that his tray is over the middle.</summary>
    private static readonly Vector2 Stands = new(0, 0.6f), Runs = new(-0.1f, 0.6f);

    public SceneObject player = null!;
    public PlayerAnimationControllerIknowT playerAnimation = null!;
    public float moveSpeed = 3;

    /// <summary>One for each friend.</summary>
    public List<SceneObject> glasses = [];
    public SoundClip? clatter;

    public void Come(PipeTile tile)
    {
        player.Position = tile.Position + Stands;
        player.ActiveSelf = true;
        playerAnimation.PlayHi();
    }

    public IEnumerator<Wait> RunAlong(List<PipeTile> path)
    {
        var child = new Impatience();
        foreach (var tile in path.Skip(1))
        {
            var target = tile.Position + Runs;
            var way = target - player.Position;
            playerAnimation.PlayMove(way.Length() < 0.00001f ? Vector2.Zero : Vector2.Normalize(way));
            Sounds.PlayAt(clatter, target);
            while (Vector2.Distance(player.Position, target) > NearEnough)
            {
                var left = target - player.Position;
                player.Position += left * Math.Min(1, moveSpeed * child.Pace * Clock.Delta / left.Length());
                yield return Wait.Frame;
            }
            player.Position = target;
        }
    }

    public IEnumerator<Wait> Serve(WaitingFriend? friend)
    {
        playerAnimation.PlayHappy();
        if (friend is not null && glasses.Count > 0)
        {
            var glass = glasses[^1];
            glasses.RemoveAt(glasses.Count - 1);
            glass.SetParent(null);
            Run(friend.Drink(glass));
        }
        yield return Run(playerAnimation.WaitForHappyToFinish());
    }
}

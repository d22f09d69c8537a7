namespace Velundra.Games.Daily.Pipes;

/// <summary>In the end lotus flowers open along all ways that Zumi has run, and his friends come over them with their glasses.</summary>
public sealed class LotusWay : Component
{
    private const float BloomEvery = 0.07f;

    /// <summary>A lotus flower that opens.</summary>
    public SceneObject bloom = null!;
    public SoundClip? bloomSound;
    public SoundClip? clatter;

    private readonly List<List<PipeTile>> walked = [];

    /// <summary>How they lay when he ran over them.</summary>
    private readonly Dictionary<PipeTile, Direction> trodden = [];

    public void Remember(List<PipeTile> path)
    {
        walked.Add(path);
        path.ForEach(tile => trodden[tile] = tile.CurrentDirection);
    }

    /// <summary>Beside the deck, where the leaf is free as soon as the jetty has turned.</summary>
    public void OpenFlower(PipeTile tile)
    {
        var free = Directions.All.First(direction => !tile.shape.IsOpen(tile.eventTargetDirection, direction)).GetOffset();
        var flower = bloom.Copy(null, tile.Position + new Vector2(free.X, free.Y) * 0.55f);
        flower.ScaleTo(flower.LocalScale, 0.5f).From(Vector2.Zero).Ease(Ease.OutBack);
    }

    /// <param name="friends">In the order in which he has come to them.</param>
    public IEnumerator<Wait> Bloom(IReadOnlyList<WaitingFriend> friends)
    {
        foreach (var (i, tile) in walked.SelectMany(path => path).Distinct().ToList().Index())
        {
            tile.Shine(true);
            if (tile.CurrentDirection != trodden[tile])
            {
                // Somebody has turned it since; the friends need it.
                tile.eventTargetDirection = trodden[tile];
                Run(tile.RotateToEventTarget(SpinDirection.Clockwise, 0.3f));
            }
            if (!tile.IsHeld)
            {
                OpenFlower(tile);
            }
            Sounds.PlayAt(bloomSound, tile.Position, 0.6f, Scale.Pitch(i));
            yield return Wait.Seconds(BloomEvery);
        }
        // The last friend is there already; the others line up behind Zumi, who needs some room.
        for (var i = friends.Count - 2; i >= 0; i--)
        {
            var steps = walked.Skip(i + 1).SelectMany(path => path.Skip(1)).Select(tile => tile.Position).ToList();
            var places = steps.SkipLast(friends.Count - i).ToList();
            Run(friends[i].ComeOver(places, clatter));
        }
        yield return Wait.Seconds(2.6f);
    }
}

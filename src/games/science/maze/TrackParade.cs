namespace Velundra.Games.Science.Maze;

/// <summary>At the end the child's whole track lies there, and a row of animals comes and uses it.</summary>
public sealed class TrackParade : Component
{
    /// <summary>One after the other; each looks left.</summary>
    public SceneObject[] walkers = [];

    /// <summary>So many seconds the last one needs from the maze's beginning to its end.</summary>
    public float duration = 5;

    /// <summary>Units from one to the next.</summary>
    public float apart = 1.1f;

    /// <summary>How high they hop, and how many units a hop takes them.</summary>
    public Vector2 hop = new(0.08f, 0.7f);

    /// <summary>Degrees that they lean when they are highest: who leaps comes down nose first.</summary>
    public float lean;
    public SoundClip? sound;

    /// <summary>Wait for it to see the last one off.</summary>
    public Routine March() => Run(Go());

    private IEnumerator<Wait> Go()
    {
        if (TilemapTrail.Instance is not { } trail || trail.Way.Count < 2)
        {
            yield break;
        }
        var way = trail.Way;
        var length = way.Count - 1 + apart * walkers.Length;
        var row = walkers.Select(walker => walker.Copy(Object, way[0])).ToList();
        GameSounds.Effects?.PlayOneShot(sound);
        for (var time = 0f; time < duration; time += Clock.Delta)
        {
            for (var i = 0; i < row.Count; i++)
            {
                Put(row[i], way, time / duration * length - apart * i);
            }
            yield return Wait.Frame;
        }
        foreach (var walker in row)
        {
            walker.Destroy();
        }
    }

    private void Put(SceneObject walker, IReadOnlyList<Vector2> way, float gone)
    {
        var (step, share) = ((int)gone, gone - (int)gone);
        var isThere = gone >= 0 && step < way.Count - 1;
        var shown = walker.Need<SpriteRenderer>();
        shown.Visible = isThere;
        if (!isThere)
        {
            return;
        }
        var (from, to) = (way[step], way[step + 1]);
        var phase = gone / hop.Y * MathF.PI;
        walker.Position = Vector2.Lerp(from, to, share) + new Vector2(0, 0.2f + hop.X * MathF.Abs(MathF.Sin(phase)));
        shown.FlipX = to.X == from.X ? shown.FlipX : to.X > from.X;
        walker.Angle = lean * MathF.Cos(phase) * MathF.Sign(MathF.Sin(phase)) * (shown.FlipX ? 1 : -1);
    }
}

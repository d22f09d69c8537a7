namespace Velundra.Games.Art.Runner;

/// <summary>A piece of the way, with what is on it. Its object stands at its left end.</summary>
public sealed class ZumiRunnerChunk : Component
{
    /// <summary>Where the roof ends and where it begins again, from the left end; equal where there is no alley.</summary>
    public Vector2 gap;

    /// <summary>Where it is good to hop: so far before a letter, an alley or a puddle, from and to.</summary>
    public Vector2 hop;

    public ZumiRunnerLetterReward? Letter => Object.GetBelow<ZumiRunnerLetterReward>().FirstOrDefault();

    /// <summary>The runner would do well to hop now.</summary>
    public bool AsksForHop(float x) => hop != Vector2.Zero && x > Position.X + hop.X && x < Position.X + hop.Y;

    public void LoseLetter() => Letter?.Leave();
}

namespace Velundra.Engine;

/// <summary>The one source of chance, so that a test can play a game again with the same luck.</summary>
public static class Chance
{
    private static Random random = new();

    public static void Seed(int seed) => random = new Random(seed);

    /// <summary>A whole number from <paramref name="from"/> on, always below <paramref name="below"/>.</summary>
    public static int Range(int from, int below) => random.Next(from, Math.Max(from + 1, below));

    public static float Range(float from, float to) => from + (to - from) * random.NextSingle();

    public static bool OneIn(int count) => random.Next(count) == 0;

    public static T Pick<T>(IReadOnlyList<T> list) => list[random.Next(list.Count)];

    public static void Shuffle<T>(IList<T> list)
    {
        for (var n = list.Count; n > 1; n--)
        {
            var k = random.Next(n);
            (list[k], list[n - 1]) = (list[n - 1], list[k]);
        }
    }
}

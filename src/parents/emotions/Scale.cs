using System.Globalization;

namespace Velundra.Parents.Emotions;

/// <summary>One of the four things that the questions on feelings tell of, and what a family may do for it; see scales.tsv.</summary>
/// <param name="Key">Of its result, a percentage.</param>
/// <param name="CopyKey">Under it the result stands once it was looked at.</param>
/// <param name="Count">So many questions count for it.</param>
/// <param name="Code">Stored for the one that was seen least.</param>
public sealed record Scale(
    string Key, string CopyKey, int Count, int Code, string Name, string OlderName, string Film, string AfterFilm, string Game, string GameWords, string AtMoment)
{
    private const int Credited = 3;

    /// <summary>No bar is nearly empty: the shortest says what can be practised, and none is a mark.</summary>
    private const float Shortest = 0.4f;

    /// <summary>In the order of the flags that each question has.</summary>
    public static IReadOnlyList<Scale> All { get; } =
    [
        .. Content.Table("emotions/scales").Select((one, place) =>
            new Scale(one[0], place == 0 ? "Score" : $"Score{place}", Number(one[1]), Number(one[2]), one[3], one[4], one[5], one[6], one[7], one[8], one[9])),
    ];

    /// <summary>Stores the shares. Only the answer with three points counts, and then for all scales of its question.</summary>
    /// <param name="questions">As they were asked.</param>
    /// <param name="answers">Their places from 0 to 2; -1 where there is none.</param>
    public static IReadOnlyList<(Scale Scale, int Percent)> Keep(Situation[] questions, int[] answers)
    {
        var results = All.Select((scale, place) =>
        {
            var sum = questions.Select((one, i) => answers[i] >= 0 && one.Scores[answers[i]] == Credited ? one.Flags[place] : 0).Sum();
            return (scale, sum * 100 / scale.Count);
        }).ToArray();
        foreach (var (scale, percent) in results)
        {
            Store.Set(scale.Key, (float)percent);
        }
        return results;
    }

    /// <summary>The result is looked at.</summary>
    /// <returns>How long its bar is, up to 1.</returns>
    public float Look()
    {
        var percent = Store.Number(Key);
        Store.Set(CopyKey, percent);
        return Shortest + (1 - Shortest) * Math.Clamp(percent / 100, 0, 1);
    }

    public static void Forget()
    {
        Store.Set(EQTest.Completed, 0);
        foreach (var scale in All)
        {
            Store.Delete(scale.Key);
        }
    }

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}

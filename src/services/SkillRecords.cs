using System.Globalization;

namespace Velundra.Services;

/// <summary>A game that writes down how well the child did; all others get their score from the help that the child needed.</summary>
public interface IKeepsScore
{
    /// <summary>In this play.</summary>
    bool KeepsScore => true;
}

/// <summary>What the parents' report is made of: scores of each skill, badges, and how often was played.</summary>
public static class SkillRecords
{
    /// <summary>Of what the child has put into its place in a scene: all, and what was shown the way there.</summary>
    private static (Scene? Scene, int All, int Shown) placed;

    /// <summary>So much of a score is the child's own: what was shown its place is only half found, whatever the game counts.</summary>
    private static float Own => placed.Scene == Scenes.Active && placed.All > 0 ? 1 - 0.5f * placed.Shown / placed.All : 1;

    /// <summary>Something is where it belongs.</summary>
    /// <param name="isAlone">Nobody has shown it the way.</param>
    public static void CountFound(bool isAlone)
    {
        var (all, shown) = placed.Scene == Scenes.Active ? (placed.All, placed.Shown) : (0, 0);
        placed = (Scenes.Active, all + 1, shown + (isAlone ? 0 : 1));
    }

    /// <summary>100 for the quick, 0 for the slow, and all between.</summary>
    public static float TimingScore(float time, float minTime, float maxTime)
    {
        if (time <= minTime)
        {
            return 100;
        }
        return time >= maxTime ? 0 : 100 - (time - minTime) / (maxTime - minTime) * 100;
    }

    /// <summary>A play only appends; nothing stored is ever rewritten. What went on without a touch tells nothing of the child.</summary>
    public static void Append(string skill, float score)
    {
        if (ReturnProtocol.WasPlayed)
        {
            Store.Set(skill, $"{Store.Text(skill)}{(score * Own).ToString("G7", CultureInfo.InvariantCulture)}|");
        }
    }

    /// <summary>How well one play of a game went; the sum and the number of all stay.</summary>
    public static void KeepResult(string scene, float score)
    {
        if (!ReturnProtocol.WasPlayed)
        {
            return;
        }
        var (sum, count) = Results(scene);
        Store.Set(ResultKey(scene), sum + score * Own);
        Store.Set(ResultKey(scene) + "Count", count + 1);
    }

    public static (float Sum, int Count) Results(string scene) => (Store.Number(ResultKey(scene)), Store.Int(ResultKey(scene) + "Count"));

    public static void CountPlay() => Store.Set("ActivityPlayed", Store.Int("ActivityPlayed") + 1);

    /// <summary>Under the scene's own name, which must not cost the family anything else of that name.</summary>
    public static void MarkPlayed()
    {
        if (!Store.Has(Scenes.Active.Name))
        {
            Store.Set(Scenes.Active.Name, 1);
        }
    }

    /// <summary>Each scene stands in a badge's list once.</summary>
    public static void AddBadge(string badge) => Badges.Add(badge, Scenes.Active.Name);

    /// <summary>All that was appended; what can't be read is left out.</summary>
    public static IReadOnlyList<float> Scores(string skill) =>
    [
        .. Store.Text(skill).Split('|')[..^1]
            .Select(piece => float.TryParse(piece.Replace('٫', '.'), CultureInfo.InvariantCulture, out var score) ? score : float.NaN).Where(float.IsFinite),
    ];

    /// <summary>
    /// For a game that keeps no score itself: of all that there is to find out in it, what the child has found out alone. Where there is
    /// nothing to err in, there is no score.
    /// </summary>
    /// <param name="scene">As the catalogue knows it.</param>
    /// <param name="helped">How often the child waited for a hint or was wrong.</param>
    public static void AppendHelped(string scene, int helped)
    {
        AddMedals(scene);
        if (Trained(scene)?.finds is > 0 and var toFind)
        {
            AppendTo(scene, 100f * toFind / (toFind + helped));
        }
    }

    /// <summary>For a game that counts what was right: a score for each skill that it trains, as its line in the catalogue says.</summary>
    public static void KeepScore(float score)
    {
        var scene = Catalogue.ResolveSceneName(Scenes.Active.Name);
        AddMedals(scene);
        AppendTo(scene, score);
    }

    private static void AppendTo(string scene, float score)
    {
        KeepResult(scene, score);
        foreach (var skill in Trained(scene)?.trains ?? [])
        {
            Append(skill, score);
        }
    }

    private static void AddMedals(string scene)
    {
        foreach (var medal in Trained(scene)?.medals ?? [])
        {
            AddBadge(medal);
        }
    }

    /// <summary>What its line in the catalogue says of it, or that of its section.</summary>
    private static GamePurchaseData? Trained(string scene) =>
        Catalogue.Of(scene) is { trains.Count: 0 } game ? Catalogue.Of(game.section) : Catalogue.Of(scene);

    private static string ResultKey(string scene) => scene + "_Result";
}

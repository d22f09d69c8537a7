using System.Globalization;

namespace Velundra.Services;

/// <summary>What the parents' report is made of: scores of each skill, badges, and how often was played.</summary>
public static class SkillRecords
{
    /// <summary>100 for the quick, 0 for the slow, and all between.</summary>
    public static float TimingScore(float time, float minTime, float maxTime)
    {
        if (time <= minTime)
        {
            return 100;
        }
        return time >= maxTime ? 0 : 100 - (time - minTime) / (maxTime - minTime) * 100;
    }

    /// <summary>A play only appends; nothing stored is ever rewritten.</summary>
    public static void Append(string skill, float score) =>
        Store.Set(skill, $"{Store.Text(skill)}{score.ToString("G7", CultureInfo.InvariantCulture)}|");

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
    public static void AddBadge(string badge)
    {
        var scenes = Store.Text(badge);
        if (!scenes.Split('|').Contains(Scenes.Active.Name))
        {
            Store.Set(badge, $"{scenes}{Scenes.Active.Name}|");
        }
    }
}

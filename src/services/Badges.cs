namespace Velundra.Services;

/// <summary>Lists of scenes in which a child has spent long enough, one for each kind of badge; the parents' medals count them.</summary>
public static class Badges
{
    /// <summary>Each scene counts once.</summary>
    public static void Add(string list, string scene)
    {
        var scenes = Store.Text(list);
        if (!scenes.Split('|').Contains(scene))
        {
            Store.Set(list, $"{scenes}{scene}|");
        }
    }

    /// <summary>Seconds that count for a badge, of all visits so far.</summary>
    public static float TimeSpent(string list) => Store.Number(list + "Seconds");

    public static void KeepTime(string list, float seconds)
    {
        if (seconds > TimeSpent(list))
        {
            Store.Set(list + "Seconds", seconds);
        }
    }
}

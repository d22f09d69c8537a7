namespace Velundra.Games.Cooking.Common;

/// <summary>
/// On some days somebody has a wish, and whoever doesn't look misses it. On all others the child makes what it likes: every choice is
/// right, and there is no mark.
/// </summary>
internal static class WishDay
{
    /// <summary>The first play is the child's own. The first wish comes with the second, and then with every third.</summary>
    public static bool IsToday => Plays.Number % 3 == 2;
}

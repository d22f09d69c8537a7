namespace Velundra.Games.Cooking.Common.Products;

/// <summary>That was no food: whatever was to take it has the hiccups for a while, and only then takes the next.</summary>
public static class Hiccups
{
    /// <param name="place">Where it was let go.</param>
    /// <param name="times">One each second.</param>
    /// <param name="hiccup">How that looks and sounds.</param>
    public static IEnumerator<Wait> Have(DropPlace place, int times, Action hiccup)
    {
        place.IsBusy = true;
        for (var time = 0; time < times; time++)
        {
            yield return Wait.Seconds(1);
            hiccup();
        }
        place.IsBusy = false;
    }
}

namespace Velundra.Kit;

/// <summary>Mixes what a list holds.</summary>
public static class ListExtensions
{
    /// <summary>Every arrangement is equally likely.</summary>
    public static void Shuffle<T>(this IList<T> list) => Chance.Shuffle(list);
}

namespace Velundra.Parents.Feed;

internal static class Copies
{
    /// <summary>As many copies of a template as there are records; those that were made before are used again.</summary>
    public static void Fill<T>(this T template, List<T> known, int count)
        where T : Component
    {
        template.Object.ActiveSelf = false;
        while (known.Count < count)
        {
            var copy = template.Object.Copy(template.Object.Parent);
            copy.SiblingIndex = template.Object.SiblingIndex;
            known.Add(copy.Need<T>());
        }
        for (var i = 0; i < known.Count; i++)
        {
            known[i].Object.ActiveSelf = i < count;
        }
    }
}

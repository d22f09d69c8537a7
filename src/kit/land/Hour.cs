namespace Velundra.Kit;

/// <summary>The hub's pictures in the light of the hour. Some are there at night only.</summary>
internal static class Hour
{
    private static readonly HashSet<string> OnlyAtNight = ["night-stars", "village-lights"];

    public static Picture? Lit(string name)
    {
        var hour = Landscape.Hour;
        if (OnlyAtNight.Contains(name) && hour != "night")
        {
            return null;
        }
        name = hour == "night" ? name.Replace("sun", "moon", StringComparison.Ordinal) : name;
        return Content.Picture(Content.HasPicture($"land/{hour}/{name}") ? $"land/{hour}/{name}" : $"land/{name}");
    }
}

/// <summary>Shows one of the hub's pictures as it looks at this hour.</summary>
[InBundles]
public sealed class InHour : Component
{
    public string picture = "";

    protected override void OnCreate() => Need<SpriteRenderer>().Picture = Hour.Lit(picture);
}

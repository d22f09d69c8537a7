namespace Velundra.Services;

/// <summary>
/// The child that plays here, as its grown-ups have described it. It stays on this machine: reports know at most the age.
/// </summary>
public static class ChildProfile
{
    /// <summary>In years: the youngest group is two or younger, the oldest seven or older.</summary>
    public const int Youngest = 2, Oldest = 7;

    private const string NameKey = "ChildName";
    private const string AgeKey = "child_age";
    private const string ProfileKey = "Sex";

    /// <summary>Chosen on the first visit, before the profile is there.</summary>
    private const string EarlyChoice = "SexOnFirstVisit";

    /// <summary>Empty while nobody has told it.</summary>
    public static string Name
    {
        get => Store.Text(NameKey).Trim();
        set => Store.Set(NameKey, value.Trim());
    }

    /// <summary>Children are called by the first of their names.</summary>
    public static string FirstName => Name.Split(' ')[0];

    /// <summary>A text that speaks of any child speaks of this one as soon as it has a name.</summary>
    public static string SpeakOf(string text) => Name.Length > 0 ? text.Replace("فرزندتان", FirstName).Replace("فرزندتون", FirstName) : text;

    /// <summary>Null while nobody has told it.</summary>
    public static int? Age => AgeGroup + Youngest;

    /// <summary>The place in the list of ages from which the grown-ups chose: 0 for the youngest. This is what is stored.</summary>
    public static int? AgeGroup
    {
        get => Store.Has(AgeKey) ? Math.Clamp(Store.Int(AgeKey), 0, Oldest - Youngest) : null;
        set
        {
            if (value is { } group)
            {
                Store.Set(AgeKey, group);
            }
            else
            {
                Store.Delete(AgeKey);
            }
        }
    }

    /// <summary>The family's first visit is done. What stands under the key begins with 0 for a boy and tells no more than the family has chosen.</summary>
    public static bool IsThere => Store.Has(ProfileKey);

    /// <summary>A boy is 0 and a girl 1; null while the family has not chosen.</summary>
    public static int? Sex
    {
        get => Store.Text(ProfileKey) switch
        {
            "0|" => 0,
            "1|" => 1,
            _ => null,
        };
        set => Store.Set(IsThere ? ProfileKey : EarlyChoice, $"{value}|");
    }

    /// <summary>An existing one is left alone.</summary>
    public static void Begin()
    {
        if (!IsThere)
        {
            Store.Set(ProfileKey, Store.Text(EarlyChoice, "0"));
        }
    }
}

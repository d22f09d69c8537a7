using System.Globalization;

namespace Velundra.Parents.Medals;

/// <summary>One medal, as it shines and as it still waits.</summary>
public sealed record Medalion
{
    /// <summary>Of the list that games write.</summary>
    public string key = "";

    /// <summary>So many different games, films or books.</summary>
    public int requireCount;
    public SceneObject medalObj = null!;
    public SceneObject inActiveMedalObj = null!;

    /// <summary>Below the one that waits: how far the child has got.</summary>
    public Label? progress;
}

/// <summary>The medals that the child has earned by playing; those stand first.</summary>
public sealed class Medals : Component
{
    /// <summary>Off: it is enough that the child has begun.</summary>
    public bool isMedals = true;
    public ScrollView s = null!;
    public List<Medalion> medals = [];

    protected override void OnEnable()
    {
        foreach (var medal in medals)
        {
            var count = Store.Text(medal.key).Split('|').Length - 1;
            var isEarned = Store.Has(medal.key) && (!isMedals || count >= medal.requireCount);
            medal.medalObj.ActiveSelf = isEarned;
            medal.inActiveMedalObj.ActiveSelf = !isEarned;
            if (medal.requireCount > 1)
            {
                medal.progress?.Text = string.Create(CultureInfo.InvariantCulture, $"{count} از {medal.requireCount}");
            }
        }
        foreach (var medal in medals.Where(medal => medal.medalObj.ActiveSelf))
        {
            medal.medalObj.SiblingIndex = 0;
        }
        s.HorizontalPosition = 1;
    }
}

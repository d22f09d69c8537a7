namespace Velundra.Kit;

/// <summary>
/// Chance that is shuffled, not drawn: nothing comes twice before all have come, over replays and restarts too. Each deck
/// has a name, under which it remembers what has come.
/// <code>var thing = Deck.Draw("Gun.things", listObjectGun);</code>
/// </summary>
public static class Deck
{
    public static T Draw<T>(string name, IReadOnlyList<T> cards) => cards[Draw(name, cards.Count)];

    /// <summary>Several at once, no two alike.</summary>
    public static List<T> Draw<T>(string name, IReadOnlyList<T> cards, int count)
    {
        var drawn = new List<int>();
        while (drawn.Count < Math.Min(count, cards.Count))
        {
            drawn.Add(Draw(name, cards.Count, card => !drawn.Contains(card)));
        }
        return drawn.ConvertAll(card => cards[card]);
    }

    /// <summary>One of the clips, each in its turn; the first one's name is the deck's.</summary>
    public static SoundClip? Draw(IReadOnlyList<SoundClip?> clips) => clips.Count == 0 ? null : Draw(clips[0]?.Name ?? "", clips);

    /// <param name="name">The deck.</param>
    /// <param name="count">Cards are numbered from 0 to below this.</param>
    /// <param name="fits">Whether this card will do now; those left out keep their turn.</param>
    public static int Draw(string name, int count, Func<int, bool>? fits = null)
    {
        var key = $"Deck.{name}";
        // The last one drawn, then all that have come in this round.
        var known = Store.Text(key).Split('|', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse).ToList();
        var (last, come) = (known.Count > 0 ? known[0] : -1, known.Skip(1).ToList());
        var fitting = Enumerable.Range(0, count).Where(card => fits?.Invoke(card) != false).ToList();
        var left = fitting.Except(come).ToList();
        if (left.Count == 0)
        {
            come.RemoveAll(fitting.Contains);
            left = fitting;
        }
        if (left.Count > 1)
        {
            left.Remove(last);
        }
        var drawn = Chance.Pick(left);
        Store.Set(key, string.Join('|', come.Prepend(drawn).Append(drawn)));
        return drawn;
    }
}

using System.Text;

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
        var (last, come) = Read(Store.Text(key));
        var (left, fitting) = (new List<int>(), new List<int>());
        for (var card = 0; card < count; card++)
        {
            if (fits?.Invoke(card) != false)
            {
                fitting.Add(card);
                if (!come.Contains(card))
                {
                    left.Add(card);
                }
            }
        }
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
        come.Add(drawn);
        Store.Set(key, Write(drawn, come));
        return drawn;
    }

    /// <summary>The last one drawn, then all that have come in this round. Every game begins here: plain loops are ready at once.</summary>
    private static (int Last, List<int> Come) Read(string text)
    {
        var (last, come) = (-1, new List<int>());
        foreach (var written in text.Split('|', StringSplitOptions.RemoveEmptyEntries))
        {
            // What another version has written must not keep a child from its game.
            if (!int.TryParse(written, out var card))
            {
                continue;
            }
            if (last < 0)
            {
                last = card;
            }
            else
            {
                come.Add(card);
            }
        }
        return (last, come);
    }

    private static string Write(int last, List<int> come)
    {
        var text = new StringBuilder().Append(last);
        foreach (var card in come)
        {
            text.Append('|').Append(card);
        }
        return text.ToString();
    }
}

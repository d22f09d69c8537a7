using System.Globalization;

namespace Velundra.Parents.Feed;

/// <summary>The card of a message to the parents.</summary>
public sealed class Councle : Component
{
    public OpensMessages feed = null!;
    public Label titleText = null!;
    public Label time = null!;

    /// <summary>Shows how the message begins; a list has no room for it.</summary>
    public Label? beginning;
    public int letters = 92;

    /// <summary>Stands before the time, and says whether it is today's.</summary>
    public Label? whose;

    /// <summary>The whole message.</summary>
    [NotInScene]
    public string[] hiddenTexts = [""];

    /// <summary>The code of its weekday.</summary>
    [NotInScene]
    public string stringDay = "";

    /// <summary>The weekday's code: Saturday is 0, with it the week begins.</summary>
    public static string Today => $"{((int)Clock.Today.DayOfWeek + 1) % 7}";

    /// <summary>Today's message, or else the one of the day that is past least: not every day has its own. Of several the last one counts.</summary>
    public static Councle? Latest(IEnumerable<Councle> week) => week.Reverse().MinBy(
        card => int.TryParse(card.stringDay, NumberStyles.None, CultureInfo.InvariantCulture, out var day) && day < 7 ? (int.Parse(Today, CultureInfo.InvariantCulture) - day + 7) % 7 : 7);

    public void Open() => feed.OpenCounclePanel(this);

    public void Set(string title, string message, string timeText, string day)
    {
        (titleText.Markup, time.Markup) = (false, false);
        (titleText.Text, time.Text, hiddenTexts, stringDay) = (title, timeText, [message], day);
        whose?.Text = day == Today ? "پیامِ امروز،" : "پیامِ";
        beginning?.Markup = false;
        beginning?.Text = Beginning(message, letters);
        Object.ActiveSelf = true;
    }

    /// <summary>Whole words, as far as they fit; after the last one stand three dots, not four.</summary>
    private static string Beginning(string text, int letters)
    {
        text = text.Split('\n')[0];
        return text.Length <= letters ? text : text[..Math.Max(1, text.LastIndexOf(' ', letters))].TrimEnd(' ', '.', '…', '،', '؛', ':') + "…";
    }
}

/*
 * Turns one string into a column of label copies: Show destroys the copies of the last text,
 * splits the new one at blank lines, and has Put make one or two labels for each piece. The list
 * shown holds just the copies, so the templates outlast every change of text.
 */
namespace Velundra.Parents.Feed;

/// <summary>A long text in paragraphs, in a column. A short line with more below it is a heading.</summary>
public sealed class ArticleText : Component
{
    private const int LongestHeading = 50, MostParagraphs = 80;
    private const string Ends = ".!:»…؛،";

    /// <summary>Copied for each.</summary>
    public Label heading = null!;
    public Label paragraph = null!;

    private readonly List<SceneObject> shown = [];

    /// <summary>All of it.</summary>
    [NotInScene]
    public string Text { get; private set; } = "";

    public void Show(string text)
    {
        Text = text;
        foreach (var old in shown)
        {
            old.Destroy();
        }
        shown.Clear();
        foreach (var piece in text.Split("\n\n", StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Take(MostParagraphs))
        {
            // In "Sleep\nGo to bed early" end is 5, so "Sleep" becomes the heading; "Sleep.\nGo to
            // bed early" stays one paragraph, as the dot is in Ends. Without a line break end is
            // -1, and the range test fails before piece[end - 1] is read.
            var end = piece.IndexOf('\n');
            var hasHeading = end is > 0 and <= LongestHeading && !Ends.Contains(piece[end - 1]);
            if (hasHeading)
            {
                Put(heading, piece[..end]);
            }
            Put(paragraph, hasHeading ? piece[(end + 1)..] : piece);
        }
    }

    private void Put(Label template, string text)
    {
        var copy = template.Object.Copy(template.Object.Parent);
        var label = copy.Need<Label>();
        label.Markup = false;
        label.Text = text;
        copy.ActiveSelf = true;
        shown.Add(copy);
    }
}

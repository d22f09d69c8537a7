namespace Velundra.Spare;

/// <summary>Types the lines of a text one after another, each in the place of the last.</summary>
public sealed class TextAnim : Component
{
    public Label? _text;

    /// <summary>Seconds after each letter.</summary>
    public float timeBtwnChars;

    /// <summary>Seconds between two lines.</summary>
    public float timeBtwnWords;

    private string whole = "";
    private Routine? typing;

    public void loadtext()
    {
        if (!_text.Exists())
        {
            return;
        }
        // Asked again while it types, it begins with the first line again.
        if (typing is null or { IsDone: true })
        {
            whole = _text.Text;
        }
        Stop(typing);
        typing = Run(Type(_text, whole.Split('\n')));
    }

    protected override void OnDisable()
    {
        if (typing is { IsDone: false } && _text.Exists())
        {
            (_text.Text, _text.Revealed) = (whole, int.MaxValue);
        }
        typing = null;
    }

    private IEnumerator<Wait> Type(Label text, string[] lines)
    {
        for (var i = 0; i < lines.Length; i++)
        {
            (text.Revealed, text.Text) = (0, lines[i]);
            yield return Wait.Seconds(timeBtwnChars);
            for (var shown = 1; shown <= text.Length; shown++)
            {
                text.Revealed = shown;
                yield return Wait.Seconds(timeBtwnChars);
            }
            if (i < lines.Length - 1)
            {
                yield return Wait.Seconds(timeBtwnWords);
            }
        }
        text.Revealed = int.MaxValue;
    }
}

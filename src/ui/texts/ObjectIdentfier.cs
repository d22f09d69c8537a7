namespace Velundra.Ui;

/// <summary>
/// The caption of a game that names what the child has touched. It is as wide as the name; a scene gets it with
/// &lt;Use template="ObjectCaption" /&gt;.
/// </summary>
public sealed class ObjectIdentfier : Component
{
    /// <summary>Names longer than this are written smaller.</summary>
    public float longestName = 1100;

    public Animator? anim;

    /// <summary>States of the animator.</summary>
    public string appear = "Appear";
    public string disappear = "Disappear";

    public Label? objectName;

    /// <summary>The same words behind it.</summary>
    public Label? shadowText;

    private string clip = "";
    private bool manualDissapearing;
    private double goesAt;

    /// <summary>Until the next finger is lifted.</summary>
    public static void ShowObjectName(string name) => Find.First<ObjectIdentfier>()?.Show(name);

    /// <summary>For so many seconds. The caller runs it.</summary>
    public static IEnumerator<Wait> ShowObjectNameAndDissapear(string name, float time)
    {
        if (Find.First<ObjectIdentfier>() is not { } caption)
        {
            yield break;
        }
        caption.manualDissapearing = true;
        caption.Show(name);
        // The caption itself knows when to go: the caller may be gone by then, and a newer name has its own time.
        caption.goesAt = Clock.Now + time;
        yield return Wait.Seconds(time);
    }

    protected override void OnFrame()
    {
        var goes = manualDissapearing ? Clock.Now >= goesAt : Touches.First is { IsOver: true };
        if (goes && clip != "" && clip != disappear)
        {
            Play(disappear);
            manualDissapearing = false;
        }
    }

    private void Show(string name)
    {
        Write(objectName, name);
        Write(shadowText, name);
        Play(appear);
    }

    private void Write(Label? label, string name)
    {
        if (!label.Exists())
        {
            return;
        }
        label.Text = name;
        var element = label.Element;
        element.SizeDelta = element.SizeDelta with { X = float.NaN };
        if (element.Width > longestName)
        {
            element.Width = longestName;
        }
    }

    private void Play(string state)
    {
        clip = state;
        anim?.Play(state, 0);
    }
}

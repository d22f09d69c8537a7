namespace Velundra.Parents.Menu;

/// <summary>
/// A bell for the next break: so many minutes from now on, wherever the child is by then. It lives on while scenes come and
/// go, and knows no day; that is what the day's limit is for.
/// </summary>
public sealed class DropdownHandler : Component
{
    private static readonly float[] Minutes = [0, 10, 20, 30, 60, 120, 180];
    private static readonly string[] Labels = ["بدون زنگ", "۱۰ دقیقه", "۲۰ دقیقه", "۳۰ دقیقه", "۱ ساعت", "۲ ساعت", "۳ ساعت"];

    private static DropdownHandler? kept;

    /// <summary>Shown when the time has come.</summary>
    public string objectToActivate = "";

    private Routine? countdown;
    private int chosen;

    /// <summary>The bell that runs, whatever scene it was set in.</summary>
    public static DropdownHandler? Here => kept.Exists() ? kept : null;

    /// <summary>Each opening of the menu has a list of its own.</summary>
    public void Use(DropDown list)
    {
        list.Options = Labels;
        list.Value = chosen;
        list.ShowCaption();
        list.Changed += Choose;
    }

    protected override void OnCreate()
    {
        if (Here is not null && kept != this)
        {
            Object.Destroy();
            return;
        }
        kept = this;
        Scenes.Keep(Object);
    }

    private void Choose(int option)
    {
        chosen = option;
        Stop(countdown);
        if (Minutes.ElementAtOrDefault(option) is > 0 and var minutes)
        {
            countdown = Run(Ring(minutes * 60));
        }
    }

    private IEnumerator<Wait> Ring(float seconds)
    {
        yield return Wait.Seconds(seconds);
        chosen = 0;
        foreach (var card in Find.All<UpdateSettingButtonAnimatorState>(inactive: true))
        {
            // So that the same time can be chosen once more.
            card.dd?.Value = 0;
        }
        if (Scenes.Put(objectToActivate) is { } notice)
        {
            // The next game may just be opening by itself.
            Scenes.Keep(notice);
        }
    }
}

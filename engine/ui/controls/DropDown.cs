namespace Velundra.Engine;

/// <summary>
/// Shows one of several texts; a tap opens the list of all. The list is an element below it that begins hidden, with
/// one model line in it that has a label. A tap beside the open list closes it.
/// </summary>
[InBundles]
public class DropDown : Button
{
    private readonly List<SceneObject> lines = [];
    private SceneObject? curtain;
    private Vector2 listPlace;
    private int value;

    public string[] Options { get; set; } = [];

    /// <summary>Shows the chosen text.</summary>
    public Label? Caption { get; set; }

    public SceneObject? List { get; set; }

    /// <summary>The model line in the list.</summary>
    public SceneObject? Line { get; set; }

    /// <summary>The number of the chosen option, from 0.</summary>
    public int Value
    {
        get => value;
        set
        {
            var wanted = IsCreated ? Math.Clamp(value, 0, Math.Max(0, Options.Length - 1)) : value;
            if (this.value == wanted)
            {
                return;
            }
            this.value = wanted;
            ShowCaption();
            if (IsCreated)
            {
                Change?.Invoke();
                Changed?.Invoke(wanted);
            }
        }
    }

    public Operation? Change { get; set; }

    public event Action<int>? Changed;

    public bool IsOpen => curtain.Exists();

    /// <summary>Call it after changing <see cref="Options"/>.</summary>
    public void ShowCaption()
    {
        if (Caption.Exists())
        {
            Caption.Text = value < Options.Length ? Options[value] : "";
        }
    }

    public void Open()
    {
        if (IsOpen || !List.Exists() || !Line.Exists() || Object.GetAbove<Canvas>() is not { } canvas)
        {
            return;
        }
        // Above everything else, and out of whatever list the control itself may lie in.
        curtain = new SceneObject("Curtain", canvas.Object);
        curtain.Add<Element>().Anchor = Anchor.Fill;
        curtain.Add<TouchArea>();
        curtain.Add<Button>().Clicked += Close;
        listPlace = List.LocalPosition;
        List.SetParent(canvas.Object);
        List.ActiveSelf = true;
        KeepOnScreen(List, canvas);
        Line.ActiveSelf = false;
        for (var i = 0; i < Options.Length; i++)
        {
            AddLine(i);
        }
    }

    public void Close()
    {
        if (!IsOpen)
        {
            return;
        }
        curtain!.Destroy();
        curtain = null;
        foreach (var line in lines)
        {
            line.Destroy();
        }
        lines.Clear();
        if (List.Exists())
        {
            List.ActiveSelf = false;
            List.SetParent(Object, keepPlace: false);
            List.LocalPosition = listPlace;
        }
    }

    protected internal override void OnCreate()
    {
        base.OnCreate();
        Value = value;
        ShowCaption();
        List.Switch(false);
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        Close();
    }

    protected override void OnPushed() => Open();

    /// <summary>A list that would hang out at the foot of the screen opens higher.</summary>
    private static void KeepOnScreen(SceneObject list, Canvas canvas)
    {
        if (list.Get<Element>() is { } element)
        {
            var foot = list.LocalPosition.Y + element.Rect.Top;
            list.LocalPosition += new Vector2(0, Math.Max(0, Interface.Margin - canvas.Size.Y / 2 - foot));
        }
    }

    private void AddLine(int index)
    {
        var line = Line!.Copy(Line.Parent);
        line.ActiveSelf = true;
        lines.Add(line);
        foreach (var label in line.GetBelow<Label>())
        {
            label.Text = Options[index];
        }
        var button = line.Get<Button>() ?? line.Add<Button>();
        button.Clicked += () =>
        {
            Value = index;
            Close();
        };
    }
}

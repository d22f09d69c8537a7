namespace Velundra.Ui;

/// <summary>Where it can be seen, Tab is its own.</summary>
public interface ITakesTab
{
    bool TakesTab { get; }
}

/// <summary>
/// The grown-ups' side without a mouse: Tab goes on to the next thing that can be pressed on what lies on top, with shift to the one
/// before, Enter presses it, and Up and Down move the page. A ring shows where one is, until a finger or the mouse takes over.
/// </summary>
public sealed class WalksByKeys : Component
{
    private const float Around = 12, Step = 320;

    private static WalksByKeys? here;

    /// <summary>Whoever closes a page is where he opened it.</summary>
    private readonly Dictionary<SceneObject, Component> places = [];

    /// <summary>Walked when nothing lies on top.</summary>
    public SceneObject page = null!;
    public Element ring = null!;

    /// <summary>Enter belongs to what the ring shows.</summary>
    public static bool HasChosen => here?.Shown is not null;

    private SceneObject Front => (LeavesWithEscape.Top ?? page) is var top && top.GetBelow<DropDown>().FirstOrDefault(one => one.IsOpen) is { } open ? open.List! : top;

    private Component? Chosen => places.Count > 0 && places.GetValueOrDefault(Front) is { } one && one.Exists() && one.Object.IsActive ? one : null;

    /// <summary>What no finger could press, keys don't press either: a child may hold the device by now.</summary>
    private Button? Shown => Chosen is Button button && IsOnTop(button) ? button : null;

    protected override void OnEnable()
    {
        here = this;
        Typing.Pressed += PressKey;
    }

    protected override void OnDisable()
    {
        here = null;
        Typing.Pressed -= PressKey;
    }

    protected override void OnLateFrame()
    {
        if (Touches.First is not null)
        {
            places.Clear();
        }
        var button = Shown;
        ring.Object.ActiveSelf = button is not null;
        if (button is not null)
        {
            var (low, high) = Corners(button, ring.Object.Parent!);
            ring.Object.LocalPosition = (low + high) / 2;
            ring.Size = high - low + new Vector2(2 * Around);
        }
    }

    /// <summary>A button without any size only lends others what it does.</summary>
    private static bool CanBeChosen(Component one) =>
        (one is Button { IsUsable: true } && one.Need<Element>().Width > 0) || (one is InputField { Interactable: true } && Group.IsInteractable(one.Object));

    private static bool IsOnTop(Button button)
    {
        var rect = button.Need<Element>().Rect;
        var hit = Interface.At(button.Object.ToWorld(new Vector2(rect.MidX, rect.MidY)));
        while (hit is not null && hit != button.Object)
        {
            hit = hit.Parent;
        }
        return hit is not null;
    }

    private static (Vector2 Low, Vector2 High) Corners(Component thing, SceneObject space)
    {
        var rect = thing.Need<Element>().Rect;
        return (space.ToLocal(thing.Object.ToWorld(new Vector2(rect.Left, rect.Top))), space.ToLocal(thing.Object.ToWorld(new Vector2(rect.Right, rect.Bottom))));
    }

    private void PressKey(EditKey key, bool shift)
    {
        // Whoever writes has these keys for the text.
        if (InputField.Focused is not null)
        {
            return;
        }
        switch (key)
        {
            case EditKey.Tab when !Front.GetBelow<ITakesTab>().Any(one => one.TakesTab):
                Go(shift ? -1 : 1);
                break;
            case EditKey.Enter when Shown is { IsUsable: true } button:
                button.Push();
                break;
            case EditKey.Up or EditKey.Down when Front.GetBelow<ScrollView>().FirstOrDefault(list => list.Vertical) is { } list:
                list.WayAhead = new Vector2(0, key == EditKey.Down ? Step : -Step);
                break;
        }
    }

    private void Go(int step)
    {
        var all = Front.GetBelow<Component>().Where(CanBeChosen).ToList();
        if (all.Count == 0)
        {
            return;
        }
        var place = Chosen is { } before ? all.IndexOf(before) : -1;
        // Who is asked for a name or a number begins there.
        var first = Math.Max(0, all.FindIndex(one => one.Get<EntersWith>() is not null));
        var chosen = all[place < 0 ? (step > 0 ? first : all.Count - 1) : (place + step + all.Count) % all.Count];
        places[Front] = chosen;
        (chosen as InputField)?.Focus();
        for (var above = chosen.Object.Parent; above is not null; above = above.Parent)
        {
            if (above.Get<ScrollView>() is { Content: { } content } list)
            {
                BringIntoSight(chosen, list, content);
            }
        }
    }

    private static void BringIntoSight(Component chosen, ScrollView list, Element content)
    {
        var window = list.Viewport ?? list.Need<Element>();
        var (low, high) = Corners(chosen, window.Object);
        var (rect, room) = (window.Rect, content.Size - window.Size);
        list.Velocity = default;
        if (list.Vertical && room.Y > 0)
        {
            list.VerticalPosition = Math.Clamp(list.VerticalPosition + Beyond(low.Y, high.Y, rect.Top, rect.Bottom) / room.Y, 0, 1);
        }
        if (list.Horizontal && room.X > 0)
        {
            list.HorizontalPosition = Math.Clamp(list.HorizontalPosition + Beyond(low.X, high.X, rect.Left, rect.Right) / room.X, 0, 1);
        }
    }

    /// <summary>How far something with its ring has left the window: above or at the right it is more than 0.</summary>
    private static float Beyond(float low, float high, float from, float to) =>
        high + 2 * Around > to ? high + 2 * Around - to : Math.Min(0, low - 2 * Around - from);
}

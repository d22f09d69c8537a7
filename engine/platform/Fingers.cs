namespace Velundra.Engine;

/// <summary>
/// Turns what happens on the window's glass into touches. The mouse is finger 0; real fingers get the lowest free
/// number from 1. Each press is told once, from its beginning to its end or its loss.
/// </summary>
internal sealed class Fingers
{
    private const int Most = 11;

    /// <summary>Stands for the mouse where the devices of fingers stand.</summary>
    public const ulong Mouse = ulong.MaxValue;

    private readonly ulong?[] held = new ulong?[Most];
    private readonly Vector2[] places = new Vector2[Most];
    private uint buttons;

    public ViewArea Area { get; set; }

    public bool Holds(ulong device) => Array.IndexOf(held, device) >= 0;

    /// <summary>
    /// A small hand presses whatever lies under it: any button of the mouse, or several. Together they are one finger, and it
    /// is lifted with the last of them.
    /// </summary>
    public void PressButton(int button, Vector2 point)
    {
        buttons |= 1u << button;
        Press(Mouse, point);
    }

    public void ReleaseButton(int button, Vector2 point)
    {
        buttons &= ~(1u << button);
        if (buttons == 0)
        {
            Release(Mouse, point);
        }
    }

    public void Press(ulong device, Vector2 point)
    {
        var id = device == Mouse ? 0 : Array.IndexOf(held, null, 1);
        // Some screens report a finger as a mouse as well: while anything is down, the mouse is that.
        var isDouble = device == Mouse && Array.Exists(held, other => other is not null);
        // The bars beside the view are not the app's.
        if (id >= 0 && !isDouble && !Holds(device) && Area.ToView(point, out var place))
        {
            held[id] = device;
            Tell(id, TouchPhase.Began, place);
        }
    }

    public void Move(ulong device, Vector2 point)
    {
        Area.ToView(point, out var place);
        if (device == Mouse)
        {
            Touches.Hover = place;
        }
        var id = Array.IndexOf(held, device);
        if (id >= 0 && place != places[id])
        {
            Tell(id, TouchPhase.Moved, place);
        }
    }

    public void Release(ulong device, Vector2 point)
    {
        Area.ToView(point, out var place);
        Let(device, TouchPhase.Ended, place);
    }

    public void Cancel(ulong device) => Let(device, TouchPhase.Cancelled, null);

    /// <summary>The window no longer hears of the pointers: nobody would ever release what is held.</summary>
    public void CancelAll()
    {
        buttons = 0;
        foreach (var device in held)
        {
            if (device is { } known)
            {
                Cancel(known);
            }
        }
    }

    private void Let(ulong device, TouchPhase phase, Vector2? place)
    {
        var id = Array.IndexOf(held, device);
        if (id >= 0)
        {
            held[id] = null;
            Tell(id, phase, place ?? places[id]);
        }
    }

    private void Tell(int id, TouchPhase phase, Vector2 place)
    {
        places[id] = place;
        Touches.Feed(id, phase, place);
    }
}

namespace Velundra.Engine;

/// <summary>Keys that an input field or a page acts on; letters arrive as text.</summary>
public enum EditKey
{
    Enter,
    Back,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    Tab,
    EraseBefore,
    EraseAfter,
    SelectAll,
    Copy,
    Cut,
    Paste,
}

/// <summary>
/// The keyboard as input fields need it. A field begins typing when it gets the focus and ends it when it loses it;
/// only in between is there text, so that an input method shows itself only where one can write.
/// </summary>
public static class Typing
{
    /// <summary>Finished text, as the keyboard layout or the input method wrote it.</summary>
    public static event Action<string>? Entered;

    /// <summary>Text still being composed, to be shown until the next call replaces it, and the caret in it.</summary>
    public static event Action<string, int>? Composing;

    /// <summary>A key, and whether shift is held. Comes without a field, too: Back is the key that leaves a page.</summary>
    public static event Action<EditKey, bool>? Pressed;

    internal static event Action? Changed;

    private static readonly HashSet<EditKey> Held = [];

    public static bool IsOn { get; private set; }

    /// <summary>Place of the field in the view, so that the input method's list opens beside it.</summary>
    public static SKRect Place { get; private set; }

    /// <summary>Whether a key is down now, for what moves as long as it is held; never while somebody writes.</summary>
    public static bool IsHeld(EditKey key) => !IsOn && Held.Contains(key);

    public static void Begin(SKRect place)
    {
        Place = place;
        IsOn = true;
        Changed?.Invoke();
    }

    public static void End()
    {
        IsOn = false;
        Changed?.Invoke();
    }

    /// <summary>Called by the window, and by tests that type.</summary>
    public static void Feed(string text)
    {
        if (IsOn)
        {
            Entered?.Invoke(text);
        }
    }

    public static void FeedComposition(string text, int caret)
    {
        if (IsOn)
        {
            Composing?.Invoke(text, caret);
        }
    }

    public static void Feed(EditKey key, bool shift = false) => Pressed?.Invoke(key, shift);

    public static void Hold(EditKey key, bool isHeld)
    {
        if (isHeld)
        {
            Held.Add(key);
        }
        else
        {
            Held.Remove(key);
        }
    }
}

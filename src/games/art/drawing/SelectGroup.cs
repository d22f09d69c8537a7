/*
 * Remembers one chosen button; selecting another puts the old one back before the new one stands
 * out, and selecting the same again does nothing.
 */
namespace Velundra.Games.Art.Drawing;

/// <summary>Of the buttons below it, one is chosen.</summary>
public sealed class SelectGroup : Component
{
    [NotInScene]
    public Select_BTN? currentSelected { get; private set; }

    public void Select(Select_BTN button)
    {
        if (button != currentSelected)
        {
            currentSelected?.DeSelect();
            currentSelected = button;
            button.Select();
        }
    }
}

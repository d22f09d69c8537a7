namespace Velundra.Library;

/// <summary>On the bar of a book: the voice waits while a finger looks for another place on the page.</summary>
public sealed class ReadingBar : Component
{
    public AudioButtonFumctions reader = null!;

    protected override void OnPress(Touch touch) => reader.OnScrollbarHandleDown();

    protected override void OnRelease(Touch touch) => reader.OnScrollbarHandleUp();
}

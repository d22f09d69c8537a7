namespace Velundra.Library;

/// <summary>Turns the pages of a book, and the voice goes along with them.</summary>
public sealed class AutoFlip : Component
{
    public PageBook ControledBook = null!;

    /// <summary>Seconds that a leaf takes.</summary>
    public float PageFlipTime = 1;

    /// <summary>The controls for the next and the last page: they sink when a page turns by itself, too.</summary>
    public List<SceneObject> objectanimation = [];
    public AudioButtonFumctions? audioButtonFumctions;

    public bool isPageFlipping => ControledBook.IsTurning;

    /// <summary>On in the story. Behind the last page, and while a leaf is on its way, nothing happens.</summary>
    public void FlipLeftPage()
    {
        if (ControledBook.TurnForward(seconds: PageFlipTime))
        {
            audioButtonFumctions?.PlayNextClip();
            ClickAnimation(objectanimation.ElementAtOrDefault(0));
        }
    }

    public void FlipRightPage()
    {
        if (ControledBook.TurnBack(seconds: PageFlipTime))
        {
            audioButtonFumctions?.PlayPreviousClip();
            ClickAnimation(objectanimation.ElementAtOrDefault(1));
        }
    }

    public void clickleft() => FlipLeftPage();

    public void clickright() => FlipRightPage();

    public void ClickAnimation(SceneObject? obg) => audioButtonFumctions?.ClickAnimation(obg);
}

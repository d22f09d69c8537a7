namespace Velundra.Games.Art.Colouring;

/// <summary>A page of the book.</summary>
public sealed class ArtData
{
    /// <summary>What Zumi says when it is opened for the first time.</summary>
    public SoundClip? voice;

    /// <summary>Its lines; a blank page has none.</summary>
    public Picture? artSprite;

    /// <summary>What on it moves when it is finished: its middle and its size, in pixels of the page from the lower left.</summary>
    public Vector2 alive;
    public Vector2 aliveSize;

    /// <summary>How it moves.</summary>
    public Vector2 nod = new(0, 26);
}

/// <summary>A box of colours.</summary>
public sealed class Themes
{
    public List<Color> colors = [];
    public List<SoundClip> voices = [];
}

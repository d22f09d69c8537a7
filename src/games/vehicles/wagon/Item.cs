namespace Velundra.Games.Vehicles.Wagon;

/// <summary>One of the things that the wind has blown up.</summary>
public sealed class Item
{
    /// <summary>Animals are numbered from 0; what else falls has none.</summary>
    public int index = -1;
    public string name = "";

    /// <summary>"Target" is caught; "Pillow", "Ice" and "Magnet" do something to the bus; all others want the next one.</summary>
    public string tag = "";

    public int frequency = 1;
    public Picture? picture;
    public Picture? umbrella;

    /// <summary>Its face on the sign.</summary>
    public Picture? face;

    /// <summary>Whose umbrella is similar: those with the same word.</summary>
    public string likes = "";

    /// <summary>Asks the child to catch it.</summary>
    public SoundClip? ask;

    /// <summary>How fast it comes down, in units a second.</summary>
    public float minGravity = 1.6f;
    public float maxGravity = 2.2f;
}

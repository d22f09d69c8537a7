namespace Velundra.Tests;

/// <summary>Listens to all that is said, and notes each line that another one cut off.</summary>
internal sealed class Listener
{
    /// <summary>So much of its end may be missing: that is breath.</summary>
    private const float Breath = 0.2f;

    private SoundClip? said;
    private double since;
    private int spoken;
    private int heard;

    /// <summary>In so many of a hundred seconds somebody spoke.</summary>
    public int Talk => 100 * spoken / Math.Max(1, heard);

    /// <summary>What cut which line off, and when.</summary>
    public List<string> Cut { get; } = [];

    public void Frame()
    {
        var now = Sounds.Said;
        heard++;
        spoken += now is null ? 0 : 1;
        if (now == said)
        {
            return;
        }
        var told = Clock.Now - since;
        if (said is not null && now is not null && told < said.Length - Breath)
        {
            Cut.Add($"{said.Name} was cut off after {told:0.0} of {said.Length:0.0} s by {now.Name}");
        }
        (said, since) = (now, Clock.Now);
    }
}

namespace Velundra.Tests;

/// <summary>Listens to all that is said, and notes each line that another one cut off.</summary>
internal sealed class Listener
{
    /// <summary>So much of its end may be missing: that is breath.</summary>
    private const float Breath = 0.2f;

    private SoundClip? said;
    private double since;

    /// <summary>What cut which line off, and when.</summary>
    public List<string> Cut { get; } = [];

    public void Frame()
    {
        var now = Sounds.Said;
        if (now == said)
        {
            return;
        }
        var heard = Clock.NowExact - since;
        if (said is not null && now is not null && heard < said.Length - Breath)
        {
            Cut.Add($"{said.Name} was cut off after {heard:0.0} of {said.Length:0.0} s by {now.Name}");
        }
        (said, since) = (now, Clock.NowExact);
    }
}

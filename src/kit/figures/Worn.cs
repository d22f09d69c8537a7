namespace Velundra.Kit;

/// <summary>
/// Stays on a part of the figure that it is put on, however that moves: a plaster on a knee.
/// <code>&lt;Worn part="leg-right" drawn="510 1010" /&gt;</code>
/// </summary>
[InBundles]
public sealed class Worn : Component
{
    /// <summary>As the figure's drawing names it.</summary>
    public string part = "";

    /// <summary>Where on it, in units of the drawing.</summary>
    public Vector2 drawn;

    /// <summary>The place is one of the front, and stays on its part when the figure turns. Otherwise it is one of whatever is seen.</summary>
    public bool turns;

    private Puppet? figure;

    protected override void OnCreate() => figure = Object.Parent?.GetAbove<Puppet>();

    protected override void OnLateFrame()
    {
        if (!figure.Exists())
        {
            return;
        }
        var on = turns ? figure.FromFront(part, drawn) : drawn;
        var place = figure.PlaceOn(part, on);
        var side = figure.PlaceOn(part, on + new Vector2(100, 0)) - place;
        // Who sits or stands in something is drawn lower.
        Position = place - new Vector2(0, figure.Sunk * figure.Object.Scale.Y);
        Object.Angle = MathF.Atan2(side.Y, side.X) * 180 / MathF.PI;
    }
}

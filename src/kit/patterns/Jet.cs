namespace Velundra.Kit;

/// <summary>
/// What runs out of a tap, a jug or a hose: it ripples as it falls, and can be heard. It stands beside a
/// <see cref="LineRenderer"/> whose object is switched off until something runs.
/// </summary>
[InBundles]
public sealed class Jet : Component
{
    private const int Ripples = 6;

    public SoundClip? sound;

    private LineRenderer Line => Need<LineRenderer>();

    public void Open(Color color)
    {
        Line.Colors = [color];
        Object.ActiveSelf = true;
        GameSounds.Trail?.Play(sound);
    }

    /// <summary>To be called in every frame while it runs.</summary>
    public void Fall(Vector2 from, Vector2 to)
    {
        Line.Clear();
        for (var i = 0; i <= Ripples; i++)
        {
            var share = (float)i / Ripples;
            Line.Add(Vector2.Lerp(from, to, share) + new Vector2(0.02f * (float)Math.Sin(Clock.Now * 26 + share * 8), 0));
        }
    }

    public void Close()
    {
        Object.ActiveSelf = false;
        GameSounds.Trail?.Clip = null;
    }
}

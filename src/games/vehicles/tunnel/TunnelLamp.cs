namespace Velundra.Games.Vehicles.Tunnel;

/// <summary>Lights up when the truck comes, with a note higher than the lamp before. A touch sounds it again.</summary>
public sealed class TunnelLamp : Component
{
    public SceneObject truck = null!;
    public SpriteRenderer lit = null!;

    /// <summary>From 0, of a scale in which all sounds well together.</summary>
    public int note;

    private static readonly int[] Steps = [0, 3, 5, 7, 10, 12, 15, 17, 19];

    private bool isLit;

    protected override void OnStart() => lit.Alpha = 0;

    protected override void OnFrame()
    {
        if (!isLit && truck.Position.X > Position.X - 2.5f)
        {
            isLit = true;
            Sound();
        }
    }

    protected override void OnPress(Touch touch)
    {
        isLit = true;
        Object.Hop(0.05f);
        Sound();
    }

    private void Sound()
    {
        lit.FadeTo(1, 0.15f);
        Sounds.PlayAt(Content.Sound("tunnel/lamp"), Position, 0.6f, MathF.Pow(2, Steps[note] / 12f));
    }
}

namespace Velundra.Games.Vehicles.SwimRace;

/// <summary>A glass of tea on the water. The swimmer takes its time; whoever touches the glass helps to drink.</summary>
public sealed class TeaGlass : Component
{
    private const int Sips = 4;

    /// <summary>Seconds between two sips of the swimmer's own.</summary>
    private const float Leisure = 3;

    /// <summary>Sinks with each sip.</summary>
    public SceneObject drink = null!;
    public SoundClip? sip;

    private int sips;

    public bool IsEmpty => sips >= Sips;

    protected override void OnEnable() => CallEvery(Sip, Leisure, Leisure);

    protected override void OnPress(Touch touch) => Sip();

    private void Sip()
    {
        if (IsEmpty)
        {
            return;
        }
        sips++;
        Sounds.PlayAt(sip, Position, 0.8f, 1 + sips * 0.1f);
        drink.LocalScale = new Vector2(1, 1 - sips / (float)Sips);
        Object.Hop(0.12f);
    }
}

namespace Velundra.Games.Vehicles.Garage.Crane;

/// <summary>Something that the magnet has caught by mistake. Tapped, it falls into the water.</summary>
public sealed class Stray : Component
{
    public SoundClip? splash;

    protected override void OnPress(Touch touch)
    {
        Object.SetParent(null);
        Object.TurnBy(140, 0.7f);
        Object.MoveBy(new Vector2(0.6f, -7), 0.7f).Ease(Ease.InQuad).Then(() =>
        {
            Sounds.PlayAt(splash, Position);
            Object.Destroy();
        });
    }
}

namespace Velundra.Games.Daily.Hands;

/// <summary>A place on the korsi for something that was found. In the end it stands in the tower, and falls with it.</summary>
public sealed class Treasure : Component
{
    private const float OnPlate = 0.62f, InTower = 0.8f;

    /// <summary>On its plate it feels a finger only so far up: behind it the boxes want to be touched.</summary>
    private const float Felt = 0.35f;

    public Tower tower = null!;
    public SoundClip? landing;

    private Body body = null!;
    private Vector2 plate;

    [NotInScene]
    public YaldaThing? thing { get; private set; }

    /// <summary>How much higher it makes the tower.</summary>
    public float Height => FullHeight * InTower;

    private float FullHeight => thing is null ? 0 : thing.Height * thing.Picture.Width / Screen.PixelsPerUnit;

    /// <summary>It comes from where it was found, and stays.</summary>
    public void Keep(BoxSoundRItem item)
    {
        thing = item.thing;
        Need<SpriteRenderer>().Picture = thing.Picture;
        Object.ActiveSelf = true;
        var box = Need<BoxCollider>();
        (box.Size, box.Offset) = (new Vector2(1.15f, FullHeight * Felt), new Vector2(0, -FullHeight * (1 - Felt) / 2));
        Position = item.Position;
        Object.ScaleTo(OnPlate, 0.6f).From(Vector2.One);
        Object.JumpTo(plate + new Vector2(0, FullHeight * OnPlate / 2), 1.2f, 0.6f).Then(() => Sounds.PlayAt(landing, Position));
    }

    /// <summary>Upon what stands there already.</summary>
    /// <param name="foot">Where it is put down.</param>
    public void Stand(Vector2 foot)
    {
        body.Kind = BodyKind.Kinematic;
        (body.Velocity, body.AngularVelocity) = (default, 0);
        var box = Need<BoxCollider>();
        (box.Size, box.Offset) = (new Vector2(1.15f, FullHeight), default);
        Object.TurnShortTo(0, 0.3f);
        Object.ScaleTo(InTower, 0.3f);
        Object.JumpTo(foot + new Vector2(0, Height / 2), 1, 0.35f).Then(() => Sounds.PlayAt(landing, Position, 0.6f));
    }

    public void Fall(Vector2 push)
    {
        body.Kind = BodyKind.Dynamic;
        (body.Velocity, body.AngularVelocity) = (push, Chance.Range(-260f, 260f));
    }

    protected override void OnCreate()
    {
        body = Need<Body>();
        plate = Position;
    }

    protected override void OnPress(Touch touch)
    {
        if (!tower.Topple(touch.World) && thing is not null)
        {
            Object.Hop();
            GameSounds.Narrator.Remark(thing.Spoken);
        }
    }
}

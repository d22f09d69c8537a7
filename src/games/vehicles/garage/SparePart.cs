namespace Velundra.Games.Vehicles.Garage;

/// <summary>A new part on its way to the gap that has its shape. There it becomes a part of the car again.</summary>
public abstract class SparePart : Carried
{
    /// <summary>Lights, mirrors and wheels are round: where things lie side by side, the corners of their pictures belong to others.</summary>
    private const float Round = 0.72f;

    public SoundClip? clack;
    public ParticleSystem? successEffect;

    [NotInScene]
    public BrokenCar Car { get; private set; } = null!;

    [NotInScene]
    public string Part { get; private set; } = "";

    /// <param name="on">The car that lacks it.</param>
    /// <param name="part">Which one.</param>
    /// <param name="size">How much larger than drawn it waits.</param>
    public void Be(BrokenCar on, string part, float size)
    {
        (Car, Part, Object.Tag) = (on, part, part);
        Show(on.Look(part), part is "door" or "bumper" ? 1 : Round);
        Object.LocalScale = new Vector2(size);
    }

    /// <summary>There is no gap for it on this car.</summary>
    public void BeJoke(BrokenCar on, Picture look, string tag)
    {
        (Car, Object.Tag) = (on, tag);
        Show(look, Round);
    }

    /// <summary>It sits, and the car looks whole there.</summary>
    protected abstract void Fitted();

    protected override void PickUp()
    {
        base.PickUp();
        BrokenCar.Tell(Part);
    }

    protected override void BeTaken(DropPlace place)
    {
        var part = place.Need<PartGap>().Part;
        Object.SetParent(Car.body);
        Object.TurnShortTo(0, 0.15f);
        Object.ScaleTo(Car.Size * (Car.IsFigure(part) ? 1 : BrokenCar.Added), 0.15f);
        Object.MoveTo(place.Position, 0.15f).Ease(Ease.OutCubic).Then(() =>
        {
            Sounds.PlayAt(clack, Position);
            successEffect?.Position = Position;
            successEffect?.Play();
            Car.Has(part, true);
            Car.Car.Do("Land");
            place.Object.Destroy();
            Stay();
            Fitted();
        });
    }

    /// <param name="look">Its picture.</param>
    /// <param name="share">How much of that a finger feels.</param>
    private void Show(Picture look, float share)
    {
        Need<SpriteRenderer>().Picture = look;
        Need<BoxCollider>().Size = new Vector2(look.Width, look.Height) / Screen.PixelsPerUnit * share;
    }

    /// <summary>The car's own part is there again.</summary>
    protected virtual void Stay() => Object.Destroy();
}

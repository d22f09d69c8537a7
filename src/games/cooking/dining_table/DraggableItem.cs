namespace Velundra.Games.Cooking.DiningTable;

public enum TableItemType
{
    Spoon,
    Fork,
    Plate,
    Mug,

    /// <summary>It comes to the table with the second play.</summary>
    Flower,
}

/// <summary>
/// Spoon, fork, plate, glass or flower: the child lays it on its outline, which lights up and grows as it comes near. Later Zumi is fed with it.
/// </summary>
public sealed class DraggableItem : Feedable
{
    private const float Untouched = 0.1f;
    private const float Bright = 0.98039216f;
    private const float Unseen = 0.0005f;

    /// <summary>In a unit, as a small window has them.</summary>
    private const float Pixels = 72;

    public TableItemType itemType;

    public float floatHeight = 0.08f;
    public float floatSpeed = 2;
    public float colorStartDistance = 2.2f;
    public float colorFullDistance = 0.35f;
    public float hintSmooth = 8;

    /// <summary>The outline is so much larger, and easier to hit, when its thing is above it.</summary>
    public float colliderScaleMultiplier = 1.25f;

    /// <summary>How far it turns in the hand, so that it lies straight.</summary>
    public float grabRotationZ;
    public float rotationDuration = 0.25f;

    /// <summary>A spoonful, a twist of pasta.</summary>
    public SpriteRenderer? bite;

    public SoundClip? placed;

    private float startAngle;
    private float floatOffset;
    private float light;

    [NotInScene]
    public DropPlace TargetPlacement { get; private set; } = null!;

    /// <summary>Where it lies on the table.</summary>
    [NotInScene]
    public Vector2 PlaceOnTable { get; private set; }

    public void SetTargetPlacement(DropPlace placement)
    {
        TargetPlacement = placement;
        PlaceOnTable = placement.Position;
    }

    /// <summary>Back to where the child has laid it.</summary>
    public void GoHome() => Rest(PlaceOnTable, 0);

    protected override void OnCreate()
    {
        startAngle = Object.Angle;
        floatOffset = Chance.Range(0, MathF.Tau);
    }

    /// <summary>Until it has its place it floats a little, and its outline answers.</summary>
    protected override void OnFrame()
    {
        if (IsAtHome || !TargetPlacement.Exists())
        {
            return;
        }
        if (!IsHeld && Vector2.Distance(Position, StartPosition) < Untouched)
        {
            // In whole pixels: what stands still meanwhile need not be drawn again.
            var height = floatHeight * (float)Math.Sin(Clock.Now * floatSpeed + floatOffset);
            Position = StartPosition + new Vector2(0, MathF.Round(height * Pixels) / Pixels);
        }
        var distance = Vector2.Distance(Position, TargetPlacement.Position);
        var nearness = Ease.InOutSine.At(Math.Clamp((colorStartDistance - distance) / (colorStartDistance - colorFullDistance), 0, 1));
        var before = light;
        light += (nearness - light) * Math.Min(1, Clock.Delta * hintSmooth);
        if (Math.Abs(light - before) > Unseen)
        {
            var grey = Bright * light;
            TargetPlacement.Need<SpriteRenderer>().Tint = new Color(grey, grey, grey, 0.25f + 0.6f * light);
            TargetPlacement.Object.LocalScale = new Vector2(1 + (colliderScaleMultiplier - 1) * light);
        }
    }

    protected override void PickUp()
    {
        base.PickUp();
        Turn(TargetPlacement.Exists() ? startAngle + grabRotationZ : 0);
    }

    protected override void PutDown()
    {
        base.PutDown();
        if (!IsAtHome && TargetPlacement.Exists())
        {
            Turn(startAngle);
        }
    }

    protected override void BeTaken(DropPlace place)
    {
        if (place != TargetPlacement)
        {
            base.BeTaken(place);
            return;
        }
        Turn(0);
        Object.MoveTo(place.Position, 0.25f).Ease(Ease.OutBack);
        place.Object.ScaleTo(1, 0.25f);
        GameSounds.Effects?.PlayOneShot(placed);
    }

    private void Turn(float angle) => Object.TurnShortTo(angle, rotationDuration).Ease(Ease.InOutSine);
}

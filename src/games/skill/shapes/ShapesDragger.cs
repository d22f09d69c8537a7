namespace Velundra.Games.Skill.Shapes;

/// <summary>A piece of card that says what shape it has. On the sheet it lies small, in the hand it has its real size and stands upright.</summary>
public sealed class ShapesDragger : ReturningItem
{
    private const float OnSheet = 1.5f;
    private const float Thumb = 1.4f;

    /// <summary>Its place in the picture is told by its tag.</summary>
    public void Become(ShapesScaleUp place, bool isTurned)
    {
        var picture = place.Need<SpriteRenderer>().Picture!;
        Need<SpriteRenderer>().Picture = picture;
        Object.Tag = place.Need<DropPlace>().takes[0];
        Need<Called>().voice = Content.Sound($"shapes/{place.Object.Tag}");
        var size = new Vector2(picture.Width, picture.Height) / Screen.PixelsPerUnit;
        var scale = Math.Min(1, OnSheet / Math.Max(size.X, size.Y));
        Object.LocalScale = new Vector2(scale);
        swelling = 1.04f / scale - 1;
        Need<BoxCollider>().Size = Vector2.Max(size, new Vector2(Thumb / scale));
        Object.LocalAngle = isTurned ? Chance.Pick([-120f, -90, 90, 140]) : 0;
    }

    protected override void PickUp()
    {
        base.PickUp();
        Object.TurnShortTo(0, 0.25f).Ease(Ease.OutBack);
    }

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        place.Get<ShapesScaleUp>()?.ScaleUp();
        Object.Destroy();
    }
}

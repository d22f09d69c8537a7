namespace Velundra.Games.Vehicles.RoadWorld;

/// <summary>The mountains at the horizon: old ones leave to their side and fade, new ones rise.</summary>
public sealed class BiomeMountains : Component
{
    /// <summary>Where they stand and how they are drawn.</summary>
    public SpriteRenderer? leftMountain;
    public SpriteRenderer? rightMountain;

    /// <summary>Out of 255.</summary>
    public int normalAlpha = 186;
    public float riseDistance = 5;
    public float riseDuration = 1.5f;
    public float exitDistance = 6;
    public float exitDuration = 1.5f;
    public int exitOrderOffset;
    public int newOrderOffset = 1;

    private readonly List<SceneObject> leaving = [];
    private SpriteRenderer? left;
    private SpriteRenderer? right;

    public void SetInstant(Picture? leftSprite, Picture? rightSprite, Vector2 leftOffset, Vector2 rightOffset)
    {
        leaving.ForEach(mountain => mountain.Destroy());
        leaving.Clear();
        Show(ref left, leftMountain, leftSprite, leftOffset);
        Show(ref right, rightMountain, rightSprite, rightOffset);
    }

    public void Change(Picture? leftSprite, Picture? rightSprite, Vector2 leftOffset, Vector2 rightOffset)
    {
        ChangeSide(ref left, leftMountain, -1, leftSprite, leftOffset);
        ChangeSide(ref right, rightMountain, 1, rightSprite, rightOffset);
    }

    protected override void OnCreate()
    {
        leftMountain?.Visible = false;
        rightMountain?.Visible = false;
    }

    private void Show(ref SpriteRenderer? current, SpriteRenderer? model, Picture? sprite, Vector2 offset)
    {
        if (model is not null && sprite is not null)
        {
            current?.Object.Destroy();
            current = Make(model, sprite, offset, 0);
        }
    }

    private void ChangeSide(ref SpriteRenderer? current, SpriteRenderer? model, int side, Picture? sprite, Vector2 offset)
    {
        if (model is null || sprite is null)
        {
            return;
        }
        if (current is not null)
        {
            current.Order = model.Order + exitOrderOffset;
            Run(Leave(current.Object, side));
        }
        current = Make(model, sprite, offset, newOrderOffset);
        var place = current.Position;
        current.Object.MoveTo(place, riseDuration).From(place - new Vector2(0, riseDistance)).Ease(Ease.InOutSine);
    }

    private SpriteRenderer Make(SpriteRenderer model, Picture sprite, Vector2 offset, int orderOffset)
    {
        var made = model.Object.Copy<SpriteRenderer>(model.Object.Parent, model.Position + offset);
        made.Object.Name = "Mountain";
        (made.Picture, made.Visible, made.Alpha, made.Order) = (sprite, true, normalAlpha / 255f, model.Order + orderOffset);
        return made;
    }

    private IEnumerator<Wait> Leave(SceneObject mountain, int side)
    {
        leaving.Add(mountain);
        mountain.FadeTo(0, exitDuration);
        yield return mountain.MoveBy(new Vector2(side * exitDistance, 0), exitDuration).Ease(Ease.InOutSine);
        leaving.Remove(mountain);
        mountain.Destroy();
    }
}

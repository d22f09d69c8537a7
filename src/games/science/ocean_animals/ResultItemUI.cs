namespace Velundra.Games.Science.OceanAnimals;

/// <summary>The picture of an animal that can be found: dim until then.</summary>
public sealed class ResultItemUI : Component
{
    public ImageView image = null!;

    /// <summary>Lights up behind it.</summary>
    public ImageView found = null!;

    /// <summary>Of the dim picture.</summary>
    public float lockedAlpha = 0.6f;
    public float overshootFactor = 1.15f;
    public Vector2 maxBoundingBox = new(116);

    [NotInScene]
    public string itemId { get; private set; } = "";

    public void Show(SeaKind kind)
    {
        itemId = kind.Name;
        image.Picture = kind.Picture;
        var size = new Vector2(kind.Picture.Width, kind.Picture.Height);
        image.Element.Size = size * Math.Min(maxBoundingBox.X / size.X, maxBoundingBox.Y / size.Y);
        image.Alpha = lockedAlpha;
        found.Alpha = 0;
        Object.ActiveSelf = true;
    }

    /// <summary>It has slipped away and has to be found again.</summary>
    public void Lock()
    {
        found.FadeTo(0, 0.25f);
        image.FadeTo(lockedAlpha, 0.25f);
    }

    /// <summary>It squats, leaps up, and shines.</summary>
    public void PlayUnlockAnimation()
    {
        Object.ScaleTo(new Vector2(1.1f, 0.8f), 0.2f).Ease(Ease.InQuad).Then(() =>
        {
            found.FadeTo(1, 0.25f);
            image.FadeTo(1, 0.25f);
            Object.ScaleTo(overshootFactor, 0.25f).Ease(Ease.OutQuad).Then(() => Object.ScaleTo(1, 0.2f).Ease(Ease.OutBack));
        });
    }
}

namespace Velundra.Games.Art.Colouring;

/// <summary>Two pages of the picnic blanket: the road of pictures, and the boxes of colours to paint them with.</summary>
public sealed class managerArtPanel : Component
{
    /// <summary>Slides out of the view with the whole road.</summary>
    public SceneObject contentImages = null!;
    public SceneObject contentColors = null!;
    public SceneObject penItemPrefab = null!;

    /// <summary>Seconds of a slide.</summary>
    public float switchDuration = 0.3f;

    private readonly List<ButtonScript> boxes = [];
    private float width;
    private bool isAnimating;

    [NotInScene]
    public bool isShowingImages { get; private set; } = true;

    /// <param name="pictures">How wide the road is.</param>
    /// <param name="penList">The boxes that were found so far.</param>
    /// <param name="chosen">The one in use.</param>
    /// <param name="select">Takes another.</param>
    public void CreatePenItems(float pictures, IReadOnlyList<Themes> penList, int chosen, Action<int> select)
    {
        width = pictures + Screen.Width / Screen.PixelsPerUnit;
        for (var i = 0; i < penList.Count; i++)
        {
            var box = penItemPrefab.Copy<ButtonScript>(contentColors, contentColors.Position + new Vector2((i - (penList.Count - 1) / 2f) * 7.2f - 0.6f, 1.25f));
            foreach (var (pencil, color) in box.Object.GetBelow<SpriteRenderer>(inactive: true).Where(part => part.Object.Name == "BoxPaint").Zip(penList[i].colors))
            {
                pencil.Tint = color;
            }
            var index = i;
            box.onMyOwnEvent += () =>
            {
                select(index);
                SelectPen(index);
                CallLater(ShowImages, 0.5f);
            };
            boxes.Add(box);
        }
        SelectPen(chosen);
        contentColors.LocalPosition = new Vector2(width, 0);
    }

    public void SelectPen(int chosen)
    {
        for (var i = 0; i < boxes.Count; i++)
        {
            boxes[i].Choose(i == chosen);
        }
    }

    /// <summary>For the tin, which shows what isn't there now.</summary>
    public void Turn()
    {
        if (isShowingImages)
        {
            ShowColors();
        }
        else
        {
            ShowImages();
        }
    }

    public void ShowImages() => Show(images: true);

    public void ShowColors() => Show(images: false);

    private void Show(bool images)
    {
        if (!isAnimating && isShowingImages != images)
        {
            Run(SwitchContent(images));
        }
    }

    private IEnumerator<Wait> SwitchContent(bool showImages)
    {
        isAnimating = true;
        contentImages.MoveLocalTo(new Vector2(showImages ? 0 : -width, 0), switchDuration).Ease(Ease.InOutSine);
        yield return contentColors.MoveLocalTo(new Vector2(showImages ? width : 0, 0), switchDuration).Ease(Ease.InOutSine);
        (isAnimating, isShowingImages) = (false, showImages);
    }
}

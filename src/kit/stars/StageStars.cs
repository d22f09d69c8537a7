namespace Velundra.Kit;

/// <summary>The tray grows with the stages of its game.</summary>
[InBundles]
public sealed class StageStars : Component
{
    private const float Apart = 93;

    public int stages = 3;

    /// <summary>An empty place with its star.</summary>
    public SceneObject place = null!;

    /// <summary>From the first stage to the last, which is from right to left.</summary>
    [NotInScene]
    public List<ImageView> Stars { get; } = [];

    /// <summary>All are lit: the sky belongs to the finale.</summary>
    public void Leave() => Object.ScaleTo(0, 0.4f).Ease(Ease.InBack).After(0.5f);

    protected override void OnCreate()
    {
        var tray = Need<Element>();
        tray.Size += new Vector2(Apart * stages, 0);
        for (var i = 0; i < stages; i++)
        {
            var copy = place.Copy(Object);
            copy.Need<Element>().AnchoredPosition = new Vector2(Apart * ((stages - 1) / 2f - i), 3);
            Stars.Add(copy.Child("Star")!.Need<ImageView>());
        }
    }
}

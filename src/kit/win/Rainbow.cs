namespace Velundra.Kit;

/// <summary>Draws itself across the sky; then its clouds puff up.</summary>
[InBundles]
public sealed class Rainbow : Component
{
    public ImageView bow = null!;
    public List<SceneObject> clouds = [];

    protected override void OnEnable()
    {
        bow.FillAmount = 0;
        // Once it stands, nothing needs to be cut off any more.
        this.Change(0, 0.5f, 1.3f, value => bow.FillAmount = value).Ease(Ease.InOutSine).Then(() => bow.Fill = FillMethod.None);
        for (var i = 0; i < clouds.Count; i++)
        {
            var size = clouds[i].LocalScale;
            clouds[i].LocalScale = Vector2.Zero;
            clouds[i].ScaleTo(size, 0.6f).After(i * 1.1f).Ease(Ease.OutBack);
        }
    }
}

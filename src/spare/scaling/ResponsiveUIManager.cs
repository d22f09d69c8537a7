namespace Velundra.Spare;

/// <summary>Gives elements a share of the screen's width and height.</summary>
[InBundles]
public sealed class ResponsiveUIManager : Component
{
    public Element[] uiElements = [];
    public bool scaleWidth = true;
    public bool scaleHeight = true;
    public float widthFactor = 0.8f;
    public float heightFactor = 0.1f;

    public void ApplyResponsiveLayout()
    {
        foreach (var element in uiElements)
        {
            element.Size = new Vector2(
                scaleWidth ? widthFactor * Screen.Width : element.Width,
                scaleHeight ? heightFactor * Screen.Height : element.Height);
        }
    }

    public void UpdateUILayout() => ApplyResponsiveLayout();

    protected override void OnStart() => ApplyResponsiveLayout();
}

namespace Velundra.Spare;

/// <summary>An element that grows with the screen, within limits.</summary>
[InBundles]
public sealed class UIAdaptiveSizer : Component
{
    public Vector2 baseSize = new(200, 80);
    public float referenceWidth = 1080;
    public float referenceHeight = 1920;
    public float maxTabletScale = 1.6f;
    public float minScale = 1;

    private Element? rt;

    public void Resize() => rt?.Size = SizeFor(Screen.Size);

    public Vector2 SizeFor(Vector2 screen) =>
        baseSize * Math.Clamp(screen.Length() / new Vector2(referenceWidth, referenceHeight).Length(), minScale, maxTabletScale);

    protected override void OnStart()
    {
        rt = Get<Element>();
        Resize();
    }

    protected override void OnFrame() => Resize();
}

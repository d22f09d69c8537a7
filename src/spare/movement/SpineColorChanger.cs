namespace Velundra.Spare;

/// <summary>A figure that goes through three colours.</summary>
public sealed class SpineColorChanger : Component
{
    private const float ColorTime = 2;

    public Puppet? skeletonAnimation;
    public Color color1 = new(1, 1, 1);
    public Color color2 = new(1, 1, 1);
    public Color color3 = new(1, 1, 1);

    public void ChangeColor(Color color)
    {
        if (skeletonAnimation.Exists())
        {
            skeletonAnimation.Tint = color;
        }
    }

    protected override void OnStart()
    {
        skeletonAnimation ??= Get<Puppet>();
        Run(ChangeColorRandomly());
    }

    private IEnumerator<Wait> ChangeColorRandomly()
    {
        Color[] colors = [color1, color2, color3];
        for (var i = 0; ; i = (i + 1) % colors.Length)
        {
            ChangeColor(colors[i]);
            yield return Wait.Seconds(ColorTime);
        }
    }
}

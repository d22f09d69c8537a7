namespace Velundra.Games.Vehicles.BikeRace;

/// <summary>The colour that is asked for: its name beside a splash of it, so that nobody has to read.</summary>
public sealed class ColorQuestionView : Component
{
    public Label? colorLabel;
    public ImageView? splash;
    public SceneObject? container;
    public float popDuration = 0.4f;
    public Ease popEase = Ease.OutBack;

    private Tween? popTween;

    public void ShowColorQuestion(string colorName, Color textColor)
    {
        popTween?.Stop();
        splash?.Color = textColor;
        if (colorLabel is not null)
        {
            colorLabel.Color = textColor;
            colorLabel.Text = colorName;
            colorLabel.Object.ActiveSelf = true;
        }
        popTween = container?.ScaleTo(1, popDuration).From(Vector2.Zero).Ease(popEase);
    }

    public void Clear()
    {
        popTween?.Stop();
        container?.LocalScale = Vector2.Zero;
    }

    protected override void OnCreate() => container ??= Object;
}

namespace Velundra.Parents.Time;

/// <summary>The words below a slider's stops: the chosen one stands out, and each can be tapped.</summary>
public sealed class DayStops : Component
{
    private static readonly Color Chosen = SKColor.Parse("#0B6774"), Other = SKColor.Parse("#62567E");

    public Slider slider = null!;
    public Label[] stops = [];

    public void Choose(int stop) => slider.Value = stop;

    protected override void OnStart()
    {
        slider.Changed += Show;
        Show(slider.Value);
    }

    private void Show(float value)
    {
        for (var i = 0; i < stops.Length; i++)
        {
            var isChosen = i == (int)MathF.Round(value);
            (stops[i].Color, stops[i].Weight) = isChosen ? (Chosen, 800) : (Other, 600);
        }
    }
}

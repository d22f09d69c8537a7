using Velundra.Ui;

namespace Velundra.Parents.Time;

/// <summary>The words below a slider's stops: the chosen one stands out, and each can be tapped.</summary>
public sealed class DayStops : Component
{
    private static readonly Color Chosen = SKColor.Parse("#0B6774"), Other = SKColor.Parse("#62567E");

    public Slider slider = null!;

    /// <summary>Copied for each.</summary>
    public Label stop = null!;

    private readonly List<Label> stops = [];

    protected override void OnStart()
    {
        for (var i = 0; i < PlayTime.Choices.Count; i++)
        {
            var (place, minutes) = (i, PlayTime.Choices[i]);
            var label = stop.Object.Copy(stop.Object.Parent).Need<Label>();
            label.Object.Name = stop.Object.Name + place;
            label.Text = minutes == 0 ? "آزاد" : TimeLimitController.Words(minutes);
            label.Need<Button>().Clicked += () => slider.Value = place;
            label.Object.ActiveSelf = true;
            stops.Add(label);
        }
        slider.Changed += Show;
        Show(slider.Value);
    }

    private void Show(float value)
    {
        for (var i = 0; i < stops.Count; i++)
        {
            var isChosen = i == (int)MathF.Round(value);
            (stops[i].Color, stops[i].Weight) = isChosen ? (Chosen, 800) : (Other, 600);
        }
    }
}

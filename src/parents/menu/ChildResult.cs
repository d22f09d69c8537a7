using System.Globalization;

namespace Velundra.Parents.Menu;

/// <summary>A bar that fills up to the average of all games that the child has finished; after one game there is only a note.</summary>
public sealed class ChildResult : Component
{
    /// <summary>Scenes; without any all that there are.</summary>
    public string[] GameNames = [];
    public Slider slider = null!;
    public Label? average;
    public float childResultFillSmoothnes = 3;
    public SceneObject? text;

    /// <summary>Says what the average tells, once there is one.</summary>
    public SceneObject? meaning;

    private float sliderValue;
    private int timePlayed;

    private float Target => Math.Min(1, sliderValue / timePlayed / 100);

    protected override void OnStart()
    {
        slider.Value = 0;
        foreach (var game in GameNames.Length > 0 ? GameNames : Catalogue.Games.Select(game => game.nameScene))
        {
            var (sum, count) = SkillRecords.Results(game);
            sliderValue += sum;
            timePlayed += count;
        }
        if (timePlayed > 1)
        {
            average?.Text = string.Create(CultureInfo.InvariantCulture, $"{Target * 100:F0}%");
        }
    }

    protected override void OnFrame()
    {
        text.Switch(timePlayed <= 1);
        meaning.Switch(timePlayed > 1);
        if (timePlayed > 1)
        {
            slider.Value += (Target - slider.Value) * Math.Clamp(Clock.Delta * childResultFillSmoothnes, 0, 1);
        }
    }

    protected override void OnDisable() => slider.Value = 0;
}

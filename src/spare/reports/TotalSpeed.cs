using System.Globalization;

namespace Velundra.Spare;

/// <summary>The average of a few figures that are stored.</summary>
public sealed class TotalSpeed : Component
{
    /// <summary>Their keys.</summary>
    public string[] score = [];
    public Label text = null!;

    protected override void OnStart()
    {
        if (score.Any(Store.Has))
        {
            text.Text = string.Create(CultureInfo.InvariantCulture, $"{score.Average(key => Store.Number(key)):F0}%");
        }
    }
}

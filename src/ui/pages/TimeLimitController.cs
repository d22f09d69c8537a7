using System.Globalization;

namespace Velundra.Ui;

/// <summary>How long the child may play each day: a slider with a few stops. Nothing counts before it is submitted.</summary>
public sealed class TimeLimitController : Component
{
    public Slider? timeSlider;

    /// <summary>What each stop means.</summary>
    public string[] labels = ["بدون محدودیت", "۱۰ دقیقه", "۳۰ دقیقه", "۱ ساعت", "۲ ساعت"];

    /// <summary>The stop that is chosen, in large letters.</summary>
    public Label? chosen;

    /// <summary>Stands there while the chosen stop is not the one that holds: who leaves now has changed nothing.</summary>
    public SceneObject? unsaved;
    public SceneObject? saved;

    private int Choice => timeSlider is null ? 0 : (int)MathF.Round(timeSlider.Value, MidpointRounding.ToEven);

    public void OnSliderChanged(float value)
    {
        chosen?.Text = labels.ElementAtOrDefault(Choice) ?? Choice.ToString(CultureInfo.InvariantCulture);
        unsaved.Switch(Choice != PlayTime.Choice);
        saved.Switch(false);
    }

    /// <summary>Today's count begins anew with it.</summary>
    public void OnSubmit()
    {
        PlayTime.Choose(Choice);
        unsaved.Switch(false);
        saved.Switch(true);
    }

    protected override void OnStart()
    {
        if (timeSlider is null)
        {
            return;
        }
        (timeSlider.Min, timeSlider.Max, timeSlider.WholeNumbers) = (0, labels.Length - 1, true);
        timeSlider.Value = PlayTime.Choice;
        timeSlider.Changed += OnSliderChanged;
        OnSliderChanged(timeSlider.Value);
    }
}

namespace Velundra.Ui;

/// <summary>How long the child may play each day: a slider with a few stops. Nothing counts before it is submitted.</summary>
public sealed class TimeLimitController : Component
{
    public Slider? timeSlider;

    /// <summary>The stop that is chosen, in large letters.</summary>
    public Label? chosen;

    /// <summary>Stands there while the chosen stop is not the one that holds: who leaves now has changed nothing.</summary>
    public SceneObject? unsaved;
    public SceneObject? saved;

    private int Choice => timeSlider is null ? 0 : (int)MathF.Round(timeSlider.Value, MidpointRounding.ToEven);

    /// <summary>How one says so many minutes of a day.</summary>
    public static string Words(int minutes) => (minutes / 60, minutes % 60) switch
    {
        (0, 0) => "بدون محدودیت",
        (0, var rest) => $"{rest} دقیقه",
        (var hours, 0) => $"{hours} ساعت",
        (var hours, 30) => $"{hours} ساعت و نیم",
        (var hours, var rest) => $"{hours} ساعت و {rest} دقیقه",
    };

    public void OnSliderChanged(float value)
    {
        chosen?.Text = Words(PlayTime.Choices[Choice]);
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
        (timeSlider.Min, timeSlider.Max, timeSlider.WholeNumbers) = (0, PlayTime.Choices.Count - 1, true);
        timeSlider.Value = PlayTime.Choice;
        timeSlider.Changed += OnSliderChanged;
        OnSliderChanged(timeSlider.Value);
    }
}

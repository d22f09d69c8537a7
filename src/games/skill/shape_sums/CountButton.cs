namespace Velundra.Games.Skill.ShapeSums;

/// <summary>A number of the countdown.</summary>
public sealed class CountButton : Component
{
    public SpriteRenderer label = null!;

    public event Action<CountButton>? Pressed;

    [NotInScene]
    public int Number { get; private set; }

    public void Be(int number, Picture digit) => (Number, label.Picture) = (number, digit);

    protected override void OnPress(Touch touch) => Pressed?.Invoke(this);
}

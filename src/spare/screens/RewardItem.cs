namespace Velundra.Spare;

/// <summary>A gift that does something when it is touched.</summary>
public sealed class RewardItem : Component
{
    public Action? onClickAction;
    public bool isClickable;

    public void Setup(Action callback) => onClickAction = callback;

    public void SetClickable(bool clickable) => isClickable = clickable;

    protected override void OnClick(Touch touch)
    {
        if (isClickable)
        {
            onClickAction?.Invoke();
        }
    }
}

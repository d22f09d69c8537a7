namespace Velundra.Games.Vehicles.Garage.Repair;

/// <summary>Two buttons on a hanging box: the car goes up, the car comes down.</summary>
public sealed class JackRemote : Component
{
    public TyreStation rwnfs = null!;
    public SceneObject upButton = null!;
    public SceneObject downButton = null!;

    private Routine? moving;

    [NotInScene]
    public bool jackIsLow { get; private set; } = true;

    /// <summary>The button that does something now.</summary>
    public SceneObject Useful => jackIsLow ? upButton : downButton;

    public void PressUp() => Press(upButton);

    public void PressDown() => Press(downButton);

    /// <summary>The car goes one way at a time.</summary>
    private void Press(SceneObject button)
    {
        if (moving is { IsDone: false })
        {
            return;
        }
        if (button != Useful)
        {
            button.Refuse();
            return;
        }
        HandTutorial.Here?.Succeed();
        jackIsLow = !jackIsLow;
        moving = Run(jackIsLow ? rwnfs.LowerJack() : rwnfs.RaiseJack());
    }
}

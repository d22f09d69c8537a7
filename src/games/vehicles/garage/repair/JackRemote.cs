namespace Velundra.Games.Vehicles.Garage.Repair;

/// <summary>Two buttons on a hanging box: the car goes up, the car comes down.</summary>
public sealed class JackRemote : Component
{
    public TyreStation rwnfs = null!;
    public SceneObject upButton = null!;
    public SceneObject downButton = null!;

    [NotInScene]
    public bool jackIsLow { get; private set; } = true;

    /// <summary>The button that does something now. Once it has, the remote leaves, and takes nobody along.</summary>
    [NotInScene]
    public SceneObject? Useful { get; private set; }

    /// <summary>The car is to go the other way.</summary>
    public void Come()
    {
        Object.ActiveSelf = true;
        Useful = jackIsLow ? upButton : downButton;
    }

    public void PressUp() => Press(upButton);

    public void PressDown() => Press(downButton);

    private void Press(SceneObject button)
    {
        if (Useful is null)
        {
            return;
        }
        if (button != Useful)
        {
            button.Refuse();
            return;
        }
        HandTutorial.Here?.Succeed();
        Useful = null;
        jackIsLow = !jackIsLow;
        Run(jackIsLow ? rwnfs.LowerJack() : rwnfs.RaiseJack());
    }
}

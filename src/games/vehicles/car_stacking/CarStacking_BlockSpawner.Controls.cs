namespace Velundra.Games.Vehicles.CarStacking;

/// <summary>The three buttons, and the hand that shows what to do with them.</summary>
public sealed partial class CarStacking_BlockSpawner
{
    /// <summary>Drop, turn right, turn left.</summary>
    public List<Button> rotateBtn = [];

    /// <summary>To where the hand moves the second car.</summary>
    public SceneObject aside = null!;

    private CarStacking_RotationController? Turning => canDrop ? CurrentCar?.Get<CarStacking_RotationController>() : null;

    public void RotateLeft() => Turning?.StartRotateLeft();

    public void RotateRight() => Turning?.StartRotateRight();

    /// <param name="button">0 for the right one, 1 for the left.</param>
    public void StopRotate(int button)
    {
        if (Turning is { } turning && turning.IsTurning(button == 0 ? 1 : -1))
        {
            turning.StopRotate();
        }
    }

    public IEnumerator<Wait> EnableAllButtons(bool enable, float delay)
    {
        SetButtons(enable);
        if (delay > 0)
        {
            yield return Wait.Seconds(delay);
        }
        // The next car may have come meanwhile.
        if (enable == canDrop || delay == 0)
        {
            SetButtons(enable);
            foreach (var button in rotateBtn)
            {
                button.Object.Parent?.Get<Group>()?.FadeTo(enable ? 1 : 0.5f, 0.15f);
                button.Get<PressAndRelease>()?.Enabled = enable;
            }
        }
    }

    private void SetButtons(bool enable)
    {
        foreach (var button in rotateBtn)
        {
            button.Interactable = enable;
        }
    }

    /// <summary>
    /// The hand drops the first car and moves the second; later it comes when the child waits, and points at the button.
    /// </summary>
    public void ShowNextMove()
    {
        if (hint is null || CurrentCar is not { } car)
        {
            return;
        }
        hint.ResetValues();
        PointAtDrop();
        if (gameManager.IsFirstRound && score == 0)
        {
            hint.SetTutorial("");
        }
        else if (gameManager.IsFirstRound && score == 1)
        {
            // So little aside that a tower built just so still stands, and down a bit, or it would be a tap.
            aside.Position = car.Position - new Vector2(0.2f, 0.35f);
            hint.GetObject(car, aside, () => Content.Sound("car_stacking/idle2"));
            hint.SetTutorial("drag");
        }
    }

    /// <summary>The child has moved the car: what is left is to drop it.</summary>
    public void PointAtDrop() => hint?.Point(rotateBtn[0].Object, null, () => Content.Sound("car_stacking/idle1"));
}

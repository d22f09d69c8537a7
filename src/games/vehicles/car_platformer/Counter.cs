namespace Velundra.Games.Vehicles.CarPlatformer;

/// <summary>Three, two, one: said and shown, and the car can hardly wait.</summary>
public sealed class Counter : Component
{
    public Label text = null!;
    public int time = 4;
    public PlatformerCar car = null!;

    /// <summary>Counts to the end; wait for it.</summary>
    public IEnumerator<Wait> ChangeNum()
    {
        text.Object.ActiveSelf = true;
        while (--time > 0)
        {
            text.Text = $"{time}";
            text.Object.PunchScale(0.5f, 0.5f, 2);
            GameSounds.Narrator?.Play(Content.Sound($"Audio/Numbers/{time}"));
            car.shown.Hop(0.05f);
            yield return Wait.Seconds(0.8f);
        }
        text.Text = "بزن بریم!";
        text.Object.PunchScale(0.4f, 0.5f, 2);
        CallLater(() => text.Object.ActiveSelf = false, 1);
    }
}

using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.CarPlatformer;

/// <summary>Three, two, one: said and shown, and the car can hardly wait.</summary>
public sealed class Counter : Component
{
    public Label text = null!;
    public int time = 4;
    public PlatformerCar car = null!;

    private readonly Impatience child = new();

    /// <summary>Until nobody speaks any more, or the child touches something.</summary>
    public Wait Quiet() => child.Quiet(4);

    /// <summary>Counts to the end; wait for it.</summary>
    public IEnumerator<Wait> ChangeNum()
    {
        text.Object.ActiveSelf = true;
        while (--time > 0)
        {
            text.Text = $"{time}";
            text.Object.PunchScale(0.5f, 0.5f, 2);
            GameSounds.Narrator.SayNext(Content.Sound($"Audio/Numbers/{time}"));
            car.shown.Hop(0.05f);
            yield return child.Word();
        }
        text.Text = "بزن بریم!";
        text.Object.PunchScale(0.4f, 0.5f, 2);
        CallLater(() => text.Object.ActiveSelf = false, 1);
    }

    /// <summary>It may not jump yet: it answers each touch where it stands.</summary>
    protected override void OnFrame()
    {
        if (time > 0 && Touches.First is { Phase: TouchPhase.Began } touch && !Touches.IsOverInterface(touch.Id))
        {
            HandTutorial.Here?.Succeed();
            car.shown.Hop();
            car.shown.Need<Car>().Honk();
        }
    }
}

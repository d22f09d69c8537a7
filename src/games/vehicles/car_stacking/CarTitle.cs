/*
 * Show keeps its routine so that Hide can cancel a banner still on its way; a banner that is
 * already up is closed by the fade and shrink animations instead.
 */
namespace Velundra.Games.Vehicles.CarStacking;

/// <summary>The banner with the name of the car that hangs ready.</summary>
public sealed class CarTitle : Component
{
    public SceneObject title = null!;
    public SceneObject titleText = null!;

    private Routine? titleRoutine;

    public void Show(CarStacking_BlockController car) => titleRoutine = Run(PopUp(car));

    public void Hide()
    {
        // Stopped first, or a pop-up under way would switch the text on again while the banner
        // shrinks.
        Stop(titleRoutine);
        if (title.ActiveSelf)
        {
            Run(Shrink());
        }
    }

    private IEnumerator<Wait> PopUp(CarStacking_BlockController car)
    {
        yield return Wait.Seconds(0.5f);
        // The last car's name stays hidden until the new one is written, a second after Show.
        titleText.ActiveSelf = false;
        title.ActiveSelf = true;
        title.Get<Animator>()?.Play("Title_PopUp");
        yield return Wait.Seconds(0.5f);
        titleText.ActiveSelf = true;
        var label = titleText.Need<Label>();
        (label.Text, label.Color) = (car.carName, car.titleTextColor);
        titleText.Get<Animator>()?.Play("Text_Fade_In");
    }

    private IEnumerator<Wait> Shrink()
    {
        titleText.Get<Animator>()?.Play("Text_Fade_Out");
        yield return Wait.Seconds(0.5f);
        title.Get<Animator>()?.Play("Title_Shrink");
    }
}

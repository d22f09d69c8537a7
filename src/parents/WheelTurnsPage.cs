namespace Velundra.Parents;

/// <summary>On an area: wherever the mouse rests, such as on the place that was just chosen, its wheel moves the page that is read.</summary>
public sealed class WheelTurnsPage : Component, IWheelTurned
{
    public void OnWheelTurned(PointerEvent pointer) =>
        (OpenedPage.Front ?? Object).GetBelow<ScrollView>().FirstOrDefault(list => list.Vertical)?.OnWheelTurned(pointer);
}

namespace Velundra.FirstVisit.Journey;

/// <summary>A balloon that wants to go up: with each rope that is loose it leans and rises a little more.</summary>
public sealed class Tethered : Component
{
    public float lean = 4;
    public float rise = 14;

    private int loose;

    public void Loosen()
    {
        loose++;
        Object.TurnTo(loose % 2 == 0 ? -lean : lean * 1.4f, 0.5f).Ease(Ease.OutBack);
        Object.MoveTo(Position + new Vector2(0, rise * loose / Screen.PixelsPerUnit), 0.5f).Ease(Ease.OutBack);
    }
}

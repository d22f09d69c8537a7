namespace Velundra.Games.Cooking.Pizza;

/// <summary>The sauce lies below the dough's upper side, which the finger wipes away.</summary>
public sealed class SauceStep : PizzaStep
{
    private const int Size = 680;

    public Dough dough = null!;
    public RubOff sauce = null!;
    public SceneObject sauceBowl = null!;

    protected override IEnumerator<Wait> Play()
    {
        yield return Wait.EndOfFrame;
        using (var pixels = Portraits.Take(dough.Object, Size, Size / Screen.PixelsPerUnit / 2))
        {
            var surface = sauce.Need<PaintSurface>();
            surface.Stamp(Content.MakePicture(pixels, "dough"), surface.Size / 2, surface.Size);
        }
        pizzaSlicer.sauce.Object.ActiveSelf = true;
        dough.Object.ActiveSelf = false;
        sauceBowl.ActiveSelf = true;
        sauce.Begin();
        Sounds.Ask("Sauce", () => sauce.Share > 0.4f);
        ShowHint("drag", sauce.from, sauce.to);
        yield return Wait.Until(() => sauce.IsDone);
        EndHint();
        Celebrate(Game.pizza.Position);
        yield return Wait.Seconds(0.3f);
        Leave(sauceBowl);
        Game.StepCompleted();
    }
}

/*
 * Runs the ice step as a coroutine that ends once the cubes are all in the glass. Cool shows bowl
 * and drop place, then waits; each cube taken there leads through Taken to Float. Float hangs the
 * cube on the glass at its own spot and lets PointAtNext move the hint to a cube still outside.
 */
using Velundra.Games.Cooking.Common.Products;

namespace Velundra.Games.Cooking.Juice;

/// <summary>Cubes to throw into the glass, where they float until they have melted in the shop.</summary>
public sealed class IceBowl : Component
{
    public List<Carried> ice = [];

    /// <summary>Over the glass; it takes the cubes.</summary>
    public DropPlace iceInGlass = null!;
    public SoundClip? clink;

    /// <summary>Until all of them are in the glass.</summary>
    public IEnumerator<Wait> Cool(ProductView glass)
    {
        Object.ActiveSelf = true;
        iceInGlass.Object.ActiveSelf = true;
        iceInGlass.Taken += cube => Float(cube, glass);
        PointAtNext();
        HandTutorial.Here?.SetTutorial("drag");
        yield return Wait.Until(() => ice.TrueForAll(cube => cube.IsAtHome));
        yield return Wait.Seconds(0.5f);
        iceInGlass.Object.ActiveSelf = false;
        // Not yielded, so Cool ends while the bowl is still shrinking.
        Object.ScaleTo(0, 0.3f).Ease(Ease.InBack).Then(() => Object.ActiveSelf = false);
    }

    private void PointAtNext()
    {
        if (ice.Find(cube => !cube.IsAtHome) is { } next)
        {
            HandTutorial.Here?.ResetValues();
            HandTutorial.Here?.Point(next.Object, iceInGlass.Object);
        }
    }

    private void Float(Carried cube, ProductView glass)
    {
        GameSounds.Effects?.PlayOneShot(clink);
        var juice = glass.Juice!;
        juice.Splash();
        cube.Object.SetParent(glass.Object);
        cube.Object.Layer = glass.Object.Layer;
        cube.Need<SpriteRenderer>().Order = 4;
        var number = ice.IndexOf(cube);
        // The list order spreads the cubes: from the juice's position, number 0 gets x -0.4 and
        // 0.15 below the surface, number 2 gets x 1.04 and 0.59 below.
        var place = juice.Object.LocalPosition + new Vector2(0.72f * number - 0.4f, juice.Surface - 0.15f - 0.22f * number);
        cube.Object.StopTweens();
        cube.Object.MoveLocalTo(place, 0.3f).Ease(Ease.OutBack).Then(() => cube.Object.MoveLocalTo(place - new Vector2(0, 0.07f), 0.9f).Ease(Ease.InOutSine).BackAndForth(60));
        cube.Object.ScaleTo(0.8f, 0.3f);
        PointAtNext();
    }
}

namespace Velundra.Games.Cooking.Common;

/// <summary>Turns every new piece a little further than the last, so that no two lie alike.</summary>
public class PizzaGame_SliceAngle : Component
{
    public float[] clockAngles = [0, 45, 90, 135, 180, 225, 270, 315];

    private int index = -1;

    /// <summary>Degrees, for a thing's own angle.</summary>
    public float GetRotation() => GetRandomClockAngle();

    public float GetRandomClockAngle() => clockAngles[index = (index + 1) % clockAngles.Length];
}
